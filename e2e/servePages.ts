/*
 * Starts a web server for one directory on a port the system picks, and returns it with its
 * address; closing it is left to the caller.
 */
import { readFile } from "node:fs/promises";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { extname, join, normalize } from "node:path";

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript",
  ".css": "text/css",
  ".json": "application/json",
  ".png": "image/png",
  ".ico": "image/x-icon",
  ".ttf": "font/ttf",
  ".wasm": "application/wasm",
};

/** Serves the built app as a web server would: files by name, and the app for every other path. */
export async function servePages(directory: string): Promise<{ server: Server; url: string }> {
  const server = createServer(async (request, response) => {
    const path = normalize(decodeURIComponent((request.url ?? "/").split("?")[0]!));
    // A path with an extension is a file and gives 404 if it can't be read. One without, such as
    // /pages/item/item, gets the app, which finds the screen itself.
    const file = extname(path) ? path : "/index.html";
    const content = await readFile(join(directory, file)).catch(() => undefined);
    // The two cross-origin headers together make the page cross-origin isolated, which browsers
    // ask for before they allow shared memory.
    response.writeHead(content ? 200 : 404, {
      "Content-Type": types[extname(file)] ?? "application/octet-stream",
      "Cross-Origin-Opener-Policy": "same-origin",
      "Cross-Origin-Embedder-Policy": "credentialless",
    });
    response.end(content);
  });
  await new Promise<void>((resolve) => server.listen(0, resolve));
  return { server, url: `http://localhost:${(server.address() as AddressInfo).port}` };
}
