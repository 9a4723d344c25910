import { log } from "../../log/log";
import { failureText } from "./failureText";

/** Takes the records of a page one by one: a malformed one is left out by itself. */
export function eachReadable<Item>(items: Item[], take: (item: Item) => void): void {
  for (const item of items) {
    try {
      take(item);
    } catch (failure) {
      log.error("mqtt", "跳过不能处理的记录", failureText(failure));
    }
  }
}
