import { atom } from "jotai";

/**
 * What the lists of categories are asked for. All of them share these cells, and so does the field in
 * their header: what is typed there goes along with the next request. Without a value: left out.
 */
export const searchInputAtom = atom<string | undefined>("");
export const searchPriceTypeAtom = atom<string | undefined>("");
export const startPriceAtom = atom<string | undefined>("");
export const endPriceAtom = atom<string | undefined>("");
