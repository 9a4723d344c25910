import { useEffect, useEffectEvent, useRef } from "react";

import type { AreaOption, ReceiverFields } from "./receivers";

export interface AreaLevel {
  options: readonly AreaOption[];
  chosen?: AreaOption;
  loading?: boolean;
}

type Load = (parentId?: AreaOption["value"]) => Promise<readonly AreaOption[]>;

const untouched: AreaLevel = { options: [] };

/** An address as far as it has been filled in. */
export interface NewAddress extends Omit<ReceiverFields, "areaId"> {
  areas: AreaLevel[];
}

export const blankAddress: NewAddress = {
  consignee: "",
  address: "",
  zipCode: "",
  phone: "",
  isDefault: false,
  areas: [untouched, untouched, untouched],
};

/**
 * Province, district and subdistrict, each chosen from what lies in the one before. A choice takes
 * back everything below it, so that nobody sends a district of the former province.
 */
export function useAreaChoice(
  load: Load,
  { areas: levels }: NewAddress,
  change: (next: (now: NewAddress) => NewAddress) => void,
) {
  const setLevels = (next: (now: AreaLevel[]) => AreaLevel[]) =>
    change((now) => ({ ...now, areas: next(now.areas) }));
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

  const start = useEffectEvent(() => {
    // A form that is drawn anew has lost the answer that it waited for.
    const place = Math.max(
      levels.findIndex(({ loading }) => loading),
      0,
    );
    if (!levels[place]!.options.length) void fill(place, levels[place - 1]?.chosen?.value);
  });
  useEffect(() => start(), []);

  return { levels, choose, refill, areaId: levels.at(-1)?.chosen?.value };
}

export type AreaChoice = ReturnType<typeof useAreaChoice>;
