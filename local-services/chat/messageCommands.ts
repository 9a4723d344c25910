import type {
  MemberMessageRequest,
  MemberMessageResponse,
} from "../../_lib-native/src/messenger/protocol/packets.generated";
import type { ChatServer } from "./chatServer";
import { mediaBodies } from "./media";
import { newObjectId, now } from "./records";

type Letter = Pick<MemberMessageRequest, "clientId" | "channelType" | "body">;

/** Puts a message into the mailboxes of all who take part in the chat, each under its own chat's id. */
function post(chat: ChatServer, from: string, to: string, letter: Letter): void {
  const message = { ...letter, fromId: from, toId: to, createdTime: now(), deleted: false };
  const readers =
    letter.channelType === "G"
      ? (chat.groups.byId(to)?.present ?? []).map((reader) => [reader, to] as const)
      : ([
          [from, to],
          [to, from],
        ] as const);
  const serverId = newObjectId();
  for (const [reader, channelId] of new Map(readers)) {
    deliver(chat, reader, { ...message, serverId, channelId });
  }
}

export function deliver(chat: ChatServer, reader: string, message: MemberMessageResponse): void {
  chat.mailboxes.of(reader).push(message);
  const isEcho = reader === message.fromId;
  if (isEcho && chat.echoesToLose > 0) chat.echoesToLose -= 1;
  else chat.send(reader, { memberMessageResponses: { memberMessageResponse: [message] } });
}

function isAllowed(chat: ChatServer, from: string, to: string, channelType: string): boolean {
  return channelType === "G"
    ? chat.groups.byId(to)?.has(from) === true
    : chat.relations.mayWrite(from, to);
}

function opened(body: string): { C?: unknown; I?: unknown } {
  try {
    return (JSON.parse(body) as object | null) ?? {};
  } catch {
    return {};
  }
}

/**
 * Somebody who lives in this program has something to say to most things: to a picture with a picture,
 * to a voice with a voice.
 */
function answer(
  chat: ChatServer,
  from: string,
  to: string,
  { channelType, body }: Pick<Letter, "channelType" | "body">,
): void {
  const { C: kind, I: packet } = opened(body);
  if (kind === "R") return chat.onRedPacket?.(from, to, channelType, packet);
  const readers = channelType === "G" ? (chat.groups.byId(to)?.present ?? []) : [to];
  const speaker = readers.find(
    (reader) => reader !== from && chat.people.byChatId(reader)?.answers,
  );
  const answers = speaker && chat.people.byChatId(speaker)?.answers;
  if (!answers) return;
  const number = chat.mailboxes.of(speaker).length;
  const { picture, voice } = mediaBodies(chat.shopUrl);
  const media = { P: picture, A: voice }[String(kind)];
  const text = media ? JSON.stringify(media(number)) : answers[number % answers.length]!;
  chat.later(900, () => chat.say(speaker, channelType === "G" ? to : from, channelType, text));
}

export function messageCommand(
  chat: ChatServer,
  from: string,
  request: MemberMessageRequest,
): void {
  const { clientId, channelType, channelId, toId } = request;
  if (channelType === "D") return chat.mailboxes.forget(from, clientId);
  // Any phone can say that it has opened a packet. The chat hears it from whoever keeps the coins.
  if (channelType === "S") return;

  const to = channelType === "G" ? channelId : toId;
  const known = chat.mailboxes.find(from, clientId);
  if (known) {
    // The phone sends again what it has not heard back.
    chat.send(from, { memberMessageResponses: { memberMessageResponse: [known] } });
    return;
  }
  if (!isAllowed(chat, from, to, channelType)) return;
  post(chat, from, to, request);
  answer(chat, from, to, request);
}

/** A text that is no body of its own becomes a text message. */
export const bodyOf = (text: string) =>
  text.startsWith("{") ? text : JSON.stringify({ C: "T", T: text });

/** Lets somebody speak. */
export function say(
  chat: ChatServer,
  from: string,
  to: string,
  channelType: string,
  text: string,
): void {
  post(chat, from, to, { clientId: newObjectId(), channelType, body: bodyOf(text) });
}
