import { rmSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";

import { FileStore } from "@tus/file-store";
import { Server } from "@tus/server";

import type { Member } from "./members";
import type { World } from "./world";

const resultHeader = "x-tus-extra-json";

/** A header takes Latin letters only. */
const headerJson = (record: object) =>
  JSON.stringify(record).replace(
    /[\u0080-\uffff]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, "0")}`,
  );

export interface UploadedWhole {
  name: string;
  data: Buffer;
  member: Member;
}

/**
 * Takes files in as many pieces as the connection breaks them into. `keep` stores a whole one and
 * says what its sender is told.
 */
export function takeResumableUploads(
  world: World,
  path: string,
  keep: (file: UploadedWhole) => object,
): void {
  const place = `${new URL(world.shopUrl).port}${path.replaceAll("/", "-")}`;
  const directory = join(tmpdir(), `lumora-uploads-${place}`);
  const clear = () => rmSync(directory, { recursive: true, force: true });
  clear();
  world.closing.push(clear);

  /** What became of finished uploads, for those who lost the answer and ask again. */
  const results = new Map<string, string>();
  const open = () =>
    new Server({
      path,
      datastore: new FileStore({ directory }),
      allowedOrigins: () => true,
      allowedCredentials: true,
      exposedHeaders: [resultHeader, "authorization"],
      async onIncomingRequest(request) {
        const token = request.headers.get("authorization") ?? undefined;
        if (!world.members.byToken(token)) throw { status_code: 401, body: "กรุณาเข้าสู่ระบบ" };
      },
      async onUploadFinish(request, upload) {
        const data = await readFile(join(directory, upload.id));
        const member = world.members.byToken(request.headers.get("authorization") ?? undefined)!;
        const result = headerJson(keep({ name: upload.metadata?.filename ?? "", data, member }));
        results.set(upload.id, result);
        return { headers: { [resultHeader]: result } };
      },
    });

  // Most worlds never see an upload, and need no directory for them.
  let tus: Server | undefined;
  world.streams.set(path, async (message, response) => {
    const result = results.get(message.url?.replace(/^.*\//, "") ?? "");
    if (message.method === "HEAD" && result) response.setHeader(resultHeader, result);
    tus ??= open();
    await tus.handle(message, response);
  });
}
