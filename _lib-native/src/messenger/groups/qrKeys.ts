import { deviceInfoProxy } from "../../config/edition";
import type { ApiEnvelope } from "../../request/createHttpClient";
import { httpGet, httpPost } from "../../request/httpClient";
import { pathValue } from "../../request/pathValue";

/** A key may stand for a person or for a group. */
export type QrType = "roster-code" | "group-code";

export interface QrTarget {
  expired?: boolean;
  type?: QrType;
  refId?: string;
  expireDate?: string;
}

export const qrGenerate = async (
  refId: string,
  type: QrType,
): Promise<Partial<ApiEnvelope<{ qrKey?: string }>>> =>
  (await httpPost<{ qrKey?: string }>("/api/v3/member/qr/generate", {
    refId,
    source: deviceInfoProxy.business,
    type,
  })) ?? {};

/** Whom a scanned key stands for. */
export const getQr = async (key: string): Promise<Partial<ApiEnvelope<QrTarget>>> =>
  (await httpGet<QrTarget>(`/api/v3/public/qr/${pathValue(key)}`)) ?? {};
