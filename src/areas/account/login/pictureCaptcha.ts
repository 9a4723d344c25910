import { httpUrl } from "../../../store/shopClient";

/** The forms that the server may ask to copy a picture's characters. */
export type CaptchaForm = "MEMBER_LOGIN" | "CONSULTATION" | "REVIEW";

export const asksForPicture = (types: unknown, form: CaptchaForm) =>
  Array.isArray(types) && types.includes(form);

/** Ties the picture to the form that sends it back. */
export const newCaptchaId = () => Date.now();

export const captchaPicture = (id: number) => `${httpUrl}/api/public/imageCaptcha?captchaId=${id}`;
