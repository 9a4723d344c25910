/*
 * Lists the packets the member has granted, a year at a time, inside the login and database
 * wrappers. The fetcher goes through useYearList into YearList, which adds up the totals and draws
 * each item as a row.
 */
import { AuthWrapper } from "../../guards/AuthWrapper";
import { message } from "../../i18n/texts";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { getGrantWalletList, type GrantWalletItem } from "../redPacketRequests";
import { useYearList } from "./useYearList";
import { PacketRow, YearList } from "./YearList";

export function GrantListScreen() {
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <GrantList />
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default GrantListScreen;

/** The red packets that the member has sent. */
function GrantList() {
  // No isCounted is given, so a packet that nobody has opened counts as well.
  return (
    <YearList
      list={useYearList(getGrantWalletList)}
      sumText={message("lHtc/A")}
      countText={message("BZyWhw")}
      coinsOf={({ walletTotal }) => walletTotal}
      render={(item) => <GrantItem item={item} />}
    />
  );
}

/**
 * With two of five packets taken, the count reads "2 / 5".
 */
const GrantItem = ({ item }: { item: GrantWalletItem }) => (
  <PacketRow
    title={item.walletTypeString ?? ""}
    coins={item.walletTotal}
    time={item.grantDateTime}
    count={`${item.receivedCount} / ${item.walletCount}`}
  />
);
