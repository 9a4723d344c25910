import { atom, useAtomValue } from "jotai";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { cells } from "../../cells/cells";
import type { GroupMembership, Roster } from "../../messenger/database/rows";
import { addToast } from "../../toast/toast";
import { getPointBalance } from "../pointBalance";
import {
  chooseType,
  emptyForm,
  typeAmount,
  type AmountField,
  type Bounds,
  type GrantForm,
} from "./grantForm";
import type { WalletType } from "../redPacketRequests";

interface Held {
  form: GrantForm;
  balance: number;
  expiring: number;
  /** Whether the server has been heard of: before that, nobody knows how many coins there are. */
  isBalanceSettled: boolean;
}

const start: Held = {
  form: { ...emptyForm, walletType: "" },
  balance: 0,
  expiring: 0,
  isBalanceSettled: false,
};

/** The empty form for a chat; one that was left or ended keeps the kind of packet it had. */
function formFor(roster: Roster, former: GrantForm): GrantForm {
  const { type, status } = roster;
  if (status === "A" && type === "G") return { ...emptyForm, walletType: "RANDOM" };
  if (status === "A" && type === "P") {
    return { ...emptyForm, walletType: "PERSONAL", walletCount: 1, receiver: roster };
  }
  return { ...emptyForm, walletType: former.walletType };
}

/**
 * What the member fills the packet with. It lives in a cell: two letters may be typed before anything is
 * drawn anew, and each is judged by what the other has changed.
 */
export function useGrantForm(roster: Roster | null | undefined, members?: GroupMembership[]) {
  const [cell] = useState(() => atom(start));
  const held = useAtomValue(cell);
  const newestRead = useRef(0);
  const memberCount = members?.length ?? 0;

  const readBalance = async () => {
    const number = ++newestRead.current;
    // The request layer has told the person what failed on its way.
    const reply = await getPointBalance().catch(() => undefined);
    if (number !== newestRead.current) return;
    cells.set(cell, (before) => ({
      ...before,
      ...(reply?.code === 0 && {
        balance: reply.payload?.balancePoint ?? 0,
        expiring: reply.payload?.expirePoint ?? 0,
      }),
      isBalanceSettled: true,
    }));
  };

  const begin = useEffectEvent(() => {
    if (!roster) return;
    void readBalance();
    cells.set(cell, ({ form, ...rest }) => ({ ...rest, form: formFor(roster, form) }));
  });
  // The rows are read again and again; the form is another one only where these have changed.
  const chat =
    roster && JSON.stringify([roster.id, roster.status, members?.map(({ memberId }) => memberId)]);
  useEffect(() => {
    if (chat) begin();
  }, [chat]);

  const now = (): { form: GrantForm; bounds: Bounds } => {
    const { form, balance } = cells.get(cell);
    return { form, bounds: { balance, memberCount } };
  };
  const change = (changes: Partial<GrantForm>) =>
    cells.set(cell, ({ form, ...rest }) => ({ ...rest, form: { ...form, ...changes } }));

  return {
    ...held,
    memberCount,
    readBalance,
    /** The newest values, which may not have been drawn yet. */
    now,
    change,
    choose: (type: WalletType) => change(chooseType(now().form, type)),
    typeInto: (field: AmountField) => (text: string) => {
      const { form, bounds } = now();
      const typed = typeAmount(form, field, text, bounds);
      change(typed.form);
      if (typed.notice) addToast(typed.notice);
    },
  };
}
