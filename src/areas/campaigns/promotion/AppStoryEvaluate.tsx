import { useIsFocused } from "@react-navigation/native";
import { keyValueStore, navigate, openReviewPage } from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";

import { useAppstoryReviewPopup } from "../../account/memberQueries";
import { today } from "../onceADay";
import { AppstoryEvaluateImage } from "./AppstoryEvaluateImage";
import { APP_STORY_EVALUATE_7DAY_KEY, APP_STORY_EVALUATE_KEY, reviewState } from "./reviewKeys";
import { useStay } from "./useStay";

const keep = (key: string, value: string) =>
  void keyValueStore.setItem(key, value).catch(() => undefined);

/** Asks a member who stays on the tab "Mine" to review the app, once in seven days until they do. */
export function AppStoryEvaluate() {
  const focused = useIsFocused();
  const appStoryReview = !!useAppstoryReviewPopup().data?.payload?.appStoryReview;
  const [visible, setVisible] = useState(false);

  const open = async () => {
    if ((await reviewState()) !== "due") return;
    keep(APP_STORY_EVALUATE_7DAY_KEY, today());
    setVisible(true);
  };
  const stay = useStay(15, () => void open().catch(() => undefined));

  const decide = async () => {
    if (stay.restart() || !appStoryReview) return;
    if ((await reviewState()) === "due") stay.start();
  };
  const step = useEffectEvent(() => void decide().catch(() => undefined));
  // Whatever is drawn anew, somebody is busy with the page: the count begins again.
  useEffect(() => {
    if (focused) step();
  });

  const done = () => {
    keep(APP_STORY_EVALUATE_KEY, APP_STORY_EVALUATE_KEY);
    setVisible(false);
  };
  return (
    <AppstoryEvaluateImage
      visible={visible}
      dismiss={() => setVisible(false)}
      goAppStory={() => {
        openReviewPage();
        done();
      }}
      goChat={() => {
        navigate("ChatList");
        done();
      }}
    />
  );
}
