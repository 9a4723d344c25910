/*
 * Fetches the reasons for a report, turns a chat message into what the server is told about it,
 * and sends that. The page builds the target with `getMessageExposeObject` and adds its own
 * details in `exposeSubmit`. Reasons travel as single strings, which `readReason` takes apart
 * wherever the code or the words are needed.
 */
import { useQuery } from "@tanstack/react-query";

import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { getNabriId } from "../../messenger/connection/mqttData";
import { longCachedConfig } from "../../query/queryClient";
import { httpGet, httpPost } from "../../request/httpClient";

/** What somebody wants to report. */
export interface ExposeOption {
  exposeTarget: "MESSAGE";
  message: MessageWithBody;
  /** Chat id of the person or group whose chat it stands in. */
  chatUserId?: string;
  isGroup?: boolean;
}

export const exposeTypeQueryKey = "exposeType";

/** The reasons, each as its code, "|" and its words. */
export const exposeTypeQueryFn = async (): Promise<string[]> =>
  (await httpGet<string[] | undefined>("/api/public/exposeTypes"))?.payload ?? [];

/**
 * `enabled` follows the spread, so the argument wins over any such setting in the shared config.
 */
export const useExposeType = (enabled = true) =>
  useQuery({
    queryKey: [exposeTypeQueryKey],
    queryFn: exposeTypeQueryFn,
    ...longCachedConfig,
    enabled,
  });

/**
 * "SPAM|ads|more" gives "SPAM" and "ads"; what follows a second "|" is dropped. Without any "|"
 * the whole string is the code and the label is "".
 */
export function readReason(reason: string): { code: string; label: string } {
  const [code = "", label = ""] = reason.split("|");
  return { code, label };
}

interface ExposeTarget {
  exposeTarget: string;
  targetId: string;
  chatUserId: string;
  exposeType: string;
  messageType: "IMAGE" | "AUDIO" | "VIDEO" | "TEXT";
  messageContent?: string;
}

/**
 * The first filled field decides, in the order image, audio, video, text; an empty string counts
 * as not filled. Whatever has none of the first three is reported as TEXT.
 */
function contentOf({ image, audio, video, text }: MessageWithBody) {
  if (image) return { messageType: "IMAGE", messageContent: image } as const;
  // Some phones put the address behind this mark.
  if (audio) return { messageType: "AUDIO", messageContent: audio.split("$])")[1] } as const;
  if (video) return { messageType: "VIDEO", messageContent: video } as const;
  return { messageType: "TEXT", messageContent: text } as const;
}

export function getMessageExposeObject(
  { message, chatUserId }: ExposeOption,
  exposeType: string,
): ExposeTarget {
  return {
    exposeTarget: "MESSAGE",
    targetId: String(message.id),
    chatUserId: String(chatUserId),
    exposeType,
    ...contentOf(message),
  };
}

interface Details {
  exposeText?: string;
  attachments: string[];
  /** The group that the message was written in. */
  muc?: string;
}

/**
 * The member's id and the status come after both spreads, so neither object can replace them. The
 * id is read when the report is sent.
 */
export const exposeSubmit = (target: ExposeTarget, details: Details) =>
  httpPost("/api/expose/submit", {
    ...target,
    ...details,
    exposeUserId: getNabriId(),
    status: "EXPOSE",
  });
