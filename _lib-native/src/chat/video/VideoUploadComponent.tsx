import { useEffect, useRef, useState } from "react";

import type { Attachment } from "../../media/attachment";
import { chunkUpload } from "../../media/chunkUpload";
import { FilmingGate } from "./FilmingGate";
import { Recorder } from "./Recorder";

interface VideoUploadProps {
  /** Takes the record of the film once it has been uploaded. */
  recordCallback: (attachment: Attachment) => void;
  onBackPress: () => void;
  /** The friends' circle has its own place on the server, whatever these say. */
  platform?: string;
  business?: string;
}

/** Films for the friends' circle and uploads the film at once. */
export function VideoUploadComponent(props: VideoUploadProps) {
  return (
    <FilmingGate onBackPress={props.onBackPress}>
      <VideoUploadPage isFullScreen {...props} />
    </FilmingGate>
  );
}

export default VideoUploadComponent;

export function VideoUploadPage(props: VideoUploadProps & { isFullScreen: boolean }) {
  const { isFullScreen, recordCallback, onBackPress } = props;
  const [uploading, setUploading] = useState(false);
  /** Ends an upload that nobody waits for any more. */
  const upload = useRef<AbortController>(undefined);
  useEffect(() => () => upload.current?.abort(), []);

  const send = async (uri: string, done: () => void) => {
    const own = new AbortController();
    upload.current = own;
    setUploading(true);
    const file = { type: "video", fileName: uri.slice(uri.lastIndexOf("/") + 1), uri };
    const attachment = await chunkUpload("nabri", "friendsCircle", file, {
      signal: own.signal,
    }).catch(() => undefined);
    if (own.signal.aborted) return;
    setUploading(false);
    if (!attachment) return;
    done();
    recordCallback(attachment);
  };

  return (
    <Recorder
      isFullScreen={isFullScreen}
      isSending={uploading}
      onBackPress={onBackPress}
      onDiscard={() => {
        upload.current?.abort();
        setUploading(false);
      }}
      onSend={(uri, done) => void send(uri, done)}
    />
  );
}
