import { addToast } from "../../toast/toast";
import { getNabriId } from "../connection/mqttData";
import { ownDeviceRequest } from "../connection/ownRequest";
import type { Publish } from "../connection/publish";
import type {
  MomentActionResponse,
  MomentInfoResponse,
  MomentVelkoResponse,
  QueryMomentInfoResponse,
} from "../protocol/packets.generated";
import { noMoments, setQueryMoment, setQueryMomentImage } from "./momentCells";
import { setMomentVelko } from "./momentVelko";

/** Somebody's action on a moment has been carried out; the moment is asked for as it is now. */
export function receivedMementActionResponses(reply: MomentActionResponse, publish: Publish): void {
  const { type, message, momentPublishId, toMemberId } = reply;
  if (!type) return;
  if (["A", "B", "C"].includes(type) && message) addToast(message);
  if (type === "E") setQueryMomentImage(reply);
  if (type === "A" || !momentPublishId || !toMemberId) return;
  void publish({
    queryMomentInfoRequest: {
      ...ownDeviceRequest(),
      count: 1,
      type: "DETAIL",
      momentPublishId,
      momentMemberId: toMemberId,
    },
  });
}

/** The member has published a moment: the friends' list starts anew. */
export function receivedMementInfoResponses(_reply: MomentInfoResponse, publish: Publish): void {
  setQueryMoment(noMoments);
  void publish({
    queryMomentInfoRequest: {
      ...ownDeviceRequest(),
      count: 10,
      type: "FRIEND",
      momentMemberId: getNabriId(),
    },
  });
}

/** Only the chat edition has a screen for these lists. */
export const receivedQueryMementResponses = (
  _reply: QueryMomentInfoResponse,
  _publish: Publish,
): void => undefined;

export const receivedMementVelkoResponses = (reply: MomentVelkoResponse, _publish: Publish): void =>
  setMomentVelko(reply);
