/**
 * Makes the short films of the local services: each `local-services/films/<name>.svg` is a scene of
 * 360 × 640 that moves, and becomes `<name>.mp4` with a tune, and `<name>.jpg`, its cover. `npm run films` does all, `npm run films
 * sea` one. Needs ffmpeg.
 *
 * Numbers move where a scene writes `{10..50}` (from 10 to 50), `{10~50}` (there and back) or
 * `{10~50*4}` (four times there and back). `data-notes` on <svg> is the tune, a number of a piano's
 * key for each half second, 0 for a rest. The people stand in `people.svg`: `<use href="#mali"/>`.
 */
import { spawn, spawnSync } from "node:child_process";
import { readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";

import { Resvg } from "@resvg/resvg-js";

const SECONDS = 8;
const FRAMES = 15;
const SOUND = 22_050;

const folder = fileURLToPath(new URL("../local-services/films", import.meta.url));
const people = readFileSync(join(folder, "people.svg"), "utf8").match(/<defs>[^]*<\/defs>/)[0];

/** The scene as it is at one point of its time, which runs from 0 to 1. */
function frame(scene, time) {
  const number = "(-?[\\d.]+)";
  const move = new RegExp(`\\{${number}(\\.\\.|~)${number}(?:\\*${number})?\\}`, "g");
  return scene.replace(/<svg[^>]*>/, `$&${people}`).replace(move, (_, from, way, to, times = 1) => {
    const part = way === "~" ? (1 - Math.cos(2 * Math.PI * time * times)) / 2 : time;
    return (Number(from) + (to - from) * part).toFixed(2);
  });
}

/** One plucked string after the other. */
function tune(notes) {
  const samples = Buffer.alloc(SECONDS * SOUND * 2);
  for (let at = 0; at < SECONDS * SOUND; at += 1) {
    const time = at / SOUND;
    let sum = 0;
    // A note rings on into the next three.
    for (let back = 0; back < 4; back += 1) {
      const place = Math.floor(time * 2) - back;
      const note = place >= 0 ? notes[place % notes.length] : 0;
      if (!note) continue;
      const since = time - place / 2;
      const turns = 2 * Math.PI * 440 * 2 ** ((note - 69) / 12) * since;
      const ringing = Math.exp(-3 * since) * Math.min(1, since * 200);
      sum += (Math.sin(turns) + Math.sin(2 * turns) / 3) * ringing;
    }
    const fade = Math.min(1, (SECONDS - time) * 4);
    samples.writeInt16LE(Math.round(sum * fade * 6000), at * 2);
  }
  return samples;
}

async function film(name) {
  const scene = readFileSync(join(folder, `${name}.svg`), "utf8");
  const notes = scene
    .match(/data-notes="([^"]+)"/)[1]
    .split(" ")
    .map(Number);
  const sound = join(tmpdir(), `${name}.pcm`);
  writeFileSync(sound, tune(notes));
  const size = ["-f", "rawvideo", "-pix_fmt", "rgba", "-s", "360x640", "-r", String(FRAMES)];
  const tone = ["-f", "s16le", "-ar", String(SOUND), "-ac", "1", "-i", sound];
  const picture = ["-c:v", "libx264", "-pix_fmt", "yuv420p", "-crf", "30", "-preset", "veryslow"];
  const target = ["-c:a", "aac", "-b:a", "32k", "-movflags", "+faststart"];
  const to = join(folder, `${name}.mp4`);
  const ffmpeg = spawn(
    "ffmpeg",
    ["-y", "-loglevel", "error", ...size, "-i", "-", ...tone, ...picture, ...target, to],
    { stdio: ["pipe", "inherit", "inherit"] },
  );
  const ended = new Promise((resolve, reject) => {
    ffmpeg.on("error", reject);
    ffmpeg.on("close", (code) => (code ? reject(new Error(`${name}: ffmpeg failed`)) : resolve()));
  });
  const all = SECONDS * FRAMES;
  for (let each = 0; each < all; each += 1) {
    const picture = new Resvg(frame(scene, each / all)).render();
    if (!ffmpeg.stdin.write(picture.pixels)) {
      await new Promise((resolve) => ffmpeg.stdin.once("drain", resolve));
    }
  }
  ffmpeg.stdin.end();
  await ended;
  rmSync(sound);
  const still = ["-ss", "3", "-i", to, "-frames:v", "1", "-q:v", "6", to.replace("mp4", "jpg")];
  spawnSync("ffmpeg", ["-y", "-loglevel", "error", ...still], { stdio: "inherit" });
  console.log(`${name}.mp4`);
}

const wanted = process.argv.slice(2);
const names = readdirSync(folder)
  .filter((file) => file.endsWith(".svg") && file !== "people.svg")
  .map((file) => file.slice(0, -4));
for (const name of wanted.length > 0 ? wanted : names) await film(name);
