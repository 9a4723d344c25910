import { isEmail as isAddress } from "../../../components/isEmail";

/** The verification takes no longer ones. */
export const isEmail = (text: string) => text.length <= 60 && isAddress(text);
