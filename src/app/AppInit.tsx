import {
  ActionMenu,
  hideSplash,
  PagesBeneath,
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

import { FirstTab } from "./FirstTab";
import { Navigation } from "./Navigation";
import { useAskWhoIsThere } from "./useAskWhoIsThere";

/** The tabs wait so long to hear who is there; a later answer redraws them. */
const patience = 10_000;

/** Holds the splash until it is known who is there, and the screens until the phone is ready too. */
export function AppInit() {
  const loaded = useAppLoading();
  const { isSuccess, isError } = useCurrentUserLogin();
  useAskWhoIsThere(!isSuccess);
  const realm = useRealm();
  const theme = useNavigationTheme();
  const [ready, setReady] = useState(false);
  const [late, setLate] = useState(false);

  // Once open, the gate stays open: a later login or logout brings no splash back.
  if (!ready && realm && (isSuccess || isError || late)) setReady(true);

  // The question who is there is on its way by now. Whoever draws the page tells of a failure.
  useEffect(() => void FirstTab.load().catch(() => undefined), []);

  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (ready) hideSplash();
  }, [ready]);

  if (!loaded || !ready) return <View />;
  // Waiting here costs less than drawing a waiting tab first.
  use(FirstTab.load());
  return (
    <RealmWrapper>
      <Toasts>
        <PagesBeneath>
          <Navigation theme={theme} />
        </PagesBeneath>
        <ActionMenu />
      </Toasts>
      <StatusBar style="auto" />
    </RealmWrapper>
  );
}
