import {
  acceptedPayload,
  Button,
  FormScroll,
  recordsOf,
  StandStill,
  strings,
  UnknownMember,
  useMemberState,
  useOwnPlace,
  useSending,
  useVisitData,
  useWrite,
} from "lib-native";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { Loading } from "../../../components";
import { getCaptchaTypes } from "../../../store/actions/login";
import { commentView, overReceive } from "../../../store/actions/productReviews";
import { legacyStore } from "../../../store/legacyStore";
import type { ReviewOrder } from "../../../store/orderRecords";
import { CaptchaField } from "../../account/login/CaptchaField";
import { asksForPicture, newCaptchaId } from "../../account/login/pictureCaptcha";
import { flushUserInfoQuery } from "../../account/userInfo";
import { flushOrderItemListQuery, myOrders } from "../order-list/orderItemListQuery";
import { LineReviewCard } from "./LineReviewCard";
import { emptyReview, reviewFormOf, type LineReview, type LineReviews } from "./reviewForm";
import { useReviewPictures } from "./useReviewPictures";

/** Every opening of the page starts with the same picture. */
const firstCaptchaId = newCaptchaId();

interface ProductReviewsProps {
  route: { params?: { orderId?: number | string } };
}

type OrderId = number | string | undefined;

const reviewOf = (orderId: OrderId) => `review of order ${orderId}`;

/** What the member thinks of everything that has come with an order. */
export default function ProductReviewsPage({ route }: ProductReviewsProps) {
  const orderId = route.params?.orderId;
  const sending = useSending(reviewOf(orderId));
  // Whoever comes back while their review is on its way would find an empty form that takes nothing.
  const [waits, setWaits] = useState(sending);
  if (waits && !sending) setWaits(false);

  return waits ? <Loading /> : <OrderReview orderId={orderId} />;
}

function OrderReview({ orderId }: { orderId: OrderId }) {
  const { leave } = useOwnPlace();
  const [codeShow, setCodeShow] = useState(false);
  const { data, failed, retry, refresh } = useVisitData(async () => {
    const reply = await legacyStore.dispatch(commentView({ orderId }));
    // What is refused, such as a second review, stays refused; only a login can change that.
    if (reply.code !== 0 && reply.code !== -2) leave();
    const order = acceptedPayload(reply);
    return order && { ...order, orderItemsVo: recordsOf(order.orderItemsVo) };
  });

  useEffect(() => {
    legacyStore.dispatch(getCaptchaTypes()).then(
      ({ payload }) => setCodeShow(asksForPicture(payload, "REVIEW")),
      // Without an answer the form does without.
      () => undefined,
    );
  }, []);

  // Kept here, because the form goes with the order while a login has run out.
  const [reviews, setReviews, isUnknown] = useMemberState<LineReviews>({});
  /** Changes a line as it is by then: several uploads may end at once. */
  const change = (place: number, next: (review: LineReview) => LineReview) =>
    setReviews((all) => ({ ...all, [place]: next(all[place] ?? emptyReview) }));
  const pictures = useReviewPictures({ reviews, change });

  if (isUnknown) return <UnknownMember />;
  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return (
    <ReviewForm
      order={data}
      reviews={reviews}
      change={change}
      pictures={pictures}
      codeShow={codeShow}
      readAnew={refresh}
    />
  );
}

interface ReviewFormProps {
  order: ReviewOrder;
  reviews: LineReviews;
  change: (place: number, next: (review: LineReview) => LineReview) => void;
  pictures: ReturnType<typeof useReviewPictures>;
  codeShow: boolean;
  readAnew: () => unknown;
}

function ReviewForm(props: ReviewFormProps) {
  const { order, reviews, change, pictures, codeShow, readAnew } = props;
  const { colors } = useTheme<MD3Theme>();
  const { leave } = useOwnPlace();
  const items = order.orderItemsVo ?? [];
  const [captchaId, setCaptchaId] = useState(firstCaptchaId);
  const [captcha, setCaptcha] = useState("");

  const [confirm, sending] = useWrite(reviewOf(order.id), () => ({
    send: () =>
      legacyStore.dispatch(overReceive(reviewFormOf(order, reviews, { captchaId, captcha }))),
    changes: () => Promise.all([flushUserInfoQuery(), flushOrderItemListQuery()]),
    records: myOrders,
    spent: () => undefined,
    done: () => {
      // Another page may lie over this one, which has nothing left to review.
      leave();
      return strings("order_result_title");
    },
    next: leave,
    // The request layer has told why. It may have arrived before, with a reply that got lost.
    refused: readAnew,
  }));

  return (
    <SafeAreaView
      edges={["bottom"]}
      style={[styles.page, { backgroundColor: colors.elevation.level1 }]}
    >
      <FormScroll>
        <StandStill while={sending} style={styles.content}>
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
            onPress={() => void confirm()}
          >
            {strings("public_action_confirm")}
          </Button>
        </StandStill>
      </FormScroll>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 12, gap: 12 },
});
