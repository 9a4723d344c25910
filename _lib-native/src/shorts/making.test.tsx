/*
 * Drives the making of a short through the drawn app, from camera or album to the published post,
 * with a camera, an album and server replies that the tests steer. A test brings the app to a
 * page, presses what a person would press, and then checks the open route, the shared cells of the
 * capture module and the requests that were sent. Replies can be held or delayed, so that a page
 * is left or a button pressed again while an upload or a publishing is under way.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { fill, press, pressTwice } from "../../../test/form";
import { phoneCamera } from "../../../test/phoneCamera";
import { phoneMedia } from "../../../test/phoneMedia";
import { answerNext, forgetRequests, logIn, release, say, sentRequests } from "../../../test/world";
import { cells } from "../cells/cells";
import { goBack, navigate } from "../navigation/navigationRef";
import { toastAtom } from "../toast/toast";
import { flushCurrentUserLogin } from "../user/currentUser";
import { feed } from "../web-series/recommendCurrent";
import * as capture from "./capture";
import { albumFault } from "./record/albumLimits";

const UPLOAD = "POST /api/v4/member/tus/upload";
const PUBLISH = "POST /api/v2/member/shorts/publish";
/**
 * In the order of use: tap to film, tap to stop, post the work.
 */
const [start, stop, publish] = ["แตะเพื่อถ่าย", "แตะเพื่อหยุด", "โพสต์ผลงาน"];

/**
 * Joins all toasts with commas, so an exact match also fails when a second one is up.
 */
const toast = () => cells.get(toastAtom).join();
const isOn = (name: string) => waitFor(() => expect(openRoute()?.name).toBe(name));
/**
 * The step of the short comes first, the state of the camera second; ready waits for both
 * together.
 */
const status = () => [cells.get(capture.shortStatusAtom), cells.get(capture.videoRecordStatusAtom)];
const ready = () => waitFor(() => expect(status()).toEqual(["waiting", "ready"]));
const result = () => cells.get(capture.recordResultAtom);

/** Of two with the same name, the one that lies over the other. */
const pressUpper = (name: string) =>
  act(async () => fireEvent.press(screen.getAllByRole("button", { name }).at(-1)!));

async function openCamera() {
  await act(async () => navigate("ShortRoot", { screen: "ShortPublishHome" }));
  await screen.findByTestId("camera");
  await ready();
}
/**
 * Ends on the publish page only while afterTake gives "publishing"; the tests with an edit step
 * film by hand instead.
 */
async function film() {
  await openCamera();
  await press(start);
  await press(stop);
  await isOn("ShortPublishPage");
}

// The limits themselves pass and one byte more does not: 50 × 1024 × 1024 = 52,428,800 for a film,
// 10 × 1024 × 1024 = 10,485,760 for a picture. Durations are in milliseconds, and 60,400 passes
// where 60,500 fails, as with rounding to 60 and 61 whole seconds. A file that tells neither size
// nor duration passes.
test.each([
  [{ duration: 60_400, fileSize: 52_428_800 }, "VIDEO", undefined],
  [{}, "VIDEO", undefined],
  [{ duration: 60_500 }, "VIDEO", "60"],
  [{ fileSize: 52_428_801 }, "VIDEO", "50MB"],
  [{ fileSize: 10_485_760 }, "IMAGE", undefined],
  [{ fileSize: 10_485_761 }, "IMAGE", "10MB"],
] as const)("from the album, %j as %s: %s", (file, type, fault) => {
  const told = albumFault(file, type);
  if (fault) expect(told).toContain(fault);
  else expect(told).toBeUndefined();
});

describe("a short", () => {
  beforeEach(async () => {
    phoneMedia.permission = "granted";
    phoneMedia.picked = [];
    phoneCamera.startsByItself = true;
    cells.set(toastAtom, []);
    await logIn("0833333333", "lumora3");
    await drawApp();
    await forgetRequests();
  });
  // Should the test with the false clock fail halfway, the real one still comes back.
  afterEach(() => jest.useRealTimers());

  test("can be filmed again after a take that failed; one that the phone ended goes on", async () => {
    await openCamera();
    // Neither end leaves a film, so the camera must be ready again on the same page both times.
    for (const end of ["failed", "empty"] as const) {
      await press(start);
      await phoneCamera.endTake(end);
      await ready();
    }
    expect(toast()).toContain("วิดีโอ");
    await press(start);
    await phoneCamera.endTake("filmed");
    await isOn("ShortPublishPage");
  });

  test("from the album is held to its limits, and leaves the camera at rest", async () => {
    await openCamera();
    const chosen = { uri: "file:///album/sea.mp4", width: 1, height: 1 };
    // 61 seconds is over the 60 that the album allows; the second choice tells no duration and
    // passes.
    phoneMedia.picked = [{ ...chosen, duration: 61_000 }];
    await press("อัลบั้ม");
    expect(toast()).toContain("60");
    phoneMedia.picked = [chosen];
    await press("อัลบั้ม");
    await isOn("ShortPublishPage");
    // The film alone: a chosen one brings no cover path, and nothing has been uploaded yet.
    expect(result()).toEqual({ tempPath: chosen.uri });
    expect(phoneCamera.settings()).toMatchObject({ active: false });
    // Going back gives up the chosen film, so the result must be empty and the camera running
    // again.
    await act(async () => goBack());
    await ready();
    expect(result()).toEqual({});
  });

  test("is uploaded once and published once, as its page shows it", async () => {
    await film();
    await fill({ เพิ่มหัวข้อ: "เรือ" });
    await press("ตั้งค่าขั้นสูง");
    const saving = screen.getByLabelText("อนุญาตให้ดาวน์โหลด");
    await act(async () => fireEvent(saving, "valueChange", false));
    await pressUpper("ย้อนกลับ");
    // This refusal comes after the film has been uploaded. The result of that upload is kept, so
    // the next try has only to publish.
    await answerNext({ request: PUBLISH, reply: { code: 1, message: "ไม่ว่าง" } });
    await press(publish);
    await waitFor(() => expect(toast()).toBe("ไม่ว่าง"));

    // The delay keeps the first press under way while the second one arrives.
    await answerNext({ request: PUBLISH, delay: 300 });
    await pressTwice(publish);
    await screen.findByText("โพสต์สำเร็จ");
    expect(await sentRequests(UPLOAD)).toHaveLength(1);
    const sent = await sentRequests(PUBLISH);
    // One request for the refused try and one for the double press, which must not make it three.
    expect(sent).toHaveLength(2);
    expect(sent[1]?.body).toMatchObject({
      shortsType: "VIDEO",
      original: "SELF",
      title: "เรือ",
      description: "",
      originalUrl: expect.stringContaining("/files/"),
      visiblePermission: "ALL",
      downloadPermission: "N",
      commentPermission: "Y",
    });
    await isOn("WebSeries");
    // The feed then stands at the new short, and the step is back at its beginning.
    await waitFor(() => expect(feed.read().data?.title).toBe("เรือ"));
    expect(status()[0]).toBe("waiting");
  });

  test("whose page is left is not published, nor does its upload reach the next take", async () => {
    await film();
    // The upload is held until a second take has its film, so that its result arrives at the worst
    // moment.
    await answerNext({ request: UPLOAD, held: true });
    await press(publish);
    await screen.findByText("กำลังอัปโหลด");
    await act(async () => goBack());
    await ready();
    await press(start);
    await press(stop);
    await isOn("ShortPublishPage");
    await release();
    // Nothing is expected to happen, and waitFor cannot wait for that; the pause gives a late
    // result time to do harm.
    await act(() => new Promise((resolve) => setTimeout(resolve, 800)));
    expect(result().uploadResult).toBeUndefined();
    expect(await sentRequests(PUBLISH)).toEqual([]);

    // The reply to a publishing that nobody waits for leaves the next take alone.
    await answerNext({ request: PUBLISH, held: true });
    await press(publish);
    await waitFor(async () => expect(await sentRequests(PUBLISH)).toHaveLength(1));
    await act(async () => goBack());
    await release();
    // The old publishing still reports its success, but the pause that follows must not lead away
    // from the camera.
    await waitFor(() => expect(toast()).toBe("โพสต์สำเร็จ"));
    await act(() => new Promise((resolve) => setTimeout(resolve, 1200)));
    expect(openRoute()?.name).toBe("ShortPublishHome");
  });

  test("without a connection says so, and can be tried again", async () => {
    await film();
    await answerNext({ request: UPLOAD, status: 400 });
    await press(publish);
    await waitFor(() => expect(toast()).toContain("อินเทอร์เน็ต"));
    // The button has its usual name again, so the failed upload no longer blocks it.
    await screen.findByRole("button", { name: publish });
  });

  test("passes the edit step where the build has it, there and back", async () => {
    // The constant is worked out once when the module loads, so both it and afterTake are replaced
    // on the module's exports.
    jest.replaceProperty(capture, "PUBLISH_EDIT_MODE" as never, true as never);
    jest.spyOn(capture, "afterTake").mockReturnValue("editing");
    await openCamera();
    await press(start);
    await press(stop);
    await isOn("ShortEdit");
    await press("ถัดไป");
    await isOn("ShortPublishPage");
    await press("ย้อนกลับ");
    await isOn("ShortEdit");
    await press("ย้อนกลับ");
    await ready();
  });

  test("that is published from the edit step and back is out once", async () => {
    jest.replaceProperty(capture, "PUBLISH_EDIT_MODE" as never, true as never);
    jest.spyOn(capture, "afterTake").mockReturnValue("editing");
    await openCamera();
    await press(start);
    await press(stop);
    await isOn("ShortEdit");
    await press("ถัดไป");
    // Held while the page is left and entered again: the new page has to show the publishing that
    // is still under way.
    await answerNext({ request: PUBLISH, held: true });
    await press(publish);
    await waitFor(async () => expect(await sentRequests(PUBLISH)).toHaveLength(1));
    await press("ย้อนกลับ");
    await isOn("ShortEdit");
    await press("ถัดไป");
    // The button now says that it is posting, and this press must not send a second request.
    await press("กำลังโพสต์");
    await release();
    await screen.findByText("โพสต์สำเร็จ");
    await isOn("WebSeries");
    expect(await sentRequests(PUBLISH)).toHaveLength(1);
  });

  test("outlives a login that has run out, and is nobody else's to publish", async () => {
    await film();
    const page = openRoute()?.name;
    // The session ends, but the page and its film stay, since the same person may log in again.
    await say("sign-out 0833333333");
    await act(() => flushCurrentUserLogin());
    expect(openRoute()?.name).toBe(page);
    // Someone other than the user of beforeEach logs in: the film is dropped and the camera opens
    // for a new take.
    await logIn();
    await act(() => flushCurrentUserLogin());
    await isOn("ShortPublishHome");
    await ready();
    expect(result()).toEqual({});
  });

  test("whose login has run out leads to a new one, and is published then", async () => {
    await film();
    await say("sign-out 0833333333");
    await press(publish);
    await isOn("Login");
    // Being led to the login is not reported as a failure.
    expect(toast()).toBe("");
    await act(() => logIn("0833333333", "lumora3"));
    await act(async () => goBack());
    await press(publish);
    await screen.findByText("โพสต์สำเร็จ");
    // It would take the next test's page away.
    await isOn("WebSeries");
  });

  test("asks for the album until it may look into it", async () => {
    phoneMedia.permission = "undecided";
    await act(async () => navigate("ShortRoot", { screen: "ShortPublishHome" }));
    const text = "กรุณาอนุญาตให้เข้าถึงอัลบั้มของคุณ";
    await screen.findByText(text);
    // A refusal leaves the request standing, so it can be pressed again and granted later.
    phoneMedia.permission = "refused";
    await pressUpper("อนุญาต");
    await screen.findByText(text);
    phoneMedia.permission = "granted";
    await pressUpper("อนุญาต");
    await waitFor(() => expect(screen.queryByText(text)).toBeNull());
  });

  test("is not filmed with a camera that only starts again after a rest", async () => {
    // Set before the camera opens, because appIs reaches the listeners through the calls recorded
    // here.
    const listeners = jest.spyOn(AppState, "addEventListener");
    await openCamera();
    const appIs = (state: AppStateStatus) =>
      act(async () => {
        AppState.currentState = state;
        for (const [, listener] of listeners.mock.calls) listener(state);
      });
    phoneCamera.startsByItself = false;
    await appIs("background");
    await appIs("active");
    // The camera has not started again after the rest, so this press must leave the state at
    // "prepare".
    await press(start);
    expect(status()).toEqual(["waiting", "prepare"]);
    await phoneCamera.start();
    await ready();
    jest.restoreAllMocks();
  });

  // What the app begins under a false clock never ends, so this comes last.
  test("is filmed once the camera runs, up to one second past its time, with a cover", async () => {
    phoneCamera.startsByItself = false;
    await act(async () => navigate("ShortRoot", { screen: "ShortPublishHome" }));
    await screen.findByTestId("camera");
    await press(start);
    expect(phoneCamera.isFilming()).toBe(false);
    await phoneCamera.start();
    await ready();

    // Only now, since the waits above need real time to pass.
    jest.useFakeTimers();
    await press(start);
    // The limit is 15 seconds. At 15,000 ms the display is full but filming goes on; it ends by
    // 16,000 ms.
    await act(async () => jest.advanceTimersByTime(15_000));
    screen.getByText("00:15 / 00:15");
    expect(phoneCamera.isFilming()).toBe(true);
    await act(async () => jest.advanceTimersByTime(1000));
    expect(phoneCamera.isFilming()).toBe(false);
    jest.useRealTimers();
    await isOn("ShortPublishPage");
    expect(result()).toEqual({ tempPath: phoneCamera.film, tempCoverPath: phoneCamera.picture });
    expect(phoneCamera.settings()).toMatchObject({ active: false });
  });
});
