/*
 * Shows a product's summary above a form for a question about it and sends that question. On
 * opening, it asks for the summary and, separately, whether a picture's characters must be copied;
 * only the summary holds the form back. Submitting checks the fields, sends them and, on success,
 * refreshes what depends on the question before leaving the page. A refusal keeps the form open
 * with the member's text in it.
 */
import {
  addToast,
  fixedAmount,
  FormScroll,
  refreshWhenLost,
  strings,
  UnknownMember,
  useMemberState,
  useOnePress,
  useOwnPlace,
  useRetry,
} from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, TextInput, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { Loading, Nodata, scalePx2dp } from "../../components";
import { Image } from "../../components/mini-program";
import { flushUserInfoQuery } from "../account/userInfo";
import { dispatchAddsave, dispatchItem, dispatchItemSaveProduct } from "../../store/actions/item";
import type { ConsultationProduct } from "../../store/productRecords";
import { PillButton } from "./item/PillButton";
import { productIdOf, type ProductParams } from "./item/productId";
import { shopColors } from "./item/shopColors";
import { CaptchaField } from "../account/login/CaptchaField";
import { getCaptchaTypes } from "../../store/actions/login";
import { legacyStore } from "../../store/legacyStore";
import { asksForPicture, newCaptchaId } from "../account/login/pictureCaptcha";

interface ConsulAddProps {
  route: { params?: ProductParams };
}

/** Every opening of the page starts with the same picture. */
const firstCaptchaId = newCaptchaId();

/** A question about one product. */
export default function ConsulAddPage({ route }: ConsulAddProps) {
  // The route may come without parameters, so the id is worked out in one place and used for the
  // summary, the question and the refresh.
  const productId = productIdOf(route.params);
  const { colors } = useTheme();
  const { leave } = useOwnPlace();
  /** Null when the server has no summary. */
  const [product, setProduct] = useState<ConsultationProduct | null>();
  // Kept apart from the product, which stays undefined after a failure just as it does while
  // loading.
  const [failed, setFailed] = useState(false);
  const [values, setValues, isUnknown] = useMemberState("");
  const [codeShow, setCodeShow] = useState(false);
  const [captchaId, setCaptchaId] = useState(firstCaptchaId);
  const [captcha, setCaptcha] = useState("");

  // The product has three states: undefined while no answer has come, null when the answer held no
  // summary, and otherwise the record. The second handler catches only a failed request, which
  // leaves the product undefined.
  const load = () =>
    legacyStore.dispatch(dispatchItemSaveProduct({ productId })).then(
      ({ payload }) => setProduct(payload ?? null),
      () => setFailed(true),
    );
  const onRetry = useRetry({
    data: product,
    isError: failed,
    // The failure is cleared before asking again, so that the page counts as loading and a second
    // failure is a new change of state.
    refetch: () => {
      setFailed(false);
      void load();
    },
  });

  // An effect event may read the current product id without being a dependency, so the effect
  // below runs once for each mounting and not after each render.
  const start = useEffectEvent(() => {
    void load();
    // Runs beside the summary's request and does not delay it. The field for the characters
    // appears when the answer names CONSULTATION.
    legacyStore.dispatch(getCaptchaTypes()).then(
      ({ payload }) => setCodeShow(asksForPicture(payload, "CONSULTATION")),
      // Without an answer the form does without.
      () => undefined,
    );
  });
  useEffect(() => start(), []);

  // Nothing waits for these two: the product is loaded again and the member's data is refreshed in
  // the background. A failed product request is swallowed, since the question itself has already
  // been dealt with.
  const refresh = () => {
    legacyStore.dispatch(dispatchItem({ productId })).catch(() => undefined);
    void flushUserInfoQuery();
  };

  // Takes one press at a time: two quick presses send one question, and the flag shows on the
  // button meanwhile.
  const [submit, sending] = useOnePress(async () => {
    // Only a truly empty text is stopped: "" fails, while " " passes and is sent as it is. The
    // characters are required only while their field is shown.
    if (!values || (codeShow && !captcha)) {
      addToast(strings("public_empty_tip"));
      return;
    }
    // Without the picture both keys are left out of the request altogether, so the body holds only
    // the product and the content.
    const picture = codeShow ? { captchaId, captcha } : {};
    const question = legacyStore.dispatch(
      dispatchAddsave({ productId, content: values, ...picture }),
    );
    const { code } = await refreshWhenLost(question, refresh);
    // The message and the way back belong to code 0 alone. With any other code the page stays, and
    // a picture that is in use is replaced by one with a new id.
    if (code === 0) {
      refresh();
      addToast(strings("order_result_title"));
      leave();
    } else if (codeShow) setCaptchaId(newCaptchaId());
  });

  if (isUnknown) return <UnknownMember />;
  // Compared with undefined strictly, because null is an answer too and must reach the next line
  // instead of loading for ever.
  if (product === undefined) return <Loading onRetry={onRetry} />;
  // Nobody can ask about a product that is gone.
  if (!product) return <Nodata />;
  return (
    <FormScroll
      style={[styles.page, { backgroundColor: colors.surface }]}
      contentContainerStyle={styles.content}
    >
      <View style={styles.product}>
        <Image
          src={product.thumbnail}
          mode="aspectFit"
          style={[styles.thumbnail, { borderColor: colors.outlineVariant }]}
        />
        <View style={styles.names}>
          <Text numberOfLines={1} variant="titleMedium">
            {product.name}
          </Text>
          <Text style={{ color: colors.onSurfaceVariant }}>
            {strings("cate_tab_score")}: {fixedAmount(product.score, 1)}
          </Text>
        </View>
      </View>
      <View style={styles.field}>
        <Text variant="labelLarge">
          <Text style={{ color: colors.error }}>* </Text>
          {strings("consul_add_content")}
        </Text>
        <TextInput
          multiline
          accessibilityLabel={strings("consul_add_content")}
          value={values}
          onChangeText={setValues}
          style={[styles.question, { color: colors.onSurface, borderColor: colors.outlineVariant }]}
        />
      </View>
      {codeShow && (
        <CaptchaField
          required
          label={strings("login_forget_code")}
          captchaId={captchaId}
          value={captcha}
          onInput={setCaptcha}
          onRenew={() => setCaptchaId(newCaptchaId())}
        />
      )}
      <PillButton
        text={strings("consul_add_submit")}
        color={shopColors.buyNow}
        textColor={shopColors.onAmber}
        loading={sending}
        onPress={() => void submit()}
      />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16, gap: 20 },
  product: { flexDirection: "row", alignItems: "center", gap: 12 },
  thumbnail: {
    width: scalePx2dp(80),
    height: scalePx2dp(80),
    borderWidth: 0.5,
    backgroundColor: "#FFFFFF",
  },
  names: { flex: 1, gap: 4 },
  field: { gap: 8 },
  question: {
    minHeight: 112,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    fontSize: scalePx2dp(17),
    textAlignVertical: "top",
  },
});
