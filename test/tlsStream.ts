import { connect } from "node:tls";

import type { TlsAddress } from "../_lib-native/src/platform/tlsStream";

/** Node's own TLS, which trusts the pinned certificate only, as the phone's does. */
export function openTlsStream(address: TlsAddress) {
  Object.assign(globalThis, { __hasDialled: true });
  return connect(address);
}
