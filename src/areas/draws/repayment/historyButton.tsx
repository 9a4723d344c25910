import { useAtom } from "jotai";
import { Button, strings } from "lib-native";

import { withRepaymen_VisibleAtom } from "../../../store/headerCells";

/** In the header of the draw bills; the sheet belongs to the page. */
export const historyButton = () => <HistoryButton />;

function HistoryButton() {
  const [visible, setVisible] = useAtom(withRepaymen_VisibleAtom);

  return (
    <Button compact onPress={() => setVisible(!visible)}>
      {strings("credit_history")}
    </Button>
  );
}
