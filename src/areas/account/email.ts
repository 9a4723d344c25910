import { httpGet, httpPost, type ApiEnvelope } from "lib-native";

import { flushCurrentUser } from "./currentUser";

/** The payload is the address itself. */
export const getUserEmail = () => httpGet<string | null | undefined>("/api/public/email/detail");

export interface EmailForm {
  email: string;
  /** Said by the dialog that asks for an address at start-up. */
  mode?: "fillInEmail";
}

export const saveUserEmail = (form: EmailForm) =>
  thenReadMember(httpPost("/api/member/email/update", { ...form }));

export const updateUserEmail = (email: string, mode = "") =>
  httpPost("/api/member/email/update", { email, mode });

export const updateUserEmailInfo = (email: string) =>
  thenReadMember(httpPost("/api/member/email/updateEmail", { email }));

async function thenReadMember(update: Promise<ApiEnvelope>): Promise<ApiEnvelope> {
  let code: number | undefined;
  try {
    const reply = await update;
    code = reply.code;
    return reply;
  } finally {
    // The server may have taken an address whose reply got lost. Where the login has run out, the
    // member's record stays until the next one: with it would go what stands in the form.
    if (code !== -2) void flushCurrentUser();
  }
}
