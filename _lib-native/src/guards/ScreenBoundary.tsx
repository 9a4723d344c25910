/** Around each screen: one that cannot be drawn leaves the others, and the way back, as they are. */
export { CrashBoundary as ScreenBoundary } from "./CrashBoundary";
