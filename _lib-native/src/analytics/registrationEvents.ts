/** The places where an advertising service could count; this app uses none. */
export async function fbInitSdk(): Promise<void> {}
export function fbLogEvent(_name: string): void {}
export function fbLogRegistration(): void {}
export function fbLogSubmitApplication(): void {}
