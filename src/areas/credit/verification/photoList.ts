/** A slot's photos as the server keeps them: a text in which a comma follows every address. */
export type PhotoList = string | undefined;

/** Older records lack the last comma. */
export const asPhotoList = (list: PhotoList): PhotoList =>
  list && !list.endsWith(",") ? `${list},` : list || undefined;

export const addPhoto = (list: PhotoList, address: string): string => `${list ?? ""}${address},`;

export const removePhoto = (list: PhotoList, index: number): string =>
  (list ?? "")
    .split(",")
    .filter((_, place) => place !== index)
    .join(",");

/** One more than the photos, because of the last comma; nothing for an empty list. */
export const imageLength = (list: PhotoList): number | undefined =>
  list ? list.split(",").length : undefined;

/** So many count for a full list: five photos and what follows the last comma. */
const full = 6;

export const isFull = (list: PhotoList) => (imageLength(list) ?? 0) >= full;
