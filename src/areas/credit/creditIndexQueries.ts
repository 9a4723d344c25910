import { httpGet } from "../../store/shopClient";

export { lumoraQueryKey } from "./lumoraQueryKey";
export { showQueryKey } from "./showQueryKey";

type Nothing = Record<string, never>;

const payloadOf = async <Payload extends object>(path: string): Promise<Payload | Nothing> =>
  (await httpGet<Payload | null | undefined>(path)).payload || {};

export const showQueryFn = () => payloadOf("/api/withdrawal/getShow");

export const lumoraQueryFn = () => payloadOf("/api/public/lumoraIndex");

/** The coins that the member got as a share in one month, both in words. */
export interface VelkoDividend {
  month: string;
  velkos: string;
}

export const velkoDividendHistoryQueryKey = "DividendHistory";

/** The newest month leads; a member who never got any may get a record without a list. */
export const velkoDividendHistoryQueryFn = () =>
  payloadOf<VelkoDividend[]>("/api/public/dividendRecords");
