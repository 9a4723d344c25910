/*
 * Carries HTTP between Node's server and handlers that work with plain objects. `listen` passes
 * each message to one function, which can turn it into a `ServiceRequest` with `readRequest` and
 * answer with `sendReply`. Bodies come as JSON, as a form or as multipart with files, and all end
 * in the same shape. The headers for other origins are set apart from the reply and have to be
 * there before it is written.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";

import busboy from "busboy";

export interface UploadedFile {
  field: string;
  name: string;
  type: string;
  data: Buffer;
}

/** A request as an area's handlers and the tests see it. */
export interface ServiceRequest {
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  body: Record<string, unknown>;
  files: UploadedFile[];
  headers: Record<string, string>;
  /** What the `*` of the handler's path stood for. */
  rest: string;
}

/** The app asks for everything in the language that its member reads. */
export const isChinese = (headers: IncomingMessage["headers"]) => headers["x-language"] === "zh_CN";

/** An envelope, or a whole reply where its status or headers matter. */
export interface ServiceReply {
  status?: number;
  headers?: Record<string, string>;
  body: unknown;
}

/**
 * A name given once stays a string, and a repeated one becomes a list: a=1&a=2&a=3 goes from "1"
 * to ["1", "2"] to ["1", "2", "3"]. `flat` keeps the third value from nesting the list.
 */
const fields = (pairs: Iterable<[string, string]>) => {
  const record: Record<string, string | string[]> = {};
  for (const [name, value] of pairs) {
    const known = record[name];
    record[name] = known === undefined ? value : [known, value].flat();
  }
  return record;
};

async function readAll(stream: AsyncIterable<Buffer>): Promise<Buffer> {
  const parts: Buffer[] = [];
  for await (const part of stream) parts.push(part);
  return Buffer.concat(parts);
}

async function readMultipart(message: IncomingMessage) {
  const values: [string, string][] = [];
  const files: Promise<UploadedFile>[] = [];
  const parser = busboy({ headers: message.headers, defParamCharset: "utf8" });
  parser.on("field", (name, value) => values.push([name, value]));
  // Each file is read at once, since busboy does not finish while a file's stream is left unread.
  // The promises keep the files in the order of their arrival.
  parser.on("file", (field, stream, info) => {
    files.push(
      readAll(stream).then((data) => ({
        field,
        name: info.filename ?? "",
        type: info.mimeType,
        data,
      })),
    );
  });
  // The listeners are in place before the message flows. Only after "close" are all fields and
  // files known, so nothing is returned sooner.
  await new Promise((resolve, reject) => {
    parser.on("close", resolve).on("error", reject);
    message.pipe(parser);
  });
  return { body: fields(values), files: await Promise.all(files) };
}

async function readBody(message: IncomingMessage) {
  const type = message.headers["content-type"] ?? "";
  if (type.startsWith("multipart/form-data")) return readMultipart(message);
  const text = (await readAll(message)).toString();
  if (type.startsWith("application/json")) {
    // An empty body counts as {}. Malformed JSON throws, which `listen` turns into a 500 if the
    // caller lets it through.
    return { body: JSON.parse(text || "{}") as Record<string, unknown>, files: [] };
  }
  return { body: fields(new URLSearchParams(text)), files: [] };
}

/** A request without its body. */
export function readHead(message: IncomingMessage): ServiceRequest {
  const url = new URL(message.url ?? "/", "http://localhost");
  return {
    method: message.method ?? "GET",
    path: url.pathname,
    query: fields(url.searchParams),
    headers: message.headers as Record<string, string>,
    rest: "",
    body: {},
    files: [],
  };
}

export async function readRequest(message: IncomingMessage): Promise<ServiceRequest> {
  // The body is spread last, so that it replaces the empty `body` and `files` of the head. A
  // message can be read only once.
  return { ...readHead(message), ...(await readBody(message)) };
}

/** The app runs at another port of this machine and sends its cookies and token along. */
export function allowApp(message: IncomingMessage, response: ServerResponse): void {
  // Browsers refuse `*` for requests with credentials, so the origin is named back. The reply then
  // differs by origin, which is why `Vary` is set below.
  response.setHeader("Access-Control-Allow-Origin", message.headers.origin ?? "*");
  response.setHeader("Access-Control-Allow-Credentials", "true");
  response.setHeader("Access-Control-Expose-Headers", "authorization, x-tus-extra-json");
  response.setHeader("Cross-Origin-Resource-Policy", "cross-origin");
  response.setHeader("Vary", "Origin");
}

/**
 * Sets no allowed origin itself and ends the response, so `allowApp` has to come first.
 */
export function answerPreflight(message: IncomingMessage, response: ServerResponse): void {
  response.setHeader("Access-Control-Allow-Methods", "GET, POST, PATCH, DELETE, HEAD, OPTIONS");
  response.setHeader(
    "Access-Control-Allow-Headers",
    message.headers["access-control-request-headers"] ?? "*",
  );
  response.setHeader("Access-Control-Max-Age", "600");
  response.writeHead(204).end();
}

export function sendReply(response: ServerResponse, { status = 200, headers, body }: ServiceReply) {
  // Text and buffers go out as they are, without a content type unless `headers` names one.
  // Anything else becomes JSON, and `headers` may still override its type.
  const isRaw = Buffer.isBuffer(body) || typeof body === "string";
  response.writeHead(status, {
    ...(isRaw ? {} : { "Content-Type": "application/json; charset=utf-8" }),
    ...headers,
  });
  response.end(isRaw ? body : JSON.stringify(body));
}

export async function listen(
  port: number,
  handle: (message: IncomingMessage, response: ServerResponse) => Promise<void>,
): Promise<{ server: Server; url: string }> {
  const server = createServer((message, response) => {
    handle(message, response).catch((error: unknown) => {
      console.error(error);
      // A failure halfway through a reply can't change the status any more; the response is merely
      // ended.
      if (!response.headersSent) response.writeHead(500);
      response.end();
    });
  });
  // A client that rests longer than the default meets a connection just being closed.
  server.keepAliveTimeout = 3_600_000;
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject).listen(port, resolve);
  });
  // The port is read back from the server, because port 0 lets the system choose one.
  return { server, url: `http://localhost:${(server.address() as AddressInfo).port}` };
}
