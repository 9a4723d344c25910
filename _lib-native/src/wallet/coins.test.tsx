/*
 * Walks through the coin pages of the whole drawn app: handing in a transfer slip, its history,
 * the coin log and the list of granted packets by year. The tests navigate, press buttons by their
 * Thai labels, and compare what shows with the requests that went out. An answer that has to be
 * late, lost or refused is set up with answerNext before the press that causes its request. What a
 * test counts with sentRequests covers only that test, because the log is emptied last in the
 * setup.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { answer, press, pressTwice } from "../../../test/form";
import { phoneMedia } from "../../../test/phoneMedia";
import { answerNext, forgetRequests, logIn, say, sentRequests } from "../../../test/world";
import { goBack, navigate } from "../navigation/navigationRef";

beforeEach(async () => {
  // The login comes first, so that the app is drawn for a member, and the requests are forgotten
  // last, so that those made while drawing don't count in a test.
  await logIn("0822222222", "lumora2");
  await drawApp();
  await forgetRequests();
});

/**
 * Names the request that hands in the slip, both for shaping its answer and for counting how often
 * it was sent.
 */
const proofPath = "POST /api/v2/member/velko/recharge";

test("a slip is handed in once, and the history that takes the page's place knows it", async () => {
  // The position given here has to come out again in the body of the proof further down, although
  // the slip is handed in one page later.
  await act(async () => navigate("Velko", { position: "videoHome" }));
  await press("การเติม Velko");
  await screen.findByText(/087-1-23456-7/);
  await press("ยืนยันการอัปโหลด");
  await screen.findByText("กรุณาเลือกสลิปการโอน");
  // A video is picked first. It must not be taken as a slip, so no player for it may show; the jpg
  // picked next does get its preview.
  phoneMedia.picked = [{ uri: "file:///photos/film.mp4", width: 9, height: 9 }];
  await press("อัลบั้ม");
  expect(screen.queryByLabelText("เล่นวิดีโอ")).toBeNull();
  phoneMedia.picked = [{ uri: "file:///photos/slip.jpg", width: 800, height: 1200 }];
  await press("อัลบั้ม");
  await screen.findByLabelText("ดูรูปภาพ");

  // The delay holds the answer back long enough to look at the page while the request is still
  // open.
  await answerNext({ request: proofPath, delay: 800 });
  // Two presses in a row must lead to one request, or the same transfer would be handed in twice.
  await pressTwice("ยืนยันการอัปโหลด");
  await waitFor(async () => expect(await sentRequests(proofPath)).toHaveLength(1));
  // The slip is there, but the server has not taken it yet: nothing else can be begun.
  expect(screen.queryByRole("button", { name: "ยืนยันการอัปโหลด" })).toBeNull();
  await waitFor(() => expect(openRoute()?.name).toBe("VelkoHistory"));
  // The requests are read again after the page has changed, so a second one that went out late
  // would turn up in `more`.
  const [proof, ...more] = await sentRequests(proofPath);
  expect(more).toEqual([]);
  // toEqual allows no further fields, so the body holds these four and nothing else. The picture
  // is matched by the end of its address alone.
  expect(proof!.body).toEqual({
    certificationUrl: expect.stringMatching(/slip\.jpg$/),
    business: "lumora",
    platform: "android",
    position: "videoHome",
  });
  await screen.findByText("รอการตรวจสอบ");

  // Whoever sees here that the coins have come finds them on the page below, too.
  await say("accept 0822222222 30");
  // There is no finger to pull the list down, so the handler of the refresh control is called
  // directly.
  await act(async () => screen.getByTestId("paged").props.refreshControl.props.onRefresh());
  await screen.findByText("จำนวนที่ได้รับ:3000Velko");
  // The history has replaced the recharge page, so one step back leads to the coin page and not to
  // the form of a slip that is already handed in.
  await act(async () => goBack());
  expect(openRoute()?.name).toBe("Velko");
  // The 30 that were accepted showed as 3000 Velko in the history, and this balance must already
  // contain them without a refresh of its own.
  await screen.findByText(/15000 Velko/);
});

test("a slip whose answer got lost can be handed in again and still counts once", async () => {
  await act(async () => navigate("Velko"));
  // The recharge page is opened on top of the coin page, which therefore stays below and is the
  // one to check at the end.
  await act(async () => navigate("VelkoRecharge"));
  await screen.findByText(/087-1-23456-7/);
  phoneMedia.picked = [{ uri: "file:///photos/slip.jpg", width: 800, height: 1200 }];
  await press("อัลบั้ม");
  await screen.findByLabelText("ดูรูปภาพ");
  // The reply is dropped, so the app can't tell whether the slip arrived and has to offer another
  // try.
  await answerNext({ request: proofPath, loseReply: true });
  await press("ยืนยันการอัปโหลด");
  // The message about trying again must be on the screen before it can be answered.
  await screen.findByText(/ก่อนลองอีกครั้ง/);
  await answer("ยืนยันการอัปโหลด");
  await waitFor(() => expect(openRoute()?.name).toBe("VelkoHistory"));
  // Two attempts leave a single waiting entry in the history.
  expect(await screen.findAllByText("รอการตรวจสอบ")).toHaveLength(1);

  // Nobody has to read the list again for the coins to show on the page below.
  await say("accept 0822222222 3");
  await act(async () => goBack());
  // An accepted 3 adds 300 Velko, so a balance such as 12300 fits the pattern while a plain 12000
  // does not.
  await screen.findByText(/\d{2}300 Velko/);
});

test("a slip that fails to upload says so; one that is under way goes on without its page", async () => {
  await act(async () => navigate("VelkoRecharge"));
  await screen.findByText(/087-1-23456-7/);
  phoneMedia.picked = [{ uri: "file:///photos/slip.jpg", width: 800, height: 1200 }];
  await press("อัลบั้ม");
  // The upload of the picture is refused here, one step before the proof itself would be sent.
  await answerNext({ request: "POST /api/v2/attachment/upload", status: 400 });
  await press("ยืนยันการอัปโหลด");
  await screen.findByText("อัปโหลดไฟล์ล้มเหลว");
  // Half a second is enough to leave the page and open it again while the upload is still running.
  await answerNext({ request: "POST /api/v2/attachment/upload", delay: 500 });
  await press("ยืนยันการอัปโหลด");
  await act(async () => goBack());

  await act(async () => navigate("VelkoRecharge"));
  await screen.findByText(/087-1-23456-7/);
  // This is a newly opened page, yet it offers no button, as the slip begun on the former page is
  // still under way.
  expect(screen.queryByRole("button", { name: "ยืนยันการอัปโหลด" })).toBeNull();
  await screen.findByText(/^ส่งสลิปการโอนแล้ว/);
  // Once the slip has been sent, the button comes back for the next one.
  await screen.findByRole("button", { name: "ยืนยันการอัปโหลด" });
  // The one proof belongs to the second attempt: the refused upload was not followed by a proof,
  // and leaving the page did not stop the later one.
  expect(await sentRequests(proofPath)).toHaveLength(1);
});

test("whoever hands in a slip after their login has run out comes to the login page, and back to the slip", async () => {
  await act(async () => navigate("VelkoRecharge"));
  await screen.findByText(/087-1-23456-7/);
  phoneMedia.picked = [{ uri: "file:///photos/slip.jpg", width: 800, height: 1200 }];
  await press("อัลบั้ม");
  // Both answers are prepared before the press, since the requests they are meant for can follow
  // it at once.
  await answerNext({ request: "POST /api/v2/attachment/upload", status: 401 });
  await answerNext({
    request: "GET /api/v2/member/velko/recharge",
    reply: { code: -2, message: "" },
  });
  await press("ยืนยันการอัปโหลด");
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  await act(async () => goBack());
  // Read without waiting: the picked slip must still be there on the way back from the login, so
  // that it needn't be picked again.
  screen.getByLabelText("ดูรูปภาพ");
  // The next member must not be paid for this one's transfer.
  await act(() => logIn());
  // The page has stayed open during the new login, so the slip has to vanish by the change of
  // member alone.
  expect(screen.queryByLabelText("ดูรูปภาพ")).toBeNull();
});

/**
 * Ends a drag at a given distance from the end of the list. The content is 1000 high and the
 * window 600, so the furthest offset is 400; a distance of 2 gives an offset of 398.
 */
const scrollTo = (distanceFromEnd: number) =>
  act(async () =>
    fireEvent(screen.getByTestId("paged"), "scrollEndDrag", {
      nativeEvent: {
        contentOffset: { y: 400 - distanceFromEnd },
        layoutMeasurement: { height: 600 },
        contentSize: { height: 1000 },
      },
    }),
  );

test("the log goes on at its very end, and a refresh begins it anew", async () => {
  // Lists the page numbers in the order they were asked for; they are strings, as they come from
  // the query.
  const pages = async () =>
    (await sentRequests("GET /api/member/point/logPage")).map(({ query }) => query.pageNumber);
  const rows = () => screen.getAllByText(/^[+-]\d+ Velko$/).length;
  // The props are fetched anew at each look, because a render replaces them and a kept copy would
  // never show that `refreshing` has ended.
  const refresh = async () => {
    const control = () => screen.getByTestId("paged").props.refreshControl.props;
    await act(async () => control().onRefresh());
    await waitFor(() => expect(control().refreshing).toBe(false));
  };
  await act(async () => navigate("UserPointList"));
  await screen.findByText("โหลดเพิ่มเติม...");
  const first = rows();
  // Two points before the end is not yet the end, so this drag must load nothing; one point,
  // further down, must.
  await scrollTo(2);
  // Whatever the drag had asked for would be with the server before this.
  await refresh();
  // The first "0" comes from opening the page and the second from the refresh. A "1" would mean
  // that the drag had loaded more.
  expect(await pages()).toEqual(["0", "0"]);
  await scrollTo(1);
  await waitFor(() => expect(rows()).toBeGreaterThan(first));
  // The text at the foot can be pressed as well, and brings the last page.
  await act(async () => fireEvent.press(screen.getByText("โหลดเพิ่มเติม...")));
  await screen.findByText("ไม่มีข้อมูลอีกแล้ว");

  await refresh();
  await screen.findByText("โหลดเพิ่มเติม...");
  // The refresh drops the pages that were added, so there are as many rows as at the start.
  expect(rows()).toBe(first);
  // In order: opening, first refresh, the drag to the end, the press at the foot, second refresh.
  expect(await pages()).toEqual(["0", "0", "1", "2", "0"]);
});

test("another year that does not come leaves the former one with its sums", async () => {
  await act(async () => navigate("GrantWalletList"));
  // Years are shown in the Thai calendar, 543 ahead of the Gregorian one: 2024 appears as 2567.
  const year = new Date().getFullYear() + 543;
  await screen.findByText("0 Velko");
  // Set only after the first list has come, so that the refusal meets the list of the other year.
  await answerNext({
    request: "GET /api/chat/wallet/grantList",
    reply: { code: 1, message: "ลองใหม่" },
  });
  await press(String(year));
  const former = await screen.findByText(String(year - 1));
  // While it slides in, the sheet takes no press.
  await waitFor(async () => {
    // The press is repeated on each pass until a second list request shows that one of them was
    // taken; the first request came from opening the page.
    fireEvent.press(former);
    expect(await sentRequests("GET /api/chat/wallet/grantList")).toHaveLength(2);
  });
  await screen.findByText("ลองใหม่");
  // After the refusal both the sum and the year on the button are still the former ones, so they
  // keep belonging together.
  screen.getByText("0 Velko");
  screen.getByRole("button", { name: String(year) });
});
