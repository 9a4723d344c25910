/**
 * The first letter of a name as people see it: with the vowels and tone marks above and below it, and
 * a joined emoji as one. Thai writes some vowels before their consonant; the letter follows them.
 */
export function getFirstCompleteChar(text: string | null | undefined): string {
  const visible = (text ?? "").trim();
  const letters =
    /^[\u0E40-\u0E44]?(\p{RI}\p{RI}|\P{M})[\p{M}\u200D\uFE0F\u{1F3FB}-\u{1F3FF}]*(?:(?<=\u200D)\P{M}[\p{M}\u200D\uFE0F\u{1F3FB}-\u{1F3FF}]*)*/u;
  return letters.exec(visible)?.[0] ?? "";
}
