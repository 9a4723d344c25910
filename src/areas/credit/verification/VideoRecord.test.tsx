/*
 * Drives the video step through the whole app with a simulated camera, media store and server. One
 * test lets uploads and a save fail and follows the resending; the other starts takes by a face
 * and spoils two before one succeeds. Both enter through openCamera, which walks past the earlier
 * steps and clears the request log, so the counts cover this step alone. Replies are queued with
 * answerNext before the action that uses them.
 */
import { act, screen } from "@testing-library/react-native";
import { crashReporter, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import { phoneCamera } from "../../../../test/phoneCamera";
import { phoneMedia } from "../../../../test/phoneMedia";
import { quickenTime, until } from "../../../../test/quickTime";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../../test/world";

const upload = "POST /api/member/authInfo/file";
const save = "POST /api/member/authInfo";
const next = "ถัดไป";
const again = "ส่งอีกครั้ง";

const sent = async (kind: string) => (await sentRequests(kind)).length;
/**
 * Makes a condition for until. A button that is not drawn yet gives undefined, which counts as not
 * ready.
 */
const isReady = (name: string) => () => {
  const [button] = screen.queryAllByRole("button", { name });
  return button?.props.accessibilityState.disabled === false;
};

/** A rejected member finds the first three steps filled in. */
async function openCamera() {
  await logIn("0851300001", "lumora");
  await drawApp();
  await act(async () => navigate("AuthInfo"));
  for (const percent of ["25%", "50%", "75%"]) {
    await screen.findByText(percent);
    await press(next);
  }
  await screen.findByTestId("camera");
  // The three steps before have saved as well; without this their requests would be counted below.
  await forgetRequests();
  quickenTime();
  await until(isReady("เริ่ม"));
}

// Puts the clock back, so that the next test walks through its first steps in real time.
afterEach(() => jest.useRealTimers());

test("a clip that does not get through is sent again, by itself and at a press", async () => {
  await openCamera();
  expect(phoneCamera.settings()).toMatchObject({ filmHeight: 480, facing: "front", sound: true });
  // Enough failures for the first try and three automatic repeats; only then does the button for
  // sending again become ready.
  for (let times = 0; times < 4; times++) await answerNext({ request: upload, status: 502 });

  // Nobody shows a face: the recording begins and ends by the clock.
  await press("เริ่ม");
  expect(phoneCamera.isFilming()).toBe(false);
  await until(phoneCamera.isFilming);
  await until(isReady(again));
  expect(await sent(upload)).toBe(4);
  // Four failed uploads leave three reports, with retries numbered from 0 to 2.
  expect(jest.mocked(crashReporter.tell).mock.calls.map(([, , extra]) => extra)).toEqual(
    [0, 1, 2].map((number_retries) => ({ user_id: 851300001, number_retries })),
  );

  // The save is refused: the same clip may go once more.
  await answerNext({ request: save, reply: { code: 1, message: "ลองใหม่ภายหลัง" } });
  await pressTwice(again);
  await until(async () => (await sent(save)) === 1);
  await until(isReady(again));
  // After a refused save the clip must still be there, because the next press sends it again.
  expect(phoneMedia.deleted).toEqual([]);
  await press(again);
  await until(() => openRoute()?.name === "AuthSuccess");
  // The clip goes only once the save is accepted. Taking the entries out also empties the list for
  // the next test.
  expect(phoneMedia.deleted.splice(0)).toEqual([phoneCamera.film]);
  // Four failed tries, one upload for the double press and one for the last press: 4 + 1 + 1. A
  // refused save thus leads to a new upload.
  expect(await sent(upload)).toBe(6);
  // Skips the refused save. The name in the body shows that the whole application goes along, not
  // just the clip.
  const [, last] = await sentRequests(save);
  expect(last?.body).toMatchObject({
    stage: "FINISH",
    selfVideoUrl: expect.stringContaining("film.mp4"),
    personName: "กมล ศรีสุข",
  });
});

test("a face starts the recording at once, and one that fails may be begun anew", async () => {
  await openCamera();
  await press("เริ่ม");
  // A report with no face in it must not start the recording.
  await phoneCamera.seeFaces(0);
  expect(phoneCamera.isFilming()).toBe(false);
  await phoneCamera.seeFaces();
  expect(phoneCamera.isFilming()).toBe(true);
  await phoneCamera.endTake("failed");
  await until(() => screen.queryByText(/^ถ่ายวิดีโอไม่สำเร็จ/));

  // Another app comes to the front before the clip is whole.
  await until(isReady("เริ่ม"));
  await press("เริ่ม");
  await phoneCamera.seeFaces();
  // The take yields a file, yet it was cut short: it is deleted, and the single upload counted at
  // the end shows that it was not sent.
  await phoneCamera.endTake("filmed");
  expect(phoneMedia.deleted.splice(0)).toEqual([phoneCamera.film]);

  await until(isReady("เริ่ม"));
  await answerNext({
    request: upload,
    reply: { code: 0, data: { url: "https://x/f.mp4", fileSize: 1 } },
  });
  await press("เริ่ม");
  await phoneCamera.seeFaces();
  await until(() => openRoute()?.name === "AuthSuccess");
  expect(await sent(upload)).toBe(1);
  // The last report sets the clip's length beside the fileSize of 1 from the queued reply.
  const [, , figures] = jest.mocked(crashReporter.tell).mock.lastCall ?? [];
  expect(figures).toEqual({
    user_id: 851300001,
    upload_files: phoneCamera.film.length,
    receive_files: 1,
  });
});
