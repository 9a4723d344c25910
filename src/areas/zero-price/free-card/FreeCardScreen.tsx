/*
 * Draws the page of a new order at once and fills it in when useOrderInfo answers, rather than
 * waiting behind a loading page. Thumbnail, painted picture, texts and TouchBands lie over one
 * another in that order, so the bands receive the presses. Two of them set the panel state, which
 * opens one of the two layers, and the third leads back to the campaign. Both layers get the same
 * link and close button.
 */
import { Image } from "expo-image";
import {
  Button,
  CloseCircle,
  message,
  navigate,
  ownText,
  ScreenLayer,
  strings,
  useRetry,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { zeroPricePictures } from "../../../../assets/zero-price";
import { campaignColors } from "../campaignColors";
import { CampaignTheme } from "../CampaignTheme";
import type { OrderParams } from "../orderParams";
import { OrderProgress } from "../OrderProgress";
import { useOrderInfo } from "../presentOrders";
import { TouchBand } from "../TouchBand";
import { beyondTheNumber } from "./beyondTheNumber";
import { Fit } from "./Fit";
import { InvitesNumScreen } from "./InvitesNumScreen";
import { ShareWindowScreen } from "./ShareWindowScreen";

/**
 * AddPurchaseOrderInfoScreen passes the picture along with the new order's id, so it can be shown
 * before the order is read.
 */
export interface FreeCardParams extends OrderParams {
  /** The product's picture. */
  thumbnail?: string;
}

/** A new order: how much is left to cut, and the ways to the friends who do it. */
export default function FreeCardScreen({ route }: { route: { params?: FreeCardParams } }) {
  // Without params both stay undefined instead of the destructuring throwing.
  const { id, thumbnail } = route.params ?? {};
  const { top } = useSafeAreaInsets();
  const query = useOrderInfo(id);
  const onRetry = useRetry(query);
  // One state for both layers, so they cannot be open together; undefined means that both are
  // closed.
  const [panel, setPanel] = useState<"count" | "share">();
  // Measured because Fit needs a number, not a percentage. It is 0 until the first layout, and Fit
  // then leaves its content at full size. On a page 700 high the progress gets 140, and content
  // 175 high is drawn at 0.8.
  const [height, setHeight] = useState(0);
  // Stays empty until the answer, so OrderProgress and the count have to bear missing fields.
  const order = query.data?.payload ?? {};
  // The waiting flag lets the layers tell a link that is still on its way from one the order does
  // not have.
  const link = { url: order.shareJsonVo?.url ?? "", waiting: query.isPending };
  const close = () => setPanel(undefined);
  // For the count layer the button is pinned to the corner, 8 below the safe area: an inset of 47
  // puts it at 55. In the share layer it keeps its own place in the flow.
  const closeButton = (
    <CloseCircle style={panel === "count" && [styles.corner, { top: top + 8 }]} onPress={close} />
  );

  // The bands at 58%, 78% and 87% must match the buttons painted in step2, so a new picture means
  // new places here. The picture of the way back is separate and comes before its band, which
  // would otherwise lie beneath it.
  return (
    <CampaignTheme>
      <View
        style={styles.page}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        <Image source={thumbnail} contentFit="fill" style={styles.thumbnail} />
        <Image source={zeroPricePictures.step2} contentFit="fill" style={StyleSheet.absoluteFill} />
        <View style={styles.caption}>
          <Text numberOfLines={1} style={styles.captionText}>
            {message("qthZfw")}
          </Text>
        </View>
        <View style={[styles.progress, { height: height * 0.2 }]}>
          <Fit height={height * 0.2}>
            <OrderProgress order={order} isNew />
          </Fit>
          {onRetry && (
            // Over the bar, which tells nothing yet.
            <Button mode="contained" style={styles.again} onPress={onRetry}>
              {ownText("tryAgain")}
            </Button>
          )}
        </View>
        <TouchBand
          label={message("Hnmlym")}
          top="58%"
          height={50}
          onPress={() => setPanel("share")}
        />
        <TouchBand
          label={strings("zeroYuanPurchase_restCount", { num: order.restCount })}
          top="78%"
          height={50}
          onPress={() => setPanel("count")}
        />
        <View style={styles.back}>
          <Image source={zeroPricePictures.backIndex} style={styles.backPicture} />
        </View>
        <TouchBand
          label={strings("zeroYuanPurchase_index_title")}
          top="87%"
          height={50}
          onPress={() => navigate("ZeroYuanPurchase")}
        />
      </View>
      <ScreenLayer visible={panel === "count"} onClose={close}>
        <InvitesNumScreen
          beyondTheNumber={beyondTheNumber(id)}
          quantity={order.restCount}
          closeButton={closeButton}
          {...link}
        />
      </ScreenLayer>
      <ScreenLayer visible={panel === "share"} onClose={close}>
        <ShareWindowScreen closeButton={closeButton} {...link} />
      </ScreenLayer>
    </CampaignTheme>
  );
}

/**
 * The painted picture is stretched over the whole page, so percentages meet the same spot in it on
 * every screen. The shares follow closely: the thumbnail ends at 31% and the caption starts at
 * 31.2%, while the progress runs from 37% to 57%, just above the first band at 58%.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden", backgroundColor: campaignColors.ground },
  thumbnail: {
    position: "absolute",
    top: "11%",
    left: "33%",
    width: "33%",
    height: "20%",
    backgroundColor: "#FFFFFF",
  },
  caption: {
    position: "absolute",
    top: "31.2%",
    left: "33%",
    width: "38.7%",
    height: 20,
    alignItems: "center",
    justifyContent: "center",
  },
  captionText: { color: campaignColors.onGround, fontSize: 16, lineHeight: 20 },
  progress: { position: "absolute", top: "37%", left: 0, right: 0 },
  again: { position: "absolute", bottom: 0, alignSelf: "center" },
  // Where the last button is painted.
  back: {
    position: "absolute",
    top: "87.2%",
    height: "5.2%",
    left: 0,
    right: 0,
    alignItems: "center",
    justifyContent: "center",
  },
  backPicture: { width: 100, height: 25 },
  corner: { position: "absolute", right: 20, margin: 0 },
});
