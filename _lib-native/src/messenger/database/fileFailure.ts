/** The engine's own words, which are the same on every device. */
const damaged = /malformed|not a database/;
const unusable = /disk I\/O error|disk is full|unable to open|readonly database/;
/** How a browser says that it has taken its storage back. */
const withdrawn =
  /(InvalidState|NotFound|NotReadable|NoModificationAllowed|QuotaExceeded|Unknown)Error/;

/** What the file holds cannot be read any more: only a new one helps. */
export const isDamaged = (failure: unknown) => damaged.test(String(failure));

/** Nothing can be kept in this file, for now at least. */
export const isFileFailure = (failure: unknown) =>
  [damaged, unusable, withdrawn].some((words) => words.test(String(failure)));
