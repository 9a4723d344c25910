import { Alert } from "react-native";

export interface AlertButton {
  text: string;
  style?: "cancel" | "default";
  onPress?: () => void;
}

/** The system's own dialog, for questions that stand above every screen. */
export function showAlert(title: string, message: string, buttons: AlertButton[] = []): void {
  Alert.alert(title, message, buttons);
}
