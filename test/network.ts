/** The preset puts a mock in place of the network; the tests talk to real servers. */
const network = (globalThis as unknown as { __network: Record<string, unknown> }).__network;

export function putNetworkBack(): void {
  for (const [name, value] of Object.entries(network)) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
}
