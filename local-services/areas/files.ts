/*
 * Takes in uploaded files, whole or in resumable pieces, and serves them again under `/files/`.
 * Each way in ends in the same store, so whatever is uploaded by one route can be fetched by the
 * download route. The routes differ mainly in the shape of the answer that the pages expect.
 */
import type { UploadedFile } from "../http";
import { takeResumableUploads } from "../resumableUploads";
import { StoredFiles } from "../storedFiles";
import { forMembers, ok, refuse, type Area, type HandlerRequest } from "../handlers";
import { pieceOf } from "./pieceOf";

export const files: Area = (world) => {
  const stored = new StoredFiles(world.shopUrl);
  takeResumableUploads(world, "/api/v2/attachment/upload", ({ name, data }) =>
    stored.attachment(stored.keep(name, data)),
  );
  // Shorts have a server of their own, which tells less about a file, and the film's cover with it.
  takeResumableUploads(world, "/api/v4/member/tus/upload", ({ name, data, member }) => {
    // Phones name the whole address where the film lies.
    const file = stored.keep(name.replace(/^.*\//s, ""), data);
    const { url, urlBig, blurHash } = stored.attachment(file);
    // Remembers the uploader under the very address returned as `originalUrl`, so a film can later
    // be matched to its member by that address.
    world.films.uploads.set(url, member);
    return { originalUrl: url, coverUrl: urlBig, coverBlurHash: blurHash };
  });

  const keep = ({ name, data, type }: UploadedFile) => stored.keep(name, data, type);
  // Wraps what the simple upload routes share: a member must be logged in, and the file must come
  // in the form field `file`. The given function only shapes the answer.
  const takeFile = (answer: (file: UploadedFile) => unknown) =>
    forMembers(({ files }: HandlerRequest) => {
      const file = files.find(({ field }) => field === "file");
      return file ? ok(answer(file)) : refuse(1, "ไม่พบไฟล์ที่อัปโหลด");
    });

  return {
    "POST /api/file/upload": takeFile((file) => ({ url: stored.url(keep(file)) })),
    // Like everything about the verification, in `data`.
    "POST /api/member/authInfo/file": forMembers(({ files }) => {
      const file = files.find(({ field }) => field === "file");
      if (!file) return refuse(1, "ไม่พบไฟล์ที่อัปโหลด");
      const data = { url: stored.url(keep(file)), fileSize: file.data.length };
      return { body: { code: 0, message: "", data } };
    }),
    "POST /api/v2/attachment/file": takeFile((file) => stored.attachment(keep(file))),
    "GET /files/*": ({ rest, headers }) => {
      const file = stored.find(rest);
      if (!file) return { status: 404, body: "" };
      // The range header decides which part is sent. Headers of the piece are spread last, so they
      // win over the general ones.
      const piece = pieceOf(file.data, headers.range);
      const about = { "Content-Type": file.type, "Accept-Ranges": "bytes" };
      return { ...piece, headers: { ...about, ...piece.headers } };
    },
  };
};
