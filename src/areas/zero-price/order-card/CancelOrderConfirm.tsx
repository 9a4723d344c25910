/*
 * Asks whether an order shall really be cancelled, with the product's picture and the state of its
 * help. The dialog holds no state: the parent decides on `visible` and `target`, and hears of the
 * answer through `onCancelOrder` or `onClose`. Sending the request and closing the dialog after a
 * yes are both left to the parent.
 */
import { Image } from "expo-image";
import { Button, message, ScreenDialog } from "lib-native";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { campaignColors } from "../campaignColors";

/** The order that the question is about, as it was when the question came up. */
export interface CancelTarget {
  orderId: number | string;
  photoUrl: string;
  /**
   * Fills place 1 of the question's text, and `registerCount` fills place 0; swapping them would
   * swap the two figures in the sentence.
   */
  restCount?: number;
  registerCount?: number;
}

interface CancelOrderConfirmProps {
  visible: boolean;
  /**
   * Absent until the first question comes up. The dialog is rendered all the same, so whatever
   * reads it has to cope with undefined.
   */
  target?: CancelTarget;
  /**
   * Gets the number out of `target`, so the answer belongs to the order that was shown, even if
   * the parent's data has changed since.
   */
  onCancelOrder: (orderId: CancelTarget["orderId"]) => void;
  /** Everything stays as it is. */
  onClose: () => void;
}

/** The button that reads "cancel" cancels the order, not the question. */
export function CancelOrderConfirm(props: CancelOrderConfirmProps) {
  const { visible, target, onCancelOrder, onClose } = props;
  const { width } = useWindowDimensions();
  const { colors } = useTheme<MD3Theme>();

  // Dismissing the dialog and pressing the second button end alike, in `onClose`. The first button
  // does nothing without a target, and does not close the dialog by itself.
  return (
    <ScreenDialog
      visible={visible}
      onDismiss={onClose}
      style={[styles.dialog, { width: width * 0.8 }]}
    >
      <View style={styles.content}>
        <Image source={target?.photoUrl} contentFit="contain" style={styles.picture} />
        <Text style={styles.text}>
          {message("aCk4hJ", { 0: target?.registerCount, 1: target?.restCount })}
        </Text>
        <View style={styles.buttons}>
          <Button
            compact
            mode="contained"
            buttonColor={colors.secondary}
            style={styles.button}
            onPress={() => target && onCancelOrder(target.orderId)}
          >
            {message("jxD+iQ")}
          </Button>
          <Button compact mode="contained" style={styles.button} onPress={onClose}>
            {message("+soO9U")}
          </Button>
        </View>
      </View>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({
  dialog: { alignSelf: "center", backgroundColor: campaignColors.card },
  content: { alignItems: "center", gap: 16, padding: 16, paddingTop: 0 },
  picture: { width: 100, height: 100, borderRadius: 8, backgroundColor: "#FFFFFF" },
  text: { textAlign: "center" },
  buttons: { flexDirection: "row", alignSelf: "stretch", gap: 12 },
  button: { flex: 1 },
});
