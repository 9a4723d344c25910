let current: (() => void) | undefined;

/**
 * There is one sound in the whole app, played or recorded: whoever begins one ends the former.
 * Returns the function that tells that it is over.
 */
export function takeSoundTurn(end: () => void): () => void {
  const former = current;
  current = end;
  former?.();
  return () => {
    if (current === end) current = undefined;
  };
}
