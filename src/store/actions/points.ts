/*
 * Builds the requests about a member's coins: the index, the log of moves and the transfer to
 * another mobile number. The first two can be called without a payload, while the transfer needs
 * both the number and the amount.
 */
import { API_USERPOINTS_INDEX, API_USERPOINTS_LOGS, API_USERPOINTS_TRANSFER } from "../apiPaths";
import { createAction } from "../createAction";
import { USERPOINTS_INDEX, USERPOINTS_LOGS, USERPOINTS_TRANSFER } from "../slices/points";

/** One move of coins, in the server's words. */
export interface PointLogEntry {
  id: number | string;
  pointSourceString?: string;
  /** The other party's mobile number, where there is one. */
  sourceOrTarget?: string | null;
  /**
   * Can be text as well as a number, so convert it before adding: "5" + 1 gives "51".
   */
  offsetPoint?: number | string;
  createdTimeTh?: string;
}

export const dispatchUserPointsIndex = (payload?: object) =>
  createAction({ url: API_USERPOINTS_INDEX, type: USERPOINTS_INDEX, payload });

export const dispatchUserPointsHistory = (payload?: object) =>
  createAction<{ logList?: PointLogEntry[] | null } | null>({
    url: API_USERPOINTS_LOGS,
    type: USERPOINTS_LOGS,
    payload,
  });

export const dispatchUserPointsTransfer = (payload: {
  targetMobile: string;
  transferPoint: number | string;
}) =>
  createAction({
    url: API_USERPOINTS_TRANSFER,
    method: "POST",
    type: USERPOINTS_TRANSFER,
    payload,
  });
