/*
 * Gives the index one lazily loaded component for each wallet screen, so that a screen's module is
 * fetched when it is needed and not at the start. Each import has to stay inside its function,
 * because a static import would load the module at once.
 */
import { loadable } from "../guards/loadable";

// The index names these, and each loads when it is first drawn.
export const GrantScreen = loadable(() => import("./grant/GrantScreen"));
export const GrantListScreen = loadable(() => import("./packet-lists/GrantListScreen"));
export const ReceiveListScreen = loadable(() => import("./packet-lists/ReceiveListScreen"));
export const WalletReceiveListScreen = loadable(
  () => import("./packet-lists/WalletReceiveListScreen"),
);
export const VelkoScreen = loadable(() => import("./recharge/VelkoScreen"));
/**
 * The named export is handed over as the default one, which is where the other modules here keep
 * their component. VelkoScreen uses the same module, which is evaluated just once.
 */
export const VelkoPage = loadable(() =>
  import("./recharge/VelkoScreen").then((module) => ({ default: module.VelkoPage })),
);
export const VelkoRechargeScreen = loadable(() => import("./recharge/VelkoRechargeScreen"));
export const VelkoHistoryScreen = loadable(() => import("./recharge/VelkoHistoryScreen"));
export const VelkoReceiveScreen = loadable(() => import("./VelkoReceiveScreen"));
export const VelkoReceive = loadable(() =>
  import("./VelkoReceiveScreen").then((module) => ({ default: module.VelkoReceive })),
);
export const UserPointListScreen = loadable(() => import("./UserPointListScreen"));
