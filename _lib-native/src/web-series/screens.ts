/*
 * Gathers the screens and shared parts of the web series behind loadable, so that importing this
 * module does not run theirs. Each entry passes a function that imports its module; a default
 * export is used as it is, while a named one is first wrapped as the default. Every path is
 * written out literally, since the bundler has to find it without running the code.
 */
import { loadable } from "../guards/loadable";

// The index names these, and each loads when it is first drawn.
export const WebSeriesScreen = loadable(() => import("./tab/WebSeriesScreen"));
export const WebSeriesPlayScreen = loadable(() => import("./theater/WebSeriesPlayScreen"));
export const WebSeriesDetailScreen = loadable(() => import("./series/WebSeriesDetailScreen"));
export const WebSeriesTheaterScreen = loadable(() => import("./series/WebSeriesTheaterScreen"));
export const WebSeriesPlayHistoryScreen = loadable(
  () => import("./histories/WebSeriesPlayHistoryScreen"),
);
/**
 * The module also has a default export, the whole screen. This entry picks the named part and
 * returns it as the default, the shape that loadable gets from a plain import. Renaming that
 * export breaks this line.
 */
export const WebSeriesPlayHistory = loadable(() =>
  import("./histories/WebSeriesPlayHistoryScreen").then((module) => ({
    default: module.WebSeriesPlayHistory,
  })),
);
export const EpisodePurchaseHistoryScreen = loadable(
  () => import("./histories/EpisodePurchaseHistoryScreen"),
);
/**
 * Comes from the same module as the screen above, which is evaluated once however many entries
 * import it.
 */
export const EpisodePurchaseHistory = loadable(() =>
  import("./histories/EpisodePurchaseHistoryScreen").then((module) => ({
    default: module.EpisodePurchaseHistory,
  })),
);
export const WebSeriesFavoriteScreen = loadable(() => import("./creators/WebSeriesFavoriteScreen"));
export const WebSeriesInteraction = loadable(() => import("./comments/WebSeriesInteraction"));
export const WebSeriesCouponScreen = loadable(() => import("./unlocking/WebSeriesCouponScreen"));
export const WebSeriesCoupon = loadable(() =>
  import("./unlocking/WebSeriesCouponScreen").then((module) => ({
    default: module.WebSeriesCoupon,
  })),
);
export const VelkoConsumptionScreen = loadable(() => import("./unlocking/VelkoConsumptionScreen"));
/**
 * A named part again, so the import is mapped; without that, the module's default would be drawn
 * here.
 */
export const VelkoConsumptionPage = loadable(() =>
  import("./unlocking/VelkoConsumptionScreen").then((module) => ({
    default: module.VelkoConsumptionPage,
  })),
);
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
