import { NavigationContext } from "@react-navigation/native";
import { useContext, useRef, useState } from "react";

import { useChatDialogRosterContext } from "../../chat/conversation/chatDialogRoster";
import { ScreenLayer } from "../../dialogs/ScreenLayer";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { receiveWalletSendMessage } from "../../messenger/body/receiveWalletSendMessage";
import { getNabriId } from "../../messenger/connection/mqttData";
import { publish } from "../../messenger/connection/publish";
import { navigate } from "../../navigation/navigationRef";
import { crashReporter } from "../../platform/crashReporter";
import { RequestFailure, type ApiEnvelope } from "../../request/createHttpClient";
import { receiveWallet, returnedWallet } from "../redPacketRequests";
import { leadsToRecords, type WalletModalOption } from "./packetRules";
import { ReceiveWallet } from "./ReceiveWallet";
import { WalletItem } from "./WalletItem";

const closed: WalletModalOption = { visible: false };

/** A red packet among the messages of a chat, and the packet itself once it is opened. */
export function MessageWallet({ item }: { item: MessageWithBody }) {
  const chat = useChatDialogRosterContext();
  const navigation = useContext(NavigationContext);
  const [option, setOption] = useState(closed);
  /** Each opening allows one receipt and one return, also where no answer came. */
  const asked = useRef({ receipt: false, return: false });
  const close = () => setOption(closed);

  const showRecords = (walletId: string | undefined) => {
    if (!walletId) return;
    close();
    // Whoever has left the chat meanwhile is not to be called back.
    if (navigation?.isFocused() !== false) navigate("WalletReceiveList", { walletId });
  };

  const open = (next: WalletModalOption) => {
    asked.current = { receipt: false, return: false };
    if (leadsToRecords(next, getNabriId())) showRecords(next.walletId);
    else setOption(next);
  };

  const ask = async (
    what: "receipt" | "return",
    { walletId, grantUserId, exclusiveUserId, coverId }: WalletModalOption,
    send: (packet: { id: string }) => Promise<ApiEnvelope>,
    onTaken?: (walletId: string) => void,
  ) => {
    if (!walletId || asked.current[what]) return;
    asked.current[what] = true;
    try {
      const { code, payload, message } = await send({ id: walletId });
      if (code === 0 && payload) {
        onTaken?.(walletId);
        showRecords(walletId);
        return;
      }
      const packet = { walletId, grantUserId, exclusiveUserId, coverId };
      setOption({ visible: true, isError: true, message, ...packet });
    } catch (error) {
      // The member has been told what got lost, and where to look for it. The bubble beneath shows how
      // the packet is by now, and opens it for another try.
      setOption((now) => (now.walletId === walletId ? closed : now));
      if (!(error instanceof RequestFailure)) crashReporter.report(error, { area: "red packet" });
    }
  };

  const receive = (packet: WalletModalOption) =>
    void ask("receipt", packet, receiveWallet, (walletId) => {
      const sender = packet.grantUserId ?? "";
      const channel = chat?.type === "G" ? chat.rosterId : sender;
      receiveWalletSendMessage(sender, channel, walletId, publish);
    });

  return (
    <>
      <WalletItem chatMessage={item} onPress={open} />
      <ScreenLayer visible={option.visible} onClose={close}>
        <ReceiveWallet
          option={option}
          onPress={receive}
          clickReturned={(packet) => void ask("return", packet, returnedWallet)}
          gotoWalletDetail={showRecords}
          close={close}
        />
      </ScreenLayer>
    </>
  );
}
