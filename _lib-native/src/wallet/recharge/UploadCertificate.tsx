import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "react-native-paper";

import { Spinner } from "../../components/Spinner";
import { message } from "../../i18n/texts";
import type { Attachment } from "../../media/attachment";
import { chunkUpload } from "../../media/chunkUpload";
import { getFileType, UploadFileTypeImage } from "../../media/fileTypes";
import { getScale } from "../../media/fitImage";
import { ImageFullScreen } from "../../media/ImageFullScreen";
import { onePicture } from "../../media/onePicture";
import {
  pickFromLibrary,
  readLibraryPermission,
  requestLibraryPermission,
  type PickedMedia,
} from "../../platform/picker";
import { useOnePress } from "../../press/onePress";
import { addToast } from "../../toast/toast";
import { onMemberLeft } from "../../user/currentUser";

interface UploadCertificateProps {
  sys: string;
  business: string;
  /** Hands in what was uploaded; until it has settled, nothing else can be begun. */
  callBackSaveCertificate: (proof: Attachment) => Promise<unknown>;
}

/** A picture on the phone, as the viewer takes it. */
const shownAs = ({ uri, width, height }: PickedMedia): Attachment => ({
  id: uri,
  url: uri,
  urlBig: uri,
  urlMiddle: uri,
  urlSmall: uri,
  width,
  height,
  type: UploadFileTypeImage,
});

/** Where the proof of a bank transfer is taken or chosen, looked at and sent. */
export function UploadCertificate(props: UploadCertificateProps) {
  const { sys, business, callBackSaveCertificate } = props;
  const [picked, setPicked] = useState<PickedMedia>();
  const [run, busy] = useOnePress((step: () => Promise<unknown>) => step());
  const picture = picked && shownAs(picked);
  // The next member must not be paid for this one's transfer, nor for one that is still uploading.
  const membersBefore = useRef(0);
  // Whoever tries again after a lost answer hands in the same slip, not a second one to be credited.
  const uploaded = useRef<{ slip: PickedMedia; proof: Attachment }>(undefined);
  useEffect(
    () =>
      onMemberLeft(() => {
        membersBefore.current += 1;
        setPicked(undefined);
      }),
    [],
  );

  // A browser opens no album any more when the picker's script comes seconds after the press.
  const [isPickerThere, setPickerThere] = useState(false);
  useEffect(() => {
    const open = () => setPickerThere(true);
    readLibraryPermission().then(open, open);
  }, []);

  const openCamera = async () => {
    const taken = await onePicture("camera");
    if (taken) setPicked(taken);
  };

  const openAlbum = async () => {
    if ((await requestLibraryPermission()) !== "granted") return addToast(message("XeRBb2"));
    const [chosen] = await pickFromLibrary(["images", "videos"]);
    if (chosen && getFileType(chosen.uri) === UploadFileTypeImage) setPicked(chosen);
  };

  const send = async () => {
    if (!picked) return addToast(message("YxRp47"));
    const before = membersBefore.current;
    const former = uploaded.current?.slip === picked ? uploaded.current.proof : undefined;
    const proof = former ?? (await chunkUpload(sys, business, picked).catch(() => undefined));
    // Without the address of an upload there is nothing to hand in.
    if (!proof?.url || before !== membersBefore.current) return;
    uploaded.current = { slip: picked, proof };
    await callBackSaveCertificate(proof);
  };

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Button
          icon="camera"
          mode="contained-tonal"
          disabled={busy || !isPickerThere}
          contentStyle={styles.button}
          style={styles.half}
          onPress={() => void run(openCamera)}
        >
          {message("uRT8Oa")}
        </Button>
        <Button
          icon="image"
          mode="contained-tonal"
          disabled={busy || !isPickerThere}
          contentStyle={styles.button}
          style={styles.half}
          onPress={() => void run(openAlbum)}
        >
          {message("RHzF7A")}
        </Button>
      </View>
      {picture && (
        <ImageFullScreen
          attachments={[picture]}
          attachment={picture}
          pageImageWidth={side}
          pageImageHeight={side}
        />
      )}
      {busy ? (
        <Spinner size="large" style={styles.spinner} />
      ) : (
        <Button
          mode="contained"
          contentStyle={styles.button}
          style={styles.wide}
          onPress={() => void run(send)}
        >
          {message("6H8bME")}
        </Button>
      )}
    </View>
  );
}

const side = 315 * getScale(375);

const styles = StyleSheet.create({
  block: { alignItems: "center", gap: 12 },
  row: { alignSelf: "stretch", flexDirection: "row", gap: 12 },
  half: { flex: 1 },
  wide: { alignSelf: "stretch" },
  button: { height: 48 },
  spinner: { height: 48 },
});
