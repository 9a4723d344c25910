import type { Store } from "../database/store";

/** Of so many messages that come by themselves, one at least is not from tomorrow. */
const ENOUGH = 50;

/**
 * Up to when a run of the app has brought all messages, by the server's clock. What is stored never lies
 * ahead of the phone's own, or a message from tomorrow would hide what comes today; where that clock is
 * behind, each sync would ask for the same hours again.
 */
class SyncedTime {
  private heard = 0;
  private oldest = Infinity;
  /** The server's clock has surely got there. */
  private reached = 0;
  private begunAt = 0;
  until = 0;

  hear(times: number[]): void {
    this.heard += times.length;
    this.oldest = Math.min(this.oldest, ...times);
    if (this.heard < ENOUGH) return;
    this.reached = this.oldest;
    this.heard = 0;
    this.oldest = Infinity;
  }
  begin(): void {
    this.begunAt = this.reached;
  }
  end(): void {
    this.until = this.begunAt;
  }
}

const times = new WeakMap<Store, SyncedTime>();

export function syncedTimeOf(database: Store): SyncedTime {
  const time = times.get(database) ?? new SyncedTime();
  times.set(database, time);
  return time;
}
