import { httpPost } from "lib-native";

/** The code that was sent last; nothing before one was asked for. */
interface SentCode {
  mobile: string;
  phoneCaptchaId?: string;
}

export const sendForgetPasswordCode = (form: { mobile: string }) =>
  httpPost<{ phoneCaptchaId?: string } | null>("/api/public/captcha/sendForgetPasswordCode", form);

export const forgotPasswordValidCode = (form: SentCode & { captcha: string }) =>
  httpPost("/api/public/captcha/validCode", form);

export const forgotPassword = (form: SentCode & { confirmPassword: string; newPassword: string }) =>
  httpPost("/api/public/member/forgotPassword", form, { logsIn: true });
