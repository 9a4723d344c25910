import { cells } from "../../cells/cells";
import { isForThisDevice, ownDeviceRequest } from "../connection/ownRequest";
import type { Publish } from "../connection/publish";
import { memberCell } from "../database/memberCell";
import type { RecommendUser, RecommendUserResponse } from "../protocol/packets.generated";

/** Stands where no page waits to be taken into the list. */
export const recommendUserInitQueryData: RecommendUserResponse = {
  requestId: "",
  memberId: "",
  hasNext: false,
  recommendUser: [],
  deviceId: "",
};

/** The page that has just arrived. */
export const recommendUserInitQueryDataAtom = memberCell(recommendUserInitQueryData);
export const getRecommendUserQueryData = () => cells.get(recommendUserInitQueryDataAtom);
export const setRecommendUserQueryData = (page: RecommendUserResponse) =>
  cells.set(recommendUserInitQueryDataAtom, page);

export interface RecommendedUsers {
  loading: boolean;
  data: RecommendUser[];
}

/** The list that the screens show. */
export const recommendUserDataAtom = memberCell<RecommendedUsers>({ loading: true, data: [] });
export const getRecommendUserData = () => cells.get(recommendUserDataAtom);
export const setRecommendUserData = (data: RecommendUser[]) =>
  cells.set(recommendUserDataAtom, { loading: false, data });

export const publishRecommendUserRequest = (publish: Publish, count?: number, lastId?: string) =>
  publish({ recommendUserRequest: { ...ownDeviceRequest(), count, lastId } });

/** Walks on through the pages by itself, whether or not a screen shows them. */
export function receivedRecommendUserResponse(publish: Publish, page: RecommendUserResponse): void {
  if (!isForThisDevice(page)) return;
  if (page.hasNext) void publishRecommendUserRequest(publish, page.count, page.lastId);
  setRecommendUserQueryData(page);
}
