import { isRecord, parseJson } from "../../json/parseJson";

/** The content of a chat message. Its JSON text is what is stored and what travels. */
export interface MessageBody {
  /** Kind of the message. */
  C?: string;
  /** The text of a text message, the id of a card, the upload descriptor of a file under way, … */
  T?: string;
  /** Address of a picture; one from the favourites may hold several, joined by ",". */
  P?: string;
  V?: string;
  A?: string;
  /** Seconds of a voice message; the note of a friend request. */
  L?: number | string;
  /** Address of the thumbnail. */
  TN?: string;
  BH?: string;
  /** Letters of the long-press actions that this message does not offer. */
  FH?: string;
  /** Id of a red packet. */
  I?: string | number;
  /** Group and person of a card that was made from a chat item. */
  B?: string;
  U?: string;
}

/** What a notice about people who want to join a group carries besides. */
export interface GroupReviewBody extends MessageBody {
  authResult?: string;
  /** Chat ids of the applicants, joined by ",". */
  mIds?: string;
  gId?: string;
  gSubject?: string;
  gType?: string;
  gCTime?: string;
  gLastTime?: string;
}

/** The body that a text holds; nothing for the delete command's "D" and whatever else is no record. */
export function getMessageBodyFromBody(
  text: string | null | undefined,
): GroupReviewBody | undefined {
  const body = parseJson<unknown>(text ?? null, undefined);
  return isRecord(body) ? body : undefined;
}
