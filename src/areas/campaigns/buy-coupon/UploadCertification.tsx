/*
 * Offers a button for the camera and one for stored pictures, and shows the picture that results.
 * All state lives in the slip passed in: the buttons call its functions, and its picture and
 * uploading flag come back as new props. While an upload runs, both buttons are disabled and a
 * spinner shows.
 */
import { Button, ImageFullScreen, message, Spinner } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import type { Slip } from "../../../components/slip/useSlip";

/** Where the proof of the transfer is taken or chosen, and looked at. */
export function UploadCertification({ slip }: { slip: Slip }) {
  const { colors } = useTheme<MD3Theme>();
  const { picture, uploading } = slip;
  // The viewer takes attachment objects, so the one picture string serves as id and as both
  // addresses. Without a picture there is no preview.
  const shown = picture && { id: picture, url: picture, urlBig: picture, type: "IMAGE" };

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Button
          icon="camera"
          mode="contained"
          disabled={uploading}
          style={styles.half}
          onPress={slip.takePicture}
        >
          {message("uRT8Oa")}
        </Button>
        <Button
          icon="image"
          mode="contained"
          disabled={uploading}
          style={styles.half}
          onPress={slip.chooseImages}
        >
          {message("RHzF7A")}
        </Button>
      </View>
      <Text variant="bodySmall" style={{ color: colors.error }}>
        {message("VK5lAD")}
      </Text>
      {uploading && <Spinner />}
      {shown && (
        <ImageFullScreen
          attachments={[shown]}
          attachment={shown}
          pageImageWidth={side}
          pageImageHeight={side}
          isPrivate
        />
      )}
    </View>
  );
}

/**
 * Read only at render time, so it may stand below the component.
 */
const side = 300;

const styles = StyleSheet.create({
  block: { alignItems: "center", gap: 12 },
  row: { alignSelf: "stretch", flexDirection: "row", gap: 12 },
  half: { flex: 1 },
});
