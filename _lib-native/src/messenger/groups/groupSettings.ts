import { isRecord, parseJson } from "../../json/parseJson";

/** Travels as JSON text with the group's record. */
export interface GroupSettings {
  /** Who wants to join needs the owner's or an admin's approval. */
  needApprove: boolean;
  /** Only the owner and the admins may rename the group. */
  modifySubject: boolean;
  maxMember: number;
}

export function readGroupSettings(text: string | null | undefined): GroupSettings {
  const settings = parseJson<unknown>(text, {});
  const { needApprove, modifySubject, maxMember } = isRecord(settings) ? settings : {};
  return {
    needApprove: needApprove === true,
    modifySubject: modifySubject === true,
    maxMember: Number(maxMember) || 200,
  };
}
