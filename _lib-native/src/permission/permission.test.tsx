import { act, renderHookAsync } from "@testing-library/react-native";

import { phoneMedia, recordingPermission } from "../../../test/phoneMedia";
import { cells } from "../cells/cells";
import { showAlert } from "../platform/alert";
import { toastAtom } from "../toast/toast";
import { getPermissionAsync } from "./getPermissionAsync";
import { useRequireCameraPermission } from "./useRecordingPermission";

test("the camera is asked for once at a time, until it is granted", async () => {
  const answers: ((answer: "refused" | "granted") => void)[] = [];
  const request = jest
    .spyOn(recordingPermission, "requestRecordingPermission")
    .mockImplementation(() => new Promise((resolve) => answers.push(resolve as never)));

  const { result, rerenderAsync } = await renderHookAsync(useRequireCameraPermission, {});
  await rerenderAsync({});
  expect(request).toHaveBeenCalledTimes(1);
  await act(async () => answers[0]!("refused"));
  expect(result.current).toBe(false);
  expect(request).toHaveBeenCalledTimes(1);
  expect(cells.get(toastAtom)).toEqual(["แอปต้องการสิทธิ์กล้อง โปรดตั้งค่าสิทธิ์ในส่วนการตั้งค่า"]);

  await rerenderAsync({});
  await act(async () => answers[1]!("granted"));
  expect(result.current).toBe(true);
  await rerenderAsync({});
  expect(request).toHaveBeenCalledTimes(2);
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
