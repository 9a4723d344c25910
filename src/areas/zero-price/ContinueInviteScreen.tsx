/*
 * Loads one order by its id and shows its product, its progress and the friends who helped, with a
 * button that opens the share sheet. Until an answer is there a loading page stands in for
 * everything. The same answer then feeds FramedProduct, OrderProgress, the button's count, the
 * list of friends and the link for OrderShare. The only state kept here is whether the sheet is
 * open.
 */
import { Image } from "expo-image";
import { LoadingPage, recordsOf, strings, useRetry } from "lib-native";
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { zeroPricePictures } from "../../../assets/zero-price";
import { campaignColors } from "./campaignColors";
import { CampaignTheme } from "./CampaignTheme";
import { FramedProduct } from "./FramedProduct";
import { InvitationRecordScreen } from "./InvitationRecordScreen";
import type { OrderParams } from "./orderParams";
import { OrderProgress } from "./OrderProgress";
import { OrderShare } from "./OrderShare";
import { useOrderInfo } from "./presentOrders";

/** How far an order has come, and the way to more friends. */
export default function ContinueInviteScreen({ route }: { route: { params?: OrderParams } }) {
  const { bottom } = useSafeAreaInsets();
  // The id is undefined when the route has no params; the hook is called all the same, as hooks
  // must run on every render.
  const query = useOrderInfo(route.params?.id);
  const onRetry = useRetry(query);
  const [sharing, setSharing] = useState(false);

  // Stands below all the hooks: returning before one of them would change their order between
  // renders, which React forbids.
  if (!query.data) return <LoadingPage onRetry={onRetry} />;

  // An answer without a payload still draws the page, with its amounts and texts left out.
  const order = query.data.payload ?? {};
  const url = order.shareJsonVo?.url ?? "";
  return (
    <CampaignTheme>
      <View style={styles.page}>
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}>
          <FramedProduct source={order.productImageUrl} top={0.21} />
          <OrderProgress order={order} />
          <Pressable
            accessibilityRole="button"
            style={styles.invite}
            onPress={() => setSharing(true)}
          >
            <Image
              source={zeroPricePictures.step_4_button}
              contentFit="fill"
              style={StyleSheet.absoluteFill}
            />
            <Text style={styles.inviteText}>
              {strings("zeroYuanPurchase_restCount", { num: order.restCount })}
            </Text>
          </Pressable>
          <View style={styles.records}>
            <InvitationRecordScreen spreadPresentDetails={recordsOf(order.detailVos)} />
          </View>
        </ScrollView>
        <OrderShare visible={sharing} url={url} onClose={() => setSharing(false)} />
      </View>
    </CampaignTheme>
  );
}

/**
 * The button is 320 wide but at most 96% of the page: 375 points leave it at 320, while a page of
 * 320 makes it 307.2.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden", backgroundColor: campaignColors.warm },
  content: { gap: 16 },
  invite: {
    alignSelf: "center",
    width: 320,
    maxWidth: "96%",
    height: 60,
    justifyContent: "center",
    paddingHorizontal: 24,
    paddingBottom: 4,
  },
  inviteText: { textAlign: "center", fontSize: 15, lineHeight: 22, fontWeight: "700" },
  records: { width: "90%", alignSelf: "center" },
});
