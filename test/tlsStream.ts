import { connect } from "node:tls";

import type { TlsAddress } from "../_lib-native/src/platform/tlsStream";

/** Node's own TLS, which trusts the pinned certificate only, as the phone's does. */
export const openTlsStream = (address: TlsAddress) => connect(address);
