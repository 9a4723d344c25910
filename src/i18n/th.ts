import type { TextTables } from "lib-native";

import { account as accountMessages } from "./messages/th/account";
import { campaigns as campaignsMessages } from "./messages/th/campaigns";
import { core as coreMessages } from "./messages/th/core";
import { credit as creditMessages } from "./messages/th/credit";
import { draws as drawsMessages } from "./messages/th/draws";
import { invitations as invitationsMessages } from "./messages/th/invitations";
import { chat as chatMessages } from "./messages/th/chat";
import { orders as ordersMessages } from "./messages/th/orders";
import { webSeries as webSeriesMessages } from "./messages/th/web-series";
import { shop as shopMessages } from "./messages/th/shop";
import { notShown as messagesNotShown } from "./messages/th/notShown";
import { wallet as walletMessages } from "./messages/th/wallet";
import { zeroPrice as zeroPriceMessages } from "./messages/th/zero-price";
import { account as accountStrings } from "./strings/th/account";
import { campaigns as campaignsStrings } from "./strings/th/campaigns";
import { core as coreStrings } from "./strings/th/core";
import { credit as creditStrings } from "./strings/th/credit";
import { draws as drawsStrings } from "./strings/th/draws";
import { invitations as invitationsStrings } from "./strings/th/invitations";
import { chat as chatStrings } from "./strings/th/chat";
import { orders as ordersStrings } from "./strings/th/orders";
import { shop as shopStrings } from "./strings/th/shop";
import { notShown as stringsNotShown } from "./strings/th/notShown";
import { wallet as walletStrings } from "./strings/th/wallet";
import { zeroPrice as zeroPriceStrings } from "./strings/th/zero-price";
import { thaiOnly } from "./strings/thaiOnly";

/** Every text of the app in Thai. */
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
} satisfies TextTables;
