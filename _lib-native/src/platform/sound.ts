export type SoundSource = string | number;

export interface SoundReport {
  playing: boolean;
  /** In seconds; a length that is not known is 0. */
  position: number;
  duration: number;
  /** It played to its end, or never will. */
  over?: boolean;
}

export interface Sound {
  play(): void;
  close(): void;
}

/** Milliseconds between two reports of a playing sound. */
const interval = 250;

/** Opens a sound of the app (`require`) or behind an address. It waits for `play`. */
export async function openSound(
  source: SoundSource,
  loop: boolean,
  report: (report: SoundReport) => void,
): Promise<Sound> {
  const { createAudioPlayer } = await import("expo-audio");
  const player = createAudioPlayer(source, { updateInterval: interval });
  player.loop = loop;
  let wanted = false;
  const listener = player.addListener("playbackStatusUpdate", (status) => {
    // A failure comes alone, without the other fields.
    if (status.error) return report({ playing: false, position: 0, duration: 0, over: true });
    const waits = !status.isLoaded || status.isBuffering;
    report({
      playing: status.playing || (waits && wanted),
      position: status.currentTime ?? 0,
      duration: status.duration || 0,
      over: status.didJustFinish && !loop,
    });
  });
  return {
    play() {
      wanted = true;
      player.play();
    },
    close() {
      listener.remove();
      // Taken off the list alone, a player would sound on until the script's clean-up finds it.
      player.pause();
      player.remove();
      player.release();
    },
  };
}
