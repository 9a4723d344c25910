const RUN = 30;
const ROW = 6;
const ROW_HEIGHT = 45;

/** First and last number of each run of episodes. */
export const rangesOf = (episodes = 0): [number, number][] =>
  Array.from({ length: Math.ceil(episodes / RUN) }, (_, run) => [
    run * RUN + 1,
    Math.min((run + 1) * RUN, episodes),
  ]);

export const rowsOf = (episodes = 0): number[][] =>
  Array.from({ length: Math.max(1, Math.ceil(episodes / ROW)) }, (_, row) =>
    Array.from(
      { length: Math.max(0, Math.min(ROW, episodes - row * ROW)) },
      (_, place) => row * ROW + place + 1,
    ),
  );

/** How far down the row of an episode stands. */
export const offsetOf = (episode: number) => Math.floor((episode - 1) / ROW) * ROW_HEIGHT;
