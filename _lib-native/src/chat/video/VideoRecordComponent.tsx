import { FilmingGate } from "./FilmingGate";
import { Recorder } from "./Recorder";

interface VideoRecordProps {
  /** Takes the address of the film that the person sends. */
  recordCallback: (uri: string) => void;
  /** The person wants to leave the recorder. */
  onBackPress: () => void;
}

/** Films up to a minute for a chat, once it may. */
export function VideoRecordComponent(props: VideoRecordProps) {
  return (
    <FilmingGate onBackPress={props.onBackPress}>
      <VideoRecordPage isFullScreen {...props} />
    </FilmingGate>
  );
}

export default VideoRecordComponent;

export const VideoRecordPage = (props: VideoRecordProps & { isFullScreen: boolean }) => (
  <Recorder
    isFullScreen={props.isFullScreen}
    showsProgress
    onBackPress={props.onBackPress}
    onSend={(uri, done) => {
      done();
      props.recordCallback(uri);
    }}
  />
);
