/*
 * Runs the MQTT broker of the chat, over TLS for phones and over WebSocket for browsers, with one
 * Aedes instance behind both. The rules handed to `open` decide who may connect and receive what
 * members publish, while `send` carries packets the other way. Raw sockets of both servers are
 * kept in one set, so that `cut` and `close` can end them all.
 */
import { createServer, type Server } from "node:http";
import type { AddressInfo, Server as SocketServer, Socket } from "node:net";
import { createServer as createTlsServer } from "node:tls";

import { Aedes, type AuthenticateError, type Client } from "aedes";
import { createWebSocketStream, WebSocketServer } from "ws";

import { localCertificate } from "./certificate";

const MESSAGES = "member/message/";
const COMMANDS = "member/command/";

export interface BrokerPorts {
  /** MQTT over TLS, for phones. */
  mqtt: number;
  /** MQTT over WebSocket, for browsers. */
  mqttBrowser: number;
}

export interface BrokerRules {
  mayConnect(chatId: string, password: string): boolean;
  take(chatId: string, packet: Uint8Array): void;
}

/**
 * The port is known only once the server listens. When 0 was asked for, this is the one that the
 * system chose.
 */
const portOf = (server: SocketServer) => (server.address() as AddressInfo).port;

const listen = (server: SocketServer, port: number) =>
  new Promise<void>((resolve, reject) => {
    // A port that is already taken rejects the promise instead of leaving it open for ever.
    server.once("error", reject).listen(port, resolve);
  });

/** Members send on their own command topic and hear on their own message topic, and on no other. */
export class Broker {
  /** While it is not, every connection ends at once. */
  isReachable = true;
  port = 0;
  browserUrl = "";
  private readonly sockets = new Set<Socket>();
  private readonly servers: SocketServer[] = [];

  private constructor(private readonly aedes: Aedes) {}

  static async open(ports: BrokerPorts, rules: BrokerRules): Promise<Broker> {
    // Remembers under which chat id each connection logged in. The topic checks below go by this,
    // and an entry does not keep its client in memory.
    const members = new WeakMap<Client, string>();
    const aedes = await Aedes.createBroker({
      authenticate(client, username, password, done) {
        if (username && rules.mayConnect(username, password?.toString() ?? "")) {
          members.set(client, username);
          done(null, true);
        } else {
          // In MQTT 3.1.1, return code 4 stands for a bad user name or password.
          const refusal = Object.assign(new Error("Unknown member"), { returnCode: 4 });
          done(refusal as AuthenticateError, false);
        }
      },
      authorizeSubscribe(client, subscription, done) {
        // Giving null refuses just this subscription. The comparison is exact, so wildcards that
        // would take in other members' topics are refused too.
        done(null, subscription.topic === MESSAGES + members.get(client) ? subscription : null);
      },
      authorizePublish(client, { topic }, done) {
        const isOwn = client && topic === COMMANDS + members.get(client);
        done(isOwn ? null : new Error("Not a topic of this member"));
      },
      published({ payload }, client, done) {
        // Packets from `send` have no client, so they do not come back to `take` as if a member
        // had written them.
        const chatId = client && members.get(client);
        if (chatId) rules.take(chatId, payload as Buffer);
        done();
      },
    });
    const broker = new Broker(aedes);
    await broker.listen(ports);
    return broker;
  }

  private async listen(ports: BrokerPorts): Promise<void> {
    // Small packets follow each other, and must not wait for the phone to confirm the first.
    const phones = createTlsServer(
      { ...localCertificate(), noDelay: true },
      (socket) => void this.aedes.handle(socket),
    );
    phones.on("tlsClientError", () => undefined);

    const browsers: Server = createServer();
    const sockets = new WebSocketServer({ server: browsers, path: "/mqtt" });
    sockets.on("connection", (socket, request) => {
      const stream = createWebSocketStream(socket);
      // A stream that fails with nobody listening for the error would bring the whole process
      // down.
      stream.on("error", () => undefined);
      this.aedes.handle(stream, request);
    });

    for (const server of [phones, browsers]) {
      this.servers.push(server);
      // On the TLS server too, this event gives the plain TCP socket before the handshake, so
      // connections that are only half made can be cut as well.
      server.on("connection", (socket: Socket) => this.watch(socket));
    }
    await listen(phones, ports.mqtt);
    await listen(browsers, ports.mqttBrowser);
    this.port = portOf(phones);
    this.browserUrl = `ws://localhost:${portOf(browsers)}/mqtt`;
  }

  private watch(socket: Socket): void {
    // A socket destroyed here is still added below, but its close event comes later and takes it
    // out again.
    if (!this.isReachable) socket.destroy();
    this.sockets.add(socket);
    socket.on("error", () => undefined);
    socket.once("close", () => this.sockets.delete(socket));
  }

  /** Reaches every phone on which the member is connected. */
  send(chatId: string, packet: Uint8Array): void {
    // With QoS 1 a packet is delivered at least once, so a phone may get it twice. It is not
    // retained for those who subscribe later.
    this.aedes.publish(
      {
        cmd: "publish",
        topic: MESSAGES + chatId,
        payload: Buffer.from(packet),
        qos: 1,
        retain: false,
        dup: false,
      },
      () => undefined,
    );
  }

  /** What a tunnel does: the connections are gone without a word. */
  cut(): void {
    for (const socket of this.sockets) socket.destroy();
  }

  async close(): Promise<void> {
    // Set first, so that a phone connecting again during the shutdown is dropped at once. The
    // servers finish closing only when their connections are gone, which is why these are cut
    // before.
    this.isReachable = false;
    this.cut();
    await new Promise<void>((resolve) => this.aedes.close(resolve));
    await Promise.all(
      this.servers.map((server) => new Promise((resolve) => server.close(resolve))),
    );
  }
}
