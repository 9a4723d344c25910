import type { View } from "react-native";

/** Whether a finger on it scrolls something that lies inside the view. */
function scrollsInside(view: HTMLElement, touched: EventTarget | null): boolean {
  for (let at = touched as Element | null; at && at !== view; at = at.parentElement) {
    const room = Math.max(at.scrollHeight - at.clientHeight, at.scrollWidth - at.clientWidth);
    if (room > 0 && /auto|scroll/.test(getComputedStyle(at).overflow)) return true;
  }
  return false;
}

/**
 * A browser would take a drag on the view for itself, to scroll or to load the page anew. Told so by the
 * style `touch-action`, it also loses the next tap after a quick swipe.
 */
export function keepDrags(view: View | null): () => void {
  const element = view as unknown as HTMLElement;
  const keep = (event: TouchEvent) => {
    if (event.cancelable && !scrollsInside(element, event.target)) event.preventDefault();
  };
  element.addEventListener("touchmove", keep, { passive: false });
  return () => element.removeEventListener("touchmove", keep);
}
