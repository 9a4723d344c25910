/** A browser keeps its permissions behind the address bar; no page can open them. */
export async function openSettingsPage(): Promise<void> {}
