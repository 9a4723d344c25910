/*
 * Draws the head of the account page for visitors and members alike: avatar, name, one line with
 * the next step, and a row of counters. Two sources feed it: newUserInfo brings the name, the
 * status and the counts, while currentUser decides through showWithdraw whether the credit parts
 * appear. When missing is given, Missing takes the place of the name and the next step, but the
 * avatar and the counters stay. Counters that lead somewhere pass through asMember, so a visitor
 * lands on the login page.
 */
import { navigate, ownText, showWithdraw, Spinner, strings, type CurrentUser } from "lib-native";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { accountPictures } from "../../../../assets/account";
import { scalePx2dp } from "../../../components";
import { useGround } from "../../../components/useGround";
import type { UserInfo } from "../../../store/userRecords";
import { useOpenVerification } from "../../credit/verification/useOpenVerification";
import { asMember } from "./asMember";

/** So far the credit box reaches up into the profile. */
export const profileOverlap = scalePx2dp(30);

/** The record of a member who is known to be there has not come yet, or got lost. */
export interface MissingProfile {
  /**
   * True shows a spinner instead of the failure text, so retry cannot be pressed meanwhile.
   */
  loading: boolean;
  retry: () => void;
}

interface ProfileProps {
  newUserInfo: UserInfo;
  /** Whether somebody is logged in. */
  flag: boolean;
  /**
   * Given only while the record is absent; it hides the name line, which would otherwise call a
   * member not logged in.
   */
  missing?: MissingProfile;
  /**
   * Not the same object as newUserInfo.currentUser: this one settles credit and verification, that
   * one the name.
   */
  currentUser?: CurrentUser;
}

/** Who the member is, what to do next, and the counters of what the member follows. */
export function Profile({ newUserInfo, flag, missing, currentUser }: ProfileProps) {
  // The name goes by this record, the avatar by flag: each opens the login page only while its own
  // condition says nobody is there. An empty mobile falls back to backendName, because || also
  // passes over empty texts.
  const member = newUserInfo.currentUser;
  // One answer for two places: the extra room at the bottom and the message counter must appear
  // together with the credit box.
  const credit = showWithdraw(currentUser);
  const logIn = () => navigate("Login");

  return (
    <View
      style={[styles.profile, credit && styles.underCreditBox, { backgroundColor: useGround() }]}
    >
      <View style={styles.who}>
        <Pressable disabled={flag} accessible={false} onPress={logIn}>
          <Image source={accountPictures.defaultAvatar} style={styles.avatar} />
        </Pressable>
        {missing ? (
          <Missing {...missing} />
        ) : (
          <View style={styles.lines}>
            <Pressable disabled={!!member} style={styles.name} onPress={logIn}>
              <Text variant="titleMedium" style={styles.nameText}>
                {member ? member.mobile || member.backendName : strings("user_not_login")}
              </Text>
              <Image source={accountPictures.level} style={styles.level} />
            </Pressable>
            <StatusLine
              // After a decision, the days to wait are asked for anew.
              key={newUserInfo.memeberAuthStatus}
              newUserInfo={newUserInfo}
              currentUser={currentUser}
            />
          </View>
        )}
      </View>
      <Counters newUserInfo={newUserInfo} flag={flag} credit={credit} />
    </View>
  );
}

function Missing({ loading, retry }: MissingProfile) {
  if (loading) return <Spinner color="#FFFFFF" />;
  return (
    <View style={styles.lines}>
      <Text variant="bodyLarge" style={styles.white}>
        {ownText("loadFailed")}
      </Text>
      <StatusLink text={ownText("tryAgain")} onPress={retry} />
    </View>
  );
}

/**
 * Picks one next step, and the order of the tests matters: without a member record it is
 * registration, without credit nothing, with AUTH the credit balance, and for the rest
 * verification. A visitor is therefore invited to register even where showWithdraw says no.
 */
function StatusLine({ newUserInfo, currentUser }: Omit<ProfileProps, "flag">) {
  const status = newUserInfo.memeberAuthStatus;
  const underReview = strings("credit_auth_AUTH_ING");
  // Stands above the returns because React needs the same hooks in each render. The second
  // argument is false as long as currentUser has no id.
  const [goAuth] = useOpenVerification(underReview, !!currentUser?.id);

  if (!newUserInfo.currentUser) {
    return (
      <StatusLink
        text={`${strings("user_to_res")} >`}
        onPress={() => navigate("UserRegisteredPage")}
      />
    );
  }
  if (!showWithdraw(currentUser)) return null;
  if (status === "AUTH") {
    return (
      <StatusLink
        text={`${strings("user_credit")} ${newUserInfo.banlance ?? ""} >`}
        onPress={() => navigate("Root", { screen: "Lumora" })}
      />
    );
  }
  // Reached by each status other than AUTH, an absent one included; goAuth is handed the status as
  // it is.
  return <StatusLink text={`${strings("user_to_auth")} >`} onPress={() => void goAuth(status)} />;
}

function StatusLink({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" hitSlop={8} style={styles.status} onPress={onPress}>
      <Text variant="labelLarge" style={styles.white}>
        {text}
      </Text>
    </Pressable>
  );
}

interface CountersProps {
  newUserInfo: UserInfo;
  flag: boolean;
  credit: boolean;
}

/**
 * Three counters without credit, four with it; flex 1 on each shares the width evenly. The one for
 * reviews has no onPress and so is mere text.
 */
function Counters({ newUserInfo, flag, credit }: CountersProps) {
  return (
    <View style={styles.counters}>
      <Counter
        count={newUserInfo.productFavoriteCount}
        label={strings("user_collect")}
        onPress={() => asMember(flag, () => navigate("CollectPage"))}
      />
      {credit && (
        <Counter
          count={newUserInfo.productNotifyCount}
          label={strings("user_news")}
          onPress={() => asMember(flag, () => navigate("MessagePage"))}
        />
      )}
      <Counter count={newUserInfo.reviewCount} label={strings("user_comment")} />
      <Counter
        count={newUserInfo.consultationCount}
        label={strings("user_advisory")}
        onPress={() => asMember(flag, () => navigate("AdvisoryPage"))}
      />
    </View>
  );
}

interface CounterProps {
  /**
   * Absent while the number is unknown: a blank then holds the line's height, so the label does
   * not jump. A count of 0 is shown as 0, since ?? replaces only null and undefined.
   */
  count?: number;
  label: string;
  onPress?: () => void;
}

function Counter({ count, label, onPress }: CounterProps) {
  return (
    <Pressable
      accessibilityRole={onPress ? "button" : undefined}
      disabled={!onPress}
      style={styles.counter}
      onPress={onPress}
    >
      <Text variant="labelMedium" style={styles.white}>
        {count ?? " "}
      </Text>
      <Text variant="bodySmall" style={[styles.white, styles.label]}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * With credit, the paddingBottom of underCreditBox replaces the lower 16 of paddingVertical: the
 * overlap plus 8 keeps the counters clear of the box that reaches up into the profile.
 */
const styles = StyleSheet.create({
  profile: { paddingVertical: 16, gap: 12 },
  underCreditBox: { paddingBottom: profileOverlap + 8 },
  who: { flexDirection: "row", alignItems: "center", gap: 16, paddingHorizontal: scalePx2dp(15) },
  avatar: { width: scalePx2dp(104), height: scalePx2dp(104), borderRadius: 8 },
  lines: { flex: 1, gap: 4 },
  name: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 36 },
  nameText: { flexShrink: 1, fontSize: 18, maxWidth: scalePx2dp(200), color: "#FFFFFF" },
  level: { width: 20, height: 25 },
  status: {
    alignSelf: "flex-start",
    minHeight: 32,
    justifyContent: "center",
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: "#FFFFFF26",
  },
  counters: { flexDirection: "row", paddingHorizontal: 8 },
  counter: { flex: 1, minHeight: 48, alignItems: "center", paddingHorizontal: 4 },
  white: { color: "#FFFFFF" },
  label: { textAlign: "center" },
});
