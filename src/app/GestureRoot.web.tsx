/** Browsers need no root for gestures, so their package can wait for the first screen with some. */
export { View as GestureRoot } from "react-native";
