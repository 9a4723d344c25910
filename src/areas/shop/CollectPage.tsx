/*
 * Lists the member's favourites and lets each one be opened or removed. The list comes through the
 * legacy store, and a removal passes from a row's button through a confirming dialog to the
 * server, then back into a reload of the list. One removing flag serves all rows, so their delete
 * buttons are disabled together. A list reply that asks for a login starts a timer that may lead
 * to the login page.
 */
import { Image } from "expo-image";
import { addToast, baht, navigate, refreshWhenLost, strings } from "lib-native";
import { useNavigation } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { Image as Icon, Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { ordersPictures } from "../../../assets/orders";
import { OwnRows } from "../../components/own-rows/OwnRows";
import { RowButton } from "../../components/own-rows/RowButton";
import { useOwnRows } from "../../components/own-rows/useOwnRows";
import { useRemoval } from "../../components/own-rows/useRemoval";
import { dispatchCancle, dispatchCollectList } from "../../store/actions/collect";
import { legacyStore } from "../../store/legacyStore";
import type { FavouriteRecord } from "../../store/memberRecords";
import { flushUserInfoQuery } from "../account/userInfo";
import { flushProductionFavorite } from "./item/productionFavorite";

/** The products that the member has marked with the heart. */
export default function Collect() {
  const toLoginSoon = useLoginReminder();
  const list = useOwnRows(async () => {
    const reply = await legacyStore.dispatch(dispatchCollectList());
    // Code -2 is handled here and still returned, so the list also gets the reply and decides what
    // to show for it.
    if (reply.code === -2) {
      addToast(reply.message);
      toLoginSoon();
    }
    return reply;
  });

  // The hook gives back three things: a function that asks about one favourite, the dialog to
  // draw, and whether a removal is under way. The callback below does the removal itself.
  const [askRemoval, dialog, removing] = useRemoval(
    strings("public_action_collectTip"),
    async (favourite: FavouriteRecord) => {
      // Taken before the request, because the refresh needs the product's id as well as the
      // favourite's own. A favourite without a product gives undefined.
      const productId = favourite.product?.id;
      // Three things depend on a favourite: the member's data, the heart on the product's page and
      // this list. Only the list is waited for. With a record given, reload is told which row
      // went, so that row can disappear even when the new list fails to load.
      const refresh = (removed?: FavouriteRecord) => {
        void flushUserInfoQuery();
        void flushProductionFavorite(Number(productId));
        return list.reload(removed);
      };
      const removal = legacyStore.dispatch(
        dispatchCancle({ productId, productFavoriteId: favourite.id }),
      );
      // The refresh is handed over for a reply that gets lost, when the removal may have happened
      // all the same. In that case no record is named, and the fresh list has to show the outcome.
      const { code } = await refreshWhenLost(removal, refresh);
      // Only code 0 confirms the removal. After a refusal, such as code 1, the row stays and
      // nothing is loaded again.
      if (code === 0) await refresh(favourite);
    },
  );

  return (
    <>
      <OwnRows
        coversReload
        list={list}
        emptyPicture={ordersPictures.no_favourites}
        renderRow={(favourite) => (
          <Favourite
            favourite={favourite}
            removing={removing}
            onRemove={() => askRemoval(favourite)}
          />
        )}
      />
      {dialog}
    </>
  );
}

/** Whoever has turned back from the login page without logging in is led there once more. */
function useLoginReminder(): () => void {
  const navigation = useNavigation();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a waiting timer when the page goes away, so that it cannot navigate afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);

  return () => {
    // A new call replaces the waiting one: two replies with -2 within a second lead to the login
    // page once, a second after the later reply.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      // Asked when the timer fires and not when it is set, because the member may have moved to
      // another page during that second.
      if (navigation.isFocused()) navigate("Login");
    }, 1000);
  };
}

interface FavouriteProps {
  favourite: FavouriteRecord;
  /** This one or another. */
  removing: boolean;
  onRemove: () => void;
}

function Favourite({ favourite, removing, onRemove }: FavouriteProps) {
  const { colors } = useTheme<MD3Theme>();
  // A record without a product still gives a row: the fields are then undefined, while the delete
  // button goes on working with the favourite's own id.
  const { id, sn, name, thumbnail, price } = favourite.product ?? {};
  const open = () => navigate("ItemPage", { itemId: id });

  return (
    <>
      <View style={styles.head}>
        <Icon source={ordersPictures.collect} style={styles.icon} />
        <Text style={{ color: colors.onSurfaceVariant }}>
          {strings("user_collect_sn")} {sn}
        </Text>
      </View>
      <View style={styles.row}>
        <Pressable accessibilityRole="button" accessibilityLabel={name} onPress={open}>
          <Image
            source={thumbnail}
            recyclingKey={thumbnail}
            contentFit="cover"
            style={styles.picture}
          />
        </Pressable>
        <View style={styles.about}>
          <Text numberOfLines={2} variant="titleSmall" onPress={open}>
            {name}
          </Text>
          <View style={styles.foot}>
            <Text variant="titleMedium" style={[styles.price, { color: colors.primary }]}>
              {strings("user_collect_price")}:{baht(price)}
            </Text>
            <RowButton
              text={strings("public_action_delete")}
              disabled={removing}
              onPress={onRemove}
            />
          </View>
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  icon: { width: 20, height: 20 },
  row: { flexDirection: "row", gap: 12 },
  picture: { width: 96, height: 96, borderRadius: 8 },
  about: { flex: 1, justifyContent: "space-between", gap: 8 },
  foot: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  price: { flexGrow: 1 },
});
