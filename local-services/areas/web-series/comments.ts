/*
 * Answers the requests about comments on an episode: listing threads and their answers, writing,
 * deleting, and a member's messages. Handlers share one Opinions object, which holds the comments
 * and messages, and turn each comment into the shape sent out through a common helper. Writing
 * also sets up the word "reply", with which an invented neighbour answers the comment just
 * written. That answer goes through the same write as a member's own, so it joins the thread and
 * reaches the messages in the same way.
 */
import { isSeries } from "../../films";
import { forMembers, ok, refuse, type Handlers, type MemberRequest } from "../../handlers";
import type { World } from "../../world";
import { thaiTime } from "../credit/verifications";
import type { Comment, Opinions } from "./opinions";
import { page } from "./paging";
import { statisticsOf } from "./statistics";

const DELETED = "ไม่พบความคิดเห็นนี้";

const neighbours = [
  { id: "0", name: "ป้าแจ๋ว", avatar: "person-3" },
  { id: "0", name: "เอกชัย", avatar: "person-6" },
  { id: "0", name: "น้องฝ้าย", avatar: "person-9" },
];
const answers = ["เห็นด้วยเลยค่ะ", "ตอนหน้าพีคกว่านี้อีก", "ดูวนสามรอบแล้ว", "ใจเย็น ๆ นะ ยังไม่จบ"];

/** What people say about an episode, and what of it is meant for a member. */
export function comments(world: World, opinions: Opinions): Handlers {
  const { clock, films, shopUrl, words } = world;

  // The reply count finds answers by pid, and an answer to an answer carries the pid of the
  // thread's first comment. So only a comment that began a thread can count more than 0. If A is
  // answered by B and B by C, A counts 2 and B counts 0, while C names B's author as the one it
  // replies to.
  const record = (comment: Comment) => ({
    id: comment.id,
    pid: comment.pid,
    replyToCommentId: comment.answers?.id,
    // Who answers the first comment of a thread need not be told whom.
    replyTo: comment.answers && comment.answers.pid !== "0" ? comment.answers.author.name : "",
    commenter: comment.author.name,
    commentatorId: comment.author.id,
    avatar: comment.author.avatar,
    content: comment.content,
    createdTime: comment.at,
    replyCount: opinions.comments.filter(({ pid }) => pid === comment.id).length,
    webSeriesId: comment.titleId,
    episode: comment.episode,
  });

  words.add("reply", "somebody answers the newest comment, with the words you say");
  // One counter for all members. It picks the neighbour modulo 3 and the stock answer modulo 4, so
  // without words of one's own the same pair comes back only after 12 turns.
  let turn = 0;
  const awaitAnswer = ({ member }: MemberRequest, comment: Comment) =>
    words.later(member, {
      reply: ({ rest }) => {
        // The comment may have been deleted since the word was set up. It also counts as gone when
        // the first comment of its thread is.
        if (!opinions.find(comment.id)) return "the comment is gone";
        const neighbour = neighbours[turn % neighbours.length]!;
        const content = rest.join(" ") || answers[turn % answers.length]!;
        turn += 1;
        const avatar = `${shopUrl}/pictures/${neighbour.avatar}.png`;
        const { titleId, episode } = comment;
        const author = { ...neighbour, avatar };
        // Passing the comment as what is answered lets write choose the thread and tell the
        // comment's author. The spread above has to put avatar last, so that the full address
        // replaces the bare picture name.
        opinions.write({ titleId, episode, author, content, answers: comment });
        return `${neighbour.name}: ${content}`;
      },
    });

  return {
    "GET /api/v2/public/web_series/comment/page": (request) => {
      const { webSeriesId, episode, id } = request.query;
      // Only comments that began a thread are listed here. An episode that is missing, 0 or no
      // number is read as 1.
      const all = opinions
        .commentsOn(String(webSeriesId), Number(episode) || 1)
        .filter(({ pid }) => pid === "0");
      // Whoever comes for one comment finds its thread first.
      const wanted = opinions.find(id);
      // The wanted comment may itself be an answer, and then its pid names the thread to put
      // first. If that thread belongs to another title or episode, nothing matches and the list
      // keeps its order, newest first.
      const thread = wanted && (wanted.pid === "0" ? wanted.id : wanted.pid);
      const first = all.filter((each) => each.id === thread);
      const others = all.filter((each) => each.id !== thread);
      // Reordering comes before the cut into pages, so the wanted thread lands at the top of page
      // 0.
      return ok(page(request, [...first, ...others].map(record)));
    },
    "GET /api/v2/public/web_series/comment/reply/page": (request) => {
      // The filter makes a new array, so reversing it leaves the shared list newest first. Answers
      // are read oldest first, five to a page unless the request gives a size.
      const thread = opinions.comments.filter(({ pid }) => pid === String(request.query.id));
      return ok(page(request, thread.reverse().map(record), 5));
    },
    "GET /api/v2/public/web_series/comment/valid/comment": ({ query }) =>
      ok(opinions.find(query.id) ? { id: String(query.id) } : {}),

    "POST /api/v2/member/web_series/statistics/comment": forMembers((request) => {
      const { member, body } = request;
      // Trimming comes before the check, so a comment of nothing but spaces is refused as empty.
      const content = String(body.content ?? "").trim();
      if (!content) return refuse(-1, "กรุณากรอกความคิดเห็น");
      const title = films.find(body.webSeriesId, member);
      if (!title) return refuse(-1, "ไม่พบวิดีโอนี้");
      // No id begins a new thread. An id that is given must still be found, or the answer would
      // hang on a comment that nobody can see.
      const answered = body.id === undefined ? undefined : opinions.find(body.id);
      if (body.id !== undefined && !answered) return refuse(-1, DELETED);
      const written = opinions.write({
        titleId: title.id,
        episode: Number(body.episode) || 1,
        author: opinions.authorOf(member),
        content,
        answers: answered,
      });
      awaitAnswer(request, written);
      return ok(record(written));
    }),
    "PATCH /api/v2/member/web_series/statistics/comment": forMembers(({ member, body }) => {
      const comment = opinions.find(body.id);
      const title = comment && films.find(comment.titleId, member);
      if (!comment || !title) return refuse(1, DELETED);
      // On a series the writer may delete the comment, matched by id as a string. On a short it is
      // the creator of the short who may, and there the member has to be the very same object.
      const may = isSeries(title)
        ? comment.author.id === String(member.id)
        : title.creator === member;
      if (!may) return refuse(1, "คุณลบความคิดเห็นนี้ไม่ได้");
      // The counts are taken after the deletion, so the number sent back already lacks this
      // comment and, if it began a thread, its answers too.
      opinions.delete(comment);
      return ok(statisticsOf(world, opinions, comment.titleId, comment.episode, member));
    }),

    "GET /api/v2/member/web_series/comment/all_page": forMembers((request) => {
      // A message keeps its comment even after deletion, so the row can still be built. The title
      // may be missing for this member, and then the row says so and has no cover.
      const rows = opinions.messagesOf(request.member).map(({ comment }) => {
        const title = films.find(comment.titleId, request.member);
        return {
          ...record(comment),
          createdTimeTh: thaiTime(Math.min(comment.at, clock.now())),
          shortsExist: !!title,
          cover: title && films.coverOf(title, shopUrl),
        };
      });
      return ok(page(request, rows));
    }),
    "GET /api/v2/member/web_series/comment/all_unread/count": ({ member }) =>
      ok({
        unreadNum: member ? opinions.messagesOf(member).filter(({ read }) => !read).length : 0,
      }),
    "POST /api/v2/member/web_series/comment/all_read": forMembers(({ member }) => {
      // The messages are changed in place: the list holds the stored objects, so the unread count
      // drops to 0 without writing anything back.
      for (const message of opinions.messagesOf(member)) message.read = true;
      return ok();
    }),
  };
}
