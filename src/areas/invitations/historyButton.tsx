import { message, navigate, strings, useActionMenu } from "lib-native";
import { Button } from "react-native-paper";

/** In the header of the reward centre. */
export const historyButton = () => <HistoryButton />;

function HistoryButton() {
  const openMenu = useActionMenu();

  const open = () =>
    openMenu([
      { title: message("mb9jn6"), run: () => navigate("CashcollectionHistoryPage") },
      { title: message("74tbi1"), run: () => navigate("CashcollectionMonthHistoryPage") },
      { title: message("WoBYUX"), run: () => navigate("MarketingAwardRecords") },
    ]);

  return (
    <Button compact contentStyle={{ height: 44 }} onPress={open}>
      {strings("credit_history")}
    </Button>
  );
}
