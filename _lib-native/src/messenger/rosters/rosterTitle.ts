import type { Roster } from "../database/rows";

type Titled = Partial<
  Pick<Roster, "id" | "rosterId" | "nickName" | "nick" | "mobile" | "subject" | "avatar">
>;

export interface ChatDialogUser {
  _id: string;
  name: string;
  avatar?: string;
}

export const getRosterQueryTitle = (roster?: Titled | null): string | undefined =>
  roster?.nickName || roster?.nick || roster?.mobile || undefined;

/** What a chat is called: a group by its subject, and one without any name by the end of its id. */
export const getRosterTitle = (roster?: Titled | null): string =>
  getRosterQueryTitle(roster) ?? (roster?.subject || roster?.id?.slice(-4) || "");

export const rosterToChatDialogUser = (
  roster: Titled & Pick<Roster, "rosterId">,
): ChatDialogUser => ({
  _id: roster.rosterId,
  name: getRosterTitle(roster),
  avatar: roster.avatar,
});

export const rosterToChatDialogUserWithId = (
  roster: Titled | null | undefined,
  id: string,
): ChatDialogUser =>
  roster?.rosterId
    ? rosterToChatDialogUser({ ...roster, rosterId: roster.rosterId })
    : { _id: id, name: "" };
