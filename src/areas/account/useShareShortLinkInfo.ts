import { useQuery } from "@tanstack/react-query";
import type { ApiEnvelope } from "lib-native";

/** A link by which a friend registers on the member's invitation. */
export interface ShareShortLink {
  shareUrl?: string;
  /** Goes along where the link is copied. */
  spreadText?: string;
}

export const useShareShortLinkInfo = () =>
  useQuery<ApiEnvelope<ShareShortLink[] | null | undefined>>({ queryKey: ["/d/shortShareActive"] });
