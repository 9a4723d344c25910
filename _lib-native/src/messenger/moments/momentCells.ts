/*
 * Keeps what is known of moments in cells made by `memberCell`, each with a getter and a setter
 * that go through `cells`, so reply handlers and screens can share them. The list cells start from
 * the one `noMoments` value. A setter replaces the whole value, so whoever loads a further page
 * has to join it to the earlier ones first.
 */
import { cells } from "../../cells/cells";
import { memberCell } from "../database/memberCell";
import type { MomentActionResponse, QueryMomentInfo } from "../protocol/packets.generated";

/** A list of moments in the friends circle, as far as it has been loaded. */
export interface MomentListInfo {
  memberId: string;
  type: string;
  hasNext: boolean;
  lastId?: string;
  momentInfoVos: QueryMomentInfo[];
}

/**
 * One object is the start value of three lists, and a newly published moment puts it back as the
 * friends' list. Build a new list rather than pushing into its `momentInfoVos`.
 */
export const noMoments: MomentListInfo = {
  memberId: "",
  type: "",
  hasNext: false,
  momentInfoVos: [],
};

/** The friends' moments. */
export const queryMomentAtomInfo = memberCell(noMoments);
export const getQueryMoment = () => cells.get(queryMomentAtomInfo);
export const setQueryMoment = (list: MomentListInfo) => cells.set(queryMomentAtomInfo, list);

/** The member's own moments. */
export const querySelfMomentAtomInfo = memberCell(noMoments);
export const getQuerySelfMoment = () => cells.get(querySelfMomentAtomInfo);
export const setQuerySelfMoment = (list: MomentListInfo) =>
  cells.set(querySelfMomentAtomInfo, list);

/**
 * Has a cell of its own, so that setting it leaves the two lists above alone.
 */
export const queryDetailMomentAtomInfo = memberCell(noMoments);
export const getQueryDetailMoment = () => cells.get(queryDetailMomentAtomInfo);
export const setQueryDetailMoment = (list: MomentListInfo) =>
  cells.set(queryDetailMomentAtomInfo, list);

/** The last answer that brought addresses of pictures. */
export const queryMomentImageAtomInfo = memberCell<MomentActionResponse>({
  requestId: "",
  fromMemberId: "",
  toMemberId: "",
  type: "",
  message: "",
  momentPublishId: "",
  imagesUrls: [],
});
export const getQueryMomentImage = () => cells.get(queryMomentImageAtomInfo);
export const setQueryMomentImage = (reply: MomentActionResponse) =>
  cells.set(queryMomentImageAtomInfo, reply);

export const queryMomentFlagAtomInfo = memberCell(true);
export const getQueryMomentFlag = () => cells.get(queryMomentFlagAtomInfo);
export const setQueryMomentFlag = (flag: boolean) => cells.set(queryMomentFlagAtomInfo, flag);
