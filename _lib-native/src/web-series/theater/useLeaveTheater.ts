import { useNavigation } from "@react-navigation/native";

import { navigate } from "../../navigation/navigationRef";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { videoRecordCallback } from "../playHistoryRecord";
import { useInsertHistoryMutation, useUpdateWebisodeViewsMutation } from "../seriesData";
import { getCurrentTheaterWebisode } from "../theaterState";
import { getWebSeriesPlayItem } from "../webShorts";

/** Back to where the theater was opened from; whoever came by a link gets to the feed. */
export function useLeaveTheater() {
  const navigation = useNavigation();
  const { leave } = useOwnPlace();
  return () => {
    if (navigation.canGoBack()) leave();
    // After a late reply, whoever has left by now stays where they are.
    else if (navigation.isFocused()) navigate("Root", { screen: "WebSeries" });
  };
}

/** Notes the episode that is being left in the member's history. */
export function useRecordLeaving() {
  const history = useInsertHistoryMutation();
  const views = useUpdateWebisodeViewsMutation();
  return () => {
    const played = getWebSeriesPlayItem(getCurrentTheaterWebisode());
    if (!played) return;
    const event = {
      type: "history",
      webShortsId: played.webShortsId,
      webEpisodeId: played.webEpisodeId,
      currentEpisode: played.currentWebisodeIndex,
      videoPlayPosition: 0,
      playCompleted: false,
    } as const;
    videoRecordCallback(event, history, views);
  };
}
