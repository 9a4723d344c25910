/** A whole failure may carry the client's options, and with them the chat password. */
export const failureText = (failure: unknown): string =>
  failure instanceof Error ? failure.message : String(failure);
