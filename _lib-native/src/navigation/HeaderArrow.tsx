import { Platform, StyleSheet } from "react-native";
import { IconButton } from "react-native-paper";

import { ownText } from "../i18n/ownTexts";

interface HeaderArrowProps {
  color?: string;
  onPress: () => void;
}

/** The way back for screens with a rule of their own, where the header's own arrow would stand. */
export const HeaderArrow = ({ color, onPress }: HeaderArrowProps) => (
  <IconButton
    icon="arrow-left"
    iconColor={color}
    accessibilityLabel={ownText("back")}
    style={styles.arrow}
    onPress={onPress}
  />
);

// A phone's header keeps a margin of its own beside its controls; in a browser the arrow brings it.
const styles = StyleSheet.create({ arrow: { marginLeft: Platform.OS === "web" ? 6 : 0 } });
