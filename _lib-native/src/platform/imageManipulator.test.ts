/*
 * Checks that `writeJpeg` holds one decoded picture at a time and deletes each rendered one, with
 * a fake manipulator that counts pictures between render and release.
 */
import { phoneMedia } from "../../../test/phoneMedia";

let decoded = 0;
let mostDecoded = 0;

jest.doMock("expo-image-manipulator", () => ({
  SaveFormat: {},
  ImageManipulator: {
    manipulate: (uri: string) => ({
      async renderAsync() {
        mostDecoded = Math.max(mostDecoded, ++decoded);
        // Yields while the picture counts as decoded, so that overlapping calls would push
        // `mostDecoded` above 1.
        await new Promise(setImmediate);
        return {
          uri: `blob:${uri}`,
          async saveAsync() {
            if (uri === "broken") throw new Error("no picture");
            return { uri };
          },
          release: () => decoded--,
        };
      },
      release: () => undefined,
    }),
  },
}));

const { writeJpeg } = jest.requireActual<typeof import("./imageManipulator")>("./imageManipulator");

test("one picture at a time is in memory, also after one that cannot be read", async () => {
  const written = await Promise.allSettled(
    ["a", "broken", "b", "c"].map((uri) => writeJpeg(uri, 1)),
  );
  // First letters of "fulfilled" and "rejected": only the second picture fails.
  expect(written.map(({ status }) => status[0]).join("")).toBe("frff");
  expect(mostDecoded).toBe(1);
  expect(phoneMedia.deleted).toEqual(["blob:a", "blob:broken", "blob:b", "blob:c"]);
});
