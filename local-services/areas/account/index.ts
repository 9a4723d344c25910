import type { Area } from "../../handlers";
import { help } from "./help";
import { login } from "./login";
import { personal } from "./personal";
import { seeds } from "./seeds";
import { shortLinks } from "./shortLinks";

/** Logging in, the account at a glance, and the help centre. */
export const account: Area[] = [login, personal, help, shortLinks, seeds];
