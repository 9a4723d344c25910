import { cells } from "../../cells/cells";
import { memberCell } from "../database/memberCell";
import type {
  MemberRosterQueryResponses,
  MemberRosterResponse,
} from "../protocol/packets.generated";

const noReply: MemberRosterQueryResponses = {
  requestId: "",
  memberId: "",
  hasNext: false,
  memberRosterQueryResponse: [],
};

/** The last answer to a search for members. */
export const searchResultAtomInfo = memberCell(noReply);
export const getSearchResult = () => cells.get(searchResultAtomInfo);
export const setSearchResult = (reply: MemberRosterQueryResponses) =>
  cells.set(searchResultAtomInfo, reply);

/** The black list; one without a `requestId` has not arrived yet. */
export const blackResultAtomInfo = memberCell(noReply);
export const getBlackResult = () => cells.get(blackResultAtomInfo);
export const setBlackResult = (reply: MemberRosterQueryResponses) =>
  cells.set(blackResultAtomInfo, reply);

/** The last relation event that came with a text of the server. */
export const rosterSubscribeAtomInfo = memberCell<MemberRosterResponse>({
  requestId: "",
  memberId: "",
  friendId: "",
  createdTime: "",
  lastModifiedTime: "",
});
export const getRosterSubscribe = () => cells.get(rosterSubscribeAtomInfo);
export const setRosterSubscribe = (event: MemberRosterResponse) =>
  cells.set(rosterSubscribeAtomInfo, event);
