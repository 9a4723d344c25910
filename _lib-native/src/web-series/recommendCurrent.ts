import { createItemCell } from "./itemCell";

/** The item of the feed. It outlives the tab, which comes back where it was left. */
export const feed = createItemCell();
export const recommendPropsAtom = feed.propsAtom;

export const RECOMMEND = "/api/v2/public/shorts/item/recommend";

/** Loads one item, at one episode, into the feed; a load under way goes on undisturbed. */
export const recommendCurrent = (id?: string, episode?: string | number): Promise<void> =>
  feed.load(RECOMMEND, { id, episode, direction: "current" }, ({ payload }) => ({
    data: payload ?? undefined,
  }));
