/*
 * Checks over HTTP that the pictures named by the shop's lists can be fetched, and that the
 * picture route gives out nothing else.
 */
import { world } from "../../test/world";

const get = (path: string) => fetch(`${world.shopUrl}${path}`);

test("every picture that the shop names is there", async () => {
  const lists = ["/api/public/categorys", "/api/public/navigations?count=8", "/api/public/ad"];
  for (const position of [18, 20]) lists.push(`/api/public/adPosition?adPositionId=${position}`);
  for (let page = 1; page <= 10; page++) {
    lists.push(`/api/public/product/search?pageNumber=${page}`);
  }
  const replies = await Promise.all(lists.map(async (path) => (await get(path)).text()));
  const named = new Set(replies.join().match(/\/pictures\/[^"]+/g));
  // Without this floor, replies that name no pictures would leave nothing missing and pass.
  expect(named.size).toBeGreaterThan(150);

  const missing: string[] = [];
  for (const path of named) if (!(await get(path)).ok) missing.push(path);
  expect(missing).toEqual([]);
});

test("a request gets pictures of the table, no other file", async () => {
  // The slashes are encoded because fetch would resolve a plain "../" before sending.
  for (const path of ["/pictures/..%2Findex.ts", "/pictures/..%2F..%2Fpackage.json"]) {
    expect((await get(path)).status).toBe(404);
  }
});
