const PATIENCE = 5000;

let prepared: { url: string; video: HTMLVideoElement } | undefined;

function createFilm(url: string): HTMLVideoElement {
  const video = document.createElement("video");
  video.preload = "auto";
  video.src = url;
  return video;
}

/** Without this a browser goes on loading a film that nobody sees, and keeps what it has loaded. */
export function forgetFilm(video: HTMLVideoElement): void {
  video.removeAttribute("src");
  video.load();
}

/** The film loads while the page around it is still being drawn. */
export function prepareFilm(url?: string): void {
  if (prepared) forgetFilm(prepared.video);
  const film = url ? { url, video: createFilm(url) } : undefined;
  prepared = film;
  // Its screen may have closed in the meantime.
  setTimeout(() => {
    if (film && prepared === film) prepareFilm();
  }, PATIENCE);
}

export function takeFilm(url: string): HTMLVideoElement {
  if (prepared?.url !== url) return createFilm(url);
  const { video } = prepared;
  prepared = undefined;
  return video;
}
