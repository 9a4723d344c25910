/*
 * Shows a card with two ways to pass on the order's link: one button copies it at once through
 * `copyShare`, the other opens `OrderShare`. Link and waiting flag come from the parent, and the
 * local state covers just whether the share view is open. Both buttons are built by one helper, so
 * they wait for the link together.
 */
import { Button, message, type MessageId } from "lib-native";
import { useState, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { copyShare } from "../../../components/share-sheet/share";
import { campaignColors } from "../campaignColors";
import { OrderShare } from "../OrderShare";
import { Strip } from "../Strip";

interface ShareWindowScreenProps {
  /** The order's link. */
  url: string;
  /** The link is still on its way. */
  waiting: boolean;
  /**
   * Stands below the card as its sibling, since the card clips what reaches over its edge.
   */
  closeButton: ReactNode;
}

/** The order's link, to be copied or sent. Stands in a layer over the whole page. */
export function ShareWindowScreen({ url, waiting, closeButton }: ShareWindowScreenProps) {
  const { colors } = useTheme<MD3Theme>();
  const [sharing, setSharing] = useState(false);

  // A plain function that returns an element, not a component: declared as a component in here, it
  // would be a new type at each render and its button would be mounted afresh. `waiting` both
  // spins and disables, so neither action runs before the link is there. Without `color`,
  // `buttonColor` is undefined and the button's own default applies.
  const button = (text: MessageId, onPress: () => void, color?: string) => (
    <Button
      mode="contained"
      buttonColor={color}
      loading={waiting}
      disabled={waiting}
      style={styles.button}
      onPress={onPress}
    >
      {message(text)}
    </Button>
  );

  return (
    <>
      <View style={styles.card}>
        <Strip text={message("AXFR3g")} />
        <View style={styles.content}>
          <Text style={styles.text}>{message("wD2kX4")}</Text>
          <Text style={styles.text}>{message("ClMBU1")}</Text>
          {button("QmUId8", () => void copyShare(url))}
          {button("Hnmlym", () => setSharing(true), colors.secondary)}
        </View>
      </View>
      {closeButton}
      <OrderShare visible={sharing} url={url} onClose={() => setSharing(false)} />
    </>
  );
}

/**
 * `minHeight` lets the card grow with longer translations, while `overflow` cuts the strip to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    width: "80%",
    minHeight: 230,
    overflow: "hidden",
    borderRadius: 12,
    backgroundColor: campaignColors.card,
  },
  content: { alignItems: "center", gap: 8, padding: 12 },
  text: { textAlign: "center", fontSize: 16, lineHeight: 24 },
  button: { width: 150 },
});
