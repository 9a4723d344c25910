/*
 * Runs both recorders through the screen as a person would, by button names, with the phone's
 * camera and permissions set through `phoneCamera` and `phoneMedia`. Settings and server answers
 * have to be in place before the press that needs them. The callbacks are shared by the tests and
 * cleared before each one, since their calls are counted.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { QueryClientProvider } from "@tanstack/react-query";
import { PaperProvider } from "react-native-paper";

import { pressTwice } from "../../../../test/form";
import { phoneCamera } from "../../../../test/phoneCamera";
import { phoneMedia } from "../../../../test/phoneMedia";
import { answerNext, logIn, sentRequests } from "../../../../test/world";
import { cells } from "../../cells/cells";
import { defaultQueryClient } from "../../query/queryClient";
import { toastAtom } from "../../toast/toast";
import { VideoRecordComponent } from "./VideoRecordComponent";
import { VideoUploadComponent } from "./VideoUploadComponent";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  // The recorders are drawn without a navigator, which the real hook would need.
  useIsFocused: () => true,
}));

const recordCallback = jest.fn();
const onBackPress = jest.fn();
const draw = async (Component: typeof VideoRecordComponent | typeof VideoUploadComponent) => {
  render(
    <QueryClientProvider client={defaultQueryClient}>
      <PaperProvider>
        <Component recordCallback={recordCallback} onBackPress={onBackPress} />
      </PaperProvider>
    </QueryClientProvider>,
  );
  // Lets promises that are already settled, such as permission answers, reach the screen before
  // the test goes on.
  await act(async () => undefined);
};
/**
 * Waits for the button to appear, which matters for the shutter: it is missing until the camera
 * has started.
 */
const press = async (name: string) => {
  fireEvent.press(await screen.findByRole("button", { name }));
  await act(async () => undefined);
};
const seconds = (count: number) => act(async () => jest.advanceTimersByTime(count * 1000));
/**
 * These have to match the Thai texts of the shutter and the send button exactly.
 */
const [start, stop, send] = ["แตะเพื่อถ่าย", "แตะเพื่อหยุด", "ส่ง"];

beforeEach(() => {
  recordCallback.mockClear();
  onBackPress.mockClear();
  phoneMedia.permission = "granted";
  phoneCamera.checks.back = "found";
});

// The countdown runs on `setInterval`, so fake timers make a minute pass at once.
describe("with a clock", () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test("a film ends by itself at the 61st tick, and the next one has its full time", async () => {
    await draw(VideoRecordComponent);
    // The second round shows that the countdown begins at 60 again.
    for (const _ of [1, 2]) {
      await press(start);
      // Sixty ticks bring the count from 60 to 0 without stopping; the next tick finds 0 and ends
      // the film.
      await seconds(60);
      screen.getByText("0s");
      expect(phoneCamera.isFilming()).toBe(true);
      await seconds(1);
      expect(phoneCamera.isFilming()).toBe(false);
      // Throws the film away from its preview, which brings the live camera back.
      await press("ย้อนกลับ");
    }
    expect(recordCallback).not.toHaveBeenCalled();
  });

  test("a film that fails ends its countdown, and another can be made", async () => {
    await draw(VideoRecordComponent);
    await press(start);
    await seconds(3);
    await phoneCamera.endTake("failed");
    // After three seconds "57s" was on show; it must be gone.
    expect(screen.queryByText(/\ds$/)).toBeNull();
    expect(cells.get(toastAtom).join()).toContain("วิดีโอ");
    await pressTwice(start);
    await press(stop);
    // Two presses may hand the film over only once.
    await pressTwice(send);
    expect(recordCallback.mock.calls).toEqual([[phoneCamera.film]]);
  });
});

test("a recorder can be left when nothing was filmed, and without a camera", async () => {
  await draw(VideoRecordComponent);
  await press(start);
  await phoneCamera.endTake("empty");
  // An empty take hides the shutter, yet the close button must still work.
  expect(screen.queryByRole("button", { name: start })).toBeNull();
  await press("ปิด");
  screen.unmount();
  phoneCamera.checks.back = "no-camera";
  await draw(VideoRecordComponent);
  await press("ปิด");
  expect(onBackPress).toHaveBeenCalledTimes(2);
});

test("allowing the camera closes the recorder where the microphone is allowed", async () => {
  // One setting answers for camera and microphone, so both questions come up.
  phoneMedia.permission = "refused";
  await draw(VideoRecordComponent);
  await press("อนุญาต");
  // Both were refused once more: now it asks for the microphone, and leaves first.
  expect(onBackPress).not.toHaveBeenCalled();
  await press("อนุญาต");
  expect(onBackPress).toHaveBeenCalledTimes(1);
});

test("a film for the friends' circle is uploaded; a failed upload can be tried again", async () => {
  const upload = "POST /api/v2/attachment/upload";
  await logIn();
  await answerNext({ request: upload, status: 400 });
  await draw(VideoUploadComponent);
  await press(start);
  await press(stop);
  await press(send);
  // The first upload fails with 400 and leaves the preview open, so the same film can be sent
  // again.
  await press(send);
  // The shutter's return shows that the preview was closed after the upload.
  await screen.findByRole("button", { name: start });
  expect(recordCallback.mock.calls).toEqual([
    [expect.objectContaining({ url: expect.any(String) })],
  ]);
  const metadata = (await sentRequests(upload)).map(({ headers }) => headers["upload-metadata"]);
  expect(metadata).toHaveLength(2);
  // The metadata carries its values in Base64.
  expect(metadata[1]).toContain(`business ${btoa("friendsCircle")}`);
});
