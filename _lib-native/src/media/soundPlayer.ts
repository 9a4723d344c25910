import { atom } from "jotai";
import { useSyncExternalStore } from "react";

import { cells } from "../cells/cells";
import { openSound, type Sound, type SoundSource } from "../platform/sound";
import { takeSoundTurn } from "./soundTurn";

export interface PlayedSound {
  source: SoundSource;
  /** From the press on, while it still loads. */
  playing: boolean;
  /** In seconds; the length is 0 until it is known. */
  position: number;
  duration: number;
}

interface Playing {
  sound?: Sound;
  close: () => void;
}

const playedAtom = atom<PlayedSound | undefined>(undefined);
let current: Playing | undefined;

const change = (changes: Partial<PlayedSound>) =>
  cells.set(playedAtom, (played) => played && { ...played, ...changes });

/**
 * Plays a sound from its beginning, in place of whatever sounds in the app. One that cannot be
 * played ends at once, without a word.
 */
export async function playSound(source: SoundSource, { loop = false } = {}): Promise<void> {
  const close = () => {
    turnOver();
    playing.sound?.close();
    if (current !== playing) return;
    current = undefined;
    cells.set(playedAtom, undefined);
  };
  const playing: Playing = { close };
  const turnOver = takeSoundTurn(close);
  current = playing;
  cells.set(playedAtom, { source, playing: true, position: 0, duration: 0 });

  try {
    const sound = await openSound(source, loop, ({ over, ...changes }) => {
      if (current !== playing) return;
      if (over) close();
      else change(changes);
    });
    // Somebody may have stopped it, or begun another, while it loaded.
    if (current !== playing) return sound.close();
    playing.sound = sound;
    sound.play();
  } catch {
    close();
  }
}

/** Ends what plays. It would begin anew. */
export const stopSound = () => current?.close();

/** What a speaker button does: stops this sound while it plays, and otherwise begins it. */
export async function toggleSound(source: SoundSource, options?: { loop?: boolean }) {
  const played = cells.get(playedAtom);
  if (played?.source === source && played.playing) stopSound();
  else await playSound(source, options);
}

const follow = (changed: () => void) => cells.sub(playedAtom, changed);

/** How this sound plays; nothing while it does not. Other sounds draw nothing anew. */
export function useSound(source: SoundSource): PlayedSound | undefined {
  return useSyncExternalStore(follow, () => {
    const played = cells.get(playedAtom);
    return played?.source === source ? played : undefined;
  });
}
