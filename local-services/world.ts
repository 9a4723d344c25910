import type { IncomingMessage, Server, ServerResponse } from "node:http";

import { Accounts } from "./accounts";
import { areas } from "./areas";
import { Shoppers } from "./areas/orders/shoppers";
import { Catalogue } from "./areas/shop/catalogue";
import { ChatServer } from "./chat/chatServer";
import { Clock } from "./clock";
import { Films } from "./films";
import { Members } from "./members";
import type { Handler, Handlers } from "./handlers";
import { Newcomers } from "./newcomers";
import { PictureCodes } from "./pictureCodes";
import { Seeds } from "./seeds";
import { SiteMessages } from "./siteMessages";
import { SmsCodes } from "./smsCodes";
import { Words } from "./words";
import {
  allowApp,
  answerPreflight,
  isChinese,
  listen,
  readHead,
  readRequest,
  sendReply,
  type ServiceRequest,
} from "./http";
import { inChinese } from "./refusals";

/** What a test wants the next request of this kind to meet. */
export interface Order {
  /** "POST /api/member/login" */
  request: string;
  reply?: unknown;
  status?: number;
  headers?: Record<string, string>;
  /** Milliseconds before the answer. */
  delay?: number;
  /** The server does not begin with it before `release`. */
  held?: boolean;
  /** The server does its work, but the answer is lost on the way. */
  loseReply?: boolean;
  /** For every such request from now on, not only the next. */
  always?: boolean;
}

type StreamHandler = (message: IncomingMessage, response: ServerResponse) => Promise<void>;

export interface Ports {
  shop: number;
  v3: number;
  v4: number;
  /** MQTT over TLS, for phones. */
  mqtt: number;
  /** MQTT over WebSocket, for browsers. */
  mqttBrowser: number;
}

/** One shop server with its two siblings, and everything that they know. */
export class World {
  /** For everything but the chat, which keeps the real time. */
  readonly clock = new Clock();
  readonly members = new Members();
  readonly accounts = new Accounts(this.clock);
  readonly newcomers = new Newcomers(
    this.members,
    () => `${this.appUrl}/pages/user-registered/user-registered`,
  );
  readonly seeds = new Seeds(this.members, this.accounts);
  /** What people elsewhere do, at a word or by themselves. */
  readonly words = new Words(this.members);
  readonly sms = new SmsCodes();
  readonly pictures = new PictureCodes();
  /** `growTo` makes it a larger shop. */
  readonly catalogue = new Catalogue();
  readonly shoppers = new Shoppers();
  readonly siteMessages = new SiteMessages(this.clock);
  /** Series and shorts. */
  readonly films = new Films(this.clock, this.accounts);
  readonly requests: ServiceRequest[] = [];
  /** Where links to the app lead. */
  appUrl = "http://localhost:8081";
  shopUrl = "";
  apiV3Url = "";
  apiV4Url = "";
  chat!: ChatServer;
  /** Who takes bodies as they arrive, by what the path begins with. */
  readonly streams = new Map<string, StreamHandler>();
  /** What an area has to clear away in the end. */
  readonly closing: (() => unknown)[] = [];
  private readonly orders: Order[] = [];
  private readonly held: (() => void)[] = [];
  private readonly handlers: Handlers = {};
  private readonly servers: Server[] = [];

  private constructor() {
    this.words.add("help", "lists these words", () => this.words.help());
    this.words.add(
      "day",
      "lets a day pass, or as many as you say",
      async ({ rest: [days = "1"] }) => {
        if (!/^\d{1,4}$/.test(days)) throw new Error(`"${days}" is no number of days.`);
        await this.clock.letDaysPass(Number(days));
        return `it is ${new Date(this.clock.now()).toDateString()}`;
      },
    );
  }

  /** With `patience`, what waits for people elsewhere happens by itself after so many milliseconds. */
  static async open(ports: Ports, patience?: number): Promise<World> {
    const world = new World();
    const start = async (port: number) => {
      const { server, url } = await listen(port, (message, response) =>
        world.serve(message, response),
      );
      world.servers.push(server);
      return url;
    };
    world.shopUrl = await start(ports.shop);
    world.apiV3Url = await start(ports.v3);
    world.apiV4Url = await start(ports.v4);
    world.chat = await ChatServer.open(ports, world.members, world.shopUrl);
    world.closing.push(() => world.chat.close());
    for (const area of areas) Object.assign(world.handlers, area(world));
    world.seeds.plant();
    world.words.patience = patience;
    return world;
  }

  /** Makes happen what a line such as "ship 0811111111" names; "help" lists the words. */
  say(line: string): Promise<string> {
    return this.words.say(line);
  }

  async close(): Promise<void> {
    this.words.close();
    await Promise.all(
      this.servers.map((server) => {
        server.closeAllConnections();
        return new Promise((resolve) => server.close(resolve));
      }),
    );
    await Promise.all(this.closing.map((clear) => clear()));
  }

  order(order: Order): void {
    this.orders.push(order);
  }

  /** Lets go on what has been held; what has still to come isn't held any more. */
  release(): void {
    for (const order of this.orders) order.held = false;
    for (const goOn of this.held.splice(0)) goOn();
  }

  private takeOrder(kind: string): Order | undefined {
    const index = this.orders.findIndex((order) => order.request === kind);
    const order = this.orders[index];
    if (order && !order.always) this.orders.splice(index, 1);
    return order;
  }

  private find(kind: string): { handler: Handler; rest: string } | undefined {
    const exact = this.handlers[kind];
    if (exact) return { handler: exact, rest: "" };
    const open = Object.keys(this.handlers)
      .filter((pattern) => pattern.endsWith("*") && kind.startsWith(pattern.slice(0, -1)))
      .sort((a, b) => b.length - a.length)[0];
    return open === undefined
      ? undefined
      : { handler: this.handlers[open]!, rest: decodeURIComponent(kind.slice(open.length - 1)) };
  }

  private async serve(message: IncomingMessage, response: ServerResponse): Promise<void> {
    allowApp(message, response);
    if (message.method === "OPTIONS") return answerPreflight(message, response);
    const stream = [...this.streams].find(([start]) => message.url?.startsWith(start));
    const request = stream ? readHead(message) : await readRequest(message);
    this.requests.push(request);
    const kind = `${request.method} ${stream ? stream[0] : request.path}`;
    const order = this.takeOrder(kind);
    if (order?.held) await new Promise<void>((goOn) => this.held.push(goOn));
    if (order?.delay) await new Promise((resolve) => setTimeout(resolve, order.delay));
    if (order && (order.reply !== undefined || order.status)) {
      return sendReply(response, {
        status: order.status,
        headers: order.headers,
        body: order.reply ?? "",
      });
    }
    if (stream) return stream[1](message, response);
    await this.clock.keepAppointments();
    const member = this.members.byToken(request.headers.authorization);
    this.words.lastSeen = member ?? this.words.lastSeen;
    const found = this.find(kind);
    const reply = found
      ? await found.handler({ ...request, rest: found.rest, member })
      : { status: 404, body: { code: 404, message: `ไม่พบ ${request.path}` } };
    if (order?.loseReply) {
      message.socket.destroy();
      return;
    }
    sendReply(response, isChinese(request.headers) ? inChinese(reply) : reply);
  }
}
