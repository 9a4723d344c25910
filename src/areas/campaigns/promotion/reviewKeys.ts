import { keyValueStore } from "lib-native";

import { isDue } from "../sevenDays";

/** Set once the member has gone to the store or to the chat from the request for a review. */
export const APP_STORY_EVALUATE_KEY = "app_story_evaluate";

/** The day on which a review was last asked for. */
export const APP_STORY_EVALUATE_7DAY_KEY = "app_story_evaluate_7day";

/** Whether the member has reviewed the app, or may be asked to again. */
export async function reviewState(): Promise<"done" | "due" | "recent"> {
  if (await keyValueStore.getItem(APP_STORY_EVALUATE_KEY)) return "done";
  return isDue(await keyValueStore.getItem(APP_STORY_EVALUATE_7DAY_KEY)) ? "due" : "recent";
}
