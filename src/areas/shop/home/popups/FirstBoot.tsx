/*
 * Shows a packaged greeting picture as a step of the pop-up chain, as long as the device has no
 * mark of an earlier one. With the mark in place the gate passes to the next step; closing or
 * pressing the picture ends the chain.
 */
import { navigate, strings, useCurrentUserLogin } from "lib-native";

import { shopPictures } from "../../../../../assets/shop";
import { fitImageWidth } from "../../../../components";
import { exchangeStored } from "../../../campaigns/onceADay";
import type { Step } from "./HomeModal";
import { PicturePopup } from "./PicturePopup";
import { useGate } from "./useGate";

/**
 * Serves as both the name of the stored mark and its value.
 */
const key = "home_modal_openfirst";

/** Greets whoever has just installed the app, once. */
export function FirstBoot({ goNext, goEnd }: Step) {
  const loggedIn = !!useCurrentUserLogin().data?.payload?.id;
  const visible = useGate(async () => !(await exchangeStored(key, key)), goNext);

  return (
    <PicturePopup
      visible={visible}
      picture={shopPictures.auth_home_ad}
      size={fitImageWidth(670, 870)}
      label={strings("withdraw_to_home")}
      onClose={goEnd}
      onPress={() => {
        goEnd();
        // Members are where they want to be.
        if (!loggedIn) navigate("Login");
      }}
    />
  );
}
