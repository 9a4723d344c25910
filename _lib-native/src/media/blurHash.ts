/** Stand in for a picture or a video's still that has no hash of its own. */
export const DEFAULT_BLUR_HASH = "LGQlzU~qof?H~qoffRofoffRfQfQ";
export const DEFAULT_VIDEO_BLUR_HASH = "L15q*6s:0Ms:%Lj@R*j@4pay%1ay";

const digits =
  "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~";

/** The first digit tells how many colours follow, across and down. */
function isBlurHash(hash: string | null | undefined): hash is string {
  if (typeof hash !== "string" || ![...hash].every((digit) => digits.includes(digit))) return false;
  const size = digits.indexOf(hash.charAt(0));
  return hash.length === 4 + 2 * ((size % 9) + 1) * (Math.floor(size / 9) + 1);
}

/**
 * What a picture shows until it has loaded. Hashes come from servers and from other people's phones,
 * and browsers take the whole screen down over a malformed one.
 */
export function blurPlaceholder(hash: string | null | undefined, standIn?: string) {
  const blurhash = isBlurHash(hash) ? hash : standIn;
  return blurhash ? { blurhash } : null;
}
