import { useEffect, useEffectEvent, useRef, useState } from "react";

import { recordsOf } from "../../json/parseJson";
import type { ApiEnvelope } from "../../request/createHttpClient";

/** This year and the two before it, as they are counted here. */
function recentYears(): string[] {
  const year = new Date().getFullYear() + 543;
  return [year, year - 1, year - 2].map(String);
}

/**
 * A list that comes whole for one year. While another year is on its way nothing stands under it; when
 * it does not come, the former year is back.
 */
export function useYearList<Item extends object>(
  load: (params: { annual: string }) => Promise<ApiEnvelope<Item[] | null>>,
) {
  const [years] = useState(recentYears);
  const newest = useRef(0);
  const [shown, setShown] = useState<{ year: string; items?: Item[] }>({ year: years[0]! });
  const [coming, setComing] = useState<string | undefined>(years[0]);

  const ask = (year: string) => {
    const number = ++newest.current;
    const accept = (reply?: ApiEnvelope<Item[] | null>) => {
      if (number !== newest.current) return;
      if (reply?.code === 0) setShown({ year, items: recordsOf(reply.payload) });
      setComing(undefined);
    };
    // The request layer has told the person what failed on its way.
    return load({ annual: year }).then(accept, () => accept());
  };
  const choose = (year: string) => {
    setComing(year);
    void ask(year);
  };

  const begin = useEffectEvent(() => ask(years[0]!));
  useEffect(() => void begin(), []);

  return {
    years,
    year: coming ?? shown.year,
    choose,
    loading: coming !== undefined,
    items: shown.items ?? [],
    /** Nothing has ever come: offers to ask again. */
    retry: !coming && !shown.items ? () => choose(shown.year) : undefined,
  };
}
