import { loadable } from "../guards/loadable";

// The index names these, and each loads when it is first drawn.
export const WebSeriesScreen = loadable(() => import("./tab/WebSeriesScreen"));
export const WebSeriesPlayScreen = loadable(() => import("./theater/WebSeriesPlayScreen"));
export const WebSeriesDetailScreen = loadable(() => import("./series/WebSeriesDetailScreen"));
export const WebSeriesTheaterScreen = loadable(() => import("./series/WebSeriesTheaterScreen"));
export const WebSeriesPlayHistoryScreen = loadable(
  () => import("./histories/WebSeriesPlayHistoryScreen"),
);
export const EpisodePurchaseHistoryScreen = loadable(
  () => import("./histories/EpisodePurchaseHistoryScreen"),
);
export const WebSeriesFavoriteScreen = loadable(() => import("./creators/WebSeriesFavoriteScreen"));
export const WebSeriesInteraction = loadable(() => import("./comments/WebSeriesInteraction"));
export const WebSeriesCouponScreen = loadable(() => import("./unlocking/WebSeriesCouponScreen"));
export const VelkoConsumptionScreen = loadable(() => import("./unlocking/VelkoConsumptionScreen"));
export const VelkoConsumptionHistoryScreen = loadable(
  () => import("./unlocking/VelkoConsumptionHistoryScreen"),
);
export const ShortPersonalScreen = loadable(() => import("./creators/ShortPersonalScreen"));
/** The chat edition's. */
export const ShortMineScreen = loadable(() =>
  import("./creators/ShortPersonalScreen").then((module) => ({ default: module.ShortMineScreen })),
);
/** A link to an article of the help centre, for headers. */
export const ToHelp = loadable(
  () => import("./tab/ToHelp").then((module) => ({ default: module.ToHelp })),
  () => null,
);
