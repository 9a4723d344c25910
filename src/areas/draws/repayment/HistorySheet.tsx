import { useAtom } from "jotai";
import { navigate, strings } from "lib-native";

import { withRepaymen_VisibleAtom } from "../../../store/headerCells";
import { SheetMenu } from "../SheetMenu";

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
