/*
 * Runs the real picker against a faked image library and checks what it makes of one asset: a
 * film's length and a picture's square cut. Each faked answer serves a single launch, so picks has
 * to come before the pickFromLibrary call that uses it.
 */
import { launchImageLibraryAsync } from "expo-image-picker";
import { Platform } from "react-native";

import { cutSquare } from "./imageManipulator";

jest.mock("expo-image-picker", () => ({ launchImageLibraryAsync: jest.fn() }));
const { pickFromLibrary } = jest.requireActual<typeof import("./picker")>("./picker");

const picks = (asset: object) =>
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ uri: "file:///a.jpg", width: 800, height: 600, fileName: null, ...asset }],
  } as never);

// Only the web's length is multiplied, so 60.4 seconds become 60,400; an endless or null one ends
// as undefined.
test.each([
  ["android", 60_400, 60_400],
  ["web", 60.4, 60_400],
  ["web", Infinity, undefined],
  ["android", null, undefined],
] as const)("on %s a film's length of %p is %p milliseconds", async (os, duration, length) => {
  jest.replaceProperty(Platform, "OS", os);
  picks({ type: "video", duration, fileName: "b.mp4" });
  const [film] = await pickFromLibrary(["videos"]);
  expect(film).toMatchObject({ type: "video", duration: length, fileName: "b.mp4" });
  jest.restoreAllMocks();
});

test("a square is cut here where the person could not cut it", async () => {
  picks({ width: 600 });
  expect((await pickFromLibrary(["images"], 1, { square: true }))[0]!.uri).toBe("file:///a.jpg");
  expect(launchImageLibraryAsync).toHaveBeenLastCalledWith(
    expect.objectContaining({ allowsEditing: true, aspect: [1, 1] }),
  );
  // The default 800 by 600 is not square, so the shorter side, 600, becomes both width and height.
  picks({});
  expect(await pickFromLibrary(["images"], 1, { square: true })).toMatchObject([
    { uri: await cutSquare("file:///a.jpg", 800, 600), width: 600, height: 600 },
  ]);
});
