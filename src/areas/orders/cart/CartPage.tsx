/*
 * Shows the cart and carries out what is done to it: changing quantities, removing, emptying and
 * going to the checkout. `CartPage` loads the data and `Cart` draws it, keeping ticks and sums in
 * a view derived from the loaded cart. Changes are not written into that data; each request is
 * followed by a new read of the cart, and the new object resets the view.
 */
import { useNavigation } from "@react-navigation/native";
import {
  addToast,
  navigate,
  ownText,
  recordsOf,
  showWithdraw,
  strings,
  TryAgain,
  useCurrentUserLogin,
  useOnePress,
  useQuestion,
  useRetry,
  useReturn,
  type ApiEnvelope,
} from "lib-native";
import { useState, type ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { ordersPictures } from "../../../../assets/orders";
import { APP_NAME } from "../../../constants";
import { Loading, Navbar, useBarColors } from "../../../components";
import {
  dispatchCart,
  dispatchCheckout,
  dispatchClear,
  dispatchRemove,
  dispatchUpdate,
} from "../../../store/actions/cart";
import type { CartInfo, CartListItem } from "../../../store/cartRecords";
import { legacyStore } from "../../../store/legacyStore";
import { thenFlushCart, useCartInfo } from "./cartInfo";
import { CartItemList } from "./CartItemList";
import { summaryOf, tickAll, tickLine, viewOf } from "./cartView";
import { DelFooter } from "./DelFooter";
import { Empty } from "./Empty";
import { Footer } from "./Footer";

/**
 * One constant object, because `Cart` compares carts by identity: a fresh `{}` on each draw would
 * look like a new cart each time and set the state without end.
 */
const noCart: CartInfo = {};

const noProducts = () => addToast(strings("cart_no_product"));

/** The cart, as a tab and as a page of its own. */
export default function CartPage() {
  const query = useCartInfo();
  const { data = noCart, isPending, isError, refetch } = query;
  const onRetry = useRetry(query);
  // The member may have filled or emptied it on another phone.
  useReturn(() => void refetch({ cancelRefetch: false }));

  if (isPending) {
    return (
      <CartFrame onManage={noProducts}>
        <Loading onRetry={onRetry} />
      </CartFrame>
    );
  }
  // After a first load that failed there is no data, so `Cart` gets the empty cart and shows the
  // retry under it. If an earlier cart is at hand, its lines stay on the screen instead.
  return <Cart info={data} onRetry={isError ? () => void refetch() : undefined} />;
}

/**
 * Shared by the loading, empty and filled cart, so the bar on top stays the same and only the
 * manage action differs.
 */
function CartFrame({ onManage, children }: { onManage: () => void; children: ReactNode }) {
  const { bar } = useBarColors();

  return (
    <SafeAreaView edges={["top"]} style={[styles.page, { backgroundColor: bar }]}>
      <Navbar
        title={APP_NAME}
        title_icon={ordersPictures.cart_logo}
        right_icon={ordersPictures.manage}
        right_label={ownText("manage")}
        onClick={onManage}
      />
      {children}
    </SafeAreaView>
  );
}

/** Tells whether the server took a change; what it refuses, it explains. */
async function change(request: Promise<ApiEnvelope>): Promise<boolean> {
  // A request that fails outright is thrown on to the caller; false stands only for an answer with
  // another code than 0.
  const { code, message } = await thenFlushCart(request);
  if (code !== 0 && message) addToast(message);
  return code === 0;
}

const setQuantity = ({ skuId }: CartListItem, quantity: number) =>
  // The request layer has told the person what failed on its way.
  void change(legacyStore.dispatch(dispatchUpdate({ skuId, quantity }))).catch(() => false);

interface CartProps {
  info: CartInfo;
  /** There after a load that did not get through. */
  onRetry?: () => void;
}

function Cart({ info, onRetry }: CartProps) {
  const { colors } = useTheme<MD3Theme>();
  const navigation = useNavigation();
  const credit = showWithdraw(useCurrentUserLogin().data?.payload);
  const [view, setView] = useState(() => viewOf(info));
  // Kept apart from `view`, so that the cart read after a removal does not end the managing.
  const [managing, setManaging] = useState(false);
  const [ask, dialog] = useQuestion();
  // Set while drawing, so React draws again before anything of the old view is shown with the new
  // cart. The former view is passed along because its sums stay when the new cart counts no
  // pieces.
  if (view.info !== info) setView(viewOf(info, view));

  const lines = recordsOf(info.cartListItemJsonVos);
  const summary = summaryOf(view, credit);

  // `act` runs on confirm only, and the question cannot be dismissed without choosing an answer.
  const askRemoval = (text: string, act: () => void) =>
    ask({
      title: strings("public_action_deleteTip"),
      text,
      answers: [
        { text: strings("public_action_cancel") },
        { text: strings("public_action_confirm"), act },
      ],
      dismissable: false,
    });

  const [remove, removing] = useOnePress(async () => {
    // Written as a negation so that NaN is stopped as well as 0.
    if (!(summary.nums > 0)) return addToast(strings("cart_empty_tip"));
    const skuIds = lines
      .map(({ skuId }) => skuId)
      .filter((skuId) => view.checked.includes(skuId))
      .join(",");
    if (await change(legacyStore.dispatch(dispatchRemove({ skuIds })))) {
      await legacyStore.dispatch(dispatchCart());
    }
  });

  const [clear, clearing] = useOnePress(async () => {
    if (!(summary.nums > 0)) return addToast(strings("shop_cart_no"));
    if (!(await change(legacyStore.dispatch(dispatchClear())))) return;
    // Forgets the counted cart, whose sums would otherwise outlive it, since an empty cart counts
    // no pieces. A refused request returns before this and leaves the view alone.
    setView((now) => ({ ...now, counted: undefined, selectAll: false }));
  });

  const [settle, settling] = useOnePress(async () => {
    const { code } = await thenFlushCart(legacyStore.dispatch(dispatchCheckout()));
    // The answer may come after the person has moved on, and then it must not pull them to the
    // checkout.
    if (code === 0 && navigation.isFocused()) navigate("SettlePage");
  });

  if (!lines.length) {
    return (
      <CartFrame onManage={noProducts}>
        <ScrollView
          style={{ backgroundColor: colors.surface }}
          contentContainerStyle={styles.empty}
        >
          <Empty text={strings("cart_empty_tip")} />
          {onRetry && <TryAgain onPress={onRetry} />}
        </ScrollView>
      </CartFrame>
    );
  }
  // Ticks are passed down only while managing, which also hides the boxes; they stay in `view`
  // when managing is switched off.
  return (
    <CartFrame onManage={() => setManaging(!managing)}>
      <ScrollView
        style={{ backgroundColor: colors.elevation.level1 }}
        contentContainerStyle={styles.list}
      >
        <CartItemList
          lines={lines}
          discounts={view.discounts}
          credit={credit}
          checked={managing ? view.checked : undefined}
          onCheck={({ skuId }) => setView((now) => tickLine(now, skuId))}
          onQuantity={setQuantity}
        />
      </ScrollView>
      {managing ? (
        <DelFooter
          selectAll={view.selectAll}
          busy={removing || clearing}
          onSelectAll={() => setView(tickAll)}
          onRemove={() => askRemoval(strings("cart_remove_product"), () => void remove())}
          onClear={() => askRemoval(strings("common_clearCart_confirmMessage"), () => void clear())}
        />
      ) : (
        <Footer {...summary} busy={settling} onSettle={() => void settle()} />
      )}
      {dialog}
    </CartFrame>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { padding: 12, gap: 12 },
  empty: { flexGrow: 1, justifyContent: "center" },
});
