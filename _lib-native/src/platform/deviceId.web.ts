const key = "device-id";

/** Each page is a device of its own: the chat broker keeps one connection for each. */
export function readDeviceId(): string {
  const known = sessionStorage.getItem(key);
  if (known) return known;
  const made = crypto.randomUUID();
  sessionStorage.setItem(key, made);
  return made;
}
