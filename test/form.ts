import { act, fireEvent, screen } from "@testing-library/react-native";

/** Types into fields by their labels, as they are read out. */
export async function fill(fields: Record<string, string>): Promise<void> {
  for (const [label, text] of Object.entries(fields)) {
    await act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
  }
}

/** Waits for a button that has still to come. */
export async function press(name: string | RegExp): Promise<void> {
  const button = await screen.findByRole("button", { name });
  await act(async () => void fireEvent.press(button));
}

/** Two taps before anything is drawn anew. */
export async function pressTwice(name: string | RegExp): Promise<void> {
  const button = await screen.findByRole("button", { name });
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
}
