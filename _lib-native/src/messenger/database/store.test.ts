/*
 * Runs the store against real SQLite files, a new one for each test. The helpers `roster` and
 * `rosterIds` write and read contacts by chat id, so most expectations are short lists in order of
 * insertion. Covered are ids, upserts, conversion of values, filters, order, transactions,
 * collected steps and reopening. One test wraps the opening of files to count commits and make one
 * fail.
 */
import * as sqlite from "../../platform/sqlite";
import { newObjectId, toObjectId } from "./objectId";
import { openStore } from "./openStore";
import type { Store } from "./store";

let store: Store;
/**
 * Together with the process id it gives each test a file name of its own, also when several test
 * processes run side by side.
 */
let files = 0;

beforeEach(async () => {
  store = await openStore(`store-test-${process.pid}-${files++}`);
});
afterEach(() => store.close());

/**
 * Inserts a contact with just what a row needs, plus `more`, and returns its id.
 */
const roster = (rosterId: string, more: object = {}) => {
  const id = newObjectId();
  store.insert("Roster", { id, rosterId, type: "P", ...more });
  return id;
};
const rosterIds = (filter: object, selection?: object) =>
  store.find("Roster", filter, selection).map(({ rosterId }) => rosterId);

test("object ids rise, and carry the second in which they were made", () => {
  const ids = Array.from({ length: 300 }, newObjectId);
  // Ids have a fixed length and lower-case digits, so sorting them as text is sorting them by age.
  expect([...ids].sort()).toEqual(ids);
  expect(new Set(ids).size).toBe(300);
  expect(Math.abs(parseInt(ids[0]!.slice(0, 8), 16) - Date.now() / 1000)).toBeLessThan(5);
  expect(toObjectId("ABCDEF0123456789ABCDEF01")).toBe("abcdef0123456789abcdef01");
});

test("an upsert changes only the columns it is given, and never replaces the row", () => {
  const first = roster("1", { nick: "Ann", mobile: "081", newMessageCount: 4, top: true });
  roster("2", { nick: "Bo" });

  // This record is complete and takes the path of INSERT with ON CONFLICT. Its id in capitals
  // still finds the row, and the undefined `nick` leaves "Ann" in place.
  store.upsert("Roster", { id: first.toUpperCase(), rosterId: "1", type: "P", nick: undefined });
  // Without `rosterId` and `type` this one takes the path of UPDATE. `null` clears `mobile`, while
  // `false` is a value like any other.
  store.upsert("Roster", { id: first, mobile: null, top: false });

  expect(store.get("Roster", first)).toEqual({
    id: first,
    rosterId: "1",
    type: "P",
    nick: "Ann",
    newMessageCount: 4,
    top: false,
    createdTime: expect.any(Date),
    lastModifiedTime: expect.any(Date),
  });
  // Still ahead of "2": a row that had been deleted and inserted anew would come after it.
  expect(store.first("Roster", { type: "P" })?.id).toBe(first);
  expect(store.insert("Roster", { id: first, rosterId: "9", type: "G" })).toBe(false);
  expect(store.get("Roster", first)?.rosterId).toBe("1");
});

test("dates come as servers write them; what is no date, id or text is refused", () => {
  const row = { rosterId: "1", type: "P" };
  // Four spellings of one moment: a date, milliseconds as number and as digits, and ISO text.
  const times = [new Date(1700000000000), 1700000000000, "1700000000000", "2023-11-14T22:13:20Z"];
  for (const createdTime of times) {
    const id = newObjectId();
    store.upsert("Roster", { ...row, id, createdTime });
    expect(store.get("Roster", id)?.createdTime).toEqual(new Date(1700000000000));
  }
  const refused: object[] = [
    { ...row, id: "5" },
    { ...row, createdTime: "soon" },
    { ...row, createdTime: new Date(NaN) },
    { ...row, lastMessageId: "x".repeat(24) },
    { ...row, nick: {} },
    { type: "P" },
  ];
  for (const record of refused) expect(() => store.upsert("Roster", record)).toThrow();
  expect(() => store.get("Roster", "not an id")).toThrow();
  // Only the four good records are there, so no refused one left a row behind.
  expect(store.find("Roster")).toHaveLength(times.length);
});

// Each case gives a filter and the chat ids it should find among the four contacts inserted below.
// Ranges compare text, include `from` and exclude `before`: from "10" before "9" holds "10" and
// "2", but not "9", nor "-3", as "-" sorts before "1". In "A?n*y" the `?` stands for one character
// and the `*` for any run, which fits "Anna May".
test.each<[string, object, string[]]>([
  ["chat ids are text", { rosterId: "10" }, ["10"]],
  ["unset", { nick: null }, ["9"]],
  ["an undefined value is unset, not any", { nick: undefined }, ["9"]],
  ["set", { nick: { not: null } }, ["10", "2", "-3"]],
  ["not true holds for unset and false", { top: { not: true } }, ["10", "9", "-3"]],
  ["ranges", { rosterId: { from: "10", before: "9" } }, ["10", "2"]],
  ["a list", { rosterId: { in: ["2", "9", "77"] } }, ["2", "9"]],
  ["contains", { nick: { contains: "nn" } }, ["10"]],
  ["letter case counts", { nick: { contains: "ann" } }, []],
  ["wildcards", { nick: { contains: "A?n*y" } }, ["10"]],
  ["all else is literal", { nick: { contains: "[x]%_'\"" } }, ["2"]],
  ["a bracket alone is no pattern", { nick: { contains: "[a-z]" } }, []],
  ["alternatives", { type: "P", any: [{ nick: "Zed" }, { mobile: "081" }] }, ["10", "-3"]],
  ["no alternative", { any: [] }, []],
])("searches: %s", (_, filter, expected) => {
  roster("10", { nick: "Anna May", mobile: "081" });
  roster("2", { nick: "[x]%_'\"", top: true });
  roster("9", { top: false });
  roster("-3", { nick: "Zed" });
  expect(rosterIds(filter)).toEqual(expected);
  expect(store.exists("Roster", filter)).toBe(expected.length > 0);
});

test("order: text as text, unset and false alike, and what is equal as it was inserted", () => {
  roster("10", { top: false });
  roster("9", { top: true, newMessageCount: 2 });
  roster("1", { newMessageCount: 3 });
  expect(rosterIds({}, { order: { rosterId: "descending" } })).toEqual(["9", "10", "1"]);
  // "9" is the only one that is true. "10" with false and "1" with nothing count as equal and keep
  // their order of insertion.
  expect(rosterIds({}, { order: { top: "descending" } })).toEqual(["9", "10", "1"]);
  expect(rosterIds({}, { order: { top: "ascending" }, limit: 2 })).toEqual(["10", "1"]);
  expect(store.sum("Roster", "newMessageCount")).toBe(5);
  expect(store.sum("Roster", "newMessageCount", { rosterId: "none" })).toBe(0);
  // "10" and "1" match and are set to 1 each; with the 2 of "9" the sum becomes 4.
  expect(store.update("Roster", { top: { not: true } }, { newMessageCount: 1 })).toBe(2);
  expect(store.sum("Roster", "newMessageCount")).toBe(4);
  expect(store.delete("Roster", store.first("Roster", {})!.id)).toBe(true);
  expect(rosterIds({})).toEqual(["9", "1"]);
});

test("a transaction sees its own writes and is undone by a throw; an inner one alone", () => {
  const result = store.write(() => {
    roster("1");
    expect(() =>
      store.write(() => {
        roster("2");
        expect(rosterIds({})).toEqual(["1", "2"]);
        throw new Error("inner");
      }),
    ).toThrow("inner");
    // Runs at the same depth as the failed step and so uses the same savepoint name again.
    store.write(() => roster("3"));
    return rosterIds({});
  });
  expect(result).toEqual(["1", "3"]);
  expect(() =>
    store.write(() => {
      roster("4");
      throw new Error("outer");
    }),
  ).toThrow("outer");
  // `roster("5")` has already run when the promise comes back, so refusing the step must also undo
  // its row.
  expect(() => store.write(async () => roster("5"))).toThrow();
  expect(rosterIds({})).toEqual(["1", "3"]);
});

test("collected steps are read at once, undone alone, and lost together when the disk refuses them", async () => {
  const refused = jest.fn();
  const openFile = sqlite.openSqliteFile;
  jest.spyOn(sqlite, "openSqliteFile").mockImplementation(async (name) => {
    const file = await openFile(name);
    return {
      ...file,
      // Only COMMIT is wrapped. `refused` normally returns undefined, so `??` goes on to the real
      // statement; when it throws, the commit fails without having run. Its calls count the
      // commits.
      prepare: (sql) => {
        const statement = file.prepare(sql);
        if (sql !== "COMMIT") return statement;
        return { ...statement, run: (values) => refused() ?? statement.run(values) };
      },
    };
  });
  // The store from `beforeEach` was opened without the wrapper, so it gives way to one that has
  // it.
  await store.close();
  store = await openStore(`store-test-${process.pid}-${files++}`);
  const lost = jest.fn();
  const collect = (rosterId: string, failure?: Error) =>
    store.collect(() => {
      roster(rosterId);
      if (failure) throw failure;
    }, lost);

  collect("1");
  expect(() => collect("2", new Error("step"))).toThrow("step");
  collect("3");
  // Both kept steps can be read although nothing has been committed yet.
  expect([rosterIds({}), refused.mock.calls.length]).toEqual([["1", "3"], 0]);
  // A write outside any step commits the collected rows first: the first COMMIT. Its own insert
  // needs none.
  roster("4");
  expect(refused).toHaveBeenCalledTimes(1);

  collect("5");
  const revision = store.revision("Roster");
  refused.mockImplementationOnce(() => {
    throw new Error("disk full");
  });
  // Who writes next must not build on what is lost.
  expect(() => roster("6")).toThrow("disk full");
  expect(lost).toHaveBeenCalledTimes(1);
  // The rollback raises the revision too, so readers learn that row "5" is gone.
  expect(store.revision("Roster")).toBeGreaterThan(revision);
  expect(rosterIds({})).toEqual(["1", "3", "4"]);

  collect("7");
  // Longer than the 50 ms of collecting, so the timer commits "7" by itself. That is the third
  // COMMIT, after the one for "4" and the one that failed.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(refused).toHaveBeenCalledTimes(3);
  expect(rosterIds({})).toEqual(["1", "3", "4", "7"]);
});

test("rows outlive the process; a closed database refuses", async () => {
  // A name without the counter, because the same file is opened twice.
  const name = `store-test-${process.pid}-kept`;
  const before = await openStore(name);
  // The time goes in as the number 5 and comes back below as a date.
  before.upsert("LastSyncTime", { id: "message", lastModifiedTime: 5 });
  await before.close();
  expect(before.isClosed).toBe(true);
  expect(() => before.find("Roster")).toThrow();

  const after = await openStore(name);
  expect(after.get("LastSyncTime", "message")).toEqual({
    id: "message",
    lastModifiedTime: new Date(5),
  });
  await after.close();
});
