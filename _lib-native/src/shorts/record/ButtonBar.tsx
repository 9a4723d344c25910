/*
 * Turns presses, passing seconds and album choices into steps of the shared short status. The
 * shutter leads from "waiting" to "taking"; a second press, the timer or a chosen file ends the
 * take. None of these opens a page: a hook watches the status and the recording result, and
 * navigates when both are there.
 */
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";

import { cells } from "../../cells/cells";
import { navigate } from "../../navigation/navigationRef";
import {
  afterTake,
  setRecordResultItem,
  setShortStatus,
  setVideoRecordStatus,
  takingConfigAtom,
  thisTake,
  useShortStatus,
  useShortsType,
  useTakingConfig,
  useVideoRecordStatus,
  VIDEO_PREPARE,
  VIDEO_READY,
  VIDEO_RECORD,
  VIDEO_SUCCESS,
} from "../capture";
import { AlbumButton } from "./AlbumButton";
import { ModeButton } from "./ModeButton";
import { RecordingTime } from "./RecordingTime";
import { Shutter } from "./Shutter";
import { SpecialButton } from "./SpecialButton";

/**
 * Each way of ending a take runs through here, and afterTake decides whether editing or publishing
 * follows.
 */
const finish = () => void setShortStatus(afterTake());

/** Counts the seconds of a take and ends it one second after the last. */
function useTakeTimer(isTaking: boolean): number {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    if (!isTaking) return;
    // Read once as the take begins, so a later change of the setting does not move the limit of a
    // running take.
    const { maxVideoDuration } = cells.get(takingConfigAtom);
    // The interval keeps the variables of the render that started it, where seconds stays as it
    // was, so the count needs a variable of its own.
    let counted = 0;
    const timer = setInterval(() => {
      // With a limit of 15, the ticks 1 to 15 are shown and the 16th ends the take.
      if (counted < maxVideoDuration) setSeconds(++counted);
      else finish();
    }, 1000);
    // Runs when the take ends or the bar goes away, so the next take starts from 0.
    return () => {
      clearInterval(timer);
      setSeconds(0);
    };
  }, [isTaking]);
  return seconds;
}

/** Opens the page after the camera's, once for each take, whatever its cells do later. */
function useNextPage(): void {
  const type = useShortsType();
  const status = useShortStatus();
  const recordStatus = useVideoRecordStatus();
  // A take that the screen finds when it opens was left on the way; it begins a new one.
  const isOpened = useRef(thisTake());
  // "publishing" counts only where it directly follows the take. In builds with an edit step, the
  // edit screen opens the publish page itself, and this hook would open it a second time.
  const page =
    status === "editing"
      ? "ShortEdit"
      : status === "publishing" && afterTake() === "publishing"
        ? "ShortPublishPage"
        : undefined;
  // A film has to reach VIDEO_SUCCESS first, since its status may change before the recording is
  // finished. A picture does not wait for that.
  const hasResult = type === "IMAGE" || recordStatus === VIDEO_SUCCESS;

  useEffect(() => {
    if (!page || !hasResult || isOpened.current()) return;
    // Marks this take as opened before navigating. Going back and forth between editing and
    // publishing later changes the page value, but no longer navigates from here.
    isOpened.current = thisTake();
    navigate(page);
  }, [page, hasResult]);
}

/** The shutter, and the way to the album. */
export function ButtonBar() {
  const type = useShortsType();
  const status = useShortStatus();
  const recordStatus = useVideoRecordStatus();
  // The shutter's part is the share of this limit: 5 of 20 seconds give 0.25, and it is held at 1.
  const { maxVideoDuration } = useTakingConfig();
  const isFilm = type === "VIDEO";
  // Between the press and the actual start of the recording the status is already "taking", but
  // this is false, so a quick second press does not end the take.
  const isFilming = isFilm && status === "taking" && recordStatus === VIDEO_RECORD;
  const seconds = useTakeTimer(isFilm && status === "taking");
  useNextPage();

  const pressShutter = () => {
    // Both conditions use the values of this render, so one press either begins a take or ends
    // one.
    if (status === "waiting" && recordStatus === VIDEO_READY) void setShortStatus("taking");
    if (isFilming) finish();
  };

  const takeFromAlbum = (uri: string) => {
    void setRecordResultItem("tempPath", uri);
    // No camera has recorded this film, so the success is set by hand. Without it, useNextPage
    // would go on waiting for a recording.
    if (isFilm) void setVideoRecordStatus(VIDEO_SUCCESS);
    finish();
  };

  return (
    <View pointerEvents="box-none" style={styles.bar}>
      {status === "waiting" && <ModeButton />}
      {isFilming && <RecordingTime recordingSeconds={seconds} maxVideoSeconds={maxVideoDuration} />}
      <View pointerEvents="box-none" style={styles.row}>
        <View style={styles.slot}>
          {/* No step leads to this status yet. */}
          {(status as string) === "published" && <SpecialButton onPress={() => undefined} />}
        </View>
        <View style={styles.slot}>
          <Shutter
            shortsType={type}
            status={status}
            isReady={!isFilm || recordStatus !== VIDEO_PREPARE}
            part={Math.min(seconds / maxVideoDuration, 1)}
            onPress={pressShutter}
          />
        </View>
        <View style={styles.slot}>
          {status === "waiting" && <AlbumButton shortsType={type} onPress={takeFromAlbum} />}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: "absolute", left: 0, right: 0, bottom: 70, height: 120 },
  row: {
    position: "absolute",
    left: 20,
    right: 20,
    bottom: 0,
    height: 90,
    flexDirection: "row",
    alignItems: "center",
  },
  slot: { flex: 1, alignItems: "center", justifyContent: "center" },
});
