import { isNabriAPP } from "../config/edition";
import { filmPlace } from "../shorts/filmPlace";
import { freshCurrentUser } from "../user/currentUser";

const FEED = "shorts/index";
const CREDIT = "pages/lumora/lumora";

/** The path that stands in for a link to a tab that whoever is there has not. */
export function detour(path: string): string | undefined {
  const [place = "", query = ""] = path.replace(/^\//, "").split("?");
  if (place !== FEED && place !== CREDIT) return undefined;
  const user = freshCurrentUser();
  const asked = new URLSearchParams(query);
  if (place === FEED) {
    if (filmPlace(isNabriAPP, user) !== "WebSeriesPlayer") return undefined;
    return asked.get("id") ? `/shorts/player?${query}` : "/shorts/theater";
  }
  const isGuest = !!user && !user.id;
  return isGuest && asked.get("needLogin") === "true"
    ? "/pages/user-login-email/user-login-email"
    : undefined;
}

/** Whether a route has been opened by a link that wanted to show a member their credit. */
export const isOnWayToCredit = (route: { path?: string }) =>
  !!route.path && route.path.replace(/^\//, "").startsWith(`${CREDIT}?`);
