import { useRef, useState } from "react";

import { message } from "../../../i18n/texts";
import { getNabriId } from "../../../messenger/connection/mqttData";
import { requestFriendship } from "../../../messenger/requests/relations";
import { recommendRosterSendSms } from "../../../messenger/rosters/memberRequests";
import { addToast } from "../../../toast/toast";
import { tellWhenOffline } from "../../tellWhenOffline";
import { toggled } from "../MemberItem";

/** How somebody is invited: a member by a friend request, others by SMS, a friend not at all. */
export interface Invitation {
  mobile?: string;
  chatId?: string;
}

const hasSent = (sending: Promise<{ code?: number }>) =>
  sending.then(
    ({ code }) => code === 0,
    () => false,
  );

/** Invites the people of a list, one by one or all who are ticked. */
export function useInvitations<Row>(
  rows: Row[],
  keyOf: (row: Row) => string,
  invitationFor: (row: Row) => Invitation,
) {
  const [selected, setSelected] = useState<string[]>([]);
  const [invited, setInvited] = useState<string[]>([]);
  /** Whose invitation is not out yet: a second tap may come before anything is drawn anew. */
  const underWay = useRef(new Set<string>());
  const free = (some: Row[]) => {
    const keys = some.map(keyOf);
    setInvited((all) => all.filter((key) => !keys.includes(key)));
  };

  /** Whoever an invitation did not reach can be invited again. */
  const sendInviteMessage = async (people: Row[]) => {
    const member = getNabriId();
    const invitations = people.map((row) => ({ row, ...invitationFor(row) }));
    // Phone books often hold a number twice, with and without the country's code.
    const bySms = [...new Set(invitations.flatMap(({ mobile }) => mobile ?? []))];
    const areTold = !bySms.length || (await hasSent(recommendRosterSendSms(bySms)));
    const untold = areTold ? [] : invitations.filter(({ mobile }) => mobile);
    // Whoever has logged in while the SMS went out asks nobody.
    if (member && member !== getNabriId()) return;

    const asked = new Map<string, Promise<boolean>>();
    const askOnce = (chatId: string) => {
      const request = asked.get(chatId) ?? requestFriendship(chatId);
      asked.set(chatId, request);
      return request;
    };
    const requests = invitations.flatMap(({ row, chatId }) =>
      chatId ? [askOnce(chatId).then((hasLeft) => ({ row, hasLeft }))] : [],
    );
    const lost = (await Promise.all(requests)).filter(({ hasLeft }) => !hasLeft);
    free([...untold, ...lost].map(({ row }) => row));
    const haveLeft = await tellWhenOffline(Promise.resolve(!lost.length));
    if (areTold && haveLeft) addToast(message("qBedkQ"));
  };

  const inviteOnce = async (people: Row[]) => {
    const keys = people.map(keyOf);
    for (const key of keys) underWay.current.add(key);
    await sendInviteMessage(people);
    for (const key of keys) underWay.current.delete(key);
  };

  const invite = async (row: Row) => {
    if (underWay.current.has(keyOf(row))) return;
    setInvited((all) => [...all, keyOf(row)]);
    await inviteOnce([row]);
  };
  const inviteSelected = async () => {
    if (!selected.length) return addToast(message("nmlO/4"));
    const people = rows.filter((row) => {
      const key = keyOf(row);
      return selected.includes(key) && !invited.includes(key) && !underWay.current.has(key);
    });
    // The press that sends them tells what became of it.
    if (!people.length && underWay.current.size) return;
    setInvited((all) => [...new Set([...all, ...selected])]);
    await inviteOnce(people);
  };

  const areAll = selected.length === rows.length;
  return {
    /** How the box for all of them looks. */
    all: !selected.length ? "unchecked" : areAll ? "checked" : "indeterminate",
    toggleAll: () => setSelected(selected.length && areAll ? [] : rows.map(keyOf)),
    isSelected: (row: Row) => selected.includes(keyOf(row)),
    isInvited: (row: Row) => invited.includes(keyOf(row)),
    toggle: (row: Row) => setSelected(toggled(selected, keyOf(row))),
    invite,
    inviteSelected,
  } as const;
}

export type Invitations<Row> = ReturnType<typeof useInvitations<Row>>;
