/*
 * Joins the text field, the row of other things to send, and the sheet with emoji and stickers
 * into the lower edge of a chat. Text and stickers go out as message bodies through one function,
 * while media items take the way for uploads. An emoji is not sent but added to the text. Each
 * action first looks up the current row of the chat, since the one given at drawing may be out of
 * date by the time of the press.
 */
import { useState } from "react";
import { Keyboard, StyleSheet, TextInput, View } from "react-native";
import { IconButton, useTheme, type MD3Theme } from "react-native-paper";

import { BottomSheet } from "../../dialogs/BottomSheet";
import { message } from "../../i18n/texts";
import { getChannelName } from "../../messenger/body/channelName";
import { chatMessageFromChatDialogMessage } from "../../messenger/body/chatMessage";
import { MESSAGE_CATE_P, MESSAGE_CATE_T } from "../../messenger/body/kinds";
import type { MessageBody } from "../../messenger/body/messageBody";
import { publish } from "../../messenger/connection/publish";
import type { Roster } from "../../messenger/database/rows";
import { sendMessageStatus } from "../../messenger/requests/sendMessageStatus";
import { executeSend } from "../../messenger/send/sendMessages";
import { sendUploadMessage } from "../../messenger/send/sendUploads";
import { navigate } from "../../navigation/navigationRef";
import { useFirstPress } from "../../press/useFirstPress";
import { currentRoster } from "../currentRoster";
import { AccessoryBar } from "./AccessoryBar";
import { rememberEmoji } from "./recentEmoji";
import { StickerGalleryIndex, type Sticker } from "./StickerGalleryIndex";
import { useTypedText } from "./typedText";

/**
 * The most characters the text field takes from the keyboard.
 */
const LONGEST = 100;
const SHEET_HEIGHT = 300;
/** May be written to by everybody, but takes no gifts. */
const SERVICE_ID = "-2";

interface BubbleBottomProps {
  roster: Roster;
  /** The member begins to write. */
  onWrite?: () => void;
}

/** The bar with which the member writes, films, speaks and sends stickers. */
export function BubbleBottom({ roster, onWrite }: BubbleBottomProps) {
  const { colors } = useTheme<MD3Theme>();
  const [text, setText] = useTypedText();
  const [sheetOpen, setSheetOpen] = useState(false);
  // One guard for the send button and the sheet, so that a double press acts once.
  const isFirstPress = useFirstPress();

  // The receiver is passed in and not looked up here, so the check before it and the message
  // itself use the same row.
  const send = (body: MessageBody, to: Roster) =>
    executeSend(
      chatMessageFromChatDialogMessage(body, to),
      to,
      getChannelName(to.rosterId, to.type),
      publish,
      false,
    );

  const sendText = () => {
    const to = currentRoster(roster);
    // The guard against double presses is asked last, so a press that is refused for another
    // reason never reaches it. On a refusal the text stays in the field.
    if (!to || !sendMessageStatus(to) || !text || !isFirstPress()) return;
    send({ C: MESSAGE_CATE_T, T: text }, to);
    setText("");
    Keyboard.dismiss();
  };

  // While the sheet goes down, it still takes the second press of a double one.
  const closeSheet = () => {
    // Returns true only for the press that really closes the sheet. The handlers below act on that
    // answer, so a second press adds no second emoji and sends no second sticker.
    if (!sheetOpen || !isFirstPress()) return false;
    setSheetOpen(false);
    return true;
  };

  const onSendExpression = (emoji: string) => {
    if (!closeSheet()) return;
    // Added to the latest text and not to the one of the last drawing, so nothing typed in between
    // is lost.
    setText((before) => before + emoji);
    // The emoji already stands in the text, so a failure to remember it is passed over.
    rememberEmoji(emoji).catch(() => undefined);
  };

  const sendSticker = ({ url, tn, bh, fh }: Sticker) => {
    // Whether the member may write was asked when the sheet was opened. Here the sheet closes even
    // if the chat's row is gone, and only the sending is left out.
    const to = currentRoster(roster);
    if (closeSheet() && to) send({ C: MESSAGE_CATE_P, P: url, TN: tn, BH: bh, FH: fh }, to);
  };

  const grantWalletClick = () => {
    const to = currentRoster(roster);
    // Two conditions: the chat must take messages, and it must not be the service account. With
    // the id "-2" the press does nothing, although texts to it are possible.
    if (sendMessageStatus(to) && to?.rosterId !== SERVICE_ID) {
      navigate("GrantWallet", { id: to?.id ?? "" });
    }
  };

  return (
    <View>
      <View style={[styles.row, { borderTopColor: colors.outlineVariant }]}>
        <TextInput
          style={[styles.input, { color: colors.onSurface }]}
          accessibilityLabel={message("DkliSM")}
          placeholder={message("DkliSM")}
          placeholderTextColor={colors.onSurfaceVariant}
          maxLength={LONGEST}
          value={text}
          onChangeText={setText}
          onFocus={onWrite}
        />
        <IconButton
          icon="send"
          iconColor={colors.primary}
          accessibilityLabel={message("yFzc9v")}
          onPress={sendText}
        />
      </View>
      <AccessoryBar
        roster={roster}
        onBeforeSend={(items) => void sendUploadMessage(items, currentRoster(roster))}
        clickExpression={() => setSheetOpen(true)}
        grantWalletClick={grantWalletClick}
        platform="nabri"
        business="message"
      />
      <BottomSheet visible={sheetOpen} height={SHEET_HEIGHT} onDismiss={closeSheet}>
        <StickerGalleryIndex onSendExpression={onSendExpression} onBeforeSend={sendSticker} />
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    height: 45,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  input: { flex: 1, height: 44, paddingHorizontal: 16, fontSize: 16 },
});
