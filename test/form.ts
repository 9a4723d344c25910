import { act, fireEvent, screen } from "@testing-library/react-native";

/** Types into fields by their labels, as they are read out; waits for those that have still to come. */
export async function fill(fields: Record<string, string>): Promise<void> {
  for (const [label, text] of Object.entries(fields)) {
    const field = await screen.findByLabelText(label);
    await act(async () => fireEvent.changeText(field, text));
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

/**
 * Presses what has been there for a second, so often before anything is drawn anew: what cannot be undone
 * takes no answer from the second half of a double tap.
 */
export async function answer(name: string | RegExp, taps = 1): Promise<void> {
  const button = await screen.findByRole("button", { name });
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 1000);
  await act(async () => {
    for (let tap = 0; tap < taps; tap += 1) fireEvent.press(button);
  });
  clock.mockRestore();
}
