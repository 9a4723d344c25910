/*
 * Checks the identity form field by field and returns one message for each field that fails, in
 * the order of the checks. The phone number and its captcha are asked for only when no mobile is
 * known.
 */
import { message } from "lib-native";

import type { AuthInfoForm } from "./authInfo";
import { isShortEmail } from "./isShortEmail";

type Faults = Partial<Record<keyof AuthInfoForm, string>>;

/** What the member still has to mend on the identity page. */
export function identityFaults(form: AuthInfoForm, hasMobile: boolean): Faults {
  const faults: Faults = {};
  const check = (field: keyof AuthInfoForm, holds: unknown, text: string) => {
    // The first message for a field stays: an empty idCardNo fails both of its checks but keeps
    // the one for a missing number.
    if (!holds) faults[field] ??= text;
  };
  const { idCardNo = "", email = "" } = form;

  check("personName", form.personName, message("W536p3"));
  check("idCardNo", idCardNo, message("strQSL"));
  check("idCardNo", idCardNo.length >= 13 && /^\d*$/.test(idCardNo), message("PH53nf"));
  check("idCardFrontImg", form.idCardFrontImg, message("Cpf18F"));
  check("idCardBackImg", form.idCardBackImg, message("hwZMPd"));
  check("email", email, message("QKT37m"));
  check("email", isShortEmail(email), message("yLtpnl"));
  check("line", form.line, message("7tRJmk"));
  check("birthday", form.birthday, message("oBlzkE"));
  if (!hasMobile) {
    check("registerPhone", form.registerPhone, message("WSGDUx"));
    check("phoneCaptcha", form.phoneCaptcha, message("nQwQNK"));
  }
  return faults;
}
