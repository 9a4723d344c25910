/** A buyer's name as others read it. The last letter keeps the vowel and tone marks that stand on it. */
export const masked = (name: string) =>
  `${name.slice(0, 2)}***${/.\p{M}*$/u.exec(name)?.[0] ?? ""}`;
