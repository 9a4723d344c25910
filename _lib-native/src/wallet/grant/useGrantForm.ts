import { atom, useAtomValue } from "jotai";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { cells } from "../../cells/cells";
import type { GroupMembership, Roster } from "../../messenger/database/rows";
import { afterWrites } from "../../press/useWrite";
import { addToast } from "../../toast/toast";
import { getPointBalance } from "../pointBalance";
import { useVelkoBalance } from "../velkoBalance";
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

  // A login that has run out is told of no coins, like any guest. This question leads to the login page
  // then, and is asked again after a login.
  const isEmpty = held.isBalanceSettled && !held.balance;
  const { data: member, isPending } = useVelkoBalance(isEmpty);
  const isMember = member?.code === 0;
  const readAgain = useEffectEvent(() => void readBalance());
  useEffect(() => {
    if (isEmpty && isMember) readAgain();
  }, [isEmpty, isMember]);
  // A packet that was under way as the form opened takes its coins, too.
  useEffect(() => afterWrites(() => readAgain()), []);

  const begin = useEffectEvent(() => {
    if (!roster) return;
    void readBalance();
    cells.set(cell, ({ form, ...rest }) => ({ ...rest, form: formFor(roster, form) }));
  });
  // The rows are read again and again; the form is another one only where these have changed. Whoever
  // joins the group or leaves it later changes nothing of what is typed.
  const chat = roster && JSON.stringify([roster.id, roster.status, memberCount > 0]);
  useEffect(() => {
    if (chat) begin();
  }, [chat]);

  /** Nobody fills a packet for somebody who has left the group meanwhile. */
  const withoutLeaver = (form: GrantForm): GrantForm => {
    const isThere = members?.some(({ memberId }) => memberId === form.receiver?.rosterId);
    return form.walletType === "EXCLUSIVE" && !isThere ? { ...form, receiver: undefined } : form;
  };
  const now = (): { form: GrantForm; bounds: Bounds } => {
    const { form, balance } = cells.get(cell);
    return { form: withoutLeaver(form), bounds: { balance, memberCount } };
  };
  const change = (changes: Partial<GrantForm>) =>
    cells.set(cell, ({ form, ...rest }) => ({ ...rest, form: { ...form, ...changes } }));

  return {
    ...held,
    form: withoutLeaver(held.form),
    isBalanceSettled: held.isBalanceSettled && !(isEmpty && (isPending || member?.code === -2)),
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
