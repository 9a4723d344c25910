import { useIsFocused, useNavigation } from "@react-navigation/native";
import {
  acceptedPayload,
  Button,
  flushReceiveAddressList,
  FormScroll,
  QuestionDialog,
  ReceiveAddress,
  StandStill,
  type ReceiverFields,
  recordsOf,
  showWithdraw,
  stillMember,
  strings,
  useAddressesChanging,
  useCurrentUserLogin,
  KeptOnPage,
  useMemberState,
  useOnePress,
  useSeen,
} from "lib-native";
import { useSetAtom } from "jotai";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { TextInput, useTheme, type MD3Theme } from "react-native-paper";

import { settleTitleAtom } from "../../../store/headerCells";
import { Popup } from "../../../components";
import { dispatchaddReceiver } from "../../../store/actions/address";
import {
  dispatchCoupnPrice,
  dispatchSettleCoupon,
  type SkuOrder,
} from "../../../store/actions/order";
import { legacyStore } from "../../../store/legacyStore";
import type { CouponCode, PayMethod } from "../../../store/orderRecords";
import { readAddressBook } from "../address/addressBook";
import Addrn from "../address/Addrn";
import { fullPriceRate } from "../../shop/item/instalmentPlans";
import { AmountBox } from "./AmountBox";
import { Card } from "./Card";
import { creditSuffices, findPlan, firstPlanId, plansOf, sameId, sumsOf } from "./checkoutSums";
import type { CheckoutChoices } from "./choices";
import { CouponList } from "./CouponList";
import { ChoiceRow } from "./ChoiceRow";
import { SettleFooter } from "./SettleFooter";
import { SettlePayMethodList } from "./SettlePayMethodList";
import { SettleProductList } from "./SettleProductList";
import type { CheckoutVisit } from "./useCheckout";
import { useCoupon } from "./useCoupon";
import { useOrder } from "./useOrder";

type Id = number | string | undefined;

interface CheckoutProps {
  /** One SKU that is bought at once; without it, the cart. */
  purchase?: SkuOrder;
  choices: CheckoutChoices;
  change: (part: Partial<CheckoutChoices>) => void;
  visit: CheckoutVisit;
}

const titles = {
  main: () => strings("settle_title"),
  coupons: () => strings("user_coupon"),
  address: () => strings("receive_list_add"),
};

const openView = new KeptOnPage<keyof typeof titles>("main");

/** A checkout whose data is there. Everything shown is worked out from what is chosen now. */
export function Checkout({ purchase, choices, change, visit }: CheckoutProps) {
  const { colors } = useTheme<MD3Theme>();
  const navigation = useNavigation();
  const isShowWithdraw = showWithdraw(useCurrentUserLogin().data?.payload);
  const { info, method, payMethod, receiver, memo } = choices;
  const plans = plansOf(info);
  const selected = findPlan(plans, choices.planId);
  const plan = selected?.instalmentJsonVo;

  // Whoever was filling in an address finds it there after a login that had run out.
  const [view, setView] = useMemberState(openView);
  const [notice, setNotice] = useState<"plans" | "address" | "credit" | undefined>(
    info.cartInstalmentMethod === "noIdentical" ? "plans" : undefined,
  );
  const [tabModal, setTabModal] = useState(false);

  const coupon = useCoupon(
    async ({ code }, planId) => {
      const question = {
        code,
        ...(purchase && { skuId: purchase.skuId, quantity: purchase.quantity }),
      };
      const isThere = stillMember();
      const answer = await legacyStore.dispatch(
        dispatchSettleCoupon({ ...question, instalmentId: planId }),
      );
      // After a logout the next question would lead to the login page.
      if (answer.code !== 0 || !(await isThere())) return undefined;
      return acceptedPayload(
        await legacyStore.dispatch(dispatchCoupnPrice({ ...question, instalmentMethodId: planId })),
      );
    },
    (good) => change({ coupon: good }),
  );
  const applied = coupon.applied?.code === choices.coupon?.code ? coupon.applied : undefined;
  const sums = sumsOf(plan, applied, coupon.checking);

  const checkFirstCoupon = useEffectEvent(() => {
    if (!choices.coupon) return;
    const { instalmentDefaultId } = info;
    const others = plan && !sameId(plan.id, instalmentDefaultId) ? [plan.id] : [];
    void coupon.check(choices.coupon, instalmentDefaultId, ...others);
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

  const methodLoad = (planId: Id, under: PayMethod | undefined) => {
    const found = findPlan(plans, planId)?.instalmentJsonVo;
    if (!found) return;
    change({ planId: found.id, method: under });
    if (choices.coupon) void coupon.check(choices.coupon, found.id);
    else coupon.voidChecks();
  };

  const changePay = (chosen: PayMethod) => {
    setTabModal(false);
    change({ payMethod: chosen });
    const planId =
      chosen === "FULL_AMOUNT" ? firstPlanId(plans, fullPriceRate) : info.instalmentDefaultId;
    methodLoad(planId, chosen);
  };

  /** Counts the openings of the list: a late check closes no other than the one it was asked in. */
  const lists = useRef(0);
  const openCoupons = () => {
    lists.current++;
    setView("coupons");
  };
  const selectCoupon = async (chosen: CouponCode) => {
    const list = lists.current;
    if ((await coupon.check(chosen, plan?.id)) && list === lists.current) showMain();
  };

  const noUse = () => {
    coupon.drop();
    change({ coupon: null });
    showMain();
  };

  const takeAddedAddress = async () => {
    void flushReceiveAddressList();
    const added = (await readAddressBook())?.find(({ isDefault }) => isDefault);
    if (added) change({ receiver: added });
    return !!added;
  };

  const [addAddress, adding] = useOnePress(async (form: ReceiverFields, forget: () => void) => {
    const leaveForm = () => {
      forget();
      showMain();
    };
    try {
      const { code } = await legacyStore.dispatch(dispatchaddReceiver(form));
      if (code !== 0) return;
    } catch (error) {
      // Nobody had a default address before: one that is there now is the one from this form.
      if (await takeAddedAddress()) leaveForm();
      throw error;
    }
    leaveForm();
    await takeAddedAddress();
  });

  const [create, creating] = useOrder({ purchase, choices, applied, renew: coupon.renew, visit });

  const changingAddress = useAddressesChanging();
  const busy = coupon.checking || adding || creating || changingAddress;

  // The way here lies under the same finger: who taps on while this page loads must not order unread.
  const seen = useSeen();
  const goPay = () => {
    if (!seen()) return;
    // A last tap may still land here while the next screen is on its way.
    if (busy || !plan || !navigation.isFocused()) return;
    const receiverId = receiver?.id;
    if (!receiverId || sameId(receiverId, 0)) setNotice("address");
    else if (creditSuffices(info.creditBalance, plan, sums.couponAmount)) void create();
    else if (isShowWithdraw) setNotice("credit");
  };

  if (view === "coupons") {
    return (
      <CouponList
        list={recordsOf(info.couponCodes)}
        couponSelect={choices.coupon?.code ?? null}
        checking={coupon.checking}
        selectCoupon={(chosen) => void selectCoupon(chosen)}
        notUseCoupon={noUse}
        onClose={showMain}
      />
    );
  }
  if (view === "address") {
    return <Addrn adding={adding} addClick={(form, forget) => void addAddress(form, forget)} />;
  }
  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <FormScroll>
        <StandStill while={creating} style={styles.content}>
          {receiver && (
            <ReceiveAddress
              defaultAddress={receiver}
              setDefaultAddress={(address) => change({ receiver: address })}
            />
          )}
          <Card>
            <ChoiceRow
              label={strings("settle_coupon_method")}
              value={choices.coupon?.ccouponName ?? strings("settle_coupon_not")}
              onPress={openCoupons}
            />
          </Card>
          {isShowWithdraw && plans && (
            <SettlePayMethodList
              methods={plans}
              selected={selected}
              defaultMethod={method}
              hadMethods={!!choices.hadMethods}
              changeRate={(rate) => methodLoad(firstPlanId(plans, rate), payMethod)}
              changeMethod={(planId) => methodLoad(planId, payMethod)}
              tabPayMethod={() => {
                change({ hadMethods: true });
                setTabModal(true);
              }}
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
              onChangeText={(text) => change({ memo: text })}
            />
          </Card>
          {recordsOf(info.orders).map((order, place) => (
            <SettleProductList
              key={place}
              proInfos={order}
              discountList={info.productDiscounts}
              isShowWithdraw={isShowWithdraw}
              plan={selected}
            />
          ))}
          <AmountBox sums={sums} isShowWithdraw={isShowWithdraw} />
        </StandStill>
      </FormScroll>
      <SettleFooter sums={sums} isShowWithdraw={isShowWithdraw} busy={busy} onSubmit={goPay} />

      <Popup visible={tabModal} onClose={() => setTabModal(false)}>
        {method && (
          <View style={styles.methods}>
            <Button
              mode={method === "FULL_AMOUNT" ? "contained" : "outlined"}
              onPress={() => changePay("FULL_AMOUNT")}
            >
              {strings("settle_pay_full")}
            </Button>
            <Button
              mode={method === "MONTHS" ? "contained" : "outlined"}
              onPress={() => changePay("MONTHS")}
            >
              {strings("settle_pay_instal")}
            </Button>
          </View>
        )}
      </Popup>
      <QuestionDialog
        visible={notice === "plans"}
        title={strings("withdraw_tips")}
        text={strings("settle_checkout_tip")}
        answers={[{ text: strings("settle_checkout_tip_close_btn") }]}
        onClose={closeNotice}
      />
      <QuestionDialog
        visible={notice === "address"}
        title={strings("settle_ordermodal_title")}
        text={strings("settle_ordermodal_tip")}
        answers={[
          { text: strings("public_action_cancel") },
          { text: strings("public_action_confirm"), act: () => setView("address") },
        ]}
        onClose={closeNotice}
      />
      <QuestionDialog
        visible={notice === "credit"}
        title={strings("settle_creditmodal_title")}
        text={strings("settle_creditmodal_tip")}
        answers={[
          { text: strings("public_action_cancel") },
          {
            text: strings("public_action_confirm"),
            act: () => {
              change({ hadMethods: true });
              methodLoad(firstPlanId(plans, fullPriceRate), "FULL_AMOUNT");
            },
          },
        ]}
        onClose={closeNotice}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  content: { padding: 12, gap: 12 },
  methods: { gap: 12, paddingBottom: 16 },
});
