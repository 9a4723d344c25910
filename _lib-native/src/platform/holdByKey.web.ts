/** A little longer than a long press takes. */
const LONG = 600;

/**
 * Keyboards cannot press for long. The key for the context menu, or Shift and F10, does it for them: it
 * holds the control that has the focus.
 */
export function holdByKey(): void {
  document.addEventListener("contextmenu", (event) => {
    const control = document.activeElement;
    // Fingers and the mouse ask for it with a button.
    const isByKey = event.button < 0;
    if (!isByKey || !control || control.matches("body, input, textarea")) return;
    event.preventDefault();
    const { x, y, width, height } = control.getBoundingClientRect();
    const finger = { bubbles: true, clientX: x + width / 2, clientY: y + height / 2 };
    const press = () =>
      control.dispatchEvent(new MouseEvent("mousedown", { ...finger, buttons: 1 }));
    // This event would end a press that has begun.
    setTimeout(press);
    setTimeout(() => control.dispatchEvent(new MouseEvent("mouseup", finger)), LONG);
  });
}
