/*
 * Lists what the member got out of packets, a year at a time, inside the login and database
 * wrappers. YearList gets the items from useYearList, sums the received amounts and draws a row
 * for each, titled with the sender's name.
 */
import { AuthWrapper } from "../../guards/AuthWrapper";
import { message } from "../../i18n/texts";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { useRefreshedRoster } from "../../chat/useRefreshedRoster";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { compareAmounts } from "../../money/decimal";
import { getReceiveWalletList, idText, type ReceiveWalletItem } from "../redPacketRequests";
import { useYearList } from "./useYearList";
import { PacketRow, YearList } from "./YearList";

export function ReceiveListScreen() {
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <ReceiveList />
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default ReceiveListScreen;

/** The red packets that the member has received. */
function ReceiveList() {
  // A receipt of nothing keeps its row but is not counted: amounts of 5, 0 and 3 come to 8 coins
  // and 2 packets.
  return (
    <YearList
      list={useYearList(getReceiveWalletList)}
      sumText={message("6MzHBz")}
      countText={message("YNAsyG")}
      coinsOf={({ receivedAmount }) => receivedAmount}
      isCounted={({ receivedAmount }) => compareAmounts(receivedAmount, 0) > 0}
      render={(item) => <ReceiveItem item={item} />}
    />
  );
}

/**
 * A component of its own, because the roster hook has to run once per row.
 */
function ReceiveItem({ item }: { item: ReceiveWalletItem }) {
  const id = idText(item.grantUserId);
  const sender = useRefreshedRoster(id);
  return (
    <PacketRow
      title={`${getRosterTitle(sender)} ${item.walletTypeString ?? ""}`}
      coins={item.receivedAmount}
      time={item.receivedDateTime}
    />
  );
}
