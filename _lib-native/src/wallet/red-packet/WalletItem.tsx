/*
 * Draws the bubble of a red packet in a chat and hands the packet on when it is pressed. The chat
 * message gives just the id; greeting, type and status come from the query that useChatWallet
 * keeps under that id, so the bubble changes when that cached record does. A press copies the
 * record into a WalletModalOption for the caller, and a long press opens the menu of the message.
 */
import { Image } from "expo-image";
import { Pressable, StyleSheet, Text, View } from "react-native";

import { useBubbleContextMenu } from "../../chat/bubble/useBubbleContextMenu";
import { Line } from "../../components/Line";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { getNativeImages } from "../../images/nativeImages";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { useNabriId } from "../../messenger/connection/mqttData";
import { useChatWallet } from "../redPacketRequests";
import { statusLineOf, type WalletModalOption } from "./packetRules";

interface WalletItemProps {
  chatMessage: MessageWithBody;
  onPress: (option: WalletModalOption) => void;
}

/** A red packet in its chat, as the server knows it now. */
export function WalletItem({ chatMessage, onPress }: WalletItemProps) {
  const id = chatMessage.wallet;
  const me = useNabriId();
  const openMenu = useBubbleContextMenu();
  // A missing id or "0" asks the server nothing. Then, and while the first answer is on its way,
  // the empty default stands in, so the fields read below are undefined instead of failing.
  const { data: wallet = {} } = useChatWallet(id, !!id && id !== "0");
  // An empty wallet belongs to neither kind of packet, so statusLineOf gives an empty object and
  // the status line stays blank.
  const status = statusLineOf(wallet, me);

  const open = () => {
    const { walletId, walletMessage, walletType, grantUserId, exclusiveUserId, coverId } = wallet;
    // The id is undefined before the first answer and the empty text where the server sent none.
    // In both cases a press does nothing.
    if (!walletId || walletId === "0") return;
    // The option holds the values as they are at the press. When the packet is read again later
    // the bubble changes, but this object does not.
    onPress({
      visible: true,
      walletId,
      status: wallet.status,
      walletType,
      grantUserId,
      exclusiveUserId,
      coverId,
      message: walletMessage ?? "",
    });
  };

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[ownText("redPacket"), wallet.walletMessage].filter(Boolean).join(" ")}
      style={styles.box}
      onPress={open}
      onLongPress={() => openMenu(chatMessage)}
    >
      <View style={styles.row}>
        <Image source={getNativeImages()?.redPacketMenuIconImage} style={styles.icon} />
        <View style={styles.texts}>
          <Text style={[styles.text, styles.greeting]}>{wallet.walletMessage}</Text>
          <Text style={[styles.text, styles.small]}>
            {"id" in status ? message(status.id) : status.text}
          </Text>
        </View>
      </View>
      <Line top={6} bottom={4} borderColor="#E58A7D" />
      <Text style={[styles.text, styles.small]}>{wallet.walletTypeString}</Text>
    </Pressable>
  );
}

// Red in every scheme, and so are the letters on it.
const styles = StyleSheet.create({
  box: { width: 230, minHeight: 80, padding: 10, borderRadius: 12, backgroundColor: "#B8402F" },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  icon: { width: 36, height: 36 },
  texts: { width: 160 },
  text: { color: "#FFF0CF" },
  greeting: { fontSize: 15, lineHeight: 22, fontWeight: "700" },
  small: { fontSize: 12, lineHeight: 18 },
});
