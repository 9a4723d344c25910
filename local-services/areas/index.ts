import type { Area } from "../handlers";
import { account } from "./account";
import { campaigns } from "./campaigns";
import { chat } from "./chat";
import { credit } from "./credit";
import { developer } from "./developer";
import { draws } from "./draws";
import { files } from "./files";
import { invitations } from "./invitations";
import { orders } from "./orders";
import { pictures } from "./pictures";
import { shop } from "./shop";
import { shorts } from "./shorts";
import { wallet } from "./wallet";
import { webSeries } from "./web-series";
import { zeroPrice } from "./zero-price";

/** Each area lists its own parts in its folder; files and pictures serve them all. */
export const areas: Area[] = [
  account,
  shop,
  orders,
  credit,
  draws,
  invitations,
  zeroPrice,
  campaigns,
  wallet,
  webSeries,
  shorts,
  chat,
  developer,
  files,
  pictures,
].flat();
