/*
 * Lists the member's series coupons under three tabs: valid, used and expired. The tab is state in
 * WebSeriesCoupon; it goes into the query key and the request, and picks the component that draws
 * each coupon from the cards table. The three kinds share CouponLines and differ in their ground,
 * their added lines and their press: a valid one leads to the series on offer, a used one plays
 * its series, and an expired one does nothing.
 */
import { useState, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Card, SegmentedButtons, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../../components/Button";
import { hasDramaTab } from "../../config/memberGates";
import { RequireLogin } from "../../guards/RequireLogin";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { addToast } from "../../toast/toast";
import { useCurrentUserLogin } from "../../user/currentUser";
import { Cover } from "../lists/Cover";
import { itemsOf, usePages } from "../pages";
import { ScrolledPages } from "./ScrolledPages";
import { seriesCouponsPath } from "./seriesCoupons";

/**
 * These strings serve as tab value, request parameter and key of the cards table at once, so a
 * further type needs a button and a component too.
 */
type CouponType = "VALID" | "USED" | "EXPIRED";

interface WebSeriesCouponRecord {
  id: number | string;
  receiveTimeTh?: string;
  validBeginDateTh?: string;
  validEndDateTh?: string;
  /**
   * From here down the fields are read by the used coupon alone. Like the times above they are
   * optional, and the times are drawn as the text that came.
   */
  webSeriesId?: string;
  playEpisode?: number;
  cover?: string;
  webSeriesName?: string;
  usedTimeTh?: string;
}

/**
 * The path comes first in the key, so resetting [seriesCouponsPath], as seriesCouponRecords.forget
 * does, reaches the lists of all three types by their common beginning.
 */
const useWebSeriesCouponPageRequest = (webSeriesCouponType: CouponType) =>
  usePages<WebSeriesCouponRecord>({
    queryKey: [seriesCouponsPath, webSeriesCouponType],
    path: seriesCouponsPath,
    query: { webSeriesCouponType },
  });

/** The member's coupons for series. */
export const WebSeriesCouponScreen = () => (
  <RequireLogin>
    <WebSeriesCoupon />
  </RequireLogin>
);

export default WebSeriesCouponScreen;

export function WebSeriesCoupon() {
  const [status, setStatus] = useState<CouponType>("VALID");
  // SegmentedButtons reports a plain string; the cast holds because its buttons carry only the
  // three types. The key on the list mounts a new one for each tab, so the scroll position of one
  // tab does not carry over to the next.
  return (
    <View style={styles.screen}>
      <SegmentedButtons
        value={status}
        onValueChange={(value) => setStatus(value as CouponType)}
        style={styles.states}
        buttons={[
          { value: "VALID", label: message("buPL9Y"), labelStyle: styles.state },
          { value: "USED", label: message("DtT7sM"), labelStyle: styles.state },
          { value: "EXPIRED", label: message("ZKJ6po"), labelStyle: styles.state },
        ]}
      />
      <WebSeriesCouponList key={status} status={status} />
    </View>
  );
}

/**
 * The table can name components that stand further down because function declarations are hoisted.
 * As const arrow functions they would not be initialised yet, and loading the module would throw.
 */
const cards = {
  VALID: WebSeriesCouponItemValid,
  USED: WebSeriesCouponItemUsed,
  EXPIRED: WebSeriesCouponItemExpired,
};

function WebSeriesCouponList({ status }: { status: CouponType }) {
  const pages = useWebSeriesCouponPageRequest(status);
  // Needs its capital letter: JSX takes a lower-case name for a built-in element and not for this
  // variable.
  const Coupon = cards[status];
  return (
    <ScrolledPages pages={pages}>
      {itemsOf(pages).map((coupon) => (
        <Coupon key={coupon.id} webSeriesCoupon={coupon} />
      ))}
    </ScrolledPages>
  );
}

/** On the dark cards' grounds the outline's own colour could not be read. */
function useQuietColor(): string {
  const { colors, dark } = useTheme<MD3Theme>();
  return dark ? colors.onSurfaceVariant : colors.outline;
}

interface CouponProps {
  webSeriesCoupon: WebSeriesCouponRecord;
}

/**
 * The lines common to all three kinds. The used coupon adds the series' name and the time of use
 * through children; the other two pass none.
 */
function CouponLines({
  coupon,
  children,
}: {
  coupon: WebSeriesCouponRecord;
  children?: ReactNode;
}) {
  const quiet = { color: useQuietColor() };
  return (
    <View style={styles.lines}>
      <Text variant="titleLarge" numberOfLines={1}>
        {message("Ayolc/")}
        <Text variant="bodyMedium" style={quiet}>
          ({message("5I8zdP")})
        </Text>
      </Text>
      <Text variant="bodySmall">
        {message("9keDZa")}：{coupon.receiveTimeTh}
      </Text>
      <Text variant="bodySmall">
        {message("3aFMkQ")}：{coupon.validBeginDateTh}-{coupon.validEndDateTh}
      </Text>
      {children}
    </View>
  );
}

function WebSeriesCouponItemValid({ webSeriesCoupon }: CouponProps) {
  const { colors } = useTheme<MD3Theme>();
  const user = useCurrentUserLogin().data?.payload;
  // The series are reached by two routes: as a tab within Root for those whom hasDramaTab admits,
  // as a screen of its own for the others. The coupon is not passed along, as the member has yet
  // to choose a series. While the user is still loading, hasDramaTab is asked with undefined.
  const choose = () => {
    if (hasDramaTab(user)) navigate("Root", { screen: "WebSeries" });
    else navigate("WebSeriesTheater");
    addToast(message("trgDMl"));
  };
  return (
    <Card>
      <Card.Content style={styles.valid}>
        <CouponLines coupon={webSeriesCoupon} />
        <Button compact textColor={colors.primary} onPress={choose}>
          {message("XHQHj0")}
        </Button>
      </Card.Content>
    </Card>
  );
}

function WebSeriesCouponItemUsed({ webSeriesCoupon }: CouponProps) {
  const { colors } = useTheme<MD3Theme>();
  const quiet = { color: useQuietColor() };
  const { webSeriesId, playEpisode, cover, webSeriesName, usedTimeTh } = webSeriesCoupon;
  // The press goes to the episode stored with the coupon: webSeriesId "4" with playEpisode 7 opens
  // series 4 at episode 7.
  return (
    <Card
      style={{ backgroundColor: colors.surfaceVariant }}
      onPress={() => navigate("WebSeriesPlayer", { id: webSeriesId, episode: playEpisode })}
    >
      <View style={styles.used}>
        <Cover uri={cover} style={styles.cover} />
        <CouponLines coupon={webSeriesCoupon}>
          <Text variant="bodySmall" numberOfLines={1} style={styles.name}>
            {message("NQjGe7")}：{webSeriesName}
          </Text>
          <Text variant="bodySmall" style={quiet}>
            {message("9+QGxt")}：{usedTimeTh}
          </Text>
        </CouponLines>
      </View>
    </Card>
  );
}

function WebSeriesCouponItemExpired({ webSeriesCoupon }: CouponProps) {
  const { colors } = useTheme<MD3Theme>();
  // Has no onPress, unlike the used one, so the card cannot be pressed.
  return (
    <Card style={{ backgroundColor: colors.errorContainer }}>
      <Card.Content>
        <CouponLines coupon={webSeriesCoupon} />
      </Card.Content>
    </Card>
  );
}

/**
 * The row of a used coupon and its cover are both 130 high, so the picture reaches from the top
 * edge to the bottom; change them together. The cover rounds only its left corners, since the text
 * adjoins it on the right.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  states: { margin: 16, marginBottom: 0 },
  // On narrow phones the longest one needs the room at its sides.
  state: { marginHorizontal: -10, maxWidth: 110 },
  lines: { flexShrink: 1, gap: 2 },
  valid: { flexDirection: "row", justifyContent: "space-between", alignItems: "flex-start" },
  used: { flexDirection: "row", alignItems: "center", height: 130, gap: 12 },
  cover: { width: 80, height: 130, borderTopLeftRadius: 12, borderBottomLeftRadius: 12 },
  name: { maxWidth: 200 },
});
