import { atom } from "jotai";

/** The product whose questions are open; the header's pencil asks about it. */
export const counselIdAtom = atom<number | "">("");

/** Turned on by the header of the cash-draw screen, which then offers its histories and turns it off. */
export const withWithdrew_VisibleAtom = atom(false);

/** The repayment screen's history pop-up is open while this holds; its header button flips it. */
export const withRepaymen_VisibleAtom = atom(false);

/** What the checkout shows now: the order, its coupons or a new address. */
export const settleTitleAtom = atom("");
