import type { Area } from "../../handlers";
import { help } from "./help";
import { login } from "./login";
import { personal } from "./personal";

/** Logging in, the account at a glance, and the help centre. */
export const account: Area[] = [login, personal, help];
