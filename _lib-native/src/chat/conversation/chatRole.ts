import type { GroupMembership, Roster } from "../../messenger/database/rows";

export type ChatRole = "owner" | "admin" | "member";

/** What the member may do in a group; nothing in a chat with a person or in a group that was left. */
export function chatRole(
  { type, status, ownerId }: Pick<Roster, "type" | "status" | "ownerId">,
  ownId: string | undefined,
  membership: Pick<GroupMembership, "isOwner" | "isAdmin"> | null | undefined,
): ChatRole | undefined {
  if (type !== "G" || status !== "A") return undefined;
  if ((ownId && ownerId === ownId) || membership?.isOwner) return "owner";
  return membership?.isAdmin ? "admin" : "member";
}
