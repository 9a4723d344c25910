import { message, type MessageId } from "../../i18n/texts";
import type { Roster } from "../../messenger/database/rows";
import type { WalletType } from "../redPacketRequests";

/** So many coins fit into one packet. */
const MOST = 10_000;
/** A packet for a group is for more than one. */
const LEAST_PACKETS = 2;

/** What a member fills a red packet with. Coins are whole. */
export interface GrantForm {
  /** Empty where the chat takes no packets. */
  walletType: WalletType | "";
  /** What leaves the member's account. */
  walletTotal: number;
  walletCount: number;
  /** Typed for packets of random size. They may be too few for it: then less leaves the account. */
  randomTotal: number;
  /** Typed for equal packets, and for one person of a group. */
  singleAmount: number;
  exclusiveAmount: number;
  message: string;
  backgroundId: number;
  receiver?: Roster;
}

/** What the form has to keep within. */
export interface Bounds {
  balance: number;
  memberCount: number;
}

export const emptyForm: Omit<GrantForm, "walletType"> = {
  walletTotal: 0,
  walletCount: 0,
  randomTotal: 0,
  singleAmount: 0,
  exclusiveAmount: 0,
  message: "",
  backgroundId: 0,
  receiver: undefined,
};

const tooFewCoins = () => message("IUWmDy");

/** The total that the typed amounts come to. */
function totalOf(form: GrantForm): number {
  switch (form.walletType) {
    case "RANDOM":
      return Math.min(Math.max(form.randomTotal, 0), (form.walletCount || Infinity) * MOST);
    case "NORMAL":
      return Math.max(form.singleAmount, 0) * Math.max(form.walletCount, 0);
    case "EXCLUSIVE":
      return Math.max(form.exclusiveAmount, 0);
    case "PERSONAL":
      return Math.max(form.singleAmount, 0);
    case "":
      return form.walletTotal;
  }
}

/** The form after a text was typed, and what the member has to be told about it. */
export interface Typed {
  form: GrantForm;
  notice?: string;
}

const changed = (form: GrantForm, changes: Partial<GrantForm>, notice?: string): Typed => {
  const next = { ...form, ...changes };
  return { form: { ...next, walletTotal: totalOf(next) }, notice };
};

export type AmountField = "walletCount" | "randomTotal" | "singleAmount" | "exclusiveAmount";
type Rule = (form: GrantForm, typed: number, bounds: Bounds) => Typed;

const typeCount: Rule = (form, count, { balance, memberCount }) => {
  const { walletType, randomTotal, singleAmount } = form;
  if (count <= 0) return { form, notice: message("dAJ2ZM") };
  if (count > memberCount) return { form, notice: message("8MvPT0") };
  if (walletType === "RANDOM" && randomTotal > count * MOST) {
    return changed(form, { walletCount: count }, `${message("CY/kQ/")}${count * MOST}`);
  }
  if (walletType === "RANDOM" && randomTotal > balance) {
    return changed(form, { walletCount: count, randomTotal: balance }, tooFewCoins());
  }
  if (walletType === "NORMAL" && singleAmount * count > balance) {
    const share = Math.floor(balance / count);
    return changed(form, { walletCount: count, singleAmount: share }, tooFewCoins());
  }
  return changed(form, { walletCount: count });
};

const typeRandomTotal: Rule = (form, total, { balance, memberCount }) => {
  const most = (form.walletCount || memberCount) * MOST;
  if (total <= 0) return { form, notice: message("0rlMiT") };
  if (total > most) return { form, notice: `${message("CY/kQ/")}${most}` };
  if (total > balance) return changed(form, { randomTotal: balance }, tooFewCoins());
  return changed(form, { randomTotal: total });
};

const typeSingleAmount: Rule = (form, amount, { balance }) => {
  const { walletType, walletCount } = form;
  if (amount <= 0) return { form, notice: message("M+fuZR") };
  if (amount > MOST) return { form, notice: `${message("nIQdPT")}${MOST}` };
  if (walletType === "NORMAL" && amount * walletCount > balance) {
    return changed(form, { singleAmount: Math.floor(balance / walletCount) }, tooFewCoins());
  }
  if (walletType === "PERSONAL" && amount > balance) {
    return changed(form, { singleAmount: balance }, tooFewCoins());
  }
  return changed(form, { singleAmount: amount });
};

const typeExclusiveAmount: Rule = (form, amount, { balance }) => {
  if (amount <= 0) return { form, notice: message("wR8mGY") };
  if (amount > MOST) return { form, notice: `${message("7tbbJC")}${MOST}` };
  if (amount > balance) return changed(form, { exclusiveAmount: balance }, tooFewCoins());
  return changed(form, { exclusiveAmount: amount });
};

const rules: Record<AmountField, Rule> = {
  walletCount: typeCount,
  randomTotal: typeRandomTotal,
  singleAmount: typeSingleAmount,
  exclusiveAmount: typeExclusiveAmount,
};

/** Takes what was typed into one of the amounts, cuts it to what is possible, or leaves it out. */
export function typeAmount(
  form: GrantForm,
  field: AmountField,
  text: string,
  bounds: Bounds,
): Typed {
  if (text === "") return changed(form, { [field]: 0 });
  // Coins have no parts, and nothing is wrong yet with whoever begins to type one.
  if (/[.,]$/.test(text)) return changed(form, {});
  if (Number.isNaN(Number(text))) return { form, notice: message("WxRIob") };
  return rules[field](form, parseInt(text, 10) || 0, bounds);
}

/** The form for another kind of packet. Whoever chooses the same kind again keeps what is typed. */
export function chooseType(form: GrantForm, walletType: WalletType): GrantForm {
  const next = form.walletType === walletType ? form : { ...emptyForm, walletType };
  return walletType === "EXCLUSIVE" ? { ...next, walletCount: 1 } : next;
}

/** Why the packet cannot be sent as it stands. */
export function faultOf(form: GrantForm, { balance, memberCount }: Bounds): MessageId | undefined {
  const { walletType, walletTotal, walletCount, singleAmount, exclusiveAmount, receiver } = form;
  const isForOne = walletType === "PERSONAL" || walletType === "EXCLUSIVE";
  const isForMany = walletType === "RANDOM" || walletType === "NORMAL";
  if (isForOne && !receiver) return "GH+FpH";
  if (isForOne && !(walletType === "EXCLUSIVE" ? exclusiveAmount : singleAmount)) return "wR8mGY";
  if (isForMany && walletCount < LEAST_PACKETS) return "cOmlAY";
  // Some may have left the group since the number was typed.
  if (isForMany && walletCount > memberCount) return "8MvPT0";
  if (isForMany && !walletTotal) return "wR8mGY";
  return balance < walletTotal ? "IUWmDy" : undefined;
}
