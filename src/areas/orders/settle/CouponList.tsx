import dayjs from "dayjs";
import { Button, strings } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { ProgressBar, RadioButton, Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import type { CouponCode } from "../../../store/orderRecords";

interface CouponListProps {
  list?: CouponCode[];
  /** The code of the coupon that the checkout holds; another one takes its place once it is checked. */
  couponSelect: string | null;
  checking: boolean;
  selectCoupon: (coupon: CouponCode) => void;
  notUseCoupon: () => void;
  onClose: () => void;
}

export function CouponList(props: CouponListProps) {
  const { list = [], couponSelect, checking, selectCoupon, notUseCoupon, onClose } = props;
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <View style={styles.progress}>{checking && <ProgressBar indeterminate />}</View>
      <ScrollView contentContainerStyle={styles.content}>
        {list.map((coupon) => (
          <CouponCard
            key={coupon.id}
            coupon={coupon}
            selected={coupon.code === couponSelect}
            onSelect={() => selectCoupon(coupon)}
          />
        ))}
        <Button
          mode="outlined"
          style={styles.none}
          textColor={colors.onSurfaceVariant}
          onPress={notUseCoupon}
        >
          {strings("settle_coupon_not")}
        </Button>
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + 12 }]}>
        <Button mode="contained" onPress={onClose}>
          {strings("public_action_confirm")}
        </Button>
      </View>
    </View>
  );
}

const day = (date: CouponCode["beginDate"]) => (date ? dayjs(date).format("DD/MM/YYYY") : "");

interface CouponCardProps {
  coupon: CouponCode;
  selected: boolean;
  onSelect: () => void;
}

function CouponCard({ coupon, selected, onSelect }: CouponCardProps) {
  const { colors } = useTheme<MD3Theme>();
  const { ccouponName, couponDesc, beginDate, endDate } = coupon;

  return (
    <View style={[styles.card, { backgroundColor: colors.surface }]}>
      <View style={[styles.worth, { backgroundColor: colors.primaryContainer }]}>
        <Text
          variant="titleLarge"
          adjustsFontSizeToFit
          numberOfLines={2}
          style={[styles.worthText, { color: colors.onPrimaryContainer }]}
        >
          {couponDesc}
        </Text>
      </View>
      <View style={styles.about}>
        <Text variant="titleSmall">{ccouponName}</Text>
        <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
          {strings("user_coupon_valid")}
          {"\n"}
          {day(beginDate)}-{day(endDate)}
        </Text>
      </View>
      <View style={styles.radio}>
        <RadioButton.Android
          value={coupon.code}
          status={selected ? "checked" : "unchecked"}
          accessibilityLabel={ccouponName}
          hitSlop={12}
          onPress={onSelect}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  progress: { height: 4 },
  content: { padding: 12, gap: 12 },
  card: { flexDirection: "row", minHeight: 88, borderRadius: 12, overflow: "hidden" },
  worth: { width: 96, alignItems: "center", justifyContent: "center", padding: 8 },
  worthText: { fontWeight: "700", textAlign: "center" },
  about: { flex: 1, justifyContent: "center", gap: 4, padding: 12 },
  radio: { justifyContent: "center", paddingRight: 12 },
  none: { borderStyle: "dashed", borderColor: "#A8A8A8" },
  foot: { paddingHorizontal: 16, paddingTop: 12 },
});
