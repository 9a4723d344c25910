import type { View } from "react-native";

const elementOf = (view: View | null) => view as unknown as HTMLElement;

/** Takes a view away from readers and the Tab key. What had the focus there has it again afterwards. */
export function coverView(view: View | null): () => void {
  const element = elementOf(view);
  const { activeElement } = document;
  const focused = element.contains(activeElement) ? (activeElement as HTMLElement) : undefined;
  element.inert = true;
  return () => {
    element.inert = false;
    focused?.focus({ preventScroll: true });
  };
}

/**
 * Leads whoever reads by ear, or uses the keyboard, to what has opened. None of its buttons has the
 * focus at first: a key that is held down must not answer. The Escape key is the back button.
 */
export function enterView(view: View | null, onEscape: () => void): () => void {
  const element = elementOf(view);
  const before = document.activeElement as HTMLElement | null;
  element.ariaLabel = titleOf(element) ?? null;
  // A field that asked for the focus keeps it.
  if (!before?.matches("input, textarea") || !element.contains(before)) {
    element.focus({ preventScroll: true });
  }

  const left = new AbortController();
  const { signal } = left;
  const listen = (event: KeyboardEvent) => {
    if (event.key === "Escape" && !event.isComposing) onEscape();
  };
  document.addEventListener("keydown", listen, { signal });
  ignoreLifting(element, signal);
  return () => {
    left.abort();
    // Where the page was in use all along, nothing has given the focus back yet.
    const { activeElement } = document;
    if (activeElement === document.body || element.contains(activeElement)) {
      before?.focus({ preventScroll: true });
    }
  };
}

/**
 * A long press opens a menu while the finger is still down. Browsers take its lifting for a tap on what
 * lies there by then, however late it comes.
 */
function ignoreLifting(element: HTMLElement, signal: AbortSignal): void {
  let isTouched = false;
  element.addEventListener("pointerdown", () => (isTouched = true), { signal, capture: true });
  const listen = (event: MouseEvent) => {
    // Keys and readers press without any finger.
    if (isTouched || event.detail === 0) return;
    event.preventDefault();
    event.stopPropagation();
  };
  element.addEventListener("mousedown", listen, { signal, capture: true });
  element.addEventListener("click", listen, { signal, capture: true });
}

/** Its heading, or else its first words, or its first button; some icons are letters of a font. */
function titleOf(element: HTMLElement): string | undefined {
  const heading = element.querySelector("h1, h2, h3, [role=heading]")?.textContent;
  if (heading) return heading;
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode.parentElement?.textContent;
    if (text && /[\p{L}\p{N}]/u.test(text)) return text;
  }
  // A picture has no words but those of its button.
  return element.querySelector("[aria-label]:not([tabindex='-1'])")?.ariaLabel ?? undefined;
}
