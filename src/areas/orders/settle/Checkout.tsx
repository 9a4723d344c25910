import { useIsFocused, useNavigation } from "@react-navigation/native";
import {
  addToast,
  flushReceiveAddressList,
  FormScroll,
  message,
  navigate,
  ReceiveAddress,
  type ReceiverFields,
  recordsOf,
  showWithdraw,
  strings,
  tellWhenLost,
  useAddressesChanging,
  useCurrentUserLogin,
  useOnePress,
  useSeen,
  useStillOpen,
} from "lib-native";
import { useSetAtom } from "jotai";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button, TextInput, useTheme, type MD3Theme } from "react-native-paper";
import { connect, type ConnectedProps } from "react-redux";

import { settleTitleAtom } from "../../../store/headerCells";
import { Popup } from "../../../components";
import { flushOrderItemListQuery } from "../order-list/orderItemListQuery";
import { dispatchaddReceiver, dispatchReceiverList } from "../../../store/actions/address";
import {
  dispatchCoupnPrice,
  dispatchCreate,
  dispatchSettleCoupon,
  type SkuOrder,
} from "../../../store/actions/order";
import type { CheckoutInfo, CouponCode, PayMethod } from "../../../store/orderRecords";
import { acceptedPayload } from "../../../visit/useVisitData";
import Addrn from "../address/Addrn";
import { flushCart } from "../cart/cartInfo";
import { fullPriceRate } from "../../shop/item/instalmentPlans";
import { AmountBox } from "./AmountBox";
import { Card } from "./Card";
import { creditSuffices, findPlan, firstPlanId, plansOf, sameId, sumsOf } from "./checkoutSums";
import { CouponList } from "./CouponList";
import { ChoiceRow } from "./ChoiceRow";
import { Notice } from "./Notice";
import { orderFormOf } from "./purchase";
import { SettleFooter } from "./SettleFooter";
import { SettlePayMethodList } from "./SettlePayMethodList";
import { SettleProductList } from "./SettleProductList";
import { useCoupon } from "./useCoupon";

const bound = connect(null, {
  dispatchSettleCoupon,
  dispatchCoupnPrice,
  dispatchCreate,
  dispatchaddReceiver,
  dispatchReceiverList,
});

interface CheckoutProps extends ConnectedProps<typeof bound> {
  /** One SKU that is bought at once; without it, the cart. */
  purchase?: SkuOrder;
  info: CheckoutInfo;
}

type Id = number | string | undefined;

const titles = {
  main: () => strings("settle_title"),
  coupons: () => strings("user_coupon"),
  address: () => strings("receive_list_add"),
};

/** A checkout whose data is there. Everything shown is worked out from what is chosen now. */
export const Checkout = bound(function Checkout({ purchase, info, ...props }: CheckoutProps) {
  const { colors } = useTheme<MD3Theme>();
  const navigation = useNavigation();
  const isOpen = useStillOpen();
  const isShowWithdraw = showWithdraw(useCurrentUserLogin().data?.payload);
  const plans = plansOf(info);

  const [view, setView] = useState<keyof typeof titles>("main");
  const [notice, setNotice] = useState<"plans" | "address" | "credit" | undefined>(
    info.cartInstalmentMethod === "noIdentical" ? "plans" : undefined,
  );
  const [tabModal, setTabModal] = useState(false);
  const [payMethod, setPayMethod] = useState(info.instalmentDefaultType);
  const [selected, setSelected] = useState({
    plan: findPlan(plans, info.instalmentMethodId),
    method: info.instalmentDefaultType,
  });
  const [defaultReceiver, setDefaultAddress] = useState(info.defaultReceiver ?? undefined);
  const [memo, setMemo] = useState("");

  const firstCoupon = recordsOf(info.couponCodes)[0] ?? null;
  const coupon = useCoupon(firstCoupon, async ({ code }, planId) => {
    const question = {
      code,
      ...(purchase && { skuId: purchase.skuId, quantity: purchase.quantity }),
    };
    const answer = await props.dispatchSettleCoupon({ ...question, instalmentId: planId });
    if (answer.code !== 0) return undefined;
    return acceptedPayload(
      await props.dispatchCoupnPrice({ ...question, instalmentMethodId: planId }),
    );
  });

  const plan = selected.plan?.instalmentJsonVo;
  const sums = sumsOf(plan, coupon.applied, coupon.checking);

  const checkFirstCoupon = useEffectEvent(() => {
    if (!firstCoupon) return;
    const { instalmentDefaultId } = info;
    const others = plan && !sameId(plan.id, instalmentDefaultId) ? [plan.id] : [];
    void coupon.check(firstCoupon, instalmentDefaultId, ...others);
  });
  useEffect(() => checkFirstCoupon(), []);

  const setSettleTitle = useSetAtom(settleTitleAtom);
  const focused = useIsFocused();
  useEffect(() => {
    // Another checkout may have lain over this one.
    if (focused) setSettleTitle(titles[view]());
  }, [focused, view, setSettleTitle]);

  const showMain = () => setView("main");
  const closeNotice = () => setNotice(undefined);

  const methodLoad = (planId: Id, method: PayMethod | undefined) => {
    const found = findPlan(plans, planId);
    if (!found) return;
    setSelected({ plan: found, method });
    if (coupon.couponSelect) void coupon.check(coupon.couponSelect, found.instalmentJsonVo.id);
    else coupon.voidChecks();
  };

  const changePay = (method: PayMethod) => {
    setTabModal(false);
    setPayMethod(method);
    const planId =
      method === "FULL_AMOUNT" ? firstPlanId(plans, fullPriceRate) : info.instalmentDefaultId;
    methodLoad(planId, method);
  };

  const selectCoupon = async (chosen: CouponCode) => {
    if (await coupon.check(chosen, plan?.id)) showMain();
  };

  const noUse = () => {
    coupon.drop();
    showMain();
  };

  const takeAddedAddress = async () => {
    void flushReceiveAddressList();
    const receivers = recordsOf((await props.dispatchReceiverList()).payload?.content);
    const added = receivers.find(({ isDefault }) => isDefault);
    if (added) setDefaultAddress(added);
    return !!added;
  };

  const [addAddress, adding] = useOnePress(async (form: ReceiverFields) => {
    try {
      const { code } = await props.dispatchaddReceiver(form);
      if (code !== 0) return;
    } catch (error) {
      // Nobody had a default address before: one that is there now is the one from this form.
      if (await takeAddedAddress()) showMain();
      throw error;
    }
    showMain();
    await takeAddedAddress();
  });

  const refreshOrders = () => {
    void flushCart();
    void flushOrderItemListQuery();
  };

  const [create, creating] = useOnePress(async (receiverId: number | string) => {
    const choices = { coupon: coupon.couponSelect, receiverId, planId: plan?.id, memo };
    const { code, payload } = await tellWhenLost(
      props.dispatchCreate(orderFormOf(purchase, info, choices)),
      refreshOrders,
      strings("order_title"),
    );
    if (code === 0 && isOpen()) {
      navigate("SettleResultPage", {
        sn: payload?.orderSns?.[0],
        id: payload?.instalmentMethodId,
      });
    } else if (code === 0) {
      // Whoever did not wait must know, or they order again.
      addToast(message("V2GTMn"));
    }
    // A refusal may come from a cart that is no longer as it was shown.
    refreshOrders();
  });

  const changingAddress = useAddressesChanging();
  const busy = coupon.checking || adding || creating || changingAddress;

  // The way here lies under the same finger: who taps on while this page loads must not order unread.
  const seen = useSeen();
  const goPay = () => {
    if (!seen()) return;
    // A last tap may still land here while the next screen is on its way.
    if (busy || !plan || !navigation.isFocused()) return;
    const receiverId = defaultReceiver?.id;
    if (!receiverId || sameId(receiverId, 0)) setNotice("address");
    else if (creditSuffices(info.creditBalance, plan, sums.couponAmount)) void create(receiverId);
    else if (isShowWithdraw) setNotice("credit");
  };

  if (view === "coupons") {
    return (
      <CouponList
        list={recordsOf(info.couponCodes)}
        couponSelect={coupon.couponSelect?.code ?? null}
        checking={coupon.checking}
        selectCoupon={(chosen) => void selectCoupon(chosen)}
        notUseCoupon={noUse}
        onClose={showMain}
      />
    );
  }
  if (view === "address") {
    return <Addrn adding={adding} addClick={(form) => void addAddress(form)} />;
  }
  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <FormScroll
        // What is on its way must stay what is shown.
        pointerEvents={creating ? "none" : "auto"}
        contentContainerStyle={styles.content}
      >
        {defaultReceiver && (
          <ReceiveAddress defaultAddress={defaultReceiver} setDefaultAddress={setDefaultAddress} />
        )}
        <Card>
          <ChoiceRow
            label={strings("settle_coupon_method")}
            value={coupon.couponSelect?.ccouponName ?? strings("settle_coupon_not")}
            onPress={() => setView("coupons")}
          />
        </Card>
        {isShowWithdraw && plans && (
          <SettlePayMethodList
            methods={plans}
            selected={selected.plan}
            defaultMethod={selected.method}
            changeRate={(rate) => methodLoad(firstPlanId(plans, rate), payMethod)}
            changeMethod={(planId) => methodLoad(planId, payMethod)}
            tabPayMethod={() => setTabModal(true)}
          />
        )}
        <Card>
          <TextInput
            mode="outlined"
            multiline
            maxLength={250}
            editable={!creating}
            label={strings("settle_memo")}
            accessibilityLabel={strings("settle_memo")}
            placeholder={strings("settle_memo_placeholder")}
            value={memo}
            onChangeText={setMemo}
          />
        </Card>
        {recordsOf(info.orders).map((order, place) => (
          <SettleProductList
            key={place}
            proInfos={order}
            discountList={info.productDiscounts}
            isShowWithdraw={isShowWithdraw}
            plan={selected.plan}
          />
        ))}
        <AmountBox sums={sums} isShowWithdraw={isShowWithdraw} />
      </FormScroll>
      <SettleFooter sums={sums} isShowWithdraw={isShowWithdraw} busy={busy} onSubmit={goPay} />

      <Popup visible={tabModal} onClose={() => setTabModal(false)}>
        {selected.method && (
          <View style={styles.methods}>
            <Button
              mode={selected.method === "FULL_AMOUNT" ? "contained" : "outlined"}
              contentStyle={styles.button}
              onPress={() => changePay("FULL_AMOUNT")}
            >
              {strings("settle_pay_full")}
            </Button>
            <Button
              mode={selected.method === "MONTHS" ? "contained" : "outlined"}
              contentStyle={styles.button}
              onPress={() => changePay("MONTHS")}
            >
              {strings("settle_pay_instal")}
            </Button>
          </View>
        )}
      </Popup>
      <Notice
        visible={notice === "plans"}
        title={strings("withdraw_tips")}
        content={strings("settle_checkout_tip")}
        cancelText={strings("settle_checkout_tip_close_btn")}
        onClose={closeNotice}
      />
      <Notice
        visible={notice === "address"}
        title={strings("settle_ordermodal_title")}
        content={strings("settle_ordermodal_tip")}
        onConfirm={() => setView("address")}
        onClose={closeNotice}
      />
      <Notice
        visible={notice === "credit"}
        title={strings("settle_creditmodal_title")}
        content={strings("settle_creditmodal_tip")}
        onConfirm={() => methodLoad(firstPlanId(plans, fullPriceRate), "FULL_AMOUNT")}
        onClose={closeNotice}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  content: { padding: 12, gap: 12 },
  methods: { gap: 12, paddingBottom: 16 },
  button: { height: 48 },
});
