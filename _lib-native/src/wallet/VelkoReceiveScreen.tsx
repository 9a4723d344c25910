/*
 * Shows a full-screen picture on which a member collects coins, with a way to close it and a link
 * to the point records. `VelkoReceive` takes the `memberId` from the route and passes it down; the
 * inner component asks whether there is something to collect and sends the request.
 */
import { useRoute } from "@react-navigation/native";
import { Image } from "expo-image";
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from "react-native";

import { CloseCircle } from "../components/CloseCircle";
import { RequireLogin } from "../guards/RequireLogin";
import { message } from "../i18n/texts";
import { getNativeImages } from "../images/nativeImages";
import { getScale } from "../media/fitImage";
import { goBack, navigate } from "../navigation/navigationRef";
import { addToast } from "../toast/toast";
import { useCanReceiveNewUserRegister, useReceiveVelko } from "./rechargeRequests";

export function VelkoReceiveScreen() {
  return (
    <RequireLogin>
      <VelkoReceive />
    </RequireLogin>
  );
}

export default VelkoReceiveScreen;

/** Where a newcomer collects the first coins. */
export function VelkoReceive() {
  // A route opened without params gives undefined, which is passed on to `useReceiveVelko` as it
  // is.
  const { memberId } = (useRoute().params ?? {}) as { memberId?: string };

  return (
    <View style={styles.page}>
      <Image
        source={getNativeImages()?.velkoReceiveImage}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <CloseCircle size={scaled(45)} iconColor={LIGHT} style={styles.close} onPress={goBack} />
      <VelkoReceiveContext memberId={memberId} />
    </View>
  );
}

function VelkoReceiveContext({ memberId }: { memberId?: string }) {
  const { height } = useWindowDimensions();
  // The button needs `canReceive` to be exactly true, so it isn't there before an answer has come.
  const { data } = useCanReceiveNewUserRegister();
  // While `collecting`, a press only shows a toast and sends no second request. The button is
  // therefore marked with `aria-disabled` but not `disabled`, which would swallow the press and
  // the toast with it.
  const [collect, collecting] = useReceiveVelko(memberId);

  return (
    <View style={[styles.content, { paddingTop: height / 8 }]}>
      <Text style={styles.greeting}>{message("2hAwrL")}</Text>
      {data?.payload?.canReceive === true ? (
        <Pressable
          accessibilityRole="button"
          aria-disabled={collecting}
          style={[styles.button, collecting && styles.busy]}
          onPress={() => (collecting ? addToast("正在领取中...") : void collect())}
        >
          <Text adjustsFontSizeToFit numberOfLines={1} style={styles.buttonText}>
            {message("+YpCZw")}
          </Text>
        </Pressable>
      ) : (
        <Text style={styles.collected}>{message("TxuTss")}</Text>
      )}
      <Pressable
        accessibilityRole="button"
        style={styles.link}
        onPress={() => navigate("UserPointList")}
      >
        <Text style={styles.linkText}>{message("xf5qOw")}</Text>
      </Pressable>
    </View>
  );
}

/**
 * This and `LIGHT` must stand above `styles`, which uses them as the module loads. The sizes there
 * are thus worked out once, while the close button's is worked out on each render. With a scale of
 * 1.2 the button is 96 wide and high with a radius of 48: width, height and radius must go through
 * the same scale for it to stay a circle.
 */
const scaled = (length: number) => length * getScale(375);
const LIGHT = "#FFF0CF";

// The picture is red in every scheme, and so are the letters on it.
const styles = StyleSheet.create({
  page: { flex: 1 },
  close: { position: "absolute", top: 20, right: 8, margin: 0, zIndex: 1 },
  content: { alignItems: "center", paddingHorizontal: 24 },
  greeting: {
    color: LIGHT,
    fontSize: scaled(35),
    lineHeight: scaled(52),
    fontWeight: "700",
    textAlign: "center",
  },
  button: {
    width: scaled(80),
    height: scaled(80),
    marginTop: scaled(130),
    borderRadius: scaled(40),
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#F1C048",
  },
  busy: { opacity: 0.6 },
  buttonText: { color: "#5B4300", fontSize: scaled(50), fontWeight: "700" },
  collected: { marginTop: scaled(150), color: LIGHT, fontSize: scaled(20) },
  link: { marginTop: scaled(20), minHeight: 44, justifyContent: "center" },
  linkText: { color: LIGHT, fontSize: scaled(12), textDecorationLine: "underline" },
});
