/*
 * Checks that the app makes or records only one sound at a time, through the player, its hook and
 * the voice recorder together. phoneSound stands in for the phone: it lists every opened sound
 * with its state, and its ready promise decides when loading or recording may begin. Tests that
 * hold this promise back reach the moments between a press and the start, where a stop or a rival
 * sound matters most.
 */
import { act, renderHookAsync } from "@testing-library/react-native";

import { phoneMedia } from "../../../test/phoneMedia";
import { phoneSound } from "../../../test/phoneSound";
import { recordVoice } from "./recordVoice";
import { playSound, stopSound, toggleSound, useSound } from "./soundPlayer";

const states = () => phoneSound.sounds.map(({ source, state }) => `${source} ${state}`);
const newest = () => phoneSound.sounds.at(-1)!;

/** Holds back the phone until the returned function is called. */
function busyPhone() {
  // A placeholder until the line below replaces it. The promise runs its function at once, so the
  // real one is in place before busyPhone returns.
  let ready = () => {};
  phoneSound.ready = new Promise<void>((resolve) => (ready = resolve));
  return async () => {
    ready();
    await act(() => phoneSound.ready as Promise<void>);
  };
}

// The player keeps its current sound outside the tests, so one left over is ended first, and only
// then is the list emptied.
beforeEach(() => {
  stopSound();
  phoneSound.sounds.length = 0;
  phoneSound.ready = Promise.resolve();
  phoneSound.listening = false;
  phoneMedia.deleted.length = 0;
});

test("a speaker button plays its sound, switches from another, and stops its own", async () => {
  const { result } = await renderHookAsync(() => [useSound("a"), useSound("b")], {});
  await act(() => toggleSound("a"));
  await act(async () => newest().report({ position: 2, duration: 7 }));
  expect(result.current).toEqual([
    { source: "a", playing: true, position: 2, duration: 7 },
    undefined,
  ]);

  await act(() => toggleSound("b", { loop: true }));
  expect(states()).toEqual(["a closed", "b playing"]);
  expect(newest().loop).toBe(true);
  // The former sound's last words are nobody's any more.
  await act(async () => phoneSound.sounds[0]!.report({ over: true }));
  expect(result.current[1]?.playing).toBe(true);

  await act(() => toggleSound("b"));
  expect(states()).toEqual(["a closed", "b closed"]);
  expect(result.current).toEqual([undefined, undefined]);

  await act(() => playSound("a"));
  // A sound that runs out by itself is closed like one that was stopped, and its button shows
  // nothing more.
  await act(async () => newest().report({ playing: false, over: true }));
  expect(result.current[0]).toBeUndefined();
  expect(newest().state).toBe("closed");
});

test("only the last of several sounds that still load is heard, and none that was stopped", async () => {
  let ready = busyPhone();
  // Nothing is loaded when b and c take their turns, so there is no sound to close yet. Each of a
  // and b is closed once it has loaded and finds that it is no longer the current one.
  const presses = [playSound("a"), playSound("b"), playSound("c")];
  await ready();
  await Promise.all(presses);
  expect(states()).toEqual(["a closed", "b closed", "c playing"]);

  ready = busyPhone();
  const press = playSound("d");
  stopSound();
  await ready();
  await press;
  // The first two entries are a and b from above. c was closed by d taking its turn, and d by the
  // stop while it loaded.
  expect(states().slice(2)).toEqual(["c closed", "d closed"]);
});

test("a sound that cannot be played leaves its button ready for another try", async () => {
  const { result } = await renderHookAsync(() => useSound("a"), {});
  phoneSound.ready = Promise.reject(new Error("gone"));
  await act(() => playSound("a"));
  expect(result.current).toBeUndefined();
});

describe("a voice recording", () => {
  // The length is reported by an interval of 200 milliseconds, which the tests move on by hand.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test("ends the sound that plays, tells its length, and hands its file on once", async () => {
    await playSound("a");
    const lengths = jest.fn();
    const voice = recordVoice(lengths);
    expect(await voice.started).toBe(true);
    expect(newest().state).toBe("closed");

    phoneSound.recorded = 1234;
    // 1000 milliseconds bring five reports, each with the recorded length.
    jest.advanceTimersByTime(1000);
    expect(lengths).toHaveBeenLastCalledWith(1234);
    const told = lengths.mock.calls.length;
    // The first stop ends the recording and gets the file; the second finds it over and gets
    // nothing.
    expect([await voice.stop(), await voice.stop()]).toEqual([phoneSound.file, undefined]);
    jest.advanceTimersByTime(1000);
    expect(lengths).toHaveBeenCalledTimes(told);
    // The file belongs to the caller after stop, so a late cancel must not delete it.
    voice.cancel();
    expect(phoneMedia.deleted).toEqual([]);
  });

  // Each row ends the recording while the microphone is still being opened. When it opens after
  // all, recordVoice finds itself over, stops it and deletes the file.
  test.each<[string, (voice: ReturnType<typeof recordVoice>) => unknown]>([
    ["released", (voice) => voice.stop()],
    ["dismissed", (voice) => voice.cancel()],
    ["overtaken by a sound", () => void playSound("a")],
  ])("that is %s before it starts leaves no listening microphone and no file", async (_, end) => {
    const ready = busyPhone();
    const voice = recordVoice(jest.fn());
    expect(await end(voice)).toBeUndefined();
    await ready();
    expect(await voice.started).toBe(false);
    expect(phoneSound.listening).toBe(false);
    expect(phoneMedia.deleted).toEqual([phoneSound.file]);
  });

  test("is dropped when a sound begins, and fails quietly without a microphone", async () => {
    const voice = recordVoice(jest.fn());
    await voice.started;
    await playSound("a");
    expect(phoneSound.listening).toBe(false);
    expect(await voice.stop()).toBeUndefined();
    expect(phoneMedia.deleted).toEqual([phoneSound.file]);

    // A rejected start is caught inside recordVoice, so started becomes false instead of throwing,
    // and stop has nothing to hand on.
    phoneSound.ready = Promise.reject(new Error("refused"));
    const refused = recordVoice(jest.fn());
    expect(await refused.started).toBe(false);
    expect(await refused.stop()).toBeUndefined();
  });
});
