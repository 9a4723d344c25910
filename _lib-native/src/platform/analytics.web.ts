/** Screen views are counted on phones only. */
export async function logScreenView(): Promise<void> {}
