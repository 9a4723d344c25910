import { message, type RouteName } from "lib-native";

import type { DrawCheck } from "../../credit/drawQueries";

interface DrawObstacle {
  text: string;
  /** Where the member can do something about it. */
  navigateName?: RouteName & ("BillList" | "WithRepaymentPage" | "AddMaterialsPage");
}

/** Why a member cannot draw now; nothing for an answer that says nothing of the kind. */
export function drawObstacle(status?: DrawCheck | null): DrawObstacle | undefined {
  switch (status) {
    case "BILLMONTH":
      return { text: message("IlSJgf"), navigateName: "BillList" };
    case "WITHDRAWALBILL":
      return { text: message("IlSJgf"), navigateName: "WithRepaymentPage" };
    case "PROMOTE":
      return { text: message("5PD19n"), navigateName: "AddMaterialsPage" };
    case "BLACK":
      return { text: message("P2awXD") };
    case "No_Multiple_Withdrawals":
      return { text: message("ZrThf3") };
    case "VOUCHER":
      return { text: message("Cq06oR") };
    default:
      return undefined;
  }
}
