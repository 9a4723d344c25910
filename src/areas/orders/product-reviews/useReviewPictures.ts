import { addToast, onePicture, strings, useOnePress } from "lib-native";
import { useState } from "react";

import { dispatchPublicUpload, photoForm } from "../../../store/actions/order";
import { legacyStore } from "../../../store/legacyStore";
import {
  emptyReview,
  maxPictures,
  picturesOf,
  withPicture,
  type LineReview,
  type LineReviews,
} from "./reviewForm";

interface ReviewPicturesSettings {
  reviews: LineReviews;
  change: (place: number, next: (review: LineReview) => LineReview) => void;
}

/** Pictures for the lines of a review, sent as soon as they are picked, several at a time. */
export function useReviewPictures({ reviews, change }: ReviewPicturesSettings) {
  /** The line of each upload that is under way. */
  const [coming, setComing] = useState<number[]>([]);
  const comingTo = (place: number) => coming.filter((each) => each === place).length;

  const send = async (place: number, uri: string) => {
    setComing((all) => [...all, place]);
    try {
      const reply = await legacyStore.dispatch(dispatchPublicUpload(photoForm(uri)));
      const address = reply.payload?.url;
      if (address) change(place, (review) => withPicture(review, address));
    } catch (error) {
      addToast((error as Error).message);
    } finally {
      setComing((all) => all.filter((_, each) => each !== all.indexOf(place)));
    }
  };

  const [add] = useOnePress(
    async (place: number) => {
      const taken = picturesOf(reviews[place] ?? emptyReview).length + comingTo(place);
      if (taken >= maxPictures) return addToast(strings("limit_upload_max_picnum"));
      const picture = await onePicture("library", {
        refused: strings("member_system_photo_permission_message"),
      });
      // The next one may be picked while this one is on its way.
      if (picture) void send(place, picture.uri);
    },
    { takesTime: true },
  );

  return { add, uploading: coming.length > 0, uploadingTo: (place: number) => comingTo(place) > 0 };
}
