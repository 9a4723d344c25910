/*
 * Shows an opened red packet on its cover and offers what this member may do with it. The option
 * from the caller and the member's own id go through coverContentOf, and its result decides the
 * text, the button, the details and the way to send the packet back. Taking or returning coins is
 * left to the callbacks in the props; a return is put to the member as a question first.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";

import { CloseCircle } from "../../components/CloseCircle";
import { QuestionDialog } from "../../dialogs/QuestionDialog";
import { message } from "../../i18n/texts";
import { getNativeImages } from "../../images/nativeImages";
import { useNabriId } from "../../messenger/connection/mqttData";
import { useRefreshedRoster } from "../../chat/useRefreshedRoster";
import { CoverBackground } from "../grant/CoverBackground";
import { coverContentOf, type WalletModalOption } from "./packetRules";

interface ReceiveWalletProps {
  option: WalletModalOption;
  /** It is being received or returned, maybe since a former opening. */
  isAsking: boolean;
  /** Takes the coins out. */
  onPress: (option: WalletModalOption) => void;
  gotoWalletDetail: (walletId: string | undefined) => void;
  clickReturned: (option: WalletModalOption) => void;
  close: () => void;
}

/** An opened red packet, and what this member may do with it. */
export function ReceiveWallet(props: ReceiveWalletProps) {
  const { option, isAsking, onPress, gotoWalletDetail, clickReturned, close } = props;
  const me = useNabriId();
  // Without a cover id the lookup uses -1, an index at which an array holds nothing, so no picture
  // is passed.
  const { grantUserId, coverId = -1 } = option;
  const sender = useRefreshedRoster(grantUserId);
  const [asksToReturn, setAsksToReturn] = useState(false);
  // Undefined where the state is unknown, for example a "RANDOM" packet with status
  // "SOMETHING_NEW". The cover then gets no message and no button, which is why each use below has
  // to allow for a missing content.
  const content = coverContentOf(option, me);
  // A refused packet has no notice, so option.message shows, which then holds the server's reason.
  // A pending one shows its greeting the same way.
  const greeting = content?.notice ? message(content.notice) : option.message;

  return (
    <View style={styles.content}>
      <CoverBackground
        sourceImage={getNativeImages()?.redPacketBackgroundImages[coverId]}
        roster={sender}
        message={content && greeting}
        canProcess={!!content?.button}
        buttonTitle={content?.button && message(content.button)}
        isProcessing={isAsking}
        process={() => onPress(option)}
        showDetails={content?.showDetails}
        gotoDetail={() => gotoWalletDetail(option.walletId)}
        canReturned={content?.canReturn && !isAsking}
        returnWallet={() => setAsksToReturn(true)}
      />
      <CloseCircle size={30} iconColor="#FFF0CF" onPress={close} />
      <QuestionDialog
        visible={asksToReturn}
        dismissable={false}
        text={message("ngkg9D")}
        answers={[
          { text: message("jxD+iQ") },
          { text: message("0OQvGz"), act: () => clickReturned(option) },
        ]}
        onClose={() => setAsksToReturn(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ content: { alignItems: "center", gap: 8 } });
