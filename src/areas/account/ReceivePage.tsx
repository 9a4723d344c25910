/*
 * Shows the shop's current coupon campaign and lets a member take its coupons. `Receive` loads the
 * campaign and does all the sending; `Campaign`, `Header` and `Coupon` only draw what they are
 * given and pass a press back up with the coupon's id. After a coupon is taken the campaign is
 * loaded again, so the new state of the row comes from the server and not from a guess on the
 * phone.
 */
import { Image } from "expo-image";
import { addToast, recordsOf, stillMember, strings, useVisitData } from "lib-native";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Loading, scalePx2dp } from "../../components";
import { dispatchCampain, dispatchCampainReceive } from "../../store/actions/user";
import { legacyStore } from "../../store/legacyStore";
import type { CampaignCoupon, CouponCampaign } from "../../store/memberRecords";

/** The coupons that the shop gives away at present. */
export default function Receive() {
  const { data, failed, retry, refresh } = useVisitData(
    async () => (await legacyStore.dispatch(dispatchCampain())).payload ?? undefined,
    // Only then it is known who has which coupon.
    { asksAfterLogin: true },
  );

  // Each press is sent: the server knows who has which coupon.
  const AddClick = async (couponId: CampaignCoupon["id"]) => {
    // Begun before the request and asked after it, so that neither toast nor refresh follows when
    // the member is no longer there.
    const isThere = stillMember();
    try {
      const { code } = await legacyStore.dispatch(
        dispatchCampainReceive({ couponId, campainId: data?.id }),
      );
      // A refusal ends here, without the toast for success and without a refresh.
      if (code !== 0 || !(await isThere())) return;
      addToast(strings("member_receive_asuccess"));
    } catch {
      // The same check as after a reply, since the member may also have left during a request that
      // failed.
      if (!(await isThere())) return;
      addToast(strings("member_receive_faild"));
    }
    // Reached after a success and after a failure alike: a request may have given the coupon
    // although its reply never came, and only the server can tell.
    await refresh();
  };

  // Loading is drawn as long as there is no campaign, and offers a retry only after a failure. A
  // refresh that keeps `data` leaves the coupons on the screen.
  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return <Campaign campaign={data} onReceive={(id) => void AddClick(id)} />;
}

/**
 * The id travels upwards through `onReceive`, so the parts below need to know nothing of requests.
 */
interface CampaignProps {
  campaign: CouponCampaign;
  onReceive: (id: CampaignCoupon["id"]) => void;
}

/**
 * There are three outcomes. Without `beginDate` only the line that the campaign has ended appears,
 * whatever the flags say. With a date but no `validBegin` the page stays empty. Otherwise header,
 * coupons and rules are drawn, and `validEnd` adds the closing line.
 */
function Campaign({ campaign, onReceive }: CampaignProps) {
  const { bottom } = useSafeAreaInsets();
  const { beginDate, validBegin, validEnd, campainContent } = campaign;
  const over = strings("shop_campain_campain_hadend");
  // A missing `validEnd` counts as still running.
  const isOver = !!validEnd;

  return (
    <ScrollView style={styles.page} contentContainerStyle={{ paddingBottom: bottom + 16 }}>
      {!beginDate ? (
        <Text style={[styles.over, styles.none]}>{over}</Text>
      ) : (
        // One that is still to come shows nothing yet.
        !!validBegin && (
          <>
            <Header campaign={campaign} />
            {recordsOf(campaign.couponJsonVos).map((coupon) => (
              <Coupon
                key={coupon.id}
                coupon={coupon}
                isOver={isOver}
                onReceive={() => onReceive(coupon.id)}
              />
            ))}
            {isOver && <Text style={[styles.over, styles.ended]}>{over}</Text>}
            {!!campainContent && <Text style={styles.rules}>{campainContent}</Text>}
          </>
        )
      )}
    </ScrollView>
  );
}

/**
 * Title and photo are each left out when empty, while the white frame around them stays.
 */
function Header({ campaign: { campainTitle, photoSrc } }: { campaign: CouponCampaign }) {
  return (
    <View style={styles.header}>
      {!!campainTitle && <Text style={styles.title}>{campainTitle}</Text>}
      {!!photoSrc && <Image source={photoSrc} contentFit="cover" style={styles.photo} />}
    </View>
  );
}

/**
 * The keys are the values of `validStatus` that get a text while the campaign runs. Functions
 * again, so that the language is looked up at each draw.
 */
const states = {
  PENDING: () => strings("member_receive_hwleceive"),
  RECEIVED: () => strings("member_receive_yjlreceive"),
  FINISH: () => strings("member_receive_ylweceive"),
};

/**
 * `isOver` belongs to the whole campaign and outweighs the coupon's own state.
 */
interface CouponProps {
  coupon: CampaignCoupon;
  isOver: boolean;
  onReceive: () => void;
}

/** A state that nobody knows is not shown while the campaign runs. */
function Coupon({ coupon, isOver, onReceive }: CouponProps) {
  // A missing status becomes an empty string, which is no key of `states`.
  const { name, descName, validStatus = "" } = coupon;
  // `Object.hasOwn` keeps inherited names out: a plain lookup of `toString` would find a function
  // and draw its result as a state.
  const state = Object.hasOwn(states, validStatus) && states[validStatus as keyof typeof states];
  // Role, press and colour all hang on this one value, so they cannot disagree. A PENDING coupon
  // can be pressed during the campaign, but turns grey and dead once it is over.
  const waits = !isOver && validStatus === "PENDING";
  // `false` when the coupon can be taken; React Native skips such entries in a list of styles.
  const grey = !waits && styles.grey;

  // A status `OTHER` hides the row during the campaign. After the end the row is drawn, since its
  // text then no longer depends on the status.
  if (!isOver && !state) return null;
  return (
    <View style={styles.coupon}>
      <View style={styles.about}>
        <Text style={[styles.value, grey]}>{descName}</Text>
        <Text numberOfLines={2} style={[styles.name, grey]}>
          {name}
        </Text>
      </View>
      <Pressable
        accessibilityRole={waits ? "button" : undefined}
        disabled={!waits}
        style={[styles.state, waits && styles.waits]}
        onPress={onReceive}
      >
        <Text style={styles.stateText}>
          {isOver || !state ? strings("shop_campain_campain_hadend") : state()}
        </Text>
      </Pressable>
    </View>
  );
}

/**
 * In a coupon `about` takes 78% and `state` 22%, which together fill the row, so a change to one
 * needs the opposite change to the other. The photo gets its height from its width: 360 wide gives
 * 170 high.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: "#a21cc3" },
  over: {
    textAlign: "center",
    fontSize: scalePx2dp(20),
    lineHeight: scalePx2dp(30),
    color: "#FFFFFF",
  },
  none: { marginTop: "20%" },
  ended: { marginTop: "10%" },
  header: {
    marginBottom: scalePx2dp(10),
    overflow: "hidden",
    borderWidth: scalePx2dp(4),
    borderTopWidth: 0,
    borderColor: "#7D1197",
    borderBottomLeftRadius: scalePx2dp(16),
    borderBottomRightRadius: scalePx2dp(16),
    backgroundColor: "#FFFFFF",
  },
  title: {
    padding: scalePx2dp(12),
    textAlign: "center",
    fontSize: scalePx2dp(22),
    lineHeight: scalePx2dp(32),
    color: "#33302A",
  },
  photo: { width: "100%", aspectRatio: 720 / 340 },
  coupon: {
    flexDirection: "row",
    alignSelf: "center",
    width: "90%",
    height: scalePx2dp(75),
    marginTop: scalePx2dp(10),
    borderRadius: scalePx2dp(8),
    overflow: "hidden",
  },
  about: {
    flexDirection: "row",
    alignItems: "center",
    width: "78%",
    paddingHorizontal: scalePx2dp(8),
    backgroundColor: "#FFF6EC",
  },
  value: {
    width: "40%",
    textAlign: "center",
    fontSize: scalePx2dp(16),
    fontWeight: "700",
    color: "#FF4500",
  },
  name: { flex: 1, fontSize: scalePx2dp(16), lineHeight: scalePx2dp(23), color: "#000000" },
  grey: { color: "#8A8A8A" },
  state: {
    width: "22%",
    alignItems: "center",
    justifyContent: "center",
    padding: scalePx2dp(4),
    backgroundColor: "#8A8A8A",
  },
  waits: { backgroundColor: "#E8590C" },
  stateText: { textAlign: "center", fontSize: scalePx2dp(14), color: "#FFFFFF" },
  rules: {
    margin: "5%",
    fontSize: scalePx2dp(12),
    lineHeight: scalePx2dp(19),
    color: "#FFFFFF",
  },
});
