import { atom } from "jotai";

import { cells } from "../cells/cells";
import type { ApiEnvelope } from "../request/createHttpClient";
import { prepareFilm } from "../platform/preparedFilm";
import { getUrl, type FormRecord } from "../request/formEncoding";
import { httpGet } from "../request/httpClient";
import { onOtherMember } from "../user/currentUser";
import { getWebSeriesPlayItem, type WebShorts } from "./webShorts";

/** One item on a screen, and whether it is on its way. */
export interface WebShortsProps {
  loading: boolean;
  isError?: boolean;
  data?: WebShorts;
  /** The server has to be asked again what is open to this member. */
  outdated?: boolean;
  /** The server had nothing to show when it was asked last. */
  empty?: boolean;
}

type Reply = Partial<ApiEnvelope<WebShorts | null>>;

/** A request that got lost counts as a refusal; `quietly` says no word about either. */
async function ask(path: string, query: FormRecord, quietly = false): Promise<Reply> {
  try {
    return await httpGet(getUrl(path, query), { status: quietly, showToast: !quietly });
  } catch {
    return {};
  }
}

/**
 * Which episodes are open, and where their films lie, is told to each member alone; of a private film
 * nobody but its maker may see anything.
 */
const forNobody = (data: WebShorts): Partial<WebShortsProps> =>
  data.visiblePermission === "PRIVATE"
    ? { data: undefined, outdated: false }
    : { data: { ...data, webisodeList: undefined }, outdated: true };

/** A state cell that holds the item of a screen, with what loads it; one load runs at a time. */
export function createItemCell() {
  const propsAtom = atom<WebShortsProps>({ loading: false, isError: false });
  const read = () => cells.get(propsAtom);
  const write = (props: WebShortsProps) => cells.set(propsAtom, props);
  let members = 0;

  onOtherMember(() => {
    members += 1;
    const now = read();
    if (!now.loading) write({ ...now, empty: false, ...(now.data && forNobody(now.data)) });
  });

  async function load(
    path: string,
    query: FormRecord,
    next: (reply: Reply, before: WebShortsProps) => Omit<WebShortsProps, "loading">,
  ): Promise<void> {
    const before = read();
    if (before.loading) return;
    const asked = members;
    write({ ...before, loading: true });
    const after = next(await ask(path, query), before);
    prepareFilm(getWebSeriesPlayItem(after.data)?.videoUrl);
    const late = asked !== members && after.data ? forNobody(after.data) : {};
    write({ ...after, ...late, loading: false });
  }

  /**
   * Asks for the same item again. What does not come leaves the item as it was, to be asked for once
   * more, without a word: it would cover the one about the payment before it. `quietly` does not show
   * the load either.
   */
  async function reload(quietly = false): Promise<void> {
    const before = read();
    const item = before.data;
    if (before.loading || !item?.id) return;
    const asked = members;
    if (!quietly) write({ ...before, loading: true });
    const query = { id: item.id, episode: item.lastWebisode };
    const { code, payload } = await ask("/api/v2/public/shorts/item", query, true);
    const now = read();
    if (quietly && (now.loading || now.data !== item)) return;
    if (asked !== members) write({ ...before, ...forNobody(item), loading: false });
    else if (code !== 0) write({ ...before, loading: false, outdated: true });
    else write({ ...before, data: payload ?? undefined, loading: false, outdated: false });
  }

  return { propsAtom, read, write, load, reload };
}
