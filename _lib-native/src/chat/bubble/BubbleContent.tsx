/*
 * Chooses the component that draws the inside of a message by its kind code C and hands it the
 * whole message. The table is typed by MessageKind, so a kind added there does not compile until
 * it has an entry here.
 */
import { createElement, type ComponentType } from "react";

import { ofKind, type MessageKind } from "../../messenger/body/kinds";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { MessageWallet } from "../../wallet/red-packet/MessageWallet";
import { MessageGroupBusinessCard } from "../kinds/GroupBusinessCardScreen";
import { MessageAudio } from "../kinds/MessageAudio";
import { MessageImage, MessageVideo } from "../kinds/MessageImage";
import { MessageProductCard } from "../kinds/MessageProductCard";
import { MessageRosterBusinessCard } from "../kinds/MessageRosterBusinessCard";
import { MessageShorts } from "../kinds/MessageShorts";
import { MessageText } from "../kinds/MessageText";
import { MessageSystemText, MessageUnknown } from "../kinds/MessageUnknown";

/**
 * The components share these props, which is what lets one call draw whichever was chosen.
 */
interface KindProps {
  item: MessageWithBody;
}

/** What draws each kind of message. */
const kinds: Record<MessageKind, ComponentType<KindProps>> = {
  T: MessageText,
  L: MessageText,
  P: MessageImage,
  V: MessageVideo,
  A: MessageAudio,
  R: MessageWallet,
  B: MessageGroupBusinessCard,
  U: MessageRosterBusinessCard,
  M: MessageProductCard,
  S: MessageSystemText,
  W: MessageShorts,
};

/**
 * A code without an entry falls back to MessageUnknown, so the bubble still has content.
 */
export const BubbleContent = ({ item }: KindProps) =>
  createElement(ofKind(kinds, item.C) ?? MessageUnknown, { item });
