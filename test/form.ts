import { act, fireEvent, screen } from "@testing-library/react-native";

/** Types into fields by their labels, as they are read out. */
export async function fill(fields: Record<string, string>): Promise<void> {
  for (const [label, text] of Object.entries(fields)) {
    await act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
  }
}

export const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole("button", { name })));

/** The same for a button that has still to come. */
export async function pressOnceThere(name: string | RegExp): Promise<void> {
  const button = await screen.findByRole("button", { name });
  await act(async () => void fireEvent.press(button));
}

/** Two taps before anything is drawn anew. */
export const pressTwice = (name: string | RegExp) =>
  act(async () => {
    const button = screen.getByRole("button", { name });
    fireEvent.press(button);
    fireEvent.press(button);
  });
