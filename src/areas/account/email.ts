import { httpGet, httpPost } from "lib-native";

import { flushCurrentUser } from "./currentUser";

/** The payload is the address itself. */
export const getUserEmail = () => httpGet<string | null | undefined>("/api/public/email/detail");

export interface EmailForm {
  email: string;
  /** Said by the dialog that asks for an address at start-up. */
  mode?: "fillInEmail";
}

export async function saveUserEmail(form: EmailForm) {
  try {
    return await httpPost("/api/member/email/update", form);
  } finally {
    // The server may have taken an address whose reply got lost.
    void flushCurrentUser();
  }
}

export const updateUserEmail = (email: string, mode = "") =>
  httpPost("/api/member/email/update", { email, mode });

export async function updateUserEmailInfo(email: string) {
  try {
    return await httpPost("/api/member/email/updateEmail", { email });
  } finally {
    // The server may have taken an address whose reply got lost.
    void flushCurrentUser();
  }
}
