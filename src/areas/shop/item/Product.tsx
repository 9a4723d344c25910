/*
 * Shows a product's page and turns the member's choices into an order. The chosen values, the
 * count and the plan's position live here; each render derives the SKU key, then the plan, then
 * the amounts from them, so the page and its sheets show the same price. The footer opens the
 * choice sheet for adding or buying. A press there waits for the instalment table, builds the
 * order and sends it to the store, then checks that its sheet is still the current one before it
 * closes it or moves on.
 */
import { useNavigation } from "@react-navigation/native";
import {
  addToast,
  Button,
  FloatServiceButtons,
  navigate,
  ownText,
  showWithdraw,
  StandStill,
  strings,
  TryAgain,
  useCurrentUserLogin,
  useOnePress,
} from "lib-native";
import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { NativeShare } from "../../../components/share-sheet/NativeShare";
import { SERVER_URL } from "../../../constants";
import { dispatchAdd } from "../../../store/actions/cart";
import { dispatchSettle, type SkuOrder } from "../../../store/actions/order";
import { legacyStore } from "../../../store/legacyStore";
import type { ProductDetail } from "../../../store/productRecords";
import { Introduction } from "./Introduction";
import { thenBeginCartAnew } from "../../orders/cart/cartInfo";
import { Aging } from "./Aging";
import { Footer } from "./Footer";
import { Gallery } from "./Gallery";
import { InfoBase } from "./InfoBase";
import { InfoParam } from "./InfoParam";
import { amountsOf, chosenPlan, firstChoice } from "./instalmentPlans";
import { PillButton } from "./PillButton";
import { ProductFacts, ProductQuestions, ProductReviews, Row } from "./ProductSections";
import { Sheet } from "./Sheet";
import { shopColors } from "./shopColors";
import { skuKeyOf, skuOf } from "./skuChoice";
import { Spec } from "./Spec";
import type { useInstalmentTable } from "./useInstalmentTable";

interface ProductProps {
  product: ProductDetail;
  instalments: ReturnType<typeof useInstalmentTable>;
}

/** The page of a product that is there. Its amounts are worked out from what is chosen now. */
export function Product(props: ProductProps) {
  const { product, instalments } = props;
  const { table } = instalments;
  const productId = product.id ?? 0;
  const navigation = useNavigation();
  const { colors } = useTheme();
  // Decides which plan counts: the member's own choice, or otherwise the first plan at the highest
  // down-payment rate.
  const isShowWithdraw = showWithdraw(useCurrentUserLogin().data?.payload);

  // The preset SKU is read on the first render only, so a product passed in anew while the page
  // stays mounted does not undo what the member has chosen.
  const [selected, setSelected] = useState(product.defaultJsonSku?.specificationValueIds ?? []);
  const [cnt, setCnt] = useState(1);
  // Holds positions in the table, not plan ids, so it stays meaningful when the SKU changes.
  // Position 1 in a list of plans 20 and 21 gives 21; for another SKU with plans 40 and 41 it
  // gives 41.
  const [choice, setChoice] = useState(firstChoice);
  const [sheet, setSheet] = useState<"spec" | "aging" | "param">();
  // Kept apart from the open sheet, so a detour to the instalment sheet and back leaves the same
  // buttons in the foot.
  const [buttons, setButtons] = useState<"both" | "add" | "buy">("both");
  const [shareStatus, setShareStatus] = useState(false);

  // Values 1 and 9 give "1,9", the key under which the table lists this SKU's plans. The order of
  // the values counts.
  const skuKey = skuKeyOf(selected);
  // Takes the table as a parameter because an order needs the one that its wait returned, which
  // this render may not have had yet. A unit price of 12345.1 and a count of 3 make 37035.3.
  const amountsIn = (plans: typeof table) =>
    amountsOf(chosenPlan(plans, skuKey, choice, isShowWithdraw), cnt);
  const amounts = amountsIn(table);

  /** What is chosen. Without its plan, which may still be on its way, the server would refuse it. */
  const orderNow = async (): Promise<SkuOrder | undefined> => {
    // Returns at once when the table is there, otherwise waits for the running request and asks
    // once more if that one failed. Only when this fails too is there nothing to order with.
    const plans = await instalments.wait();
    if (!plans) {
      addToast(ownText("loadFailed"));
      return undefined;
    }
    // Apart from the plans, everything here comes from the render in which the press began, so
    // later changes do not slip into the order.
    return {
      skuId: skuOf(product.jsonSkus, selected)?.id ?? "",
      quantity: cnt,
      instalmentMethodId: amountsIn(plans).downPaymentId,
    };
  };

  // An effect, since the navigator must not be updated while this component renders.
  useEffect(() => navigation.setOptions({ title: product.name }), [navigation, product.name]);

  /** Counts how often the member opened or closed a sheet: an answer concerns the one it was asked in. */
  const turn = useRef(0);
  // Raising the count makes the answer to a running press stale: asked at 3, it finds 4, so a late
  // success no longer opens the settlement page. The chosen values, count and plan stay as they
  // are for the next opening.
  const close = () => {
    turn.current++;
    setSheet(undefined);
  };
  // Opening counts as well, or an answer from an earlier sheet would close the one opened since.
  const openSpec = (mode: typeof buttons) => {
    turn.current++;
    setButtons(mode);
    setSheet("spec");
  };
  const toggleShare = () => setShareStatus((open) => !open);

  const [addCart, adding] = useOnePress(async () => {
    // Must be read before the first await; read after the answer, it would match whatever had
    // happened.
    const asked = turn.current;
    const order = await orderNow();
    if (!order) return;
    const { code } = await thenBeginCartAnew(legacyStore.dispatch(dispatchAdd(order)));
    if (code === 0) {
      // The toast comes even when the sheet has changed, since the item is in the cart by then;
      // only the closing depends on the turn.
      if (asked === turn.current) setSheet(undefined);
      addToast(strings("product_add_tip"));
    } else if (code === -2) addToast(strings("product_login_tip"));
  });

  const [buy, buying] = useOnePress(async () => {
    const asked = turn.current;
    const order = await orderNow();
    if (!order) return;
    const { code } = await legacyStore.dispatch(dispatchSettle(order));
    if (code === -2) addToast(strings("product_login_tip"));
    // Whoever has closed the sheet meanwhile, or gone on, does not want to buy any more.
    else if (code === 0 && asked === turn.current && navigation.isFocused()) {
      // Hands on the very order that was just settled, so the next page starts from the same SKU,
      // count and plan.
      navigate("SettlePage", order);
    }
  });

  return (
    <View style={[styles.page, { backgroundColor: colors.surface }]}>
      <ScrollView overScrollMode="never" bounces={false}>
        <Gallery {...product} list={product.productImages} />
        <InfoBase
          data={product}
          amounts={amounts}
          isShowWithdraw={isShowWithdraw}
          onAging={() => setSheet("aging")}
          onShare={toggleShare}
        />
        {instalments.failed && <TryAgain onPress={() => void instalments.load()} />}
        <ProductFacts product={product} />
        {product.parameterValues?.length !== 0 && (
          <Row text={strings("product_params")} onPress={() => setSheet("param")} />
        )}
        <Row text={strings("product_format")} onPress={() => openSpec("both")} />
        <Text variant="titleMedium" style={styles.heading}>
          {strings("product_detailfile")}
        </Text>
        <ProductReviews
          reviews={product.jsonRreviews}
          onMore={() => navigate("ItemCommentPage", { itemId: productId })}
        />
        <ProductQuestions
          questions={product.consultationJsonVos}
          onMore={() => navigate("ItemCounselPage", { itemId: productId })}
        />
        <Button
          mode="outlined"
          style={styles.ask}
          onPress={() => navigate("ConsulAddPage", { itemId: productId })}
        >
          {strings("product_to_question")}
        </Button>
        <Introduction html={product.introduction} />
        <View style={styles.end} />
      </ScrollView>

      <FloatServiceButtons />
      <Footer productId={productId} onAdd={() => openSpec("add")} onBuy={() => openSpec("buy")} />
      <Sheet
        visible={sheet === "spec"}
        onClose={close}
        foot={
          <View style={styles.buttons}>
            {buttons === "both" ? (
              <>
                <PillButton
                  text={strings("product_add_cart")}
                  color={shopColors.addToCart}
                  loading={adding}
                  style={styles.button}
                  onPress={() => void addCart()}
                />
                <PillButton
                  text={strings("product_to_buy")}
                  color={shopColors.buyNow}
                  loading={buying}
                  style={styles.button}
                  onPress={() => void buy()}
                />
              </>
            ) : (
              <PillButton
                text={strings("public_action_confirm")}
                color={shopColors.buyNow}
                textColor={shopColors.onAmber}
                loading={adding || buying}
                style={styles.button}
                onPress={() => void (buttons === "add" ? addCart() : buy())}
              />
            )}
          </View>
        }
      >
        <StandStill while={adding || buying} style={styles.spec}>
          <Spec
            data={product}
            selected={selected}
            cnt={cnt}
            amounts={amounts}
            isShowWithdraw={isShowWithdraw}
            onSelect={setSelected}
            onCount={setCnt}
            onAging={() => setSheet("aging")}
          />
        </StandStill>
      </Sheet>
      <Sheet
        visible={sheet === "aging"}
        onClose={close}
        foot={
          <PillButton
            text={strings("public_action_confirm")}
            color={shopColors.buyNow}
            textColor={shopColors.onAmber}
            onPress={() => setSheet("spec")}
          />
        }
      >
        <Aging
          list={table}
          id={skuKey}
          cnt={cnt}
          choice={choice}
          amounts={amounts}
          setAgings={setChoice}
        />
      </Sheet>
      <Sheet visible={sheet === "param"} onClose={close}>
        <InfoParam list={product.parameterValues} />
      </Sheet>
      <NativeShare
        visible={shareStatus}
        title={strings("user_invite_share")}
        shareUrl={`${SERVER_URL}/product/detail/${productId}`}
        onClose={toggleShare}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  heading: { paddingHorizontal: 16, paddingTop: 16 },
  ask: { alignSelf: "center", marginVertical: 16 },
  end: { height: 24 },
  spec: { gap: 16 },
  buttons: { flexDirection: "row", gap: 12 },
  button: { flex: 1 },
});
