import type { Locator } from "playwright-core";

import type { Phone } from "./phone";

const slip = "local-services/pictures/payment-code.png";

/**
 * Whether a text is there for the person's eyes: pages that lie beneath keep theirs. It runs in the
 * page, where nothing from outside is known.
 */
function isInFront(text: string): boolean {
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (walker.nextNode()) {
    const owner = walker.currentNode.parentElement!;
    if (!owner.textContent.includes(text)) continue;
    owner.scrollIntoView({ block: "nearest" });
    const { x, y, width, height } = owner.getBoundingClientRect();
    const top = document.elementFromPoint(x + width / 2, y + height / 2);
    if (top && (owner.contains(top) || top.contains(owner)) && width > 0) return true;
  }
  return false;
}

/** What a person does on one phone. Only what is in front of their eyes counts. */
export function hands({ page }: Phone) {
  const button = (name: string | RegExp) =>
    page
      .getByRole("button", { name, exact: typeof name === "string" })
      .filter({ visible: true })
      .last();
  const press = (name: string | RegExp) => button(name).click();

  return {
    button,
    press,
    see: (text: string) => page.waitForFunction(isInFront, text),
    tap: (text: string) => page.getByText(text).filter({ visible: true }).first().click(),
    tick: () => page.getByRole("checkbox").filter({ visible: true }).last().click(),
    tab: (name: string) => page.getByRole("tab", { name }).click(),
    fill: (name: string, text: string) =>
      page.getByRole("textbox", { name }).filter({ visible: true }).last().fill(text),
    back: () => page.goBack(),
    /** As long as a person needs to read a question: what cannot be undone takes no answer before. */
    read: () => page.waitForTimeout(600),
    /** Keeps the finger down until the menu with this button is there, however slow the phone is. */
    hold: async (target: Locator, opens: string) => {
      await target.hover();
      await page.mouse.down();
      await button(opens).waitFor();
      await page.mouse.up();
    },
    /** Takes the slip of a bank transfer from the album, and waits until the server has it. */
    pickSlip: async (album: string, shown: Locator) => {
      const chooser = page.waitForEvent("filechooser");
      await press(album);
      await (await chooser).setFiles(slip);
      await shown.waitFor();
    },
  };
}
