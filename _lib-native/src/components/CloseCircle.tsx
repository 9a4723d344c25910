import { IconButton, type IconButtonProps } from "react-native-paper";

import { ownText } from "../i18n/ownTexts";

/** The way out of whatever lies over a darkened screen. */
export const CloseCircle = (props: Omit<IconButtonProps, "icon">) => (
  <IconButton
    icon="close-circle-outline"
    iconColor="#FFFFFF"
    size={32}
    accessibilityLabel={ownText("close")}
    {...props}
  />
);
