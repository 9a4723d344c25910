/**
 * Flat pictures have few colours, so a table of 256 with one byte a pixel holds them: about half
 * of what the drawing library writes. Pictures that would visibly lose by it keep all colours.
 */
import { crc32, deflateSync } from "node:zlib";

/** Mean distance to the nearest colour of the table, in steps of 255, that nobody notices. */
const unnoticed = 1.5;

function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type, "latin1"), data]);
  const length = Buffer.alloc(4);
  const sum = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  sum.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, sum]);
}

function file(width, height, colourType, rows, extra = []) {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header[8] = 8;
  header[9] = colourType;
  return Buffer.concat([
    Buffer.from("\x89PNG\r\n\x1a\n", "latin1"),
    chunk("IHDR", header),
    ...extra,
    chunk("IDAT", deflateSync(rows, { level: 9, memLevel: 9 })),
    chunk("IEND", Buffer.alloc(0)),
  ]);
}

/** Each line begins with a byte that names its filter; 0 is none, 1 "what changed from the left". */
function lines(width, height, bytes, data, filter) {
  const rows = Buffer.alloc((width * bytes + 1) * height);
  for (let y = 0, to = 0; y < height; y++) {
    const from = y * width * bytes;
    rows[to++] = filter;
    for (let x = 0; x < width * bytes; x++) {
      const left = filter && x >= bytes ? data[from + x - bytes] : 0;
      rows[to++] = data[from + x] - left;
    }
  }
  return rows;
}

/** Splits the box with the widest colours until there are 256, then takes each box's mean. */
function chooseColours(counts) {
  const measure = (colours) => {
    let widest = { spread: -1, channel: 0 };
    let weight = 0;
    for (const { count } of colours) weight += count;
    for (let channel = 0; channel < 4; channel++) {
      let low = 255;
      let high = 0;
      for (const { rgba } of colours) {
        low = Math.min(low, rgba[channel]);
        high = Math.max(high, rgba[channel]);
      }
      if (high - low > widest.spread) widest = { spread: high - low, channel };
    }
    return { colours, channel: widest.channel, worth: widest.spread * Math.sqrt(weight) };
  };
  const boxes = [measure(counts)];
  while (boxes.length < 256) {
    boxes.sort((a, b) => b.worth - a.worth);
    const { colours, channel, worth } = boxes[0];
    if (worth === 0) break;
    colours.sort((a, b) => a.rgba[channel] - b.rgba[channel]);
    const middle = (colours[0].rgba[channel] + colours.at(-1).rgba[channel]) / 2;
    const cut = Math.max(
      1,
      colours.findIndex(({ rgba }) => rgba[channel] > middle),
    );
    boxes.splice(0, 1, measure(colours.slice(0, cut)), measure(colours.slice(cut)));
  }
  return boxes.map(({ colours }) => {
    const sum = [0, 0, 0, 0];
    let weight = 0;
    for (const { rgba, count } of colours) {
      weight += count;
      for (let channel = 0; channel < 4; channel++) sum[channel] += rgba[channel] * count;
    }
    return sum.map((value) => Math.round(value / weight));
  });
}

/** The drawing library multiplies colours with their opacity; a PNG file wants them plain. */
function plainColours(pixels) {
  const plain = Buffer.from(pixels);
  for (let at = 0; at < plain.length; at += 4) {
    const opacity = plain[at + 3];
    if (opacity === 0 || opacity === 255) continue;
    for (let channel = 0; channel < 3; channel++) {
      plain[at + channel] = Math.min(255, Math.round((plain[at + channel] * 255) / opacity));
    }
  }
  return plain;
}

export function encodePng({ width, height, pixels: multiplied }) {
  const pixels = plainColours(multiplied);
  const counts = new Map();
  for (let at = 0; at < pixels.length; at += 4) {
    const key = pixels.readUInt32BE(at);
    const known = counts.get(key);
    if (known) known.count++;
    else counts.set(key, { rgba: [...pixels.subarray(at, at + 4)], count: 1, key });
  }
  // Transparent colours first: the file names the opacity of these alone.
  const palette = chooseColours([...counts.values()]).sort((a, b) => a[3] - b[3]);
  let lost = 0;
  for (const entry of counts.values()) {
    let best = Infinity;
    palette.forEach((colour, index) => {
      let distance = 0;
      for (let channel = 0; channel < 4; channel++) {
        distance += (colour[channel] - entry.rgba[channel]) ** 2;
      }
      if (distance < best) {
        best = distance;
        entry.index = index;
      }
    });
    lost += Math.sqrt(best) * entry.count;
  }
  if (lost / (width * height) > unnoticed) {
    return file(width, height, 6, lines(width, height, 4, pixels, 1));
  }
  const indexes = Buffer.alloc(width * height);
  for (let at = 0; at < indexes.length; at++) {
    indexes[at] = counts.get(pixels.readUInt32BE(at * 4)).index;
  }
  const opaqueFrom = palette.findIndex((colour) => colour[3] === 255);
  const seeThrough = palette.slice(0, opaqueFrom < 0 ? undefined : opaqueFrom);
  return file(width, height, 3, lines(width, height, 1, indexes, 0), [
    chunk("PLTE", Buffer.from(palette.flatMap((colour) => colour.slice(0, 3)))),
    ...(seeThrough.length > 0 ? [chunk("tRNS", Buffer.from(seeThrough.map((c) => c[3])))] : []),
  ]);
}
