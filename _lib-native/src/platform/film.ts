import type { Ref } from "react";

/** What a screen can tell a film that it shows. */
export interface Film {
  play: () => void;
  pause: () => void;
  /** Back to the first picture. */
  rewind: () => void;
  leaveFullScreen: () => Promise<unknown>;
}

export interface FilmPlayerProps {
  ref: Ref<Film>;
  url: string;
  /** There is something to see, or there never will be. */
  onReady: () => void;
  onEnd: () => void;
}
