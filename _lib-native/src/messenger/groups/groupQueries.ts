/*
 * Builds the requests for pages of groups and group members, each marked with this device.
 */
import { GROUP_MEMBER_PER_QUERY } from "../../config/servers";
import { ownDeviceRequest } from "../connection/ownRequest";
import type { Publish } from "../connection/publish";

/** Asks for a page of the member's groups, or for one group. */
export const publishGroupQueryRequest = (
  publish: Publish,
  count: number,
  groupId?: string,
  lastId?: string,
  lastModifiedTime?: string,
) =>
  publish({
    groupQueryRequest: { ...ownDeviceRequest(), count, groupId, lastId, lastModifiedTime },
  });

/**
 * Without `lastId` and `lastModifiedTime` this asks for the first page; with those of a received
 * page, for the one after it.
 */
export const publishGroupMemberQueryRequest = (
  publish: Publish,
  groupId: string,
  lastId?: string,
  lastModifiedTime?: string,
) =>
  publish({
    groupMemberQueryRequest: {
      ...ownDeviceRequest(),
      groupId,
      count: GROUP_MEMBER_PER_QUERY,
      lastId,
      lastModifiedTime,
    },
  });
