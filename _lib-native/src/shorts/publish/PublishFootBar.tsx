/*
 * Holds the one button that starts publishing and then becomes the display of its progress. The
 * status comes from the parent and the percentage from the shared upload progress, so the two can
 * move independently. When the progress crosses the threshold during an upload, the bar reports
 * "publishing" upwards, and the parent decides whether to take it over.
 */
import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { ProgressRing } from "../../chat/video/ProgressRing";
import { Button } from "../../components/Button";
import { message, type MessageId } from "../../i18n/texts";
import { useUploadProgress } from "../chunkUploadWithProgress";
import type { PublishStatus } from "./usePublishing";

interface PublishFootBarProps {
  publishStatus: PublishStatus;
  publishStatusCallback: (status: PublishStatus) => void;
  onSubmit: () => void;
}

/**
 * The Record type makes the compiler demand a text for each status. A failed upload keeps the text
 * of the pending state.
 */
const labels: Record<PublishStatus, MessageId> = {
  publishPending: "gf+7+v",
  uploading: "M4eKIp",
  uploadError: "gf+7+v",
  publishing: "hM4M8+",
  published: "e8cksn",
};

/** So far an upload alone brings the ring; the rest is the server's word. */
const UPLOADED = 90;

/** Publishes, and shows how far that is. */
export function PublishFootBar(props: PublishFootBarProps) {
  const { publishStatus, publishStatusCallback, onSubmit } = props;
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const progress = useUploadProgress();
  const isPending = publishStatus === "publishPending";
  // This is a cap, not a scale: a progress of 60 shows 60, and one of 100 shows 90 until the
  // status is "published", when it shows 100.
  const shown = Math.min(progress, publishStatus === "published" ? 100 : UPLOADED);

  // An effect event calls the callback of the latest render without being a dependency, so a new
  // function from the parent does not run the effect again.
  const tellUploaded = useEffectEvent(() => publishStatusCallback("publishing"));
  // The effect hangs on this flag and not on the progress itself: 90, 91 and 92 all leave it true,
  // so one upload reports once instead of at each step.
  const isUploaded = publishStatus === "uploading" && progress >= UPLOADED;
  useEffect(() => {
    if (isUploaded) tellUploaded();
  }, [isUploaded]);

  // The ring takes a fraction and the text a percentage, so 45 is drawn as 0.45 and written as
  // 45%.
  const ring = () => (
    <View style={styles.ring}>
      <ProgressRing radius={20} stroke={5} part={shown / 100} />
      <Text style={styles.percent}>{shown}%</Text>
    </View>
  );

  return (
    <View
      style={[
        styles.bar,
        {
          paddingBottom: 12 + bottom,
          backgroundColor: colors.background,
          borderTopColor: colors.surfaceVariant,
        },
      ]}
    >
      <Button
        mode="contained"
        disabled={!isPending}
        contentStyle={styles.button}
        icon={isPending ? "progress-upload" : publishStatus === "uploadError" ? undefined : ring}
        onPress={onSubmit}
      >
        {message(labels[publishStatus])}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: "flex-end",
    paddingHorizontal: 16,
    paddingTop: 12,
    borderTopWidth: 1,
  },
  button: { paddingHorizontal: 8 },
  ring: { width: 40, height: 40, alignItems: "center", justifyContent: "center" },
  percent: { fontSize: 9, lineHeight: 12, fontWeight: "bold" },
});
