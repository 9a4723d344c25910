/*
 * Joins the bubble of a red packet with the layer in which it is opened. A press on the bubble
 * goes through `open`, which either leads to the packet's records or puts the packet into
 * `option`, and that makes the layer visible. Taking it and giving it back share one `useWrite`;
 * its outcome closes the layer, leads to the records or turns the layer into an error.
 */
import { useState } from "react";

import { useChatDialogRosterContext } from "../../chat/conversation/chatDialogRoster";
import { ScreenLayer } from "../../dialogs/ScreenLayer";
import { ownText } from "../../i18n/ownTexts";
import { message, strings } from "../../i18n/texts";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { receiveWalletSendMessage } from "../../messenger/body/receiveWalletSendMessage";
import { getNabriId } from "../../messenger/connection/mqttData";
import { publish } from "../../messenger/connection/publish";
import { navigate } from "../../navigation/navigationRef";
import { useWrite } from "../../press/useWrite";
import type { ApiEnvelope } from "../../request/createHttpClient";
import {
  notePacket,
  receivedPackets,
  receiveWallet,
  refreshPacket,
  returnedWallet,
} from "../redPacketRequests";
import { leadsToRecords, type WalletModalOption } from "./packetRules";
import { ReceiveWallet } from "./ReceiveWallet";
import { WalletItem } from "./WalletItem";

/**
 * Has no `walletId`, so a refusal that comes after closing finds no match and does not open the
 * layer again.
 */
const closed: WalletModalOption = { visible: false };

/** A red packet among the messages of a chat, and the packet itself once it is opened. */
export function MessageWallet({ item }: { item: MessageWithBody }) {
  const chat = useChatDialogRosterContext();
  const [option, setOption] = useState(closed);
  const close = () => setOption(closed);

  // Closes before it navigates, or the layer would still be open on the way back from the list.
  // Without an id nothing happens.
  const showRecords = (walletId: string | undefined) => {
    if (!walletId) return;
    close();
    navigate("WalletReceiveList", { walletId });
  };

  const open = (next: WalletModalOption) => {
    // The own id is read at the press, not at render, so the rule is applied to whoever is logged
    // in by then.
    if (leadsToRecords(next, getNabriId())) showRecords(next.walletId);
    else setOption(next);
  };

  /** Nobody can take a packet while it is on its way back. */
  const [ask, isAsking] = useWrite(
    `red packet ${item.wallet}`,
    (how: "receive" | "return", packet: WalletModalOption) => {
      const { walletId = "", grantUserId = "", exclusiveUserId, coverId } = packet;
      const isReturn = how === "return";
      // Keeps the ids and the cover of the packet that was asked for, so the error appears on that
      // packet with the server's words.
      const refusalOf = ({ message: text }: ApiEnvelope): WalletModalOption => ({
        ...{ visible: true, isError: true, message: text },
        ...{ walletId, grantUserId, exclusiveUserId, coverId },
      });
      return {
        send: async () => {
          // Remembered before the request, to be compared once the reply is there.
          const me = getNabriId();
          const reply = await (isReturn ? returnedWallet : receiveWallet)({ id: walletId });
          // A reply of code 0 without a payload has brought nothing, and after a change of account
          // the result is no longer this member's. In both cases the packet is not marked and no
          // message goes out.
          if (reply.code !== 0 || !reply.payload || me !== getNabriId()) return reply;
          notePacket(walletId, isReturn ? "RETURNED" : "RECEIVED");
          if (!isReturn) {
            // In a group the notice goes to the group's roster id, otherwise to the giver. Giving
            // a packet back sends none.
            const channel = chat?.type === "G" ? chat.rosterId : grantUserId;
            receiveWalletSendMessage(grantUserId, channel, walletId, publish);
          }
          return reply;
        },
        changes: () => refreshPacket(walletId),
        records: {
          // No list has a packet that was given back; its bubble shows how it is by now.
          title: isReturn ? () => ownText("packetInChat") : receivedPackets.title,
          // Opened, it would offer the coins once more.
          forget: close,
        },
        spent: close,
        // Success is told only with a payload; without one the server's own text is used, and
        // `next` shows the refusal in place of the records.
        done: ({ payload, message: text }) =>
          payload ? (isReturn ? strings("order_result_title") : message("jTlrxI")) : text,
        next: (reply) => (reply.payload ? showRecords(walletId) : setOption(refusalOf(reply))),
        // Whoever has closed it meanwhile reads the server's words as a toast.
        refused: (reply) =>
          setOption((now) => (now.walletId === walletId ? refusalOf(reply) : now)),
      };
    },
  );

  return (
    <>
      <WalletItem chatMessage={item} onPress={open} />
      <ScreenLayer visible={option.visible} onClose={close}>
        <ReceiveWallet
          option={option}
          isAsking={isAsking}
          onPress={(packet) => void ask("receive", packet)}
          clickReturned={(packet) => void ask("return", packet)}
          gotoWalletDetail={showRecords}
          close={close}
        />
      </ScreenLayer>
    </>
  );
}
