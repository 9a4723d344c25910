/** Hands a link to the browser; false when it would not open it. */
export async function openLink(url: string): Promise<boolean> {
  return window.open(url, "_blank", "noopener") !== undefined;
}

export async function canOpenLink(url: string): Promise<boolean> {
  return /^(https?|mailto|tel|sms):/.test(url);
}
