import { Alert } from "react-native";

export interface AlertButton {
  text: string;
  style?: "cancel" | "default";
  onPress?: () => void;
}

/**
 * The system's own dialog, for questions that stand above every screen. Only its buttons close it,
 * unless it is cancelable.
 */
export function showAlert(
  title: string,
  message: string,
  buttons: AlertButton[] = [],
  options: { cancelable?: boolean } = {},
): void {
  // The system adds its own button only where it is given no list at all.
  Alert.alert(title, message, buttons.length ? buttons : undefined, options);
}
