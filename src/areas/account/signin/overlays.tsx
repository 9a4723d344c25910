/*
 * Draws the two overlays of the check-in page over a dark, scrollable veil. Both pass their
 * onClose down to the veil, which gives it to the portal and to the round button under the
 * content, and both contain the same offer to share. Neither holds state, so the caller mounts and
 * unmounts them.
 */
import { Button, CloseCircle, message, navigate, ScreenPortal } from "lib-native";
import type { ReactNode } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { accountPictures } from "../../../../assets/account";
import { getWidthDp } from "../../../components";

/** Today's coins are there: what else can be earned. */
export function CheckedOverlay({ onClose }: { onClose: () => void }) {
  return (
    <Veil onClose={onClose}>
      <View style={styles.card}>
        <Image source={accountPictures.signin_checked} style={styles.checked} />
        <ShareOffer />
      </View>
    </Veil>
  );
}

/** Right after the check-in. */
export function SuccessOverlay({ coins, onClose }: { coins?: number; onClose: () => void }) {
  // The picture lies over the paper, and the texts are pulled up over the picture by a negative
  // margin. Missing coins and 0 coins both leave the number in the text empty.
  return (
    <Veil onClose={onClose}>
      <View style={styles.success}>
        <View style={styles.paper} />
        <Image source={accountPictures.signin_success} style={styles.successPicture} />
        <View style={styles.successText}>
          <Text variant="titleLarge" style={styles.text}>
            {message("FKKKZn")}
          </Text>
          <Text style={styles.text}>{message("ZeUuLP", { 0: coins || "" })}</Text>
          <ShareOffer />
        </View>
      </View>
    </Veil>
  );
}

/**
 * A press only navigates; closing the overlay is not part of it.
 */
function ShareOffer() {
  return (
    <>
      <Text style={styles.text}>{message("oWqyLF")}</Text>
      <Button
        compact
        mode="contained"
        buttonColor="#C8483A"
        textColor="#FFFFFF"
        style={styles.share}
        onPress={() => navigate("ActivePage", { spreadShareFlag: "shareSign" })}
      >
        {message("HyJh51")}
      </Button>
    </>
  );
}

const Veil = ({ onClose, children }: { onClose: () => void; children: ReactNode }) => (
  <ScreenPortal onClose={onClose}>
    <ScrollView style={styles.veil} contentContainerStyle={styles.content}>
      {children}
      <CloseCircle onPress={onClose} />
    </ScrollView>
  </ScreenPortal>
);

const width = getWidthDp();
/**
 * The picture keeps its proportions of 632 to 580. At a width of 400 it is 360 wide and about 330
 * high; the paper starts at about 66, and the text margin of about -239 puts the first line some
 * 92 below the picture's top.
 */
const successHeight = (0.9 * width * 580) / 632;

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: "rgba(0, 0, 0, 0.7)" },
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  card: {
    width: "90%",
    alignItems: "center",
    gap: 12,
    padding: 16,
    borderRadius: 16,
    backgroundColor: "#FFFFFF",
  },
  checked: { width: 0.8 * width, height: (0.8 * width * 394) / 458 },
  success: { width: 0.9 * width, minHeight: successHeight },
  // Goes on where long texts need more than the picture has.
  paper: {
    position: "absolute",
    top: 0.2 * successHeight,
    right: "4.2%",
    bottom: 0,
    left: "4.2%",
    borderRadius: 22,
    backgroundColor: "#FFFBF5",
  },
  successPicture: { width: 0.9 * width, height: successHeight },
  successText: {
    alignItems: "center",
    gap: 8,
    marginTop: (-0.65 * width * 580) / 632,
    paddingHorizontal: 32,
    paddingBottom: 16,
  },
  text: { textAlign: "center", color: "#4D4639" },
  share: { width: "40%" },
});
