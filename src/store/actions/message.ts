/*
 * Builds the requests for the member's site messages, which come in groups: the list gives the
 * groups, and the id of one group then opens its messages or deletes it.
 */
import { API_MESSAGE_DELETE, API_MESSAGE_LIST, API_MESSAGE_VIEW } from "../apiPaths";
import { createAction } from "../createAction";
import type { OwnList, SiteMessage, SiteMessageGroup } from "../memberRecords";
import { MESSAGE_DELETE, MESSAGE_LIST, MESSAGE_VIEW } from "../slices/message";

interface OneGroup {
  /** A link may lack it. */
  messageGroupId?: number | string;
}

export const messageList = () =>
  createAction<OwnList<SiteMessageGroup>>({ url: API_MESSAGE_LIST, type: MESSAGE_LIST });

/**
 * The reply and the messages in it can each be null or missing, so both need a check before use.
 */
export const messageView = (payload: OneGroup) =>
  createAction<{ messages?: SiteMessage[] | null } | null | undefined>({
    url: API_MESSAGE_VIEW,
    type: MESSAGE_VIEW,
    payload,
  });

export const messageDelete = (payload: OneGroup) =>
  createAction({ url: API_MESSAGE_DELETE, type: MESSAGE_DELETE, method: "POST", payload });
