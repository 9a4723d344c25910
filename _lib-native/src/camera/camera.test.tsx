import { act, render, screen } from "@testing-library/react-native";
import { createRef } from "react";
import { Text } from "react-native";

import { phoneCamera } from "../../../test/phoneCamera";
import { phoneMedia } from "../../../test/phoneMedia";
import { nearestFormat, type CameraFacing, type CameraHandle } from "../platform/camera";
import { startFilming } from "../platform/filming";
import { LiveCamera } from "./LiveCamera";
import { useCameraCheck } from "./useCameraCheck";

// The smallest distance wins, and on a tie the format listed first: 600 and 360 both lie 120 from
// 480, while 480 and 960 both lie 240 from 720. An empty list gives undefined.
test.each([
  { heights: [720, 360, 1080], wanted: 480, chosen: 360 },
  { heights: [600, 360], wanted: 480, chosen: 600 },
  { heights: [1080, 480, 960], wanted: 720, chosen: 480 },
  { heights: [1080, 720], wanted: 720, chosen: 720 },
  { heights: [], wanted: 720, chosen: undefined },
])("films in $chosen lines of $heights when $wanted are wanted", ({ heights, wanted, chosen }) => {
  const formats = heights.map((height) => ({ width: 1920, height }));
  expect(nearestFormat(formats, wanted)?.height).toBe(chosen);
});

describe("a take", () => {
  /** A recorder that takes its time to begin, and what it was told meanwhile. */
  function slowOutput() {
    const told: string[] = [];
    let finish = (_path: string) => {};
    let fail = (_error: Error) => {};
    let begin = () => {};
    const recorder = {
      // Keeps both callbacks for later and returns a promise that stays open until begin is
      // called, so a test can act while the recording is still starting.
      startRecording: (onFinished: typeof finish, onError: typeof fail) => {
        finish = onFinished;
        fail = onError;
        return new Promise<void>((resolve) => (begin = resolve));
      },
      // Reports the finished file at once, which is what lets a stopped take resolve.
      stopRecording: async () => {
        told.push("stop");
        finish("/cache/film.mp4");
      },
      filePath: "/cache/broken.mp4",
      // Calls neither callback, so a cancelled take has to settle without hearing from the
      // recorder.
      cancelRecording: async () => void told.push("cancel"),
    };
    const output = { createRecorder: async () => recorder } as unknown as Parameters<
      typeof startFilming
    >[0];
    // The wrappers look up begin and fail when called. Handing out the variables themselves would
    // pass on the empty functions they hold before startRecording replaces them.
    return { output, told, begin: () => begin(), fail: (text: string) => fail(new Error(text)) };
  }
  // Lets the promise callbacks already waiting run, so that createRecorder has answered and
  // startRecording has been called.
  const settle = () => new Promise(setImmediate);

  test("that is stopped before it has begun ends once it has, and is kept", async () => {
    const { output, told, begin } = slowOutput();
    const filming = startFilming(output);
    filming.stop();
    await settle();
    // The stop is held back while the start is pending; it reaches the recorder only after begin.
    expect(told).toEqual([]);
    begin();
    expect(await filming.take).toEqual({ end: "filmed", uri: "file:///cache/film.mp4" });
  });

  test("tells why there is no film", async () => {
    const thrownAway = slowOutput();
    const first = startFilming(thrownAway.output);
    await settle();
    thrownAway.begin();
    first.cancel();
    expect(await first.take).toEqual({ end: "cancelled" });

    for (const [text, end] of [
      ["ERROR_NO_VALID_DATA", "empty"],
      ["ERROR_ENCODING_FAILED", "failed"],
    ] as const) {
      const broken = slowOutput();
      const filming = startFilming(broken.output);
      await settle();
      broken.fail(text);
      expect(await filming.take).toEqual({ end });
      // The broken file is deleted. Splice also empties the shared list, so the second round sees
      // only its own deletion.
      expect(phoneMedia.deleted.splice(0)).toEqual(["file:///cache/broken.mp4"]);
    }

    // A recorder that cannot be created ends the take as failed; the take does not reject.
    const refused = { createRecorder: async () => Promise.reject(new Error("No microphone.")) };
    expect(await startFilming(refused).take).toEqual({ end: "failed" });
  });
});

test("a screen films with the camera, and learns when there is none", async () => {
  const camera = createRef<CameraHandle>();
  const onCode = jest.fn();
  function Screen({ facing }: { facing: CameraFacing }) {
    const check = useCameraCheck(facing, true);
    if (check !== "found") return <Text>{check ?? "…"}</Text>;
    return <LiveCamera ref={camera} facing={facing} active filmHeight={720} onCode={onCode} />;
  }
  // Only the front camera is missing, so the first render, facing back, still finds one.
  phoneCamera.checks.front = "no-camera";
  render(<Screen facing="back" />);
  await screen.findByTestId("camera");

  const take = camera.current!.film();
  // The code is read while the take is running, so filming and reading have to work side by side.
  await phoneCamera.seeCode("https://lumora.example");
  expect(onCode).toHaveBeenCalledWith("https://lumora.example");
  act(() => camera.current!.stopFilming());
  expect(await take).toEqual({ end: "filmed", uri: phoneCamera.film });

  // Changing the facing asks the phone again, and the new answer replaces the camera with the
  // text.
  screen.rerender(<Screen facing="front" />);
  await screen.findByText("no-camera");
});
