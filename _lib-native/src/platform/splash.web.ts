/** The page itself shows the splash, from before its scripts arrive. */
export function holdSplash(): void {}

export function hideSplash(): void {
  document.getElementById("splash")?.remove();
}
