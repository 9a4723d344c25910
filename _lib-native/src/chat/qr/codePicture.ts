import { toQR } from "toqr";

/** White squares around the code, by which readers find it. */
const MARGIN = 4;

const bytesOf = (number: number) => [24, 16, 8, 0].map((shift) => (number >>> shift) & 255);

function crc32(bytes: number[]): number {
  let crc = ~0;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit += 1) crc = (crc >>> 1) ^ (crc & 1 ? 0xedb88320 : 0);
  }
  return ~crc;
}

function adler32(bytes: number[]): number {
  let [low, high] = [1, 0];
  for (const byte of bytes) {
    low = (low + byte) % 65521;
    high = (high + low) % 65521;
  }
  return high * 65536 + low;
}

/** The bytes as they are, in the envelope of a compressed stream. */
function stored(bytes: number[]): number[] {
  const stream = [0x78, 0x01];
  for (let start = 0; start < bytes.length; start += 65535) {
    const block = bytes.slice(start, start + 65535);
    const sizes = [block.length & 255, block.length >> 8];
    const isLast = start + 65535 >= bytes.length;
    stream.push(isLast ? 1 : 0, ...sizes, ...sizes.map((size) => size ^ 255));
    for (const byte of block) stream.push(byte);
  }
  return [...stream, ...bytesOf(adler32(bytes))];
}

function chunk(name: string, data: number[]): number[] {
  const named = [...name].map((letter) => letter.charCodeAt(0)).concat(data);
  return [...bytesOf(data.length), ...named, ...bytesOf(crc32(named))];
}

/** A QR code as a black and white PNG in base64, so many pixels to a square of the code. */
export function codePicture(text: string, pixels = 14): string {
  const code = toQR(text);
  const size = Math.sqrt(code.length);
  const side = (size + 2 * MARGIN) * pixels;
  const isDark = (x: number, y: number) =>
    x >= 0 && y >= 0 && x < size && y < size && code[y * size + x] === 1;

  const lines: number[] = [];
  for (let row = -MARGIN; row < size + MARGIN; row += 1) {
    // Each line begins with its filter, which is none; a set bit is white.
    const line = [0, ...new Array<number>(Math.ceil(side / 8)).fill(255)];
    for (let x = 0; x < side; x += 1) {
      if (isDark(Math.floor(x / pixels) - MARGIN, row)) line[1 + (x >> 3)]! &= ~(128 >> (x & 7));
    }
    for (let repeat = 0; repeat < pixels; repeat += 1) lines.push(...line);
  }

  const picture = [
    ...[0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a],
    ...chunk("IHDR", [...bytesOf(side), ...bytesOf(side), 1, 0, 0, 0, 0]),
    ...chunk("IDAT", stored(lines)),
    ...chunk("IEND", []),
  ];
  return btoa(picture.map((byte) => String.fromCharCode(byte)).join(""));
}
