import { useState } from "react";
import { Pressable, StyleSheet } from "react-native";

import { ownText } from "../i18n/ownTexts";
import type { Attachment } from "./attachment";
import { AttachmentSwiper } from "./AttachmentSwiper";
import { getFileType } from "./fileTypes";
import { ImageShow } from "./ImageShow";
import { useDownload, ViewerButtons, ViewerWindow } from "./ViewerWindow";

interface ImageFullScreenProps {
  attachments: Attachment[];
  /** The one that the tile shows. */
  attachment: Attachment;
  pageImageWidth?: number;
  pageImageHeight?: number;
  /** "middle" shows the whole picture in the tile; otherwise it fills the tile. */
  imageSize?: string;
  /** In a carousel there is no gap above. */
  carouselFlag?: boolean;
  videoIsPlaying?: boolean;
  videoIsMuted?: boolean;
  /** A paper or a slip: nothing of it stays on the phone. */
  isPrivate?: boolean;
}

/** The page that is open, which follows the tile's place in the list whenever that changes. */
function usePage(attachments: Attachment[], attachment: Attachment) {
  const found = attachments.findIndex(({ id }) => String(id) === String(attachment.id));
  const place = Math.max(found, 0);
  const [state, setState] = useState({ place, page: place });
  if (state.place !== place) setState({ place, page: place });
  return [state.page, (page: number) => setState({ place, page })] as const;
}

/** A tile of one attachment; a press opens them all over the whole window, to swipe through. */
export function ImageFullScreen(props: ImageFullScreenProps) {
  const { attachments, attachment, pageImageWidth, pageImageHeight } = props;
  const { imageSize, carouselFlag, videoIsPlaying, videoIsMuted, isPrivate } = props;
  const [open, setOpen] = useState(false);
  const [page, setPage] = usePage(attachments, attachment);
  const [downloading, download] = useDownload();
  const isVideo = getFileType(attachment.url) === "MEDIA";

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={ownText(isVideo ? "playVideo" : "viewPicture")}
        onPress={() => setOpen(true)}
        style={[
          styles.tile,
          { width: pageImageWidth, height: pageImageHeight },
          carouselFlag && styles.inCarousel,
        ]}
      >
        <ImageShow
          imageUrl={attachment.blurHash ? attachment.urlBig : attachment.url}
          resizeMode={imageSize === "middle" ? "contain" : "cover"}
          blurHash={attachment.blurHash}
          posterUrl={attachment.urlMiddle}
          imageType="IMAGE"
          showPlayIcon={isVideo}
          isPrivate={isPrivate}
        />
      </Pressable>
      <ViewerWindow visible={open}>
        <AttachmentSwiper
          attachments={attachments}
          page={page}
          onPage={setPage}
          videoIsPlaying={videoIsPlaying}
          videoIsMuted={videoIsMuted}
          isPrivate={isPrivate}
        />
        <ViewerButtons
          downloading={downloading}
          onDownload={() => download(attachments[page]?.url)}
          onClose={() => setOpen(false)}
        />
      </ViewerWindow>
    </>
  );
}

const styles = StyleSheet.create({
  tile: { margin: 1, marginTop: 10, alignItems: "center", justifyContent: "center" },
  inCarousel: { marginTop: 0 },
});
