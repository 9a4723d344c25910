import { recordsOf, useVisitData, type ApiEnvelope } from "lib-native";
import { useState } from "react";

import type { OwnList } from "../../store/memberRecords";

interface OwnRow {
  id: number | string;
}

/** Something that the member has gathered, and may clear away row by row. */
export function useOwnRows<Row extends OwnRow>(load: () => Promise<ApiEnvelope<OwnList<Row>>>) {
  const [refused, setRefused] = useState(false);
  const [gone, setGone] = useState<OwnRow["id"][]>([]);
  const [reloading, setReloading] = useState(false);
  /** The rows are those from before the last removal. */
  const [stale, setStale] = useState(false);

  const { data, failed, retry, refresh } = useVisitData(async () => {
    const { code, payload } = await load();
    setRefused(code !== 0);
    return code === 0 ? recordsOf(payload?.content) : undefined;
  });

  /** After a removal; the row that it took does not come back, even if the list cannot be read. */
  const reload = async (removed?: Row) => {
    if (removed) setGone((others) => [...others, removed.id]);
    setReloading(true);
    setStale(!(await refresh()));
    setReloading(false);
  };

  return {
    rows: data?.filter(({ id }) => !gone.includes(id)),
    failed,
    refused,
    retry,
    reloading,
    stale,
    reload,
  };
}

export type OwnRowsState<Row extends OwnRow> = ReturnType<typeof useOwnRows<Row>>;
