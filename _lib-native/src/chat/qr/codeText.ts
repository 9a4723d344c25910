import { getAppConfig } from "../../config/appConfig";
import { BUSINESS_LUMORA, deviceInfoProxy } from "../../config/edition";

/** What a code says: an address of the shop server, behind which the other edition's app is found, too. */
export const codeText = (key: string): string =>
  `${getAppConfig().serverUrl}/m/${deviceInfoProxy.business === BUSINESS_LUMORA ? "zl" : "zn"}/${key}`;

/** The key in a code of any edition; nothing in a foreign one. No address in a code is ever opened. */
export function keyInCode(text: string): string | undefined {
  const [, path, edition, key] = (text.split("://")[1] ?? "").split("/");
  return path === "m" && edition && key ? key : undefined;
}
