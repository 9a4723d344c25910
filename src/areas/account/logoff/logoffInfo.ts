import { navigate } from "lib-native";

export interface LogoffInfo {
  canLogoff?: boolean;
  /** A code, "|" and the text to show. */
  warnMessages?: string[] | null;
  /** How far the identity verification is: "UN_AUTHED", "AUTH_REJECT" or "AUTHED". */
  userType?: string | null;
  rejectType?: string | null;
  /** The account that has been verified with the same ID card. */
  loginMobile?: string | null;
}

/** A text that begins with its code: what the server lists here comes so. */
export function coded(entry: string): { code: string; text: string } {
  const [code = "", ...text] = entry.split("|");
  return { code, text: text.join("|") };
}

export interface Warning {
  /** Its place in the server's list. */
  number: number;
  code: string;
  text: string;
  hasLink: boolean;
}

/** Without credit features only orders can be in the way. */
export function warningsOf({ warnMessages }: LogoffInfo, isCredit: boolean): Warning[] {
  const warnings = (warnMessages ?? []).map((entry, place) => {
    const { code, text } = coded(String(entry));
    return { number: place + 1, code, text, hasLink: code !== "WITHDRAWAL_OVER_PAYMENT" };
  });
  return isCredit
    ? warnings
    : warnings.filter(({ code }) => code === "ORDER_ARREARS" || code === "ORDER_UNTERMINATED");
}

const toOrders = () => navigate("OrdersPage", { id: 0, statu: "" });

const links: Record<string, () => void> = {
  ORDER_ARREARS: toOrders,
  ORDER_UNTERMINATED: toOrders,
  INSTALMENT_BILL_ARREARS: () => navigate("BillList"),
  INSTALMENT_BILL_SURPLUS: () => navigate("BillList"),
  WITHDRAWAL_BILL_ARREARS: () => navigate("WithRepaymentPage"),
  WITHDRAWAL_APPLY: () => navigate("Root", { screen: "Lumora" }),
  VALID_WITHDRAWAL_CARD: () => navigate("CardListPage"),
  VELKO_SURPLUS: () => navigate("UserPointsPage"),
  VALID_FREE_COUPON: () => navigate("RewardPage"),
};

/** To where a warning can be settled. */
export function gotoLink(code: string): void {
  if (Object.hasOwn(links, code)) links[code]!();
}
