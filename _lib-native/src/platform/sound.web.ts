import { Asset } from "expo-asset";

import type { Sound, SoundReport, SoundSource } from "./sound";

export async function openSound(
  source: SoundSource,
  loop: boolean,
  report: (report: SoundReport) => void,
): Promise<Sound> {
  const media = new Audio(typeof source === "string" ? source : Asset.fromModule(source).uri);
  media.loop = loop;
  const tell = (over = false) => {
    const { paused, currentTime: position, duration } = media;
    // The browser's own recordings pretend to be endless.
    report({
      playing: !paused,
      position,
      duration: Number.isFinite(duration) ? duration : 0,
      over,
    });
  };
  media.onplay = media.onpause = media.ontimeupdate = media.ondurationchange = () => tell();
  media.onended = media.onerror = () => tell(true);
  return {
    play() {
      // Before the first touch of a page browsers refuse to sound.
      media.play().catch((error: Error) => error.name === "NotAllowedError" && tell(true));
    },
    close() {
      media.onplay = media.onpause = media.ontimeupdate = media.ondurationchange = null;
      media.onended = media.onerror = null;
      media.pause();
      // Without this the browser goes on loading.
      media.removeAttribute("src");
      media.load();
    },
  };
}
