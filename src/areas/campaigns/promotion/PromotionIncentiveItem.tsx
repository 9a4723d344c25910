/*
 * Shows a dialog with the server's texts and up to three buttons: collect a bonus, invite friends,
 * or decline. `buttonType` alone decides whether the bonus button appears and how the others are
 * labelled and weighted. The caller owns the visibility and the navigation.
 */
import { Button, message as textOf, ScreenDialog } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Dialog, Text } from "react-native-paper";

interface PromotionIncentiveItemProps {
  visible: boolean;
  /** The member gives up the chance. */
  dismiss: () => void;
  message?: string;
  /**
   * Left out when missing or empty, whereas `message` keeps its line either way.
   */
  activeMessage?: string;
  /** "A", "B" or "C"; with any other there is nothing to collect, only somebody to invite. */
  buttonType?: string;
  /**
   * Can be reached only with the types that have a bonus text.
   */
  goBonusPage: () => void;
  goShare: () => void;
}

/** What a member could earn by inviting friends, and the ways there. */
export function PromotionIncentiveItem(props: PromotionIncentiveItemProps) {
  // The prop `message` takes the name of the library's text function, which is therefore imported
  // as `textOf`.
  const { visible, dismiss, message, activeMessage, buttonType, goBonusPage, goShare } = props;
  const bonus = bonusText(buttonType);

  // Closing the dialog and pressing the last button both call `dismiss`. With "B" the bonus button
  // is the filled one and sharing is tonal; with an unknown type sharing is filled and stands
  // first.
  return (
    <ScreenDialog visible={visible} onDismiss={dismiss}>
      <Dialog.Content style={styles.content}>
        <Text variant="titleMedium" style={styles.text}>
          {message}
        </Text>
        {!!activeMessage && (
          <Text variant="bodyMedium" style={styles.text}>
            {activeMessage}
          </Text>
        )}
        <View style={styles.buttons}>
          {bonus && (
            <Button mode="contained" onPress={goBonusPage}>
              {bonus}
            </Button>
          )}
          <Button mode={bonus ? "contained-tonal" : "contained"} onPress={goShare}>
            {buttonType === "A" ? textOf("TGmEmQ") : textOf("OZZaCb")}
          </Button>
          <Button onPress={dismiss}>{textOf("Ot2DCV")}</Button>
        </View>
      </Dialog.Content>
    </ScreenDialog>
  );
}

/**
 * Compares exactly, so "a" or a missing type gives undefined, and with it no bonus button.
 */
function bonusText(buttonType?: string): string | undefined {
  if (buttonType === "A") return textOf("8Blenf");
  if (buttonType === "B") return textOf("rgXgm6");
  return buttonType === "C" ? textOf("HpVNcx") : undefined;
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  text: { textAlign: "center" },
  buttons: { width: "80%", alignSelf: "center", gap: 8, marginTop: 8 },
});
