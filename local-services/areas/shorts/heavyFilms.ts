import { readFile } from "node:fs/promises";
import { setTimeout as pause } from "node:timers/promises";

import { filmNames } from "../../films/titles";
import type { Area } from "../../handlers";

const SIZE = 12 << 20;
const PIECES = 60;

/** Players skip a box of this kind, so a film stays one however much of it follows. */
function padded(film: Buffer): Buffer {
  const head = Buffer.alloc(8);
  head.writeUInt32BE(SIZE - film.length);
  head.write("free", 4);
  return Buffer.concat([film, head], SIZE);
}

/** Films as large as phones make them, on a line on which one can watch them come. */
export const heavyFilms: Area = (world) => {
  world.streams.set("/films/heavy/", async (message, response) => {
    const name = /^\/films\/heavy\/(\w+)\.mp4$/.exec(message.url ?? "")?.[1];
    if (!filmNames.some((known) => known === name)) {
      response.writeHead(404).end();
      return;
    }
    const film = padded(await readFile(new URL(`../../films/${name}.mp4`, import.meta.url)));
    response.writeHead(200, { "Content-Type": "video/mp4", "Content-Length": film.length });
    for (let at = 0; at < film.length && !response.destroyed; at += SIZE / PIECES) {
      response.write(film.subarray(at, at + SIZE / PIECES));
      await pause(50);
    }
    response.end();
  });
  return {};
};
