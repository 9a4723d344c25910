import { waitFor } from "@testing-library/react-native";

/** What a page does with an answer takes it a moment. */
const moment = 50;

/**
 * Watches what the app asks from here on. Gives what waits until all of it is answered: what an answer must
 * not do would have happened by then.
 */
export function watchAnswers(): () => Promise<void> {
  const send = globalThis.fetch;
  let underWay = 0;
  jest.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    underWay += 1;
    try {
      return await send(...request);
    } finally {
      setTimeout(() => (underWay -= 1), moment);
    }
  });
  return () => waitFor(() => expect(underWay).toBe(0));
}
