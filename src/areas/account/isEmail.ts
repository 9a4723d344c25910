const label = "[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?";

/** What browsers take for an e-mail address: a domain of one label is one, a blank anywhere is not. */
const email = new RegExp(`^[a-z0-9.!#$%&'*+/=?^_\`{|}~-]+@${label}(?:\\.${label})*$`, "i");

export const isEmail = (text: string) => email.test(text);
