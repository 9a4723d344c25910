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

/** The chat client tells only of failures with a code, and the phone gives mere words. */
const asError = (reason: unknown) => Object.assign(new Error(String(reason)), { code: "TLS" });

function joined(pieces: { chunk: Uint8Array }[]): Uint8Array {
  const all = new Uint8Array(pieces.reduce((size, { chunk }) => size + chunk.length, 0));
  let place = 0;
  for (const { chunk } of pieces) {
    all.set(chunk, place);
    place += chunk.length;
  }
  return all;
}

/** A TLS connection of the phone as a stream; it takes writes from the start and holds them. */
export function openTlsStream({ host, port, ca }: TlsAddress): Duplex {
  // The server has to bear the host's name, and to be vouched for by our own authority: without that
  // one, any authority that the phone knows would do.
  if (!ca) throw new Error("The build names no certificate for the broker.");
  const socket = TcpSocket.connectTLS({ host, port, ca, connectTimeout: CONNECT_TIMEOUT });
  const isReady = new Promise<void>((resolve) => {
    socket.once("secureConnect", () => {
      // A question must not wait until the server has confirmed the packet before it.
      socket.setNoDelay();
      resolve();
    });
  });
  const stream = new Duplex({
    read: () => undefined,
    // Packets are written in small pieces, and each write to the socket is a record of its own.
    writev(pieces: ArrayLike<{ chunk: Uint8Array }>, done: (failure?: Error | null) => void) {
      const packet = joined(Array.from(pieces));
      isReady.then(() => socket.write(packet, undefined, done)).catch((e) => done(asError(e)));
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
