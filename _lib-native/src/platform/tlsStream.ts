import { Duplex } from "readable-stream";
import TcpSocket from "react-native-tcp-socket";

export interface TlsAddress {
  host: string;
  port: number;
  /** The only certificate, as PEM text, that the server's may chain to. */
  ca?: string;
}

/** The phone's own limit is minutes. */
const CONNECT_TIMEOUT = 20_000;

const asError = (reason: unknown) => (reason instanceof Error ? reason : new Error(String(reason)));

/** A TLS connection of the phone as a stream; it takes writes from the start and holds them. */
export function openTlsStream({ host, port, ca }: TlsAddress): Duplex {
  // The server has to bear the host's name, and to be vouched for by our own authority: without that
  // one, any authority that the phone knows would do.
  if (!ca) throw new Error("The build names no certificate for the broker.");
  const socket = TcpSocket.connectTLS({ host, port, ca, connectTimeout: CONNECT_TIMEOUT });
  const isReady = new Promise<void>((resolve) => socket.once("secureConnect", () => resolve()));
  const stream = new Duplex({
    read: () => undefined,
    write(chunk: Uint8Array, _encoding, done) {
      isReady.then(() => socket.write(chunk, undefined, done)).catch((e) => done(asError(e)));
    },
    final(done) {
      socket.end();
      done();
    },
    destroy(error, done) {
      socket.destroy();
      done(error);
    },
  });
  socket.on("data", (data) => stream.push(data));
  socket.on("error", (reason) => stream.destroy(asError(reason)));
  socket.on("close", () => stream.destroy());
  return stream;
}
