import { isEmail } from "../../account/isEmail";

/** The verification takes no longer ones. */
export const isShortEmail = (text: string) => text.length <= 60 && isEmail(text);
