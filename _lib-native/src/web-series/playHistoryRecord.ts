export const HISTORY_INSERT = "/api/v2/public/web-series/history/insert";

/** What the server notes about a film that was on. */
export interface PlayHistoryRecord {
  webSeriesId: string;
  webEpisodeId?: string;
  playEpisode: number;
  videoPlayPosition: number;
  playCompleted: boolean;
}

/** What the player and the screens report. */
export interface VideoRecordEvent {
  /** A row of the history, a view, or both. */
  type: "history" | "record" | "all";
  webShortsId?: string;
  webEpisodeId?: string;
  currentEpisode: number;
  videoPlayPosition: number;
  playCompleted: boolean;
}

interface Write {
  mutate: (record: PlayHistoryRecord) => unknown;
}

/** Sends what an event is worth; nobody waits for it. */
export function videoRecordCallback(event: VideoRecordEvent, history: Write, views: Write): void {
  if (!event.webShortsId) return;
  const record: PlayHistoryRecord = {
    webSeriesId: event.webShortsId,
    webEpisodeId: event.webEpisodeId,
    playEpisode: event.currentEpisode,
    videoPlayPosition: event.videoPlayPosition,
    playCompleted: event.playCompleted,
  };
  if (event.type !== "record") history.mutate(record);
  if (event.type !== "history") views.mutate({ ...record, playCompleted: true });
}
