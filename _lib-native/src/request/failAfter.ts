import { RequestFailure } from "./createHttpClient";

/** The answer, if it comes within so many milliseconds; later it counts as lost. */
export const failAfter = <Answer>(patience: number, answer: Promise<Answer>): Promise<Answer> =>
  new Promise((resolve, fail) => {
    const timeUp = () => fail(new RequestFailure("", { method: "", path: "" }));
    const timer = setTimeout(timeUp, patience);
    void answer.then(resolve, fail).finally(() => clearTimeout(timer));
  });
