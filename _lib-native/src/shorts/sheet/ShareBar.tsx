/*
 * Draws the share buttons and carries out a press: the sheet closes, the share goes to the
 * service, and then the page for the chosen target opens. `shareButtons` decides from the film,
 * the user, the sheet's mode and the edition which buttons there are.
 */
import { useNavigation } from "@react-navigation/native";

import { isNabriAPP } from "../../config/edition";
import { MESSAGE_CATE_W } from "../../messenger/body/kinds";
import { navigate, type RouteName } from "../../navigation/navigationRef";
import { useCurrentUserLogin } from "../../user/currentUser";
import { flushShortsStatisticsAndCreatorAndFollow } from "../../web-series/seriesData";
import type { WebShorts } from "../../web-series/webShorts";
import { shareShorts, type ShareType } from "../shortsServices";
import { ButtonRow } from "./ButtonRow";
import { closeSheet } from "./closeSheet";
import { shareButtons, type SheetMode } from "./sheetButtons";

interface ShareBarProps {
  webShorts: WebShorts;
  sheetMode: SheetMode;
}

/** The places that a film can be shared to. */
export function ShareBar({ webShorts, sheetMode }: ShareBarProps) {
  const navigation = useNavigation();
  // Without a user this is an empty string; String alone would turn a missing id into the text
  // "undefined".
  const userId = String(useCurrentUserLogin().data?.payload?.id || "");
  const shortsId = String(webShorts.id ?? "");

  const share = async (target: ShareType) => {
    // If the sheet reports that it did not close, nothing is sent.
    if (!(await closeSheet())) return;
    const { code, payload } = await shareShorts(shortsId, target);
    // Runs whatever code came back, though not after a request that threw, and is not waited for,
    // so the next page opens without delay.
    void flushShortsStatisticsAndCreatorAndFollow();
    // Whoever has gone elsewhere meanwhile is not fetched back.
    if (code !== 0 || !navigation.isFocused()) return;
    // A chat message carries only the film's id. The other targets open the page for a new post,
    // filled with the text that the service returned, or with none.
    if (target === "CHAT") {
      navigate("TransferUser", {
        option: { transferTarget: "MESSAGE", messages: [{ C: MESSAGE_CATE_W, T: shortsId }] },
      });
    } else {
      navigate(
        "CreateCircleFriends" as RouteName,
        {
          isCreate: false,
          content: payload?.content ?? "",
          momentType: "SHORTS",
          refId: shortsId,
        } as never,
      );
    }
  };

  return (
    <ButtonRow
      buttons={shareButtons(webShorts, userId, sheetMode, isNabriAPP)}
      iconSize={30}
      // The request layer has told what failed on its way.
      onPress={(target) => void share(target).catch(() => undefined)}
    />
  );
}
