/*
 * Shows a video's tile and, after a press, a window with the player and the buttons to save and
 * close. One flag decides whether the window is visible: the tile sets it and the close button
 * clears it. The download state is held here and not inside the window, so a download that still
 * runs is known when the window opens again.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";

import { ownText } from "../i18n/ownTexts";
import { fitImageWidthAndHeightScreen } from "./fitImage";
import { VideoImageShow } from "./VideoImageShow";
import { VideoPlay } from "./VideoPlay";
import { useDownload, ViewerButtons, ViewerWindow } from "./ViewerWindow";

interface VideoRenderProps {
  url?: string;
  thumbnailUrl?: string;
  blurHash?: string;
  /** Their proportion shapes the player; without them it fills the window. */
  pageImageWidth?: number;
  pageImageHeight?: number;
  videoIsPlaying?: boolean;
  videoIsMuted?: boolean;
}

/** A video's tile; a press plays it over the whole window. */
export function VideoRender(props: VideoRenderProps) {
  // The two flags get no default here: left undefined, they take the defaults of VideoPlay, which
  // are true.
  const { url = "", thumbnailUrl = "", blurHash = "", videoIsPlaying, videoIsMuted } = props;
  const [open, setOpen] = useState(false);
  const [downloading, download] = useDownload();
  // A width or height of 0 becomes undefined, so it counts as unknown and not as a side of the
  // proportion.
  const size = fitImageWidthAndHeightScreen(
    props.pageImageWidth || undefined,
    props.pageImageHeight || undefined,
  );

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={ownText("playVideo")}
        onPress={() => setOpen(true)}
      >
        <VideoImageShow thumbnailUrl={thumbnailUrl} blurHash={blurHash} />
      </Pressable>
      <ViewerWindow visible={open}>
        <View style={size}>
          <VideoPlay
            videoUrl={url}
            resizeMode="contain"
            blurHash={blurHash}
            posterUrl={thumbnailUrl}
            videoAutoPlayed={videoIsPlaying}
            videoMuted={videoIsMuted}
          />
          <ViewerButtons
            downloading={downloading}
            onDownload={() => download(url)}
            onClose={() => setOpen(false)}
          />
        </View>
      </ViewerWindow>
    </>
  );
}
