/**
 * Whether a text is there for the person's eyes: pages that lie beneath keep theirs. It runs in the
 * page, where nothing from outside is known.
 */
export function isInFront(text: string): boolean {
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
