import { useAtom } from "jotai";
import { Button, strings } from "lib-native";

import { withWithdrew_VisibleAtom } from "../../../store/headerCells";

/** In the header of the draw index; the page itself opens the menu. */
export const historyButton = () => <HistoryButton />;

function HistoryButton() {
  const [visible, setVisible] = useAtom(withWithdrew_VisibleAtom);

  return (
    <Button compact onPress={() => setVisible(!visible)}>
      {strings("credit_history")}
    </Button>
  );
}
