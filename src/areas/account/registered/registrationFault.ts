import type { StringKey } from "lib-native";

interface Registration {
  agreed: boolean;
  mobile: string;
  password: string;
  passwords: string;
  phoneCaptcha: string;
  /** Empty until a code was sent. */
  phoneCaptchaId: string;
}

/** What keeps a registration from being sent, as the text that says so; nothing when it may go. */
export function registrationFault(form: Registration): StringKey | undefined {
  if (!form.agreed) return "register_choosefile";
  if (form.password !== form.passwords) return "login_forget_passerror";
  if (!form.phoneCaptcha || !form.phoneCaptchaId) return "public_captcha_code_error";
  if (!form.mobile || !form.password) return "public_empty_tip";
  return undefined;
}
