/*
 * Shows attachments side by side, one window wide each, with a row of dots on top. The current
 * page belongs to the parent: scrolling reports a new one through `onPage`, and the `page` that
 * comes back decides which attachments are mounted, which video may play and which dot is lit.
 */
import { useState } from "react";
import { FlatList, StyleSheet, useWindowDimensions, View } from "react-native";
import { useTheme } from "react-native-paper";

import type { Attachment } from "./attachment";
import { getFileType } from "./fileTypes";
import { fitImageWidthAndHeightScreen } from "./fitImage";
import { ImageShow } from "./ImageShow";
import { Poster } from "./Poster";

interface AttachmentSwiperProps {
  attachments: Attachment[];
  /**
   * Counted from 0, as an index into `attachments`.
   */
  page: number;
  onPage: (page: number) => void;
  /**
   * Reaches a video only on the current page, as its neighbours show a poster instead.
   */
  videoIsPlaying?: boolean;
  videoIsMuted?: boolean;
  isPrivate?: boolean;
}

/** One attachment a page, over the whole window. */
export function AttachmentSwiper(props: AttachmentSwiperProps) {
  const { attachments, page, onPage, videoIsPlaying, videoIsMuted, isPrivate } = props;
  const { colors } = useTheme();
  const { width, height } = useWindowDimensions();
  // Kept from the first render, so the list's starting place stays the same while `page` follows
  // the finger. The fixed page width in `getItemLayout` lets the list open there without measuring
  // the pages before it.
  const [firstPage] = useState(page);

  return (
    <View style={{ width, height }}>
      <FlatList
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        data={attachments}
        keyExtractor={(_, index) => String(index)}
        initialScrollIndex={firstPage}
        getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          // The page changes halfway: at a width of 400, an offset of 190 gives 0 and one of 250
          // gives 1.
          const reached = Math.round(nativeEvent.contentOffset.x / width);
          // Scroll events come many times per swipe, so only a change is reported. Pulling past
          // either end can round to -1 or to the length, where there is no attachment.
          if (reached !== page && attachments[reached]) onPage(reached);
        }}
        extraData={page}
        renderItem={({ item, index }) => (
          <View style={[styles.page, { width, height, backgroundColor: colors.background }]}>
            {/* Whole pictures are large: the next ones are ready, the others not in memory. */}
            {Math.abs(index - page) <= 1 && (
              <View
                style={fitImageWidthAndHeightScreen(
                  item.width || undefined,
                  item.height || undefined,
                )}
              >
                {/* Only one video may be heard. */}
                {getFileType(item.url) === "MEDIA" && index !== page ? (
                  <Poster posterUrl={item.urlMiddle} blurHash={item.blurHash} />
                ) : (
                  <ImageShow
                    imageUrl={item.url}
                    resizeMode="contain"
                    imageType={getFileType(item.url)}
                    blurHash={item.blurHash}
                    videoIsPlaying={videoIsPlaying}
                    videoIsMuted={videoIsMuted}
                    isPrivate={isPrivate}
                  />
                )}
              </View>
            )}
          </View>
        )}
      />
      <View pointerEvents="none" style={styles.dots}>
        {attachments.length > 1 &&
          attachments.map((_, index) => (
            <View
              key={index}
              style={[
                styles.dot,
                { backgroundColor: index === page ? colors.primary : colors.outlineVariant },
              ]}
            />
          ))}
      </View>
    </View>
  );
}

/**
 * The dots lie over the pages and wrap onto further lines when there are many.
 */
const styles = StyleSheet.create({
  page: { alignItems: "center", justifyContent: "center" },
  dots: {
    position: "absolute",
    bottom: 24,
    left: 24,
    right: 24,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: 8,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
