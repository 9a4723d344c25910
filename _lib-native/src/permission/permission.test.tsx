/*
 * Tests the hook that asks by itself while a recording screen is drawn, the single check before
 * the camera opens, and the hook behind a notice with a button. Spies stand in for the phone's
 * functions, and several of their promises are settled by hand, which fixes the order of reads,
 * requests and returns to the app.
 */
import { act, renderHookAsync } from "@testing-library/react-native";
import { AppState } from "react-native";

import { phoneMedia, recordingPermission } from "../../../test/phoneMedia";
import { cells } from "../cells/cells";
import { showAlert } from "../platform/alert";
import { openSettingsPage } from "../platform/settingsPage";
import { toastAtom } from "../toast/toast";
import { getPermissionAsync } from "./getPermissionAsync";
import { usePermission } from "./usePermission";
import { useRequireCameraPermission } from "./useRecordingPermission";

test("the camera is asked for once at a time, until it is granted", async () => {
  // Keeps the resolver of each request, so that a request stays open until the test answers it.
  const answers: ((answer: "refused" | "granted") => void)[] = [];
  const request = jest
    .spyOn(recordingPermission, "requestRecordingPermission")
    .mockImplementation(() => new Promise((resolve) => answers.push(resolve as never)));

  const { result, rerenderAsync } = await renderHookAsync(useRequireCameraPermission, {});
  // The hook's effect runs after each drawing, but the first request is still open, so no second
  // one may follow.
  await rerenderAsync({});
  expect(request).toHaveBeenCalledTimes(1);
  expect(result.current).toBeUndefined();
  await act(async () => answers[0]!("refused"));
  expect(result.current).toBe(false);
  // The refusal turned undefined into false and so drew the hook again; that drawing alone must
  // not lead to another request.
  expect(request).toHaveBeenCalledTimes(1);
  expect(cells.get(toastAtom)).toEqual(["แอปต้องการสิทธิ์กล้อง โปรดตั้งค่าสิทธิ์ในส่วนการตั้งค่า"]);

  // This drawing comes from outside, so it does start the second request.
  await rerenderAsync({});
  await act(async () => answers[1]!("granted"));
  expect(result.current).toBe(true);
  await rerenderAsync({});
  expect(request).toHaveBeenCalledTimes(2);

  // A request that fails counts as undecided: the result is false and not undefined, so a screen
  // can tell it from still waiting.
  request.mockRejectedValue(new Error("There is no window to ask in."));
  expect((await renderHookAsync(useRequireCameraPermission, {})).result.current).toBe(false);
});

test.each([
  ["granted", true, 0],
  ["undecided", true, 0],
  ["refused-for-good", false, 1],
] as const)("a camera that is %s", async (permission, usable, alerts) => {
  phoneMedia.permission = permission;
  expect(await getPermissionAsync()).toBe(usable);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});

describe("a permission that a screen shows", () => {
  const phone = () => ({
    asked: jest.spyOn(recordingPermission, "requestRecordingPermission"),
    read: jest.spyOn(recordingPermission, "readRecordingPermission"),
    returned: jest.spyOn(AppState, "addEventListener"),
  });

  test("is unknown until it is read, and follows what the person does in the settings", async () => {
    const { asked, read, returned } = phone();
    let tell = (_: "refused-for-good") => {};
    // Holds the first read open, so that the state before it can be looked at.
    read.mockReturnValueOnce(new Promise((resolve) => (tell = resolve)));
    const { result } = await renderHookAsync(() => usePermission("camera"), {});
    expect(result.current).toMatchObject({ answer: undefined, mayAsk: false });

    await act(async () => tell("refused-for-good"));
    expect(result.current).toMatchObject({ answer: "refused-for-good", mayAsk: false });
    await act(() => result.current.allow());
    expect(asked).not.toHaveBeenCalled();
    expect(openSettingsPage).toHaveBeenCalledTimes(1);

    read.mockResolvedValueOnce("granted");
    // Calls the listener that was added last, as if the person had come back from the settings,
    // which starts another read.
    await act(async () => returned.mock.lastCall![1]("active"));
    expect(result.current.answer).toBe("granted");
  });

  test("is asked for once however often it is pressed, and no older look undoes the answer", async () => {
    const { asked, read, returned } = phone();
    let look = (_: "undecided") => {};
    read.mockResolvedValueOnce("undecided");
    const { result } = await renderHookAsync(() => usePermission("microphone"), {});
    expect(result.current.mayAsk).toBe(true);

    let answer = (_: "granted") => {};
    asked.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    read.mockReturnValueOnce(new Promise((resolve) => (look = resolve)));
    await act(async () => {
      // The first press starts the request, and the second gets the same promise.
      const presses = [result.current.allow(), result.current.ask()];
      returned.mock.lastCall![1]("active");
      answer("granted");
      await Promise.all(presses);
      // The read on mounting had turn 1 and this one has turn 2. The answer has meanwhile raised
      // the count to 3, so the late "undecided" is dropped.
      look("undecided");
    });
    expect(asked).toHaveBeenCalledTimes(1);
    expect(result.current.answer).toBe("granted");
  });
});
