export interface MediaSize {
  width: number;
  height: number;
}

function jpegSize(data: Buffer): MediaSize | undefined {
  let at = 2;
  while (at + 9 < data.length && data[at] === 0xff) {
    const marker = data[at + 1]!;
    // A frame header, whichever coding it announces; C4, C8 and CC are tables.
    if (marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker)) {
      return { width: data.readUInt16BE(at + 7), height: data.readUInt16BE(at + 5) };
    }
    at += 2 + data.readUInt16BE(at + 2);
  }
  return undefined;
}

/** A film's tracks end with their size; the sound's is 0. */
function filmSize(data: Buffer): MediaSize | undefined {
  for (let at = data.indexOf("tkhd"); at >= 4; at = data.indexOf("tkhd", at + 4)) {
    const end = at - 4 + data.readUInt32BE(at - 4);
    if (end > data.length) return undefined;
    const width = data.readUInt16BE(end - 8);
    if (width > 0) return { width, height: data.readUInt16BE(end - 4) };
  }
  return undefined;
}

/** How large a picture or film is, as its file says. */
export function mediaSize(data: Buffer): MediaSize | undefined {
  if (data.length < 32) return undefined;
  if (data.toString("latin1", 1, 4) === "PNG") {
    return { width: data.readUInt32BE(16), height: data.readUInt32BE(20) };
  }
  if (data.toString("latin1", 0, 3) === "GIF") {
    return { width: data.readUInt16LE(6), height: data.readUInt16LE(8) };
  }
  return data.readUInt16BE(0) === 0xffd8 ? jpegSize(data) : filmSize(data);
}
