import { useAtom } from "jotai";
import { navigate } from "lib-native";

import { SheetMenu } from "../SheetMenu";
import { strings } from "lib-native";
import { withRepaymen_VisibleAtom } from "../../../store/headerCells";

/** What has been paid back and what was applied for; the header's button opens it. */
export function HistorySheet() {
  const [popVisible, setPopVisible] = useAtom(withRepaymen_VisibleAtom);
  const toggleClose = () => setPopVisible(!popVisible);

  return (
    <SheetMenu
      visible={popVisible}
      onClose={toggleClose}
      entries={[
        {
          label: strings("withdraw_repay_title"),
          onPress: () => {
            toggleClose();
            navigate("WithHistoryPage");
          },
        },
        // The sheet waits, open, for whoever comes back from there.
        { label: strings("withdraw_index_apply"), onPress: () => navigate("WithApplyHistoryPage") },
      ]}
    />
  );
}
