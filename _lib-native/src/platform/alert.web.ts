/*
 * Asks through the browser's blocking dialogs, then runs the handler of the button that the answer
 * stands for, if it has one.
 */
import type { AlertButton } from "./alert";

export function showAlert(title: string, message: string, buttons: AlertButton[] = []): void {
  const text = [title, message].filter(Boolean).join("\n\n");
  const cancel = buttons.find((button) => button.style === "cancel");
  const accept = buttons.find((button) => button !== cancel);
  if (!cancel) {
    window.alert(text);
    accept?.onPress?.();
  } else if (window.confirm(text)) accept?.onPress?.();
  else cancel.onPress?.();
}
