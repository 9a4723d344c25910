/**
 * Whether a typed text is an amount that may go out as it stands: digits and one point, without
 * commas. The empty text is nothing typed yet, which counts as 0.
 */
export const isTypedAmount = (text: string) => text === "" || /^-?(\d+\.?\d*|\.\d+)$/.test(text);
