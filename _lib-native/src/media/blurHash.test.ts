import { blurPlaceholder, DEFAULT_BLUR_HASH, DEFAULT_VIDEO_BLUR_HASH } from "./blurHash";

// The shortest valid length is 4 + 2 * 1 * 1 = 6, for a first digit of 0.
test.each([
  [DEFAULT_BLUR_HASH, true],
  [DEFAULT_VIDEO_BLUR_HASH, true],
  ["00TI:j", true],
  [`${DEFAULT_BLUR_HASH}0`, false],
  [DEFAULT_BLUR_HASH.replace("~", "é"), false],
  ["null", false],
  ["", false],
  [undefined, false],
  [7 as unknown as string, false],
])("%p can be drawn: %p", (hash, valid) => {
  expect(blurPlaceholder(hash)).toEqual(valid ? { blurhash: hash } : null);
  expect(blurPlaceholder(hash, "stand-in")).toEqual({ blurhash: valid ? hash : "stand-in" });
});
