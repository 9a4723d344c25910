/*
 * Keeps sent files in memory under random ids and builds the addresses by which they are found
 * again. keep settles the type, url and attachment turn the record into addresses, and find takes
 * such an address apart. url and find have to agree on the form id/name or id/rendition/name,
 * because find tells a video from its still by the number of parts.
 */
import { randomUUID } from "node:crypto";
import { extname } from "node:path";

import { mediaSize, type MediaSize } from "./mediaSize";

interface StoredFile {
  id: string;
  name: string;
  type: string;
  data: Buffer;
  size?: MediaSize;
}

const types: Record<string, string> = {
  ".jpg": "image/jpeg",
  ".jpeg": "image/jpeg",
  ".png": "image/png",
  ".gif": "image/gif",
  ".webp": "image/webp",
  ".mp4": "video/mp4",
  ".mov": "video/quicktime",
  ".webm": "video/webm",
  ".m4a": "audio/mp4",
  ".mp3": "audio/mpeg",
  ".pdf": "application/pdf",
};

const unknownType = "application/octet-stream";

/** A server with a video tool would take a frame; this one draws an empty stage. */
const still = ({ width, height }: MediaSize) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
  `<radialGradient id="g"><stop stop-color="#8a744c"/><stop offset="1" stop-color="#3b3223"/>` +
  `</radialGradient><rect width="100%" height="100%" fill="url(#g)"/></svg>`;

/** What people have sent, and the addresses that lead to it. */
export class StoredFiles {
  private readonly files = new Map<string, StoredFile>();

  constructor(private readonly serverUrl: string) {}

  keep(name: string, data: Buffer, givenType?: string): StoredFile {
    // A known ending wins over the type the sender gave: "A.JPG" is image/jpeg whatever was
    // claimed.
    const known = types[extname(name).toLowerCase()];
    const type = known ?? givenType ?? unknownType;
    const file = { id: randomUUID(), name: name || "file", type, data, size: mediaSize(data) };
    this.files.set(file.id, file);
    return file;
  }

  url({ id, name, type }: StoredFile, rendition?: string): string {
    const isStill = rendition && type.startsWith("video/");
    // A video's rendition is a drawn still, so "clip.mp4" as "small" becomes id/small/clip.svg.
    const shown = isStill ? name.replace(/\.\w+$/, ".svg") : name;
    // Encoding turns a slash in the name into %2F, which keeps it from adding a part to the path.
    const path = [id, rendition, encodeURIComponent(shown)].filter(Boolean).join("/");
    return `${this.serverUrl}/files/${path}`;
  }

  /** The record that goes back to the app. */
  attachment(file: StoredFile) {
    const [kind] = file.type.split("/") as [string];
    const isSeen = kind === "image" || kind === "video";
    // A PDF has the kind "application" and so becomes "FILE", without renditions or size.
    return {
      id: file.id,
      url: this.url(file),
      type: ["image", "video", "audio"].includes(kind) ? kind.toUpperCase() : "FILE",
      ...(isSeen && {
        urlSmall: this.url(file, "small"),
        urlMiddle: this.url(file, "middle"),
        urlBig: this.url(file, "big"),
        blurHash:
          kind === "image" ? "LGQlzU~qof?H~qoffRofoffRfQfQ" : "L15q*6s:0Ms:%Lj@R*j@4pay%1ay",
        ...file.size,
      }),
    };
  }

  /** By the part of the address after "/files/". */
  find(path: string): { type: string; data: Buffer } | undefined {
    // Only the id selects the file; the name is not compared. Renditions of anything but a video
    // give the original data, and an unknown id gives undefined.
    const [id = "", ...rest] = path.split("/");
    const file = this.files.get(id);
    if (!file?.type.startsWith("video/") || rest.length < 2) return file;
    const size = file.size ?? { width: 16, height: 9 };
    return { type: "image/svg+xml", data: Buffer.from(still(size)) };
  }
}
