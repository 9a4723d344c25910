import { ownRequest } from "../connection/ownRequest";
import type { Publish } from "../connection/publish";
import type { GroupConfigRequest } from "../protocol/packets.generated";

type Command = Partial<Omit<GroupConfigRequest, "requestId" | "memberId" | "type">>;

/** The letter says what is asked of the group; the server answers with an event of the same letter. */
export const publishGroupCommand = (publish: Publish, type: string, command: Command) =>
  publish({ groupConfigRequest: { ...ownRequest(), type, members: [], ...command } });

/** `members` are the chosen friends and the member. */
export const publishCreateGroupRequest = (publish: Publish, subject: string, members: string[]) =>
  publishGroupCommand(publish, "a", { members, subject });

export const publishInviteGroupMemberRequest = (
  publish: Publish,
  groupId: string,
  members: string[],
) => publishGroupCommand(publish, "b", { groupId, members });

export const publishRemoveGroupMemberRequest = (
  publish: Publish,
  groupId: string,
  members: string[],
) => publishGroupCommand(publish, "c", { groupId, members });

export const publishUpdateGroupSubject = (publish: Publish, groupId: string, subject: string) =>
  publishGroupCommand(publish, "e", { groupId, subject });

export const publishUpdateGroupBulletin = (publish: Publish, groupId: string, bulletin: string) =>
  publishGroupCommand(publish, "f", { groupId, bulletin });

/** The member's own name in this group. */
export const publishUpdateGroupNick = (publish: Publish, groupId: string, groupNick: string) =>
  publishGroupCommand(publish, "g", { groupId, groupNick });

export const publishGroupDismiss = (publish: Publish, groupId: string) =>
  publishGroupCommand(publish, "k", { groupId });

export const publishGroupQuit = (publish: Publish, groupId: string) =>
  publishGroupCommand(publish, "l", { groupId });

/** `config` is the JSON text of all `GroupSettings`. */
export const publishGroupConfig = (publish: Publish, groupId: string, config: string) =>
  publishGroupCommand(publish, "m", { groupId, config });

export const publishTopGroup = (publish: Publish, groupId: string, top: boolean) =>
  publishGroupCommand(publish, "T", { groupId, top });
