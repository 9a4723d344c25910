import { useMutation, useQuery } from "@tanstack/react-query";
import { atom, useAtomValue } from "jotai";

import { cells } from "../../cells/cells";
import { recordsOf } from "../../json/parseJson";
import { defaultQueryClient } from "../../query/queryClient";
import type { ApiEnvelope } from "../../request/createHttpClient";
import { getUrl } from "../../request/formEncoding";
import { httpGet, httpPost } from "../../request/httpClient";
import { usePages, type PagesData } from "../pages";
import { setVideoLoop } from "../recommended";
import type { WebSeriesComment } from "../seriesData";

/** Something that was said to the member, with the work that it was said about. */
export interface WebSeriesInteractionRecord {
  id: string;
  pid?: string;
  webSeriesId?: string;
  episode?: number;
  commenter?: string;
  content?: string;
  createdTimeTh?: string;
  /** The work can still be watched. */
  shortsExist?: boolean;
  cover?: string;
}

interface CommentPortal {
  /** The comment to be brought into view, and the first one of its thread. */
  id?: string;
  pid?: string;
  recommendCommentPortalVisible: boolean;
  playVisible: boolean;
}

const noPortal: CommentPortal = { recommendCommentPortalVisible: false, playVisible: false };

export const commentPortalVisibleDataAtom = atom(noPortal);
export const useCommentPortalVisibleData = () => useAtomValue(commentPortalVisibleDataAtom);
export const setCommentPortalVisible = (value: CommentPortal) =>
  cells.set(commentPortalVisibleDataAtom, value);

/** What a new comment is about, or answers. */
export type ReplyToData = Partial<
  Pick<WebSeriesComment, "id" | "pid" | "commenter" | "webSeriesId" | "episode">
>;

interface AddComment {
  replyToData?: ReplyToData;
  visible: boolean;
  /** An answer was taken: its thread opens. */
  success?: boolean;
}

export const addCommentVisibleAtom = atom<AddComment>({ visible: false });
export const useAddCommentVisibleData = () => useAtomValue(addCommentVisibleAtom);
export const setAddCommentVisibleData = (value: AddComment) =>
  cells.set(addCommentVisibleAtom, value);
export const closeAddComment = () =>
  setAddCommentVisibleData({ replyToData: {}, visible: false, success: false });

/** The actions on one comment, or on one answer. */
interface ActionPanel {
  commentActionPanelVisible: boolean;
  replyActionPanelVisible: boolean;
  id: string;
}

const noPanel = { commentActionPanelVisible: false, replyActionPanelVisible: false, id: "" };

export const commentActionPanelVisibleAtom = atom<ActionPanel>(noPanel);
export const useCommentActionPanelVisibleData = () => useAtomValue(commentActionPanelVisibleAtom);
export const setCommentActionPanelVisibleData = (
  value: ActionPanel | ((before: ActionPanel) => ActionPanel),
) => cells.set(commentActionPanelVisibleAtom, value);
export const closeCommentActionPanel = () =>
  setCommentActionPanelVisibleData((before) => ({ ...before, ...noPanel }));

export function closeCommentPortalVisible(): void {
  setVideoLoop("false");
  setCommentPortalVisible(noPortal);
  closeCommentActionPanel();
  closeAddComment();
}

const COMMENTS = "/api/v2/public/web_series/comment/page";
const REPLIES = "/api/v2/public/web_series/comment/reply/page";
const MESSAGES = "/api/v2/member/web_series/comment/all_page";
const UNREAD = "/api/v2/member/web_series/comment/all_unread/count";

export const useWebSeriesCommentPageInfo = (webSeriesId: string, episode?: number, id?: string) =>
  usePages<WebSeriesComment>({
    queryKey: [COMMENTS, webSeriesId, episode, id],
    path: COMMENTS,
    query: { webSeriesId, episode, id },
  });

export const useWebSeriesReplyInfo = (webSeriesId: string, id: string) =>
  usePages<WebSeriesComment>({
    queryKey: [REPLIES, webSeriesId, id],
    path: REPLIES,
    query: { webSeriesId, id },
  });

export const useWebSeriesInteractionPageInfo = () =>
  usePages<WebSeriesInteractionRecord>({ queryKey: [MESSAGES], path: MESSAGES });

export const useWebSeriesInteractionUnreadCount = () =>
  useQuery<ApiEnvelope<{ unreadNum?: number } | null>>({ queryKey: [UNREAD] });

const invalidate = (path: string) => defaultQueryClient.invalidateQueries({ queryKey: [path] });

export const clearWebSeriesCommentPageInfo = () => invalidate(COMMENTS);

const ownCommentsAtom = atom(0);
/** How many comments the member has written that the lists hold by now. */
export const useOwnComments = () => useAtomValue(ownCommentsAtom);
export async function showOwnComment(): Promise<void> {
  await clearWebSeriesCommentPageInfo();
  cells.set(ownCommentsAtom, (count) => count + 1);
}

export const clearWebSeriesReplyPageInfo = () => invalidate(REPLIES);
export const flushWebSeriesInteractionUnreadCount = () => invalidate(UNREAD);

/** The answer carries an id as long as the comment is there. */
export const findComment = (id: string) =>
  httpGet<{ id?: string } | null>(
    getUrl("/api/v2/public/web_series/comment/valid/comment", { id }),
  );

export const useUpdateReadInteraction = () =>
  useMutation({ mutationFn: () => httpPost("/api/v2/member/web_series/comment/all_read") });

type Comments = PagesData<WebSeriesComment>;

/** A list of which only the first page is known, with other rows on it. */
function firstPage(
  before: Comments | undefined,
  edit: (rows: WebSeriesComment[]) => WebSeriesComment[],
  more: number,
): Comments {
  const payload = before?.pages[0]?.payload;
  const { size = 0, number = 0, totalElements = 0, totalPages = 0 } = payload?.page ?? {};
  const page = { size, number, totalPages, totalElements: Number(totalElements) + more };
  const content = edit(recordsOf(payload?.content));
  return { pages: [{ code: 0, payload: { content, page } }], pageParams: [0] };
}

/** Puts an answer behind the one that it answers; where that is not on the first page, in front. */
export function withReply(rows: WebSeriesComment[], reply: WebSeriesComment): WebSeriesComment[] {
  const answered =
    reply.replyToCommentId === reply.pid
      ? -1
      : rows.findIndex(({ id }) => id === reply.replyToCommentId);
  return rows.toSpliced(answered + 1, 0, reply);
}

interface TakenReply {
  webSeriesId: string;
  /** The first comment of the thread. */
  id: string;
  data: ApiEnvelope<WebSeriesComment | null>;
}

/** Shows a new answer before the server is asked for its thread again. */
export function setWebSeriesReplyPageInfoAddReply({ webSeriesId, id, data }: TakenReply): void {
  const reply = data.payload;
  if (!reply) return;
  defaultQueryClient.setQueryData<Comments>([REPLIES, webSeriesId, id], (before) =>
    firstPage(before, (rows) => withReply(rows, reply), 1),
  );
  setWebSeriesCommentPageReplyCount({ data });
}

export function setWebSeriesCommentPageReplyCount({ data }: Pick<TakenReply, "data">): void {
  const thread = data.payload?.pid;
  if (!thread) return;
  const count = (row: WebSeriesComment) =>
    row.id === thread ? { ...row, replyCount: (row.replyCount ?? 0) + 1 } : row;
  defaultQueryClient.setQueriesData<Comments>(
    { queryKey: [COMMENTS] },
    (before) => before && firstPage(before, (rows) => rows.map(count), 0),
  );
}
