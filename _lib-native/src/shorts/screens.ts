import { loadable } from "../guards/loadable";

// The index names these, and each loads when it is first drawn.
export const ShortPublishScreen = loadable(() => import("./record/ShortPublishScreen"));
export const ShortPublishPageScreen = loadable(() => import("./publish/ShortPublishPageScreen"));
export const ShortEditScreen = loadable(() => import("./publish/ShortEditScreen"));
