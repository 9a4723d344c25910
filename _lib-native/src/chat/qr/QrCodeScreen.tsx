/*
 * Fetches a key for a person or group, turns it into text and then into a picture, and offers to
 * save that or to send it on. The screen reads the route and leaves the rest to the view, whose
 * effect runs again with each new try. Until there is a picture, the loading page stands in, with
 * whatever useRetry returns as its way to try again.
 */
import { useRoute } from "@react-navigation/native";
import { Image } from "expo-image";
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";

import { Button } from "../../components/Button";
import { LoadingPage } from "../../components/LoadingPage";
import { message } from "../../i18n/texts";
import { qrGenerate } from "../../messenger/groups/qrKeys";
import { navigate } from "../../navigation/navigationRef";
import { useLeaveWithMember } from "../../user/useLeaveWithMember";
import { useRetry } from "../../visit/useRetry";
import { codePicture } from "./codePicture";
import { codeText } from "./codeText";
import { saveCode } from "./saveCode";

/**
 * Maps the route's `jumpScreen` to the type sent with the request for a key; useCodeTarget tells
 * the same two words apart when a code is read.
 */
const types = { GroupRoster: "group-code", PersonalCode: "roster-code" } as const;

interface QrCodeViewProps {
  /** Chat id of the person or group. */
  id?: string;
  jumpScreen?: keyof typeof types;
}

export function QrCodeScreen() {
  const { id, jumpScreen } = (useRoute().params ?? {}) as QrCodeViewProps;
  // The next member must not hand out the former one's code.
  useLeaveWithMember();
  // The key discards the picture and the count of tries when the route turns to another person or
  // group, so no former code stays up.
  return <QrCodeView key={`${jumpScreen} ${id}`} id={id} jumpScreen={jumpScreen} />;
}

export default QrCodeScreen;

/** The code of a person or a group, to be scanned, saved or sent on as a card. */
export function QrCodeView({ id, jumpScreen }: QrCodeViewProps) {
  const [picture, setPicture] = useState<string>();
  const [tries, setTries] = useState(0);
  // Holds the number of the try that failed, and starts at -1 because tries start at 0. When try 0
  // fails, both are 0 and the error shows; a retry makes tries 1, which clears the error without a
  // further reset.
  const [failed, setFailed] = useState(-1);
  const type = jumpScreen && types[jumpScreen];
  const isGroup = jumpScreen === "GroupRoster";

  useEffect(() => {
    // Without an id or a known type nothing is requested, and the loading page stays.
    if (!id || !type) return;
    let isWanted = true;
    const make = async () => {
      const reply = await qrGenerate(id, type).catch(() => undefined);
      // An answer that arrives after the screen has gone, or after a newer try has begun, is
      // ignored.
      if (!isWanted) return;
      const key = reply?.payload?.qrKey;
      if (key) setPicture(codePicture(codeText(key)));
      else setFailed(tries);
    };
    void make();
    return () => {
      isWanted = false;
    };
  }, [id, type, tries]);

  const onRetry = useRetry({
    data: picture,
    isError: failed === tries,
    refetch: () => setTries(tries + 1),
  });

  if (!picture) return <LoadingPage onRetry={onRetry} />;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Image
        source={{ uri: `data:image/png;base64,${picture}` }}
        accessibilityLabel={message("YSHObh")}
        style={styles.code}
      />
      <Button mode="contained" style={styles.button} onPress={() => void saveCode(picture)}>
        {message("jBG25x")}
      </Button>
      <Button
        mode="contained"
        style={styles.button}
        onPress={() => navigate("GroupRoster", { id, type: isGroup ? "G" : "P" })}
      >
        {message(isGroup ? "2ZmHJY" : "i78iGa")}
      </Button>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 16, padding: 24 },
  code: { width: 260, height: 260, borderRadius: 12 },
  button: { width: 200 },
});
