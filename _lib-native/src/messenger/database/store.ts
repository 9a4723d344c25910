import type { RowType, RowTypes } from "./rows";

/** Dates may come as milliseconds or as text, as servers write them; rows give them back as Date. */
type Written<Value> = Value extends Date ? Date | number | string : Value;

/**
 * Columns to write. One that is absent or undefined keeps what is stored; null clears it. Bad object
 * ids and dates are refused with an error.
 */
export type Changes<Row> = { [Field in keyof Row]?: Written<Row[Field]> | null };

interface Relations<Value> {
  not?: Value | null;
  from?: Value;
  before?: Value;
  /** Contains the text: `*` is any run of characters, `?` any one, and letter case counts. */
  contains?: string;
  in?: Value[];
}

/**
 * All conditions must hold. A plain value is "equals"; null and undefined are "not set". `any` takes
 * alternatives, of which one must hold.
 */
export type Filter<Row> = {
  [Field in keyof Row]?: NonNullable<Row[Field]> | null | Relations<NonNullable<Row[Field]>>;
} & { any?: Filter<Row>[] };

export interface Selection<Row, Field extends keyof Row = keyof Row> {
  /** Reads these columns alone, which pays for many rows. */
  only?: Field[];
  /** Rows that are equal here, and all rows without an order, stand as they were inserted. */
  order?: { [Field in keyof Row]?: "ascending" | "descending" };
  limit?: number;
}

/**
 * The open database of one member. Row types go by the `name` of their schema. Results are plain
 * copies, and every call is done when it returns.
 */
export interface Store {
  readonly isClosed: boolean;
  /** Rises whenever rows of the type may have changed: until then, what was read of them holds. */
  revision(type: RowType): number;
  get<Name extends RowType>(type: Name, id: string): RowTypes[Name] | undefined;
  find<Name extends RowType, Field extends keyof RowTypes[Name] = keyof RowTypes[Name]>(
    type: Name,
    filter?: Filter<RowTypes[Name]>,
    selection?: Selection<RowTypes[Name], Field>,
  ): Pick<RowTypes[Name], Field>[];
  /** The oldest inserted of the rows that match. */
  first<Name extends RowType>(
    type: Name,
    filter: Filter<RowTypes[Name]>,
  ): RowTypes[Name] | undefined;
  exists<Name extends RowType>(type: Name, filter: Filter<RowTypes[Name]>): boolean;
  count<Name extends RowType>(type: Name, filter: Filter<RowTypes[Name]>): number;
  sum<Name extends RowType>(
    type: Name,
    column: keyof RowTypes[Name] & string,
    filter?: Filter<RowTypes[Name]>,
  ): number;
  /** Whether the row was new; a stored row with its id stays as it is. */
  insert<Name extends RowType>(type: Name, row: Changes<RowTypes[Name]>): boolean;
  /** Writes the given columns of the stored row, or a new row. */
  upsert<Name extends RowType>(type: Name, row: Changes<RowTypes[Name]>): void;
  /** Sets columns on all rows that match, and gives their number. */
  update<Name extends RowType>(
    type: Name,
    filter: Filter<RowTypes[Name]>,
    changes: Changes<RowTypes[Name]>,
  ): number;
  /** Whether there was a row with this id. */
  delete(type: RowType, id: string): boolean;
  /**
   * One transaction around the step, undone when it throws. Inside another one it is undone alone.
   * The step must not wait for anything: an async function is refused.
   */
  write<Result>(step: () => Result): Result;
  /**
   * Like `write`, for what the server would send again: steps that follow each other within a moment
   * share one transaction, which costs much less than one each. Everybody reads at once what they
   * wrote. `onLost` is called when it could not be kept after all.
   */
  collect<Result>(step: () => Result, onLost: () => void): Result;
  close(): Promise<void>;
}
