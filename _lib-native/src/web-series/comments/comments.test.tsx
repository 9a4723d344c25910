/*
 * Checks comments on two levels. One long test drives the drawn app through writing, a refusal, an
 * answer from somebody else and a reply from the messages; its steps build on one another and
 * cannot be reordered. The two tables below call the rules for placing an answer and for deleting
 * directly, without drawing anything.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { answerNext, forgetRequests, logIn, say, sentRequests } from "../../../../test/world";
import { navigate } from "../../navigation/navigationRef";
import type { WebSeriesComment } from "../seriesData";
import { setCurrentTheaterProps } from "../theaterState";
import { mayDelete } from "./CommentRow";
import { withReply } from "./commentState";

const COMMENT = "POST /api/v2/member/web_series/statistics/comment";

/**
 * Waits for the input, since it appears only after the press that comes before this call.
 */
const write = async (text: string) => {
  const input = await screen.findByPlaceholderText("กรุณากรอกความคิดเห็น");
  await act(async () => fireEvent.changeText(input, text));
  await press("ส่ง");
};

/** What people say about an episode, in the theater. */
async function openComments(id: string, episode = 1) {
  // Follows the same order as a tap on a message: the theater is set first, then the player opens.
  await act(async () => {
    await setCurrentTheaterProps(id, episode);
    navigate("WebSeriesPlayer", { id });
  });
  // The pattern asks for a number after the word, so it waits until the button carries its count.
  // The anchor leaves out the button for adding a comment, whose name only ends in that word.
  const button = await screen.findByRole("button", { name: /^ความคิดเห็น \d+/ });
  await act(async () => fireEvent.press(button));
}

test("a comment is written, answered by somebody, and answered back from the messages", async () => {
  await logIn("0852100001", "lumora");
  await drawApp();
  await forgetRequests();
  await openComments("6");
  await screen.findByText("รออ่านความคิดเห็นของคุณอยู่");
  await press("เพิ่มความคิดเห็น");
  // Only the next comment request is refused; the second attempt below goes through.
  await answerNext({ request: COMMENT, reply: { code: -1, message: "" } });
  await write("ลองดู");
  await screen.findByText("ส่งไม่สำเร็จ");
  await press("เพิ่มความคิดเห็น");
  await write("ชอบฉากเปิดมาก");
  await screen.findByText("ชอบฉากเปิดมาก");
  // The count in the sheet's heading has to follow the new comment, not just the list.
  await screen.findByText(/^1 ความคิดเห็น/);

  await say("reply 0852100001 เหมือนกันเลย");
  await act(async () => navigate("WebSeriesInteraction"));
  const message = await screen.findByText(/เหมือนกันเลย/);
  await act(async () => fireEvent.press(message));
  // Navigation comes only after the lookup of the comment, so the route is waited for.
  await waitFor(() => expect(openRoute()?.name).toBe("WebSeriesPlayer"));
  // The thread opens by itself, because the message stands in it.
  await screen.findByText("เหมือนกันเลย");
  // The first reply button belongs to the comment and the second to the answer in its thread, so
  // index 1 replies to the answer.
  await act(async () => fireEvent.press(screen.getAllByRole("button", { name: "ตอบกลับ" })[1]!));
  await write("ไว้ดูด้วยกัน");
  await screen.findByText("ไว้ดูด้วยกัน");
  // Three comment requests have gone out by now: the refused one, the first comment and this
  // reply. The first two are skipped.
  const [, , answer] = await sentRequests(COMMENT);
  expect(answer!.body).toMatchObject({ webSeriesId: "6", episode: "1", content: "ไว้ดูด้วยกัน" });
});

const row = (id: string, more?: Partial<WebSeriesComment>): WebSeriesComment => ({ id, ...more });

// The pid is "9" in each case. Answering "2", at index 1, puts the new row at index 2. "9" equals
// the pid and "7" is not among the rows, so both give -1 and the new row lands at index 0.
test.each([
  ["behind the answer that it answers", "2", ["1", "2", "new", "3"]],
  ["in front where it answers the comment itself", "9", ["new", "1", "2", "3"]],
  ["in front where that answer is on a later page", "7", ["new", "1", "2", "3"]],
])("a new answer stands %s", (_, replyToCommentId, ids) => {
  const reply = row("new", { pid: "9", replyToCommentId });
  const rows = withReply([row("1"), row("2"), row("3")], reply);
  expect(rows.map(({ id }) => id)).toEqual(ids);
});

// The comment is by member "5" throughout. In the second case the member is the drama's creator
// and is still refused, which shows that `creatorId` counts on shorts alone.
test.each([
  ["the author on a drama", "5", { original: "WEB_SERIES" }, true],
  ["somebody else on a drama", "6", { original: "WEB_SERIES", creatorId: "6" }, false],
  ["the creator of a short", "7", { original: "PERSON", creatorId: "7" }, true],
  ["the author on somebody's short", "5", { original: "PERSON", creatorId: "7" }, false],
  ["anybody before the work is known", "5", undefined, false],
  ["a guest", undefined, { original: "WEB_SERIES" }, false],
])("%s may delete a comment or not", (_, memberId, work, may) => {
  expect(mayDelete(row("1", { commentatorId: "5" }), memberId, work)).toBe(may);
});
