/*
 * Brings together the user centre's record and the login, works out who is there, and lays out the
 * account tab. MinePage holds the queries and hands plain values to User, which does the drawing.
 * There, credit decides which blocks appear, while hasUser decides whether member pages open and
 * whether the popups are mounted.
 */
import {
  flushCurrentUserLogin,
  message,
  navigate,
  showWithdraw,
  strings,
  useCurrentUserLogin,
  useReturn,
  type CurrentUser,
} from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { accountPictures } from "../../../../assets/account";
import { getWidthDp, scalePx2dp } from "../../../components";
import { Marquee } from "../../../components/Marquee";
import type { UserInfo } from "../../../store/userRecords";
import { AppStoryEvaluate } from "../../campaigns/promotion/AppStoryEvaluate";
import { PromotionIncentivePopup } from "../../campaigns/promotion/PromotionIncentivePopup";
import { flushUserInfoQuery, useUserInfo } from "../userInfo";
import { asMember, isMemberId } from "./asMember";
import { AuthReminder } from "./AuthReminder";
import { Banner } from "./Banner";
import { CreditBox } from "./CreditBox";
import { MemberCardPanel } from "./MemberCardPanel";
import { Menu } from "./Menu";
import { MineAppBar } from "./MineAppBar";
import { OrdersPanel } from "./OrdersPanel";
import { Profile, type MissingProfile } from "./Profile";
import { SpreadRegisterNewAd } from "./SpreadRegisterNewAd";

/**
 * One shared object keeps its identity between renders. A new {} on each render would rerun
 * AuthReminder's effect, which depends on info.
 */
const nobody: UserInfo = {};

/** The tab "Mine": the member's user centre. */
export default function MinePage() {
  const { data: newUserInfo = nobody, isFetching, refetch } = useUserInfo();
  const currentUserLogin = useCurrentUserLogin().data?.payload;
  // Bills are settled and messages arrive while the member is elsewhere.
  useReturn(() => void flushUserInfoQuery());
  // The user centre's record may come late, or not at all: who is there is known without it.
  const member = newUserInfo.currentUser ?? currentUserLogin;
  // True while the login names a member but the record does not, be it still loading, failed, or
  // answered for nobody.
  const missing = !newUserInfo.currentUser && isMemberId(currentUserLogin?.id);
  // Both requests run side by side. If the login comes back empty, missing and hasUser both turn
  // false and the guest's page is drawn.
  const retry = () => {
    // Of a login that has run out, the user centre's record says only that it is about nobody.
    void flushCurrentUserLogin();
    void refetch();
  };

  // isFetching is also true during repeated fetches, so a pressed retry shows as loading again.
  return (
    <User
      newUserInfo={newUserInfo}
      hasUser={isMemberId(member?.id)}
      missing={missing ? { loading: isFetching, retry } : undefined}
      currentUserLogin={currentUserLogin}
    />
  );
}

interface UserProps {
  newUserInfo: UserInfo;
  hasUser: boolean;
  missing?: MissingProfile;
  currentUserLogin?: CurrentUser;
}

/**
 * As wide as the screen, so Banner leaves off the rounded corners it gives to narrower pictures.
 */
const fullWidth = (height: number) => ({ width: getWidthDp(), height: scalePx2dp(height) });

function User({ newUserInfo, hasUser, missing, currentUserLogin }: UserProps) {
  const { colors } = useTheme<MD3Theme>();
  // Taken from the login and not from the record, so the credit blocks stay in place when the
  // record is late or lost.
  const credit = showWithdraw(currentUserLogin);

  // The first banner has no handler and is a mere picture. The invitation banner navigates
  // directly because it is drawn only with hasUser, whereas the daily draw is not bound to hasUser
  // and therefore goes through asMember. The reminder and the popups stand outside the ScrollView,
  // apart from the scrolling content.
  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <MineAppBar chat={credit && hasUser} />
      <ScrollView showsVerticalScrollIndicator={false}>
        {!!newUserInfo.marqueeContent && <Marquee text={newUserInfo.marqueeContent} />}
        <Profile
          newUserInfo={newUserInfo}
          flag={hasUser}
          missing={missing}
          currentUser={currentUserLogin}
        />
        {credit && (
          <>
            <CreditBox info={newUserInfo} loggedIn={hasUser} />
            <Banner picture={accountPictures.point_index} size={fullWidth(50)} />
            {hasUser && <SpreadRegisterNewAd />}
            {hasUser && !!newUserInfo.spreadPeriodMember && (
              <Banner
                picture={accountPictures.user_spread_period_ad}
                size={fullWidth(50)}
                label={strings("user_invite_rewards_title")}
                onPress={() => navigate("CashcollectionPage")}
              />
            )}
          </>
        )}
        <OrdersPanel loggedIn={hasUser} />
        {credit && (
          <>
            <MemberCardPanel loggedIn={hasUser} />
            <Banner
              picture={accountPictures.lottery_title}
              size={fullWidth(45)}
              label={message("wNSlUZ")}
              onPress={() => asMember(hasUser, () => navigate("DailyDraw"))}
            />
          </>
        )}
        <Menu flag={hasUser} currentUser={currentUserLogin} />
        <View style={styles.end} />
      </ScrollView>
      <AuthReminder info={newUserInfo} credit={credit} />
      {hasUser && (
        <>
          <AppStoryEvaluate />
          <PromotionIncentivePopup fromPersonalCenter />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, end: { height: 10 } });
