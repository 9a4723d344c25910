import type { Area } from "../../handlers";
import { couponCampaign } from "./couponCampaign";
import { help } from "./help";
import { login } from "./login";
import { logoff } from "./logoff";
import { messages } from "./messages";
import { personal } from "./personal";
import { seeds } from "./seeds";
import { signin } from "./signin";

/** Logging in and leaving, the account at a glance, and what members come back for. */
export const account: Area[] = [
  login,
  personal,
  messages,
  signin,
  couponCampaign,
  logoff,
  help,
  seeds,
];
