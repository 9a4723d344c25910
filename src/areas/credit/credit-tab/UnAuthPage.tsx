/*
 * Offers the verification to a logged-in member who has not passed it, with a text that fits the
 * state the server reported. The status arrives as a prop and goes back out through verify, while
 * the button spins as long as the opening hook says so. The banners below the card depend on
 * showWithdraw and, for one of them, on the exchange offer that StatusBanner loads itself.
 */
import { Button, message, Separateamount, showWithdraw, type CurrentUser } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { useGround } from "../../../components/useGround";
import { usePanelColor } from "../../account/mine/Panel";
import { useCashCollectionToLimitOrPassDirect } from "../../invitations/exchangeOffer";
import type { AuthStatus } from "../creditQueries";
import { RejectReason } from "../verification/RejectReason";
import { useOpenVerification } from "../verification/useOpenVerification";
import { ImageDisable, ImageUnAuth, RegisterRewardBanner } from "./banners";

interface UnAuthProps {
  authStatus: AuthStatus | "";
  currentUser: CurrentUser;
}

/** The most that a member can get. */
const most = 100_000;

/** The credit tab of a member whose verification has not passed. */
export function UnAuthPage({ authStatus, currentUser }: UnAuthProps) {
  const { colors } = useTheme<MD3Theme>();
  const ground = useGround();
  const panel = usePanelColor();
  // One text serves twice: the opening hook receives it, and the card shows it while the status is
  // AUTH_ING or AGAIN_AUTH.
  const underReview = message("BHON9C");
  // The second argument is true just when the user record holds an id, so an empty record, as the
  // tab passes before the user has loaded, gives false.
  const [verify, opening] = useOpenVerification(underReview, !!currentUser.id);

  return (
    <View style={styles.page}>
      <View style={[styles.band, { backgroundColor: ground }]} />
      <View style={[styles.card, { backgroundColor: panel }]}>
        <Text variant="bodyLarge" style={styles.center}>
          {message("eOEgg/")}(฿)
        </Text>
        <Text variant="displayMedium" style={[styles.amount, { color: colors.primary }]}>
          {Separateamount(most)}
        </Text>
        <Button
          mode="contained"
          loading={opening}
          style={styles.verify}
          onPress={() => void verify(authStatus)}
        >
          {message("vi2fMB")}
        </Button>
        {(authStatus === "AUTH_ING" || authStatus === "AGAIN_AUTH") && (
          <Text style={styles.center}>{underReview}</Text>
        )}
        {authStatus === "REJECT" && (
          <Text style={[styles.center, { color: colors.error }]}>{message("xuYTWQ")}</Text>
        )}
        <RejectReason />
      </View>
      {showWithdraw(currentUser) && (
        <>
          <StatusBanner underReview={authStatus === "AUTH_ING"} />
          <RegisterRewardBanner />
        </>
      )}
    </View>
  );
}

/** Whoever waits for the result can meanwhile spend rewards, unless they buy a result already. */
function StatusBanner({ underReview }: { underReview: boolean }) {
  // Undefined until the offer has loaded, and also when the reply has no payload; both count as no
  // active offer below.
  const offer = useCashCollectionToLimitOrPassDirect().data?.payload;
  // Under review without an active offer gives ImageDisable, which can be pressed. Under review
  // with an active offer, or not under review, gives ImageUnAuth. The picture can therefore change
  // once the offer arrives.
  return underReview && !offer?.active ? <ImageDisable /> : <ImageUnAuth />;
}

/**
 * The card is pulled up over the coloured band: of the band's 96 units of height, 72 lie behind
 * the card and 24 stay visible above it.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 24 },
  band: { height: 96, borderBottomLeftRadius: 24, borderBottomRightRadius: 24 },
  card: {
    gap: 12,
    marginTop: -72,
    marginHorizontal: 16,
    paddingVertical: 24,
    paddingHorizontal: 16,
    borderRadius: 12,
    boxShadow: "0 2px 8px rgba(54, 48, 36, 0.12)",
  },
  center: { textAlign: "center" },
  amount: { textAlign: "center", fontWeight: "700" },
  verify: { width: "90%", alignSelf: "center" },
});
