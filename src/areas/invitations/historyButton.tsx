/*
 * Puts a compact button into a header; a press opens an action menu, and the chosen entry
 * navigates to one of three history pages, so nothing is loaded here.
 */
import { Button, message, navigate, strings, useActionMenu } from "lib-native";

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
    <Button compact onPress={open}>
      {strings("credit_history")}
    </Button>
  );
}
