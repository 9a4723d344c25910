import { useIsFocused } from "@react-navigation/native";
import {
  Button,
  launchLink,
  LoadingPage,
  message,
  navigate,
  useCurrentUserLogin,
  useRetry,
  type CurrentUser,
} from "lib-native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { Appbar, Text, useTheme, type MD3Theme } from "react-native-paper";

import { creditPictures } from "../../../../assets/credit";
import { useBarColors } from "../../../components";
import { APP_NAME } from "../../../constants";
import { isMemberId } from "../../account/mine/asMember";
import { flushUseAccountLimitInfo, flushUseHasDoubleLimit } from "../account-limit/accountLimits";
import {
  flushCreditAndWithdrawInfo,
  flushCreditPopUpWindow,
  useCreditAndWithdrawInfo,
  type CreditInfo,
} from "../creditQueries";
import { AuthedPage } from "./AuthedPage";
import { CreditPopUpWindow } from "./CreditPopUpWindow";
import { UnAuthPage } from "./UnAuthPage";
import { UnLoginPage, type LostRecord } from "./UnLoginPage";

interface LumoraProps {
  /** What a link names beside the tab lies one level deeper. */
  route: { params?: { params?: { needLogin?: string } } };
}

const nobody: CurrentUser = {};
const nothing: CreditInfo = {};

/** The tab "My Credit". */
export default function Lumora({ route }: LumoraProps) {
  const credit = useCreditAndWithdrawInfo();
  const { data, isError, isFetching, refetch } = credit;
  const onRetry = useRetry(credit);
  const currentUser = useCurrentUserLogin().data?.payload ?? nobody;
  const [showCreditScore, setShowCreditScore] = useState(false);
  // A page that is there already stays while a failed load is tried again.
  const [failed, setFailed] = useState(false);
  if (failed !== (!data && (failed || isError))) setFailed(!failed);

  const loaded = !!data || failed;
  // Code -2 is an answer: nobody is logged in.
  const lost = failed || (!!data && data.code !== 0 && data.code !== -2);
  const info = data?.payload ?? nothing;
  const hasUser = isMemberId(info.userId);
  const verified = hasUser && info.authStatus === "AUTH";
  useRefreshOnFocus(loaded, route.params);
  // A member whose record got lost is logged in all the same.
  const loggedOut = loaded && !hasUser && !(lost && isMemberId(currentUser.id));
  useLoginRedirect(loggedOut, route.params?.params?.needLogin);

  if (!loaded) return <LoadingPage onRetry={onRetry} />;
  return (
    <View style={styles.page}>
      <CreditBar onScore={verified ? () => setShowCreditScore(!showCreditScore) : undefined} />
      <CreditPopUpWindow />
      <Content
        info={info}
        hasUser={hasUser}
        showCreditScore={showCreditScore}
        currentUser={currentUser}
        lost={lost ? { loading: isFetching, retry: () => void refetch() } : undefined}
      />
    </View>
  );
}

interface ContentProps {
  info: CreditInfo;
  hasUser: boolean;
  showCreditScore: boolean;
  currentUser: CurrentUser;
  lost?: LostRecord;
}

function Content({ info, hasUser, showCreditScore, currentUser, lost }: ContentProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: colors.elevation.level1 }}
      contentContainerStyle={styles.content}
    >
      {!hasUser && <UnLoginPage lost={lost} />}
      {hasUser && info.authStatus !== "AUTH" && (
        <UnAuthPage
          // A new state has new reasons: a page that begins anew asks for them.
          key={info.authStatus}
          authStatus={info.authStatus ?? ""}
          currentUser={currentUser}
        />
      )}
      {hasUser && info.authStatus === "AUTH" && (
        <AuthedPage
          hasNewUserWithdrawal={info.hasNewUserWithdrawal ?? false}
          showWithdrawBtn={info.showButton ?? false}
          lumoraData={info}
          showCreditScore={showCreditScore}
          currentUser={currentUser}
        />
      )}
    </ScrollView>
  );
}

function CreditBar({ onScore }: { onScore?: () => void }) {
  const { bar, onBar: color } = useBarColors();
  const title = (
    <View style={styles.title}>
      <Image source={creditPictures.cart_logo} style={styles.logo} />
      <Text variant="titleLarge" style={{ color }}>
        {APP_NAME}
      </Text>
    </View>
  );

  return (
    <Appbar.Header elevated mode="center-aligned" style={{ backgroundColor: bar }}>
      <Appbar.Content title={title} />
      {onScore && (
        <Button compact textColor={color} contentStyle={styles.score} onPress={onScore}>
          {message("fqdQwP")}
        </Button>
      )}
    </Appbar.Header>
  );
}

/**
 * Asks again for everything that the tab shows: whenever it comes forward or a link leads to it, and after
 * its first load.
 */
function useRefreshOnFocus(loaded: boolean, link: unknown): void {
  const focused = useIsFocused();

  useEffect(() => {
    if (!focused || !loaded) return;
    void flushCreditAndWithdrawInfo();
    void flushUseAccountLimitInfo();
    void flushUseHasDoubleLimit();
    // A verification that has passed meanwhile brings a coupon.
    void flushCreditPopUpWindow();
  }, [focused, loaded, link]);
}

const loginLink = /pages\/lumora\/lumora\?needLogin=true$/;

/** Opens the login page, once, for whoever came by a link that asks for it and is not logged in. */
function useLoginRedirect(loggedOut: boolean, needLogin?: string): void {
  const done = useRef(false);

  const redirect = useEffectEvent(() => {
    if (done.current || !loggedOut) return;
    done.current = true;
    navigate("Login");
  });
  useEffect(() => {
    if (!loggedOut || done.current) return;
    if (needLogin === "true") {
      redirect();
      return;
    }
    launchLink().then(
      (link) => {
        if (link && loginLink.test(link)) redirect();
      },
      () => undefined,
    );
  }, [loggedOut, needLogin]);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  title: { flexDirection: "row", alignItems: "center", gap: 6 },
  logo: { width: 15, height: 15 },
  score: { paddingHorizontal: 8 },
});
