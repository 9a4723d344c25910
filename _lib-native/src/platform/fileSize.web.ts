/** In bytes; nothing where the file is gone. */
export const fileSize = async (uri: string): Promise<number | undefined> =>
  fetch(uri).then(
    async (reply) => (await reply.blob()).size,
    () => undefined,
  );
