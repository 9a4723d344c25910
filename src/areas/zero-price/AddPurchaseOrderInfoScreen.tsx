import { useIsFocused, useNavigation } from "@react-navigation/native";
import { Image } from "expo-image";
import {
  flushReceiveAddressList,
  message,
  navigate,
  Spinner,
  useLeaveWithMember,
  useSeen,
  useToastsAbove,
  useWrite,
} from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { zeroPricePictures } from "../../../assets/zero-price";
import { campaignColors } from "./campaignColors";
import { campaignOrders, flushProductsInfo, submitOrder, type PresentForm } from "./presentOrders";
import { TouchBand } from "./TouchBand";

export interface AddPurchaseOrderParams extends PresentForm {
  /** The product's picture and name. */
  thumbnail?: string;
  name?: string;
}

interface AddPurchaseOrderInfoProps {
  route: { params?: AddPurchaseOrderParams };
}

/** The last step before an order for nothing. Each press makes one, also after coming back. */
export default function AddPurchaseOrderInfoScreen({ route }: AddPurchaseOrderInfoProps) {
  const { skuId, receiverId, thumbnail, name } = route.params ?? {};
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const seen = useSeen();
  // The address is the former member's.
  useLeaveWithMember();

  const [submit, submitting] = useWrite(`free product ${skuId}`, () => ({
    send: () => submitOrder({ skuId, receiverId }),
    changes: (refused) => Promise.all([flushProductsInfo(), refused && flushReceiveAddressList()]),
    records: campaignOrders,
    spent: () => undefined,
    done: () => `${message("xykijE")}: ${name ?? ""}`,
    next: ({ payload }) => navigate("FreeCard", { thumbnail, id: payload?.id }),
    waits: true,
  }));

  const take = () => {
    // A last tap may still land here while the next screen is on its way.
    if (seen() && navigation.isFocused()) void submit();
  };

  return (
    <View style={styles.page}>
      <Image source={thumbnail} contentFit="fill" style={styles.thumbnail} />
      <Image source={zeroPricePictures.step1} contentFit="fill" style={StyleSheet.absoluteFill} />
      <View style={styles.name}>
        <Text numberOfLines={1} style={styles.nameText}>
          {name}
        </Text>
      </View>
      {submitting && <Spinner color="#FFD83D" style={styles.spinner} />}
      {isFocused && <ButtonEdge />}
      <TouchBand label={message("oWZ0yZ")} top="77%" height={120} onPress={take} />
    </View>
  );
}

/** Where the painted button begins: no toast hides what it reads. */
const ButtonEdge = () => <View {...useToastsAbove()} style={styles.edge} />;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden", backgroundColor: campaignColors.ground },
  thumbnail: {
    position: "absolute",
    top: "27%",
    left: "32%",
    width: "35%",
    height: "25%",
    backgroundColor: "#FFFFFF",
  },
  name: {
    position: "absolute",
    top: "55%",
    left: "33%",
    width: "38.7%",
    height: 20,
    alignItems: "center",
    justifyContent: "center",
  },
  nameText: { color: campaignColors.onGround, fontSize: 16, lineHeight: 20 },
  edge: { position: "absolute", top: "77%", left: 0, right: 0, height: 1 },
  spinner: { position: "absolute", top: "72%", left: 0, right: 0 },
});
