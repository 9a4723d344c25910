/*
 * Draws a QR code as raw video and writes it to the temporary directory as a YUV4MPEG2 file of two
 * equal frames. The name holds only the process id, so a second call in the same process
 * overwrites the first film.
 */
import { writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { toQR } from "toqr";

const WIDTH = 640;
const HEIGHT = 480;
const WHITE = 235;
const BLACK = 16;

/** A film that shows a QR code, for the browser's camera. Tells where it lies. */
export function codeFilm(text: string): string {
  const code = toQR(text);
  const size = Math.sqrt(code.length);
  // The 8 extra modules keep the quiet border of four on each side that readers need. A code of 21
  // modules gets squares of floor(480 / 29) = 16 pixels, so it is 336 wide and starts at 152
  // across and 72 down.
  const square = Math.floor(HEIGHT / (size + 8));
  const [left, top] = [WIDTH, HEIGHT].map((side) => Math.floor((side - size * square) / 2));

  const light = Buffer.alloc(WIDTH * HEIGHT, WHITE);
  code.forEach((isDark, place) => {
    if (!isDark) return;
    const x = left! + (place % size) * square;
    const y = top! + Math.floor(place / size) * square;
    for (let line = y; line < y + square; line += 1) {
      light.fill(BLACK, line * WIDTH + x, line * WIDTH + x + square);
    }
  });
  // In 4:2:0 each of the two colour planes has a quarter of the pixels, together half; 128 is
  // neutral, which leaves the picture grey.
  const colours = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const frame = [Buffer.from("FRAME\n"), light, colours];
  const head = Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\n`);

  const file = join(tmpdir(), `lumora-code-${process.pid}.y4m`);
  writeFileSync(file, Buffer.concat([head, ...frame, ...frame]));
  return file;
}
