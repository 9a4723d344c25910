import { readFile } from "node:fs/promises";

import { pictureNames } from "../pictures";
import type { Area } from "../handlers";

const known = new Set<string>(pictureNames);

/** The pictures of goods, banners and people: only those of the table, whatever a request names. */
export const pictures: Area = () => ({
  "GET /pictures/*": async ({ rest }) => {
    const name = rest.replace(/\.png$/, "");
    if (!known.has(name)) return { status: 404, body: "" };
    return {
      headers: { "Content-Type": "image/png", "Cache-Control": "max-age=3600" },
      body: await readFile(new URL(`../pictures/${name}.png`, import.meta.url)),
    };
  },
});
