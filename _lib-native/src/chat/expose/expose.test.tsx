/*
 * Checks what a report says of each kind of message, and then plays a whole report from a group
 * through the drawn app. The second test drives the page by its Thai labels, loses the server's
 * first reply on purpose and sends the report again. It reads the outcome from the packets and
 * requests that were really sent.
 */
import { act, screen, waitFor } from "@testing-library/react-native";

import { directChat } from "../../../../test/chat";
import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press } from "../../../../test/form";
import { answerNext, logIn, sentRequests } from "../../../../test/world";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { queryRosterItemByRosterId } from "../../messenger/rosters/rosterRows";
import { navigate } from "../../navigation/navigationRef";
import { getMessageExposeObject, readReason } from "./exposeRequests";

const mint = "7000000000000200006";
const group = "8000000000000000009";
/**
 * Collects whom the sent packets put on the black list; packets of other kinds give an empty array
 * and vanish in `flatMap`.
 */
const blackListed = async () =>
  (await directChat()).flatMap(({ packet: { memberRosterRequest: sent } }) =>
    sent?.type === "addBlack" ? [sent.friendId] : [],
  );

// The audio "x$])a$])b" splits into x, a and b, and the second part is taken. Without the mark
// there is no second part, hence undefined. A video with a text counts as a video.
test.each([
  [{ image: "p" }, "IMAGE", "p"],
  [{ audio: "x$])a$])b" }, "AUDIO", "a"],
  [{ audio: "a" }, "AUDIO", undefined],
  [{ video: "v", text: "t" }, "VIDEO", "v"],
  [{ text: "t" }, "TEXT", "t"],
])("%j is reported as %s %s", (parts, messageType, messageContent) => {
  const message = { id: "1", ...parts } as MessageWithBody;
  const target = getMessageExposeObject({ exposeTarget: "MESSAGE", message }, "SPAM");
  expect(target).toMatchObject({ messageType, targetId: "1" });
  // Compared by itself with `toBe`, so that the undefined of the unmarked audio is checked
  // exactly.
  expect(target.messageContent).toBe(messageContent);
  expect(readReason("SPAM|ads|more")).toEqual({ code: "SPAM", label: "ads" });
});

test("in a group the writer goes on the black list, and after a lost reply one can try again", async () => {
  await logIn("0822222222", "lumora2");
  await drawApp();
  // Black-listing looks the person up among the roster rows and does nothing without one, so the
  // row must have arrived first.
  await waitFor(() => expect(queryRosterItemByRosterId(mint)?.status).toBe("A"));
  // `fromId` differs from the group's id: the test can tell whether the writer or the group is
  // black-listed.
  const message = { id: "5f0000000000000000000001", fromId: mint, text: "buy" } as MessageWithBody;
  await act(async () =>
    navigate("Expose", {
      option: { exposeTarget: "MESSAGE", message, chatUserId: group, isGroup: true },
    }),
  );
  await screen.findByText(/โฆษณา/);
  await press(/โฆษณา/);
  await fill({ รายละเอียดเพิ่มเติม: "again" });
  // Without a reply the request fails on the client, which must keep the page open and turn the
  // buttons on again.
  await answerNext({ request: "POST /api/expose/submit", loseReply: true });
  await press("รายงานและบล็อก");
  // The first report did reach the server; just its answer is lost.
  await waitFor(async () => expect(await sentRequests("POST /api/expose/submit")).toHaveLength(1));
  await waitFor(() => expect(screen.getByRole("button", { name: "รายงานและบล็อก" })).toBeEnabled());
  await press("รายงาน");
  await waitFor(() => expect(openRoute()?.name).not.toBe("Expose"));
  // One entry, although two reports went out: the second try used the plain button.
  expect(await blackListed()).toEqual([mint]);
  // Skips the first report and takes the second, to see that text and reason outlived the failure.
  const [, report] = await sentRequests("POST /api/expose/submit");
  expect(report?.body).toMatchObject({
    chatUserId: group,
    muc: group,
    exposeType: "SPAM",
    exposeText: "again",
    messageContent: "buy",
  });
});
