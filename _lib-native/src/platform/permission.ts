/** How a person or the system answers when the app asks for something on the phone. */
export type PermissionAnswer = "granted" | Refusal;
export type Refusal = "refused" | "refused-for-good" | "undecided";

interface SystemAnswer {
  status: string;
  canAskAgain: boolean;
}

export function permissionAnswer({ status, canAskAgain }: SystemAnswer): PermissionAnswer {
  if (status === "granted") return "granted";
  if (status === "undetermined") return "undecided";
  return canAskAgain ? "refused" : "refused-for-good";
}
