import { BUSINESS_LUMORA, BUSINESS_NABRI, deviceInfoProxy, isLumoraAPP } from "../config/edition";
import { openLink } from "../platform/openLink";
import { navigatePath, normalPath, openPath } from "./linkPaths";
import { downloadLumoraByOther, downloadLumoraBySelf, downloadNabri } from "./storePages";

const innerPart = (link: string) => link.split("://")[1] ?? "";

/** Opens a link as its form and the running edition demand. */
export function jumpTo(link?: string | null): void {
  if (!link) return;
  const scheme = /^([a-z]+):\/\//.exec(link)?.[1];
  if (scheme === "http" || scheme === "https") void openLink(link);
  else if (scheme !== BUSINESS_LUMORA && scheme !== BUSINESS_NABRI) openPath(link);
  else if (scheme === deviceInfoProxy.business) openPath(innerPart(link));
  else void openLink(link);
}

/** The function by which screens open the links of banners, pop-ups and rich texts. */
export const useJumpTo = () => jumpTo;

export function normalLink(link?: string | null): string {
  if (!link?.includes("://")) return normalPath(link);
  return link.startsWith(isLumoraAPP ? BUSINESS_LUMORA : BUSINESS_NABRI)
    ? normalPath(innerPart(link))
    : link;
}

export function goDownLoadAppByVirtualLink(path: string): void {
  if (path === "/virtual/download/nabri") downloadNabri();
  else if (path === "/virtual/download/lumora") {
    if (isLumoraAPP) downloadLumoraBySelf();
    else downloadLumoraByOther();
  }
}

/** Opens a link in the text of a chat message. */
export function toLink(link?: string | null): void {
  const target = normalLink(link);
  if (target.startsWith("/virtual/download")) goDownLoadAppByVirtualLink(target);
  else if (target.includes("://")) void openLink(target);
  else navigatePath(target);
}
