import { message } from "../../i18n/texts";
import { addToast } from "../../toast/toast";
import { getNabriId } from "../connection/mqttData";

/** A person or group of the chat book, as far as sending is concerned. */
export interface MessageTarget {
  rosterId?: string | null;
  /** "P" a person, "G" a group. */
  type?: string | null;
  /** "A" active, "B" black-listed. */
  status?: string | null;
}

const systemId = "-1";
/** May write to everybody and be written to by everybody, whatever the state. */
const serviceId = "-2";

function obstacle({ rosterId, type, status }: MessageTarget): string | undefined {
  const ids = [rosterId, getNabriId()];
  if (ids.includes(systemId)) return message("L7jgt3");
  if (ids.includes(serviceId) || status === "A") return undefined;
  if (status === "B") return message("olCoGX");
  if (type === "P") return message("LyRMqk");
  return type === "G" ? message("/bgHPY") : "";
}

/** Whether a message may be sent to this roster; says why where it may not. */
export function sendMessageStatus(roster: MessageTarget | null | undefined): boolean {
  if (!roster) return false;
  const reason = obstacle(roster);
  if (reason) addToast(reason);
  return reason === undefined;
}
