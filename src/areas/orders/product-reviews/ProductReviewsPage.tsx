import {
  type ApiEnvelope,
  FormScroll,
  recordsOf,
  refreshWhenLost,
  strings,
  useOnePress,
  useOwnPlace,
} from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet } from "react-native";
import { Button, useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";
import { connect, type ConnectedProps } from "react-redux";

import { Loading } from "../../../components";
import { getCaptchaTypes } from "../../../store/actions/login";
import { dispatchPublicUpload } from "../../../store/actions/order";
import { commentView, overReceive } from "../../../store/actions/productReviews";
import type { ReviewOrder } from "../../../store/orderRecords";
import { acceptedPayload, useVisitData } from "../../../visit/useVisitData";
import { CaptchaField } from "../../account/login/CaptchaField";
import { asksForPicture, newCaptchaId } from "../../account/login/pictureCaptcha";
import { flushUserInfoQuery } from "../../account/userInfo";
import { LineReviewCard } from "./LineReviewCard";
import { emptyReview, reviewFormOf, type LineReview } from "./reviewForm";
import { useReviewPictures } from "./useReviewPictures";

const bound = connect(null, { commentView, overReceive, getCaptchaTypes, dispatchPublicUpload });

interface ProductReviewsProps extends ConnectedProps<typeof bound> {
  route: { params?: { orderId?: number | string } };
}

/** Every opening of the page starts with the same picture. */
const firstCaptchaId = newCaptchaId();

/** What the member thinks of everything that has come with an order. */
export default bound(function ProductReviews({ route, ...props }: ProductReviewsProps) {
  const [codeShow, setCodeShow] = useState(false);
  const { data, failed, retry } = useVisitData(async () => {
    const order = acceptedPayload(await props.commentView({ orderId: route.params?.orderId }));
    return order && { ...order, orderItemsVo: recordsOf(order.orderItemsVo) };
  });

  const start = useEffectEvent(() => {
    props.getCaptchaTypes().then(
      ({ payload }) => setCodeShow(asksForPicture(payload, "REVIEW")),
      // Without an answer the form does without.
      () => undefined,
    );
  });
  useEffect(() => start(), []);

  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return (
    <ReviewForm
      order={data}
      codeShow={codeShow}
      send={props.overReceive}
      upload={props.dispatchPublicUpload}
    />
  );
});

interface ReviewFormProps {
  order: ReviewOrder;
  codeShow: boolean;
  send: (form: object) => Promise<ApiEnvelope<unknown>>;
  upload: (form: FormData) => Promise<ApiEnvelope<{ url?: string } | undefined>>;
}

function ReviewForm({ order, codeShow, send, upload }: ReviewFormProps) {
  const { colors } = useTheme<MD3Theme>();
  const { leave } = useOwnPlace();
  const items = order.orderItemsVo ?? [];
  const [reviews, setReviews] = useState<LineReview[]>(() => items.map(() => emptyReview));
  const [captchaId, setCaptchaId] = useState(firstCaptchaId);
  const [captcha, setCaptcha] = useState("");

  /** Changes a line as it is by then: several uploads may end at once. */
  const change = (place: number, next: (review: LineReview) => LineReview) =>
    setReviews((all) => all.map((review, each) => (each === place ? next(review) : review)));
  const pictures = useReviewPictures({ reviews, change, upload });

  const [confirm, sending] = useOnePress(async () => {
    const form = reviewFormOf(order, reviews, { captchaId, captcha });
    const { code } = await refreshWhenLost(send(form), flushUserInfoQuery);
    if (code !== 0) return;
    void flushUserInfoQuery();
    leave();
  });

  return (
    <SafeAreaView
      edges={["bottom"]}
      style={[styles.page, { backgroundColor: colors.elevation.level1 }]}
    >
      <FormScroll
        // What is on its way must stay what is shown.
        pointerEvents={sending ? "none" : "auto"}
        contentContainerStyle={styles.content}
      >
        {items.map((item, place) => (
          <LineReviewCard
            key={item.id ?? place}
            item={item}
            review={reviews[place] ?? emptyReview}
            uploading={pictures.uploadingTo(place)}
            onChange={(part) => change(place, (review) => ({ ...review, ...part }))}
            onAddPicture={() => void pictures.add(place)}
          />
        ))}
        {codeShow && (
          <CaptchaField
            label={strings("login_forget_code")}
            captchaId={captchaId}
            value={captcha}
            onInput={setCaptcha}
            onRenew={() => setCaptchaId(newCaptchaId())}
          />
        )}
        <Button
          mode="contained"
          loading={sending || pictures.uploading}
          disabled={pictures.uploading}
          contentStyle={styles.button}
          onPress={() => void confirm()}
        >
          {strings("public_action_confirm")}
        </Button>
      </FormScroll>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 12, gap: 12 },
  button: { height: 48 },
});
