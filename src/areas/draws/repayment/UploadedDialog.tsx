/*
 * Tells the member that the slip has arrived and offers further places to go. The texts come from
 * fixed strings, from the server's answer about the deduction and from the card promotion, and
 * they are gathered into one list of blocks from which those without text are dropped. The links
 * replace the upload page in the navigation before they lead on, so that going back does not end
 * at a slip already sent.
 */
import {
  Button,
  downloadNabri,
  hasDramaTab,
  message,
  navigate,
  navigationReplace,
  ScreenDialog,
  strings,
  tabOf,
  useCurrentUserLogin,
} from "lib-native";
import { Fragment } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Dialog, Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { usePromoteCardInfo } from "../../credit/cards/cardQueries";
import type { DrawPointsDeduction } from "./repaymentRecords";

/**
 * The owner holds the visibility. close just hides the dialog, while leave is the owner's way off
 * the page.
 */
interface UploadedDialogProps {
  visible: boolean;
  deduction: DrawPointsDeduction;
  close: () => void;
  leave: () => void;
}

/**
 * A block with a link is drawn as one pressable text that runs go; without a link it is plain
 * text. A block without text is not drawn at all, whatever else it holds.
 */
interface Block {
  text?: string | null;
  link?: string;
  go?: () => void;
}

/** The slip has arrived: what comes next, and what else there is. */
export function UploadedDialog({ visible, deduction, close, leave }: UploadedDialogProps) {
  const { colors } = useTheme<MD3Theme>();
  const user = useCurrentUserLogin().data?.payload;
  // Undefined until the query has answered. The card block has no text then and is left out; it
  // joins the list once the promotion is there.
  const card = usePromoteCardInfo().data?.payload;

  /** The way back from here leads past this page, whose slip has been sent. */
  const goBy = (go: () => void) => () => {
    // The dialog goes first, and then Root takes the place of the upload page. The target is
    // opened on top of that in a later task, so going back from it leads to the Lumora tab.
    close();
    navigationReplace("Root", { screen: tabOf("Lumora", user) });
    // Both in one go, a browser would keep this page in its history.
    setTimeout(go);
  };
  // Needs no goBy, since the series page itself takes the place of the upload page.
  const watch = () => {
    close();
    // WebSeries is a screen inside Root and is used when the member has that tab. For others the
    // separate theater page opens.
    if (hasDramaTab(user)) navigationReplace("Root", { screen: "WebSeries" });
    else navigationReplace("WebSeriesTheater");
  };
  // The order here is the order on the screen. Dividers are placed after the filtering, so the
  // first block shown has none above it even if earlier ones were dropped.
  const blocks: Block[] = [
    { text: strings("credentials_have_been_uploaded") },
    { text: deduction.estimateContent },
    {
      text: card?.promotionContent,
      link: message("q1p2tz"),
      go: goBy(() => navigate("CardBuyPage")),
    },
    {
      text: deduction.promotionalText,
      link: message("jjli4T"),
      go: goBy(() => navigate("ActivePage")),
    },
    { text: message("VlB/ep"), link: message("jWooV/"), go: goBy(downloadNabri) },
    { text: message("SgIy+t"), link: message("h1lZdb"), go: watch },
  ];

  return (
    <ScreenDialog
      visible={visible}
      onDismiss={() => {
        // Dismissing the dialog also leaves the page, because the slip has been sent and nothing
        // remains to be done there.
        close();
        leave();
      }}
    >
      <Dialog.Title>{strings("withdraw_tips")}</Dialog.Title>
      <Dialog.ScrollArea style={styles.area}>
        <ScrollView contentContainerStyle={styles.blocks}>
          {blocks
            .filter(({ text }) => !!text)
            .map(({ text, link, go }, place) => (
              <Fragment key={text}>
                {place > 0 && <Divider />}
                {link ? (
                  <Text
                    accessibilityRole="link"
                    variant="bodyMedium"
                    style={[styles.offer, { color: colors.primary }]}
                    onPress={go}
                  >
                    {text} {">>"}{" "}
                    <Text style={[styles.link, { color: colors.primary }]}>{link}</Text>
                  </Text>
                ) : (
                  <Text variant="bodyMedium">{text}</Text>
                )}
              </Fragment>
            ))}
        </ScrollView>
      </Dialog.ScrollArea>
      <Dialog.Actions>
        <Button onPress={leave}>{message("SmBcVU")}</Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({
  area: { maxHeight: 420, paddingHorizontal: 24, borderTopWidth: 0, borderBottomWidth: 0 },
  blocks: { gap: 12, paddingBottom: 8 },
  offer: { paddingVertical: 8 },
  link: { textDecorationLine: "underline", fontWeight: "700" },
});
