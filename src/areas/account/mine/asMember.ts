import { navigate } from "lib-native";

/** An absent id, or 0 as a number or a text, is nobody's. */
export const isMemberId = (id: number | string | undefined) => !!id && String(id) !== "0";

/** Opens what only members have; everybody else gets the login page. */
export function asMember(loggedIn: boolean, open: () => void): void {
  if (loggedIn) open();
  else navigate("Login");
}
