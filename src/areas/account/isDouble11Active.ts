const end = new Date(2025, 11, 1);

/** Whether the 11.11 campaign still runs, by the phone's clock. */
export const isDouble11Active = () => new Date() < end;
