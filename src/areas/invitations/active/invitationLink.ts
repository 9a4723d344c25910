import type { ShareShortLink } from "../../account/useShareShortLinkInfo";

/** What is sent to friends: the link alone, and the link with the words that go with it. */
export function invitationLink(link: ShareShortLink, spreadShareFlag?: string) {
  const tagged = !!spreadShareFlag && spreadShareFlag !== "shareMine";
  const url = `${link.shareUrl ?? ""}${tagged ? `?spreadShareFlag=${encodeURIComponent(spreadShareFlag)}` : ""}`;
  return { shareUrl: url, copyText: link.spreadText ? `${url}  ${link.spreadText}` : url };
}
