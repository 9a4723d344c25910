/*
 * Shows a row of tabs above a single panel: the emoji tab, selected at first, then a tab for each
 * sticker set that the query returns. Pressing a tab selects its key, which decides whether the
 * panel draws emoji or stickers. An emoji leaves through `onSendExpression` as text, a sticker
 * through `onBeforeSend` as its whole record.
 */
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { useQuery } from "@tanstack/react-query";
import { Image } from "expo-image";
import { useState, type ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Divider, Text, useTheme } from "react-native-paper";

import { message } from "../../i18n/texts";
import { recordsOf } from "../../json/parseJson";
import type { ApiEnvelope } from "../../request/createHttpClient";
import { ChatEmoji } from "./ChatEmoji";

export interface Sticker {
  url: string;
  name?: string;
  tn?: string;
  bh?: string;
  /** Letters of the long-press actions that a message with it does not offer. */
  fh?: string;
}

interface StickerGallery {
  key: string;
  url: string;
  /**
   * May be null or absent, so it is read through `recordsOf` before it is indexed and mapped.
   */
  chatStickerGalleryVolist?: Sticker[] | null;
}

/**
 * Has no `queryFn` of its own, so it depends on the default one of the app's query client.
 * Components that use this hook share one cache entry.
 */
export const useChatStickerGallery = () =>
  useQuery<ApiEnvelope<StickerGallery[]>>({ queryKey: ["/api/v3/member/sticker/list"] });

/**
 * Stands in `selected` beside the keys of the sets, so no set may have this key.
 */
const EMOJI = "EMOJI";

interface StickerGalleryIndexProps {
  onSendExpression: (emoji: string) => void;
  onBeforeSend: (sticker: Sticker) => void;
}

/** Emoji to write with and stickers to send, a tab for each set. */
export function StickerGalleryIndex({ onSendExpression, onBeforeSend }: StickerGalleryIndexProps) {
  const { colors } = useTheme();
  const galleries = recordsOf(useChatStickerGallery().data?.payload);
  const [selected, setSelected] = useState(EMOJI);
  // The list of the set whose tab was pressed last. It is a snapshot: newly fetched data changes
  // the tabs at once, but the open panel only when its tab is pressed again.
  const [stickers, setStickers] = useState<Sticker[]>([]);
  // `key` serves both as the React key and as the value of `selected`, so it must be unique in the
  // row. The emoji tab passes no `onPress`, as its panel needs no list from here.
  const tab = (key: string, label: string, picture: ReactNode, onPress?: () => void) => (
    <Pressable
      key={key}
      accessibilityRole="tab"
      accessibilityLabel={label}
      accessibilityState={{ selected: key === selected }}
      aria-selected={key === selected}
      style={[styles.tab, key === selected && { backgroundColor: colors.surface }]}
      onPress={() => {
        // React batches both updates of a press, so the new tab is not drawn with the stickers of
        // the set before.
        setSelected(key);
        onPress?.();
      }}
    >
      {picture}
    </Pressable>
  );

  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tabs}
      >
        {tab(
          EMOJI,
          message("zFMvfO"),
          <MaterialIcons name="mood" size={40} color={colors.primary} />,
        )}
        {galleries.map(({ key, url, chatStickerGalleryVolist }) => {
          const list = recordsOf(chatStickerGalleryVolist);
          // The tab is labelled with the name of the first sticker, or with the key when the set
          // is empty or that name is missing.
          return tab(
            key,
            list[0]?.name ?? key,
            <Image style={styles.tabPicture} source={{ uri: url }} contentFit="contain" />,
            () => setStickers(list),
          );
        })}
      </ScrollView>
      <Divider />
      {selected === EMOJI ? (
        <ChatEmoji onSendExpression={onSendExpression} />
      ) : (
        <StickerGalleryList chatStickerGalleryVoList={stickers} onBeforeSend={onBeforeSend} />
      )}
    </View>
  );
}

interface StickerGalleryListProps {
  chatStickerGalleryVoList: Sticker[];
  onBeforeSend: (sticker: Sticker) => void;
}

function StickerGalleryList({ chatStickerGalleryVoList, onBeforeSend }: StickerGalleryListProps) {
  return (
    <View style={styles.stickers}>
      {chatStickerGalleryVoList.map((sticker, place) => (
        <Pressable
          key={place}
          accessibilityRole="button"
          accessibilityLabel={sticker.name}
          style={styles.sticker}
          onPress={() => onBeforeSend(sticker)}
        >
          <Image style={styles.picture} source={{ uri: sticker.url }} contentFit="contain" />
          <Text variant="bodySmall" numberOfLines={1}>
            {sticker.name}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * A sticker takes 84 of the width: a row of 360 holds four (336), and `space-around` spreads the
 * other 24.
 */
const styles = StyleSheet.create({
  tabs: { paddingHorizontal: 8, paddingVertical: 4, gap: 4 },
  tab: { padding: 4, borderRadius: 5 },
  tabPicture: { width: 40, height: 40 },
  stickers: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-around",
    paddingVertical: 8,
    rowGap: 8,
  },
  sticker: { width: 84, alignItems: "center" },
  picture: { width: 65, height: 65 },
});
