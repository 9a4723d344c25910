import { cells } from "../../cells/cells";
import { memberCell } from "../database/memberCell";
import type {
  GroupConfigResponse,
  GroupMemberQueryResponses,
  GroupQueryResponses,
} from "../protocol/packets.generated";

export const groupConfigInitData: GroupConfigResponse = {
  requestId: "",
  memberId: "",
  type: "",
  members: [],
};

/** The last group event that concerns the screens; a screen that has acted on it puts it back. */
export const groupConfigDataAtom = memberCell(groupConfigInitData);
export const getGroupConfigData = () => cells.get(groupConfigDataAtom);
export const setGroupConfigData = (event: GroupConfigResponse) =>
  cells.set(groupConfigDataAtom, event);

export const groupMemberQueryInitData: GroupMemberQueryResponses = {
  requestId: "",
  memberId: "",
  groupId: "",
  deviceId: "",
  hasNext: true,
  groupMemberQueryResponse: [],
};

/** The last page of a group's members, once they have all arrived. */
export const groupMemberQueryDataAtom = memberCell(groupMemberQueryInitData);
export const getGroupMemberQueryData = () => cells.get(groupMemberQueryDataAtom);
export const setGroupMemberQueryData = (page: GroupMemberQueryResponses) =>
  cells.set(groupMemberQueryDataAtom, page);

/** The last page of the member's groups. */
export const groupQueryAtom = memberCell<GroupQueryResponses>({
  requestId: "",
  memberId: "",
  deviceId: "",
  hasNext: true,
  groupQueryResponse: [],
});
export const getGroupQueryData = () => cells.get(groupQueryAtom);
export const setGroupQueryData = (page: GroupQueryResponses) => cells.set(groupQueryAtom, page);

/** A group as somebody sees it who may want to join. */
export interface GroupInfo {
  groupId?: string;
  /** Address of the group's picture. */
  groupNick?: string;
  subject?: string;
  numberPeople?: string;
  /** "A" for somebody who is in the group already. */
  subscribe?: string;
  config?: string;
}

export const groupInfoDataAtom = memberCell<GroupInfo>({
  groupId: "",
  groupNick: "",
  subject: "",
  numberPeople: "",
  subscribe: "",
  config: "",
});
export const getGroupInfoData = () => cells.get(groupInfoDataAtom);
export const setGroupInfoData = (info: GroupInfo) => cells.set(groupInfoDataAtom, info);

export const groupJoinResDataAtom = memberCell({ joinRes: "" });
export const getGroupJoinResData = () => cells.get(groupJoinResDataAtom);
export const setGroupJoinResData = (data: { joinRes: string }) =>
  cells.set(groupJoinResDataAtom, data);
