/*
 * Leads through a report in two steps, with `Type` for the reason and `Info` for the details, and
 * lays a full view of a picture or video over either. The chosen reason is kept here, above both
 * steps, so it is still marked when `Info` goes back to `Type`. What `Info` holds itself, its text
 * and evidence, goes when the step changes, since it is then unmounted. Both steps leave by the
 * same `leave`.
 */
import { useRoute } from "@react-navigation/native";
import { Image } from "expo-image";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";

import { Button } from "../../components/Button";
import { NotFoundScreen } from "../../components/NotFoundScreen";
import { ScreenLayer } from "../../dialogs/ScreenLayer";
import { message } from "../../i18n/texts";
import { isRecord } from "../../json/parseJson";
import { VideoRender } from "../../media/VideoRender";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { useLeaveWithMember } from "../../user/useLeaveWithMember";
import type { ExposeOption } from "./exposeRequests";
import Info from "./Info";
import { Type } from "./Type";

/**
 * What `Info` hands up to be shown in full; while one is set, the layer is open.
 */
export interface Preview {
  kind: "IMAGE" | "VIDEO";
  address: string;
}

/** Reports a message: the reason first, then what there is to say about it. */
export function ExposeScreen() {
  // Params may be missing altogether, and the cast proves nothing about their shape, hence the
  // `isRecord` checks before anything is drawn.
  const { option } = (useRoute().params ?? {}) as { option?: ExposeOption };
  const [step, setStep] = useState<"ONE" | "TWO">("ONE");
  const [reason, setReason] = useState("");
  const [shown, setShown] = useState<Preview>();
  const { leave } = useOwnPlace();
  const close = () => setShown(undefined);
  // Stands with the other hooks above the early return, as hooks must run in the same order at
  // each render.
  useLeaveWithMember();

  // A link can name no message.
  if (!isRecord(option) || !isRecord(option.message)) return <NotFoundScreen />;
  return (
    <SafeAreaView edges={["right", "bottom", "left"]} style={styles.screen}>
      {step === "ONE" ? (
        <Type selected={reason} setValue={setReason} setStep={setStep} goBack={leave} />
      ) : (
        <Info
          exposeType={reason}
          option={option}
          setStep={setStep}
          goBack={leave}
          preview={setShown}
        />
      )}
      <ScreenLayer visible={!!shown} onClose={close}>
        <View style={styles.preview}>
          {shown?.kind === "IMAGE" && (
            <Image source={{ uri: shown.address }} contentFit="contain" style={styles.picture} />
          )}
          {shown?.kind === "VIDEO" && <VideoRender url={shown.address} />}
          <Button mode="contained" onPress={close}>
            {message("GS2Ofk")}
          </Button>
        </View>
      </ScreenLayer>
    </SafeAreaView>
  );
}

export default ExposeScreen;

/**
 * With "box-none" the preview's own area takes no touches, while the picture, the player and the
 * button in it still do.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  preview: {
    width: "100%",
    height: "100%",
    alignItems: "center",
    justifyContent: "center",
    gap: 16,
    padding: 24,
    pointerEvents: "box-none",
  },
  picture: { alignSelf: "stretch", flex: 1 },
});
