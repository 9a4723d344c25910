import { account as accountMessages } from "./messages/zh/account";
import { campaigns as campaignsMessages } from "./messages/zh/campaigns";
import { core as coreMessages } from "./messages/zh/core";
import { credit as creditMessages } from "./messages/zh/credit";
import { draws as drawsMessages } from "./messages/zh/draws";
import { invitations as invitationsMessages } from "./messages/zh/invitations";
import { chat as chatMessages } from "./messages/zh/chat";
import { orders as ordersMessages } from "./messages/zh/orders";
import { webSeries as webSeriesMessages } from "./messages/zh/web-series";
import { shop as shopMessages } from "./messages/zh/shop";
import { notShown as messagesNotShown } from "./messages/zh/notShown";
import { wallet as walletMessages } from "./messages/zh/wallet";
import { zeroPrice as zeroPriceMessages } from "./messages/zh/zero-price";
import { account as accountStrings } from "./strings/zh/account";
import { campaigns as campaignsStrings } from "./strings/zh/campaigns";
import { core as coreStrings } from "./strings/zh/core";
import { credit as creditStrings } from "./strings/zh/credit";
import { draws as drawsStrings } from "./strings/zh/draws";
import { invitations as invitationsStrings } from "./strings/zh/invitations";
import { chat as chatStrings } from "./strings/zh/chat";
import { orders as ordersStrings } from "./strings/zh/orders";
import { shop as shopStrings } from "./strings/zh/shop";
import { notShown as stringsNotShown } from "./strings/zh/notShown";
import { wallet as walletStrings } from "./strings/zh/wallet";
import { zeroPrice as zeroPriceStrings } from "./strings/zh/zero-price";
import { thaiOnly } from "./strings/thaiOnly";

/** Every text of the app in Simplified Chinese. */
export const texts = {
  strings: {
    ...accountStrings,
    ...campaignsStrings,
    ...coreStrings,
    ...creditStrings,
    ...drawsStrings,
    ...invitationsStrings,
    ...chatStrings,
    ...ordersStrings,
    ...shopStrings,
    ...stringsNotShown,
    ...walletStrings,
    ...zeroPriceStrings,
    ...thaiOnly,
  },
  messages: {
    ...accountMessages,
    ...campaignsMessages,
    ...coreMessages,
    ...creditMessages,
    ...drawsMessages,
    ...invitationsMessages,
    ...chatMessages,
    ...ordersMessages,
    ...webSeriesMessages,
    ...shopMessages,
    ...messagesNotShown,
    ...walletMessages,
    ...zeroPriceMessages,
  },
};
