import { useEffect, useEffectEvent, useRef, useState } from "react";

import type { AreaOption } from "./receivers";

export interface AreaLevel {
  options: readonly AreaOption[];
  chosen?: AreaOption;
  loading?: boolean;
}

type Load = (parentId?: AreaOption["value"]) => Promise<readonly AreaOption[]>;

const untouched: AreaLevel = { options: [] };

/**
 * Province, district and subdistrict, each chosen from what lies in the one before. A choice takes
 * back everything below it, so that nobody sends a district of the former province.
 */
export function useAreaChoice(load: Load) {
  const [levels, setLevels] = useState([untouched, untouched, untouched]);
  const newest = useRef(0);

  const fill = async (place: number, parentId?: AreaOption["value"]) => {
    const number = ++newest.current;
    const show = (level: AreaLevel) =>
      setLevels((now) => now.map((former, each) => (each === place ? level : former)));
    show({ options: [], loading: true });
    // The request layer has told the person what failed on its way.
    const options = await load(parentId).catch(() => []);
    if (number === newest.current) show({ options });
  };

  const choose = (place: number, chosen: AreaOption) => {
    setLevels((now) =>
      now.map((level, each) =>
        each < place ? level : each === place ? { ...level, chosen } : untouched,
      ),
    );
    if (place + 1 < levels.length) void fill(place + 1, chosen.value);
  };

  /** Asks once more for a level that brought nothing. */
  const refill = (place: number) => {
    const { options, loading } = levels[place]!;
    const parent = levels[place - 1]?.chosen;
    if (!options.length && !loading && (place === 0 || parent)) void fill(place, parent?.value);
  };

  const start = useEffectEvent(() => fill(0));
  useEffect(() => void start(), []);

  return { levels, choose, refill, areaId: levels.at(-1)?.chosen?.value };
}

export type AreaChoice = ReturnType<typeof useAreaChoice>;
