import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { Surface, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { FormScroll, LoadingPage } from "lib-native";

import { accountPictures } from "../../../../assets/account";
import { scalePx2dp } from "../../../components";

interface AccountPageProps {
  /** Room between the header and the card. */
  top: number;
  /** A request is under way; the form stays readable under its sign. */
  busy?: boolean;
  logo?: boolean;
  children: ReactNode;
}

/** The ground of the forms that ask who somebody is: one card on the app's colour. */
export function AccountPage({ top, busy = false, logo = false, children }: AccountPageProps) {
  const { colors, dark } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const tint = { backgroundColor: dark ? "#F1C0480D" : "#FFFFFF0F" };
  const ground = { backgroundColor: dark ? colors.background : colors.primary };

  return (
    <View style={[styles.page, ground]}>
      <View style={[styles.circle, styles.upper, tint]} />
      <View style={[styles.circle, styles.lower, tint]} />
      <FormScroll
        contentContainerStyle={{ paddingTop: scalePx2dp(top), paddingBottom: bottom + 24 }}
      >
        <Surface elevation={dark ? 2 : 1} style={[styles.card, !dark && styles.white]}>
          {logo && <Image source={accountPictures.logo} style={styles.logo} />}
          {children}
          {busy && (
            <View pointerEvents="none" style={styles.busy}>
              <LoadingPage />
            </View>
          )}
        </Surface>
      </FormScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  circle: { position: "absolute", borderRadius: 200 },
  upper: { width: 260, height: 260, top: -90, right: -80 },
  lower: { width: 340, height: 340, bottom: -120, left: -130 },
  card: {
    marginHorizontal: scalePx2dp(16),
    paddingVertical: 24,
    // What a field asks for has to fit on a small phone.
    paddingHorizontal: scalePx2dp(20),
    gap: 16,
    borderRadius: 16,
  },
  white: { backgroundColor: "#FFFFFF" },
  logo: { width: 72, height: 72, alignSelf: "center" },
  busy: { ...StyleSheet.absoluteFill },
});
