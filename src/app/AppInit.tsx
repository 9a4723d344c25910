import {
  hideSplash,
  RealmWrapper,
  Toasts,
  useAppLoading,
  useCurrentUserLogin,
  useNavigationTheme,
  useRealm,
} from "lib-native";
import { StatusBar } from "expo-status-bar";
import { use, useEffect, useState } from "react";
import { View } from "react-native";

import { firstPage } from "./firstPage";
import { Navigation } from "./Navigation";

/** Holds the splash until it is known who is there, and the screens until the phone is ready too. */
export function AppInit() {
  const loaded = useAppLoading();
  const { isSuccess, isError } = useCurrentUserLogin();
  const realm = useRealm();
  const theme = useNavigationTheme();
  const [ready, setReady] = useState(false);

  // Once open, the gate stays open: a later login or logout brings no splash back.
  if (!ready && realm && (isSuccess || isError)) setReady(true);

  useEffect(() => {
    if (ready) hideSplash();
  }, [ready]);

  if (!loaded || !ready) return <View />;
  // Waiting here costs less than drawing a waiting tab first.
  use(firstPage);
  return (
    <RealmWrapper>
      <Navigation theme={theme} />
      <Toasts />
      <StatusBar style="auto" />
    </RealmWrapper>
  );
}
