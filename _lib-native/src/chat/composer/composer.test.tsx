/*
 * Checks the voice button and the stored recent emoji against fakes. The voice tests press, set
 * the length that the fake recorder reports, move the fake clock on and release, then compare what
 * reached `onSend`. The emoji tests write a list to the key-value store and look at what reading
 * and remembering make of it.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import dayjs from "dayjs";
import { useState } from "react";

import { phoneMedia } from "../../../../test/phoneMedia";
import { phoneSound } from "../../../../test/phoneSound";
import type { VoiceRecording } from "../../media/recordVoice";
import { setMqttDataAtom } from "../../messenger/connection/mqttData";
import { keyValueStore } from "../../platform/keyValueStore";
import { emojiKeys } from "./emoji";
import { recentEmoji, rememberEmoji } from "./recentEmoji";
import { VoiceInput } from "./VoiceInput";

describe("a voice message", () => {
  const onSend = jest.fn();
  // Holds the two states that `VoiceInput` leaves to its parent, so that the hint changes with
  // them.
  function Panel() {
    const [recording, setRecording] = useState<VoiceRecording>();
    const [voiceInfo, setVoiceInfo] = useState<string>();
    return (
      <VoiceInput
        {...{ recording, setRecording, voiceInfo, setVoiceInfo }}
        onSendVoiceInfo={onSend}
      />
    );
  }
  // The async `act` lets promises that the press or release has started settle before the test
  // goes on.
  const hold = (event: "pressIn" | "pressOut") =>
    act(async () => fireEvent(screen.getByRole("button"), event));
  // The length is the total so far, not an addition. It must be set before the clock moves, as the
  // report made in those 200 ms picks it up.
  const speakFor = (milliseconds: number) =>
    act(async () => {
      phoneSound.recorded = milliseconds;
      jest.advanceTimersByTime(200);
    });

  beforeEach(() => {
    jest.useFakeTimers();
    // One mock serves all the tests, so calls from an earlier one would be counted again.
    onSend.mockClear();
    phoneSound.recorded = 0;
    phoneSound.ready = Promise.resolve();
  });
  afterEach(() => jest.useRealTimers());

  test("has the length that was shown last", async () => {
    render(<Panel />);
    await hold("pressIn");
    await speakFor(3600);
    screen.getByText('กำลังบันทึกเสียง....4" ');
    // The recorder has moved on without another report, so the message keeps the 4 that 3600 ms
    // were rounded to.
    phoneSound.recorded = 9000;
    await hold("pressOut");
    expect(onSend.mock.calls).toEqual([[phoneSound.file, "4"]]);
  });

  test("ends after 20 seconds, and the later release sends nothing more", async () => {
    render(<Panel />);
    await hold("pressIn");
    await speakFor(20_000);
    // Exactly 20,000 ms is still within the limit. The next report, 20,300, ends the recording,
    // while the length shown is capped at 20.
    expect(onSend).not.toHaveBeenCalled();
    await speakFor(20_300);
    await hold("pressOut");
    expect(onSend.mock.calls).toEqual([[phoneSound.file, "20"]]);
  });

  test("that was released before the recorder began, or at once, or left, is thrown away", async () => {
    let ready = () => {};
    // Keeps the recorder from beginning until `ready` is called, which happens after the release.
    phoneSound.ready = new Promise<void>((resolve) => (ready = resolve));
    render(<Panel />);
    await hold("pressIn");
    await hold("pressOut");
    await act(async () => ready());
    expect(phoneSound.listening).toBe(false);

    await hold("pressIn");
    // 400 ms rounds to 0 seconds, which counts as nothing said.
    await speakFor(400);
    await hold("pressOut");
    // The prompt is back, so `voiceInfo` was not set: with a finished file the hint would be
    // empty.
    screen.getByText("กดค้างเพื่อบันทึกเสียง", { exact: false });

    await hold("pressIn");
    screen.unmount();
    await act(async () => undefined);
    expect([phoneSound.listening, onSend.mock.calls]).toEqual([false, []]);
    expect(phoneMedia.deleted).toEqual([phoneSound.file, phoneSound.file, phoneSound.file]);
  });
});

describe("recent emoji", () => {
  const key = "77_EMOJI";
  const daysAgo = (days: number) => dayjs().subtract(days, "day").format("YYYY-MM-DD");
  // `rememberEmoji` takes its id from here, while `recentEmoji` is given one; both must lead to
  // `key`.
  beforeEach(() => setMqttDataAtom({ nabriId: "77" }));
  afterEach(() => setMqttDataAtom({}));

  test("are forgotten after a week, and keep their place when used again", async () => {
    const list = [9, 8, 7, 0].map((days) => ({ emoji: String(days), usageTime: daysAgo(days) }));
    await keyValueStore.setItem(key, JSON.stringify(list));
    // Entries 9 and 8 days old are dropped; the one of exactly 7 days stays.
    expect(await recentEmoji("77")).toEqual(list.slice(2));
    await rememberEmoji("7");
    await rememberEmoji("😀");
    expect(JSON.parse((await keyValueStore.getItem(key))!)).toEqual([
      { emoji: "7", usageTime: daysAgo(0) },
      { emoji: "0", usageTime: daysAgo(0) },
      { emoji: "😀", usageTime: daysAgo(0) },
    ]);
    await keyValueStore.setItem(key, "no JSON");
    expect(await recentEmoji("77")).toEqual([]);
  });

  test("come from 72 keys, of which one shows another face", () => {
    expect(emojiKeys).toHaveLength(72);
    expect(emojiKeys[20]).toEqual({ emoji: "🤪", face: "😜" });
    expect(emojiKeys.filter(({ face }) => face)).toHaveLength(1);
  });
});
