import { showChatList } from "../rosters/chatInView";
import { flushChatMessages } from "./chatWindow";

/** Too short to notice, and long enough for the many small packets that follow a reconnection. */
const COLLECTED_FOR = 50;

const channels = new Set<string>();
let hasChatNews = false;
let timer: ReturnType<typeof setTimeout> | undefined;

function show(): void {
  timer = undefined;
  if (hasChatNews) void showChatList();
  for (const channel of channels) void flushChatMessages(channel);
  hasChatNews = false;
  channels.clear();
}

/** Has the screens draw received messages, once for all that arrive together. */
export function showNews(changed: Iterable<string>, changesChatList: boolean): void {
  for (const channel of changed) channels.add(channel);
  hasChatNews ||= changesChatList;
  timer ??= setTimeout(show, COLLECTED_FOR);
}
