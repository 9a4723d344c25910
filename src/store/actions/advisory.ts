/*
 * Builds the requests that list a member's questions about products and delete one of them. The
 * two action types are declared here and not taken from a slice.
 */
import { API_ADVISORY_DELETE, API_ADVISORY_LIST } from "../apiPaths";
import { createAction } from "../createAction";
import type { ConsultationRecord, OwnList } from "../memberRecords";

export const ADVISORY_LIST = "ADVISORY_LIST";
export const ADVISORY_DELETE = "ADVISORY_DELETE";

/** The questions that the member has asked about products. */
export const advisoryList = () =>
  createAction<OwnList<ConsultationRecord>>({ url: API_ADVISORY_LIST, type: ADVISORY_LIST });

export const advisoryDelete = (payload: { id: number | string }) =>
  createAction({ url: API_ADVISORY_DELETE, type: ADVISORY_DELETE, method: "POST", payload });
