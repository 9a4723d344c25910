/*
 * Draws a card for one kind of paper: its label, two buttons that ask for a new photo, and
 * thumbnails of the photos already picked. It keeps no state of its own. A press goes out through
 * onAdd with the source, and the new photo comes back in through the photos prop once the parent's
 * useDocumentPhotos state has changed.
 */
import { Image } from "expo-image";
import { message, Spinner } from "lib-native";
import { StyleSheet, View } from "react-native";
import { IconButton, Text, useTheme, type MD3Theme } from "react-native-paper";

import { scalePx2dp } from "../../../components";
import { isUploading, type useDocumentPhotos } from "./useDocumentPhotos";

interface DocumentRowProps {
  label: string;
  /**
   * KindPhotos is not exported, so the type is read off what the hook's `of` returns and follows
   * it when it changes.
   */
  photos: ReturnType<ReturnType<typeof useDocumentPhotos>["of"]>;
  /**
   * Passes the source and no field, so the parent has to tie the callback to the same field as
   * photos.
   */
  onAdd: (from: "camera" | "library") => void;
}

/** One kind of paper: take or choose a photo of it, and see those that are there. */
export function DocumentRow({ label, photos, onAdd }: DocumentRowProps) {
  const { colors } = useTheme<MD3Theme>();
  // One spinner stands for however many uploads are running: three photos with two on their way
  // still show one. It can sit inside the block for a non-empty list, because an upload in
  // progress is itself an entry there.
  const uploading = isUploading(photos);

  return (
    <View style={[styles.card, { backgroundColor: colors.elevation.level1 }]}>
      <View style={styles.row}>
        <Text variant="titleSmall" style={styles.label}>
          {label}
        </Text>
        <IconButton
          mode="contained-tonal"
          icon="camera"
          size={24}
          style={styles.icon}
          accessibilityLabel={`${message("5cP503")}: ${label}`}
          onPress={() => onAdd("camera")}
        />
        <IconButton
          mode="contained-tonal"
          icon="image-multiple"
          size={24}
          style={styles.icon}
          accessibilityLabel={`${message("RHzF7A")}: ${label}`}
          onPress={() => onAdd("library")}
        />
      </View>
      {photos.photos.length > 0 && (
        <View style={styles.photos}>
          {photos.photos.map(({ key, uri }) => (
            <Image
              key={key}
              source={uri}
              cachePolicy="memory"
              contentFit="cover"
              accessibilityLabel={label}
              style={styles.photo}
            />
          ))}
          {uploading && <Spinner size="large" style={styles.photo} />}
        </View>
      )}
    </View>
  );
}

/**
 * Shared by picture and spinner, so the spinner takes up one tile in the wrapping row.
 */
const side = scalePx2dp(100);

const styles = StyleSheet.create({
  card: { gap: 8, paddingVertical: 4, paddingLeft: 16, paddingRight: 8, borderRadius: 12 },
  row: { flexDirection: "row", alignItems: "center", minHeight: 56 },
  label: { flex: 1 },
  icon: { width: 44, height: 44, margin: 4, borderRadius: 22 },
  photos: { flexDirection: "row", flexWrap: "wrap", gap: 8, paddingBottom: 12 },
  photo: { width: side, height: side, borderRadius: 8 },
});
