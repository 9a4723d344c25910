/*
 * Keeps the latest answer about coins whole: `loading` is true in the start value, and a new
 * answer replaces the old without merging.
 */
import { cells } from "../../cells/cells";
import { memberCell } from "../database/memberCell";
import type { MomentVelkoResponse } from "../protocol/packets.generated";

/** The coins earned with moments. */
export const momentVelkoAtomInfo = memberCell<MomentVelkoResponse>({
  loading: true,
  momentVelko: [],
});
export const getMomentVelko = () => cells.get(momentVelkoAtomInfo);
export const setMomentVelko = (reply: MomentVelkoResponse) => cells.set(momentVelkoAtomInfo, reply);
