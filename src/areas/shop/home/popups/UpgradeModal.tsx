import { downloadLumoraBySelf, message, useCurrentUserLogin } from "lib-native";
import { useEffect, useEffectEvent } from "react";
import { Button, Text } from "react-native-paper";

import { APP_NAME } from "../../../../constants";
import { HomeDialog } from "./HomeDialog";
import type { Step } from "./HomeModal";

/** Tells whoever runs a version that the server will not serve much longer. */
export function UpgradeModal({ goNext, goEnd }: Step) {
  const { data } = useCurrentUserLogin();
  const expired = !!data?.payload?.expired;
  const upToDate = !!data && !expired;

  const pass = useEffectEvent(goNext);
  useEffect(() => {
    if (upToDate) pass();
  }, [upToDate]);

  return (
    <HomeDialog
      visible={expired}
      title={message("3mfFkO")}
      onClose={goEnd}
      actions={<Button onPress={downloadLumoraBySelf}>{message("TIpkbO")}</Button>}
    >
      <Text variant="bodyMedium">{message("G6dk5n", { APP_NAME })}</Text>
    </HomeDialog>
  );
}
