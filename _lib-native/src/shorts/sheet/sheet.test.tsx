import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { answer, fill, press, pressTwice } from "../../../../test/form";
import { mediaLibrary, phoneMedia } from "../../../../test/phoneMedia";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../../test/world";
import { cells } from "../../cells/cells";
import { goBack, navigate } from "../../navigation/navigationRef";
import { toastAtom } from "../../toast/toast";
import { feed, recommendCurrent } from "../../web-series/recommendCurrent";
import { recommendNext, videoLoopAtom } from "../../web-series/recommended";
import { filmPlace } from "../filmPlace";
import { savedName } from "./saving";
import { actionButtons, shareButtons } from "./sheetButtons";

/**
 * `may` sets both permissions alike, so where forward and download differ, ownership or the kind
 * of film is the reason.
 */
const film = (creatorId: string, may: string, original = "PERSON") => ({
  creatorId,
  original,
  forwardPermission: may,
  downloadPermission: may,
});

// For the member's own film, creator "1" equals user "1": forward is disabled, download stays and
// delete is added. A closed series still has CHAT, because `shareButtons` lets a series pass
// without the forward permission.
test.each([
  ["somebody else's", film("2", "Y"), "1", "forward download", "CHAT"],
  ["a closed one", film("2", "N"), "1", "", ""],
  ["the member's own", film("1", "Y"), "1", "download delete", "CHAT"],
  ["a series", film("0", "N", "WEB_SERIES"), "1", "", "CHAT"],
  ["an open series", film("0", "Y", "WEB_SERIES"), "1", "download", "CHAT"],
  ["any, for a guest", film("0", "Y"), "", "forward download", ""],
])("%s: what can be done, and where it can be shared", (_, item, user, actions, shares) => {
  // Forward and download are in the list even when disabled, hence the filter; delete is left out
  // altogether for anybody but the maker.
  const enabled = actionButtons(item, user, "LongPress").filter(({ disabled }) => !disabled);
  expect(enabled.map(({ key }) => key).join(" ")).toBe(actions);
  const keys = (chatEdition: boolean) =>
    shareButtons(item, user, "LongPress", chatEdition).map(({ key }) => key);
  expect(keys(false).join(" ")).toBe(shares);
  // Where nothing can be shared, `shares` is empty and `&&` keeps it so: the chat edition adds
  // MOMENTS only beside CHAT.
  expect(keys(true).join(" ")).toBe(shares && `MOMENTS ${shares}`);
});

// Query and fragment are cut off before the last segment is taken, so the first address gives
// "cat.mp4". The others end in "..", "film", an escaped path or nothing; these fail the pattern
// and get the time as their name, with their own extension if there is one, as with ".mov", or
// else ".mp4".
test.each([
  ["https://a.example/films/cat.mp4?short=1#x", /^cat\.mp4$/],
  ["https://a.example/x/..", /^\d+\.mp4$/],
  ["https://a.example/files/film", /^\d+\.mp4$/],
  ["https://a.example/%2e%2e%2Fdatabase.mov", /^\d+\.mov$/],
  ["https://a.example/?name=/../../database", /^\d+\.mp4$/],
])("%s is saved under a name that stays in the cache", (url, name) => {
  expect(savedName(url)).toMatch(name);
});

test("a card leads to the feed, or to a page of its own for who has no such tab", () => {
  const all = { showWithdraw: true, showWebSeries: true };
  // Of these three, only the one with both flags leads to the tab.
  expect([
    filmPlace(false, all),
    filmPlace(false, { showWebSeries: true }),
    filmPlace(false),
  ]).toEqual(["WebSeries", "WebSeriesPlayer", "WebSeriesPlayer"]);
  expect(filmPlace(true)).toBe("ShortRoot");
});

/**
 * Joined into one string, so that `toBe` also fails when a second toast is there.
 */
const toast = () => cells.get(toastAtom).join();

/**
 * Puts the given film on show in the feed and opens its sheet.
 */
async function openSheet(id: string) {
  // A load under way would go on undisturbed.
  await waitFor(() => expect(feed.read()).toMatchObject({ loading: false, data: {} }));
  await act(() => recommendCurrent(id));
  await press(/^(แชร์|เมนูเพิ่มเติม)/);
}

describe("in the feed", () => {
  beforeEach(async () => {
    phoneMedia.permission = "granted";
    phoneMedia.saved.length = 0;
    cells.set(toastAtom, []);
    await logIn("0833333333", "lumora3");
    await drawApp();
    await act(async () => navigate("Root", { screen: "WebSeries" }));
  });

  test("a deletion leads on from the film that is gone, and from no other", async () => {
    const DELETE = "PATCH /api/v2/member/shorts/delete";
    // Held, so that the feed can move on before the deletion is answered.
    await answerNext({ request: DELETE, held: true });
    await openSheet("25");
    await pressTwice("ลบ");
    await act(() => recommendNext());
    const next = feed.read().data?.id;
    await release();
    await waitFor(() => expect(toast()).toBe("ลบสำเร็จแล้ว"));
    // `moveOn` compares the feed's film with the deleted "25", finds another and does not skip it.
    expect(feed.read()).toMatchObject({ loading: false, data: { id: next } });
    // The second press found the sheet already closed, and `closeSheet` answered false.
    expect(await sentRequests(DELETE)).toHaveLength(1);

    // Whoever has gone elsewhere before the reply stays there.
    await act(async () => navigate("Root", { screen: "Home" }));
    await act(async () => navigate("WebSeriesPlayer", { id: "27" }));
    await answerNext({ request: DELETE, held: true, reply: { code: 0 } });
    await press(/^เมนูเพิ่มเติม/);
    // The same text is expected again, so the earlier toast must not satisfy the check.
    cells.set(toastAtom, []);
    await press("ลบ");
    await act(async () => goBack());
    await release();
    await waitFor(() => expect(toast()).toBe("ลบสำเร็จแล้ว"));
    expect(openRoute()?.name).toBe("Home");

    await act(async () => navigate("Root", { screen: "WebSeries" }));
    await act(async () => navigate("WebSeriesPlayer", { id: "27" }));
    await press(/^เมนูเพิ่มเติม/);
    // Without an answer the film is looked for.
    await answerNext({ request: DELETE, loseReply: true });
    await press("ลบ");
    await waitFor(() => expect(toast()).toContain("โปรไฟล์ส่วนตัว"));
    // Leaving the player shows that `moveOn` ran without a reply: `isGone` asked for the film and
    // got an answer with no payload.
    await waitFor(() => expect(openRoute()?.name).toBe("WebSeries"));
  });

  test("a short is forwarded once; what was written outlives a lost reply", async () => {
    const FORWARD = "POST /api/v2/member/shorts/forward";
    const words = "บอกความคิดเห็นของคุณ";
    await openSheet("1");
    await press("ส่งต่อ");
    await fill({ [words]: "ดูสิ" });
    await answerNext({ request: FORWARD, status: 500 });
    await press("ส่งต่อ");
    await waitFor(() => expect(screen.getByRole("button", { name: "ส่งต่อ" })).toBeEnabled());
    expect(screen.getByLabelText(words).props.value).toBe("ดูสิ");

    await forgetRequests();
    await answerNext({ request: FORWARD, held: true, reply: { code: 1, message: "ไม่ได้" } });
    await answer("ส่งต่อ");
    // Several elements carry this label; the last one is taken.
    await act(async () => fireEvent.press(screen.getAllByLabelText("ปิด").at(-1)!));
    await openSheet("1");
    await press("ส่งต่อ");
    await fill({ [words]: "ดูสิ" });
    // The first send is still under way, and the reopened dialog shares its name.
    expect(screen.getByRole("button", { name: "ส่งต่อ" })).toBeDisabled();
    await release();
    await waitFor(() => expect(toast()).toBe("ไม่ได้"));
    // The refusal belonged to the closed dialog, so this one stays open and can send.
    await waitFor(() => expect(screen.getByRole("button", { name: "ส่งต่อ" })).toBeEnabled());

    // Requests are counted from here: two presses must leave one entry in the list below.
    await forgetRequests();
    await answer("ส่งต่อ", 2);
    await waitFor(() => expect(toast()).toBe("ส่งต่อแล้ว"));
    // Film 1 was still on show, so the feed went on to the new copy.
    await waitFor(() =>
      expect(feed.read().data).toMatchObject({ personOriginal: "FORWARD", description: "ดูสิ" }),
    );
    expect((await sentRequests(FORWARD)).map(({ body }) => body)).toEqual([
      { originalId: "1", description: "ดูสิ" },
    ]);
    expect(screen.queryByLabelText(words)).toBeNull();
  });

  test("a film is saved before its dialog closes; a failure is told, and a given-up one is gone", async () => {
    const isOpen = () => screen.queryByText(/ความคืบหน้า/) !== null;
    let fail = () => {};
    jest
      .spyOn(mediaLibrary, "saveToLibrary")
      .mockReturnValueOnce(new Promise((_, reject) => (fail = () => reject(new Error("full")))));
    await openSheet("1");
    await press("ดาวน์โหลด");
    await screen.findByText("ความคืบหน้า: 100.00%");
    await waitFor(() => expect(mediaLibrary.saveToLibrary).toHaveBeenCalled());
    await press("ปิด");
    // The download is complete but the library has not answered, so closing has to wait.
    expect(isOpen()).toBe(true);
    expect(cells.get(videoLoopAtom)).toBe("true");
    await act(async () => fail());
    expect(isOpen()).toBe(false);
    expect(toast()).toBe("บันทึกลงอัลบั้มไม่สำเร็จ");
    expect(cells.get(videoLoopAtom)).toBe("false");

    await openSheet("15");
    await press("ดาวน์โหลด");
    await press("ปิด");
    await waitFor(() => expect(isOpen()).toBe(false));
    await openSheet("1");
    await press("ดาวน์โหลด");
    // The exact list also shows that film 15, given up at once, left nothing behind.
    await waitFor(() => expect(phoneMedia.saved).toEqual(["cat.mp4"]));

    phoneMedia.permission = "refused";
    await openSheet("1");
    await press("ดาวน์โหลด");
    // Permission is asked before `setSavedUrl`, so a refusal means that the dialog never opens.
    expect(isOpen()).toBe(false);
    expect(toast()).toContain("แกลเลอรี");
  });

  test("every answer to a share renews the counts; only a good one opens the chats", async () => {
    const SHARE = "POST /api/v2/member/shorts_share";
    const COUNTS = "GET /api/v2/public/shorts/statistic-member-follow/1/1";
    await answerNext({ request: SHARE, reply: { code: 1, message: "ไม่ได้" } });
    await openSheet("1");
    // Opening the film may have asked for the counts too; only requests after the press matter.
    await forgetRequests();
    await press("แชท");
    await waitFor(async () => expect(await sentRequests(COUNTS)).toHaveLength(1));
    expect(openRoute()?.name).toBe("WebSeries");

    await openSheet("1");
    await press("แชท");
    await waitFor(() => expect(openRoute()?.name).toBe("TransferUser"));
    expect(openRoute()?.params).toEqual({
      option: { transferTarget: "MESSAGE", messages: [{ C: "W", T: "1" }] },
    });
    expect((await sentRequests(SHARE)).map(({ query }) => query)).toContainEqual({
      shortsId: "1",
      shareType: "CHAT",
    });
  });
});
