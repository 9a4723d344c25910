const DAY = 86_400_000;

// The shop's days begin in Bangkok, and so do those of the phones, wherever this machine stands.
process.env.TZ = "Asia/Bangkok";

interface Appointment {
  time: number;
  run: () => unknown;
}

/** The time of one world: the real one, until somebody lets days pass. */
export class Clock {
  private ahead = 0;
  private appointments: Appointment[] = [];

  now(): number {
    return Date.now() + this.ahead;
  }

  daysAgo(days: number): number {
    return this.now() - days * DAY;
  }

  daysAhead(days: number): number {
    return this.now() + days * DAY;
  }

  /** Runs something once this clock shows the time; the program is not kept waiting for it. */
  at(time: number, run: () => unknown): void {
    this.appointments.push({ time, run });
  }

  /** Keeps the appointments that are due, each at its own time. */
  async keepAppointments(until = this.now()): Promise<void> {
    for (;;) {
      const [next] = this.appointments
        .filter(({ time }) => time <= until)
        .sort((one, other) => one.time - other.time);
      if (!next) return;
      this.appointments = this.appointments.filter((each) => each !== next);
      this.ahead = Math.max(this.ahead, next.time - Date.now());
      await next.run();
    }
  }

  async letDaysPass(days = 1): Promise<void> {
    const end = this.daysAhead(days);
    await this.keepAppointments(end);
    this.ahead = Math.max(this.ahead, end - Date.now());
  }
}
