import { getDeviceInfo } from "../../config/edition";
import { newObjectId } from "../database/objectId";
import { getNabriId } from "./mqttData";

/** What every request of the member begins with. */
export const ownRequest = () => ({ requestId: newObjectId(), memberId: getNabriId() ?? "0" });

/** A paged answer reaches all phones of the member; each takes up the ones that it asked for. */
export const ownDeviceRequest = () => ({ ...ownRequest(), deviceId: getDeviceInfo().deviceId });

export const isForThisDevice = (reply: { deviceId?: string }) =>
  reply.deviceId === getDeviceInfo().deviceId;
