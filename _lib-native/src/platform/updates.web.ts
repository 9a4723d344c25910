const scriptsOf = (page: Document) =>
  [...page.scripts].map((script) => script.getAttribute("src")).filter((address) => address);

/** A browser has the newest bundle whenever it loads the page, and keeps it until then. */
export const updates = {
  async fetchForNextStart(): Promise<void> {},
  /** Whether the server gives out the page with other scripts by now. */
  async isWaiting(): Promise<boolean> {
    const reply = await fetch(location.href, { cache: "no-store" });
    if (!reply.ok) return false;
    const page = new DOMParser().parseFromString(await reply.text(), "text/html");
    const running = scriptsOf(document);
    return scriptsOf(page).some((address) => !running.includes(address));
  },
  async installNow(): Promise<void> {
    location.reload();
  },
};
