/**
 * For a write whose reply got lost: the server may have taken it all the same, so what it would have
 * changed is read anew. The failure goes on to whoever waits.
 */
export async function refreshWhenLost<Reply>(
  write: Promise<Reply>,
  refresh: () => unknown,
): Promise<Reply> {
  try {
    return await write;
  } catch (error) {
    void refresh();
    throw error;
  }
}
