/*
 * Runs the daily check-in for coins, with banners for verification and for inviting friends.
 * useSigninInfo supplies the terms that CheckInCard shows, and checkIn writes the day and
 * refreshes terms and coins. A member without authStatus is first asked by VerifyFirst, from where
 * checking in is still possible. The dialogs hang on the one state open, so one replaces another
 * and two never show together.
 */
import {
  coinRecords,
  message,
  navigate,
  refreshCoins,
  strings,
  useBackOrNewDay,
  useThisVisit,
  useWrite,
} from "lib-native";
import { useState } from "react";
import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { accountPictures } from "../../../../assets/account";
import { getHeightDp, getWidthDp, Loading } from "../../../components";
import { UnderWay } from "../../../components/UnderWay";
import { useVerification } from "../../credit/verification/useVerification";
import { useMemberSpreadPeriod } from "../memberSpreadPeriod";
import { CheckInCard } from "./CheckInCard";
import { invitationBanner } from "./invitationBanner";
import { CheckedOverlay, SuccessOverlay } from "./overlays";
import { refreshSigninInfo, toSign, useSigninInfo } from "./signinInfo";
import { VerifyFirst } from "./VerifyFirst";

/** Coins for coming back every day. */
export function SigninPage() {
  const { bottom } = useSafeAreaInsets();
  const { terms, onRetry } = useThisVisit(useSigninInfo());
  // Only undefined keeps the loading view up; a null answer goes on as an empty record, whose
  // absent authStatus leads a press to VerifyFirst.
  const info = terms ?? {};
  const [verify, waits] = useVerification();
  const [open, setOpen] = useState<"verify" | "share" | "success">();
  const close = () => setOpen(undefined);

  const [checkIn, checking] = useWrite("check-in", () => ({
    send: toSign,
    // Both belong to one check-in: the terms turn the button to sharing and bring signPoints for
    // the success overlay, while the coins change with them.
    changes: () => Promise.all([refreshSigninInfo(), refreshCoins()]),
    records: coinRecords,
    spent: () => undefined,
    done: () => message("FKKKZn"),
    next: () => setOpen("success"),
    // The page then says how much it was.
    waits: true,
  }));
  // Takes close along with the refresh, as a dialog left open would speak of the terms before it.
  useBackOrNewDay(refreshSigninInfo, checking, close);

  // Must stay below the hooks, which React needs in the same order in each render.
  if (terms === undefined) return <Loading onRetry={onRetry} />;
  return (
    <View style={styles.page}>
      <UnderWay visible={waits} />
      <Image source={accountPictures.signin_ground} style={styles.ground} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom + 16 }}
      >
        <Image source={accountPictures.signin_header} style={styles.header} />
        <View style={styles.column}>
          <CheckInCard
            info={info}
            busy={checking}
            onCheckIn={() => (info.authStatus ? void checkIn() : setOpen("verify"))}
            onShare={() => setOpen("share")}
          />
          <Banner
            picture={accountPictures.signin_verify_ad}
            label={message("i7BZer")}
            onPress={verify}
          />
          <InvitationBanner />
        </View>
      </ScrollView>
      <VerifyFirst
        visible={open === "verify"}
        onClose={close}
        onCheckIn={() => {
          // Closing comes first and leaves open free for "success", which checkIn sets when it is
          // through.
          close();
          void checkIn();
        }}
        onVerify={() => {
          close();
          verify();
        }}
      />
      {open === "share" && <CheckedOverlay onClose={close} />}
      {open === "success" && <SuccessOverlay coins={info.signPoints} onClose={close} />}
    </View>
  );
}

/**
 * Shows nothing until the period has answered. An answer without payload still gives a banner, as
 * invitationBanner then picks a picture for an undefined amount.
 */
function InvitationBanner() {
  const { data } = useMemberSpreadPeriod();

  if (!data) return null;
  return (
    <Banner
      picture={invitationBanner(data.payload?.awardAmount)}
      label={strings("user_invite")}
      onPress={() => navigate("ActivePage", { spreadShareFlag: "shareSign" })}
    />
  );
}

interface BannerProps {
  picture: (typeof accountPictures)["signin_verify_ad"];
  label: string;
  onPress: () => void;
}

function Banner({ picture, label, onPress }: BannerProps) {
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
      <Image source={picture} style={styles.banner} />
    </Pressable>
  );
}

/**
 * Read once for the module; header and banners do not follow a later change of the window.
 */
const width = getWidthDp();

/**
 * The banner repeats the column's 95% as a number because its height follows from it: at 400 wide,
 * 380 by about 102.5. The ground lies outside the ScrollView and stays put, while the header
 * scrolls along behind the column.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: "#C8483A" },
  ground: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
  header: {
    position: "absolute",
    top: 60,
    width,
    height: getHeightDp(798, 1125),
  },
  column: { alignSelf: "center", width: "95%", marginTop: 110, gap: 12 },
  banner: { width: 0.95 * width, height: (0.95 * width * 96) / 356, borderRadius: 10 },
});
