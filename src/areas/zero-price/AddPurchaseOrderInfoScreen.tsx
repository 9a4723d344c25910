import { useNavigation } from "@react-navigation/native";
import { Image } from "expo-image";
import {
  flushReceiveAddressList,
  isSameSum,
  message,
  navigate,
  receiverIn,
  recordsOf,
  Spinner,
  useLeaveWithMember,
  useOwnPlace,
  useSeen,
  useTerms,
  useToastsAbove,
  useWrite,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { zeroPricePictures } from "../../../assets/zero-price";
import { legacyStore } from "../../store/legacyStore";
import { readAddressBook, receiverShown } from "../orders/address/addressBook";
import { campaignColors } from "./campaignColors";
import { campaignOrders, flushProductsInfo, submitOrder, type PresentForm } from "./presentOrders";
import { TouchBand } from "./TouchBand";

export interface AddPurchaseOrderParams extends PresentForm {
  /** The product's picture and name. */
  thumbnail?: string;
  name?: string;
}

interface AddPurchaseOrderInfoProps {
  route: { params: AddPurchaseOrderParams };
}

/** The last step before an order for nothing. Each press makes one, also after coming back. */
export default function AddPurchaseOrderInfoScreen({ route }: AddPurchaseOrderInfoProps) {
  const { thumbnail, name, ...form } = route.params;
  const navigation = useNavigation();
  const { leave } = useOwnPlace();
  const seen = useSeen();
  // The address is the former member's.
  useLeaveWithMember();

  // The checkout beneath shows where it goes, and has read that at its press.
  const [seenThere] = useState(() =>
    recordsOf(legacyStore.getState().address.receiverList).find(({ id }) => id === form.receiverId),
  );
  const readReceiver = async () => {
    const book = await readAddressBook();
    const now = book && receiverIn(book, { id: form.receiverId });
    if (now && seenThere && !isSameSum(receiverShown(now), receiverShown(seenThere))) leave();
    return now;
  };
  const { askNow } = useTerms(seenThere, readReceiver, { receiverOf: receiverShown });

  const [submit, submitting] = useWrite(`free product ${form.skuId}`, () => {
    let { receiverId } = form;
    return {
      prepare: async () => {
        const receiver = await askNow();
        // The same address may have become another entry of the book.
        receiverId = receiver?.id ?? receiverId;
        return !!receiver;
      },
      send: () => submitOrder({ ...form, receiverId }),
      changes: (refused) =>
        Promise.all([flushProductsInfo(), refused && flushReceiveAddressList()]),
      records: campaignOrders,
      spent: () => undefined,
      done: () => `${message("xykijE")}: ${name ?? ""}`,
      next: ({ payload }) => navigate("FreeCard", { thumbnail, id: payload?.id }),
      waits: true,
    };
  });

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
      {/* Where the painted button begins: no toast hides what it reads. */}
      <View {...useToastsAbove()} style={styles.edge} />
      <TouchBand label={message("oWZ0yZ")} top="77%" height={120} onPress={take} />
    </View>
  );
}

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
