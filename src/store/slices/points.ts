/*
 * Keeps the last reply about the member's points, null before the first. The logs and transfer
 * types have no handler here.
 */
import { createSlice, type Reply } from "../createSlice";

export const USERPOINTS_INDEX = "USERPOINTS_INDEX";
export const USERPOINTS_LOGS = "USERPOINTS_LOGS";
export const USERPOINTS_TRANSFER = "USERPOINTS_TRANSFER";

export interface PointsState {
  userPoint: Reply | null;
}

export const points = createSlice<PointsState>(
  { userPoint: null },
  { [USERPOINTS_INDEX]: (reply) => ({ userPoint: reply }) },
);
