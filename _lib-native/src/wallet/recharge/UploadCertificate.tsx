import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";

import { Button } from "../../components/Button";
import { Spinner } from "../../components/Spinner";
import { message } from "../../i18n/texts";
import type { Attachment } from "../../media/attachment";
import { chunkUpload } from "../../media/chunkUpload";
import { getFileType, UploadFileTypeImage } from "../../media/fileTypes";
import { getScale } from "../../media/fitImage";
import { forgetFile } from "../../media/forgetFile";
import { ImageFullScreen } from "../../media/ImageFullScreen";
import { onePicture } from "../../media/onePicture";
import {
  pickFromLibrary,
  readLibraryPermission,
  requestLibraryPermission,
  type PickedMedia,
} from "../../platform/picker";
import { useOnePress } from "../../press/useOnePress";
import { useStillOpen } from "../../press/useStillOpen";
import { addToast } from "../../toast/toast";
import { stillMember } from "../../user/owner";

export interface Certificate {
  slip: PickedMedia;
  /** Once it has been uploaded. */
  url?: string;
}

interface UploadCertificateProps {
  certificate?: Certificate;
  onChange: (next: (now?: Certificate) => Certificate | undefined) => void;
  sys: string;
  business: string;
  /** Hands in what `upload` brings; without an address, it has failed and was told. */
  callBackSaveCertificate: (upload: () => Promise<string | undefined>) => unknown;
  /** A slip is being handed in, maybe since a former visit: nothing else can be begun. */
  isSaving: boolean;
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
  const { certificate, onChange, sys, business, callBackSaveCertificate, isSaving } = props;
  const [pick, picking] = useOnePress((step: () => Promise<unknown>) => step(), {
    takesTime: true,
  });
  const busy = picking || isSaving;
  const picture = certificate && shownAs(certificate.slip);
  const isOpen = useStillOpen();
  const take = (slip: PickedMedia) =>
    isOpen() ? onChange(() => ({ slip })) : forgetFile(slip.uri);

  // A browser opens no album any more when the picker's script comes seconds after the press.
  const [isPickerThere, setPickerThere] = useState(false);
  useEffect(() => {
    const open = () => setPickerThere(true);
    readLibraryPermission().then(open, open);
  }, []);

  const openCamera = async () => {
    const taken = await onePicture("camera");
    if (taken) take(taken);
  };

  const openAlbum = async () => {
    if ((await requestLibraryPermission()) !== "granted") return addToast(message("XeRBb2"));
    const [chosen] = await pickFromLibrary(["images", "videos"]);
    if (!chosen) return;
    if (getFileType(chosen.uri) === UploadFileTypeImage) take(chosen);
    else forgetFile(chosen.uri);
  };

  const send = () => {
    if (!certificate) return addToast(message("YxRp47"));
    const { slip, url } = certificate;
    const isThere = stillMember();
    callBackSaveCertificate(async () => {
      // Whoever tries again after a lost answer hands in the same slip, not a second one to be credited.
      if (url) return url;
      const proof = await chunkUpload(sys, business, slip).catch(() => undefined);
      if (proof?.url) onChange((now) => (now?.slip === slip ? { slip, url: proof.url } : now));
      else if (await isThere()) addToast(message("yigiIN"));
      return proof?.url;
    });
  };

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Button
          icon="camera"
          mode="contained-tonal"
          disabled={busy || !isPickerThere}
          style={styles.half}
          onPress={() => void pick(openCamera)}
        >
          {message("uRT8Oa")}
        </Button>
        <Button
          icon="image"
          mode="contained-tonal"
          disabled={busy || !isPickerThere}
          style={styles.half}
          onPress={() => void pick(openAlbum)}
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
          isPrivate
        />
      )}
      {busy ? (
        <Spinner size="large" style={styles.spinner} />
      ) : (
        <Button mode="contained" style={styles.wide} onPress={send}>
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
  spinner: { height: 48 },
});
