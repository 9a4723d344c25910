import type { DeviceInfoResponse } from "../protocol/packets.generated";
import type { Publish } from "./publish";

/** The server's answer to the device report needs no action. */
export const enableDeviceInfo = (_publish: Publish, _reply: DeviceInfoResponse) => "";
