import { Linking } from "react-native";

/** The link that started the app, where one did. */
export const launchLink = (): Promise<string | null> => Linking.getInitialURL();
