/*
 * Shows a member's page in one of two forms: one's own, with settings, quick links and a
 * favourites tab, or somebody else's, with picture, name and works. ShortPersonalScreen chooses by
 * comparing the route's id with that of the logged-in member, while ShortMineScreen goes straight
 * to the first form behind RequireLogin. Both forms end in PersonShortsTab, which remembers the
 * chosen tab and puts the matching list under it.
 */
import { useFocusEffect, useRoute } from "@react-navigation/native";
import { Image } from "expo-image";
import { useState } from "react";
import { Pressable, StatusBar, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { RequireLogin } from "../../guards/RequireLogin";
import { message } from "../../i18n/texts";
import { getImages } from "../../images/nativeImages";
import { navigate } from "../../navigation/navigationRef";
import { useCurrentUserLogin } from "../../user/currentUser";
import { useMemberInfo } from "../../user/memberInfo";
import {
  flushWebSeriesInteractionUnreadCount,
  useUpdateReadInteraction,
  useWebSeriesInteractionUnreadCount,
} from "../comments/commentState";
import { QuickLinks } from "../lists/QuickLinks";
import { UserInfo } from "../tab/UserInfo";
import { FavoriteList } from "./FavoriteList";
import { PersonShortsList } from "./PersonShortsList";

/**
 * Kept outside the component so that it stays the same function: useFocusEffect runs its callback
 * again whenever it is given a new one.
 */
const showStatusBar = () => StatusBar.setHidden(false);

/** A member as the author of shorts; one's own page has more to it. */
export function ShortPersonalScreen() {
  const params = (useRoute().params ?? {}) as { userId?: string | number };
  // Both ids become strings because the route may carry a number, and 42 has to match "42". A
  // missing id becomes "".
  const userId = String(params.userId ?? "");
  // Empty for guests and until the login data is there, so one's own page may first be drawn as
  // PersonInfo and change over once the id is known.
  const ownId = String(useCurrentUserLogin().data?.payload?.id ?? "");
  const { right, bottom, left } = useSafeAreaInsets();
  useFocusEffect(showStatusBar);

  // The first test matters: a guest on a route without `userId` would otherwise match "" with ""
  // and be given the member's own page. An id of "0" is likewise never taken for one's own.
  return (
    <View
      style={[styles.screen, { paddingRight: right, paddingBottom: bottom, paddingLeft: left }]}
    >
      {userId && userId !== "0" && userId === ownId ? <MineInfo /> : <PersonInfo userId={userId} />}
    </View>
  );
}

export default ShortPersonalScreen;

/** The chat edition's own page. */
export function ShortMineScreen() {
  // Pads the top alone, whereas ShortPersonalScreen pads the other three sides.
  const { top } = useSafeAreaInsets();
  return (
    <RequireLogin>
      <View style={[styles.screen, { paddingTop: top }]}>
        <MineInfo />
      </View>
    </RequireLogin>
  );
}

function MineInfo() {
  const { colors } = useTheme<MD3Theme>();
  return (
    <>
      <Text
        accessibilityRole="link"
        style={[styles.settings, { color: colors.primary }]}
        onPress={() => navigate("Information")}
      >
        {message("gNVklk")}
      </Text>
      <UserInfo />
      <ShortsOperational />
      <PersonShortsTab isMyWork />
    </>
  );
}

function PersonInfo({ userId }: { userId: string }) {
  // Until the answer comes, or if it has no payload, the fields are missing: the default avatar
  // stands in and the channel line is shown without a name.
  const { avatar, nickName, id = "" } = useMemberInfo(userId).data?.payload ?? {};
  const channel = `${message("no7W1V")}:${id}`;
  return (
    <>
      <View style={styles.person}>
        <Image
          source={avatar ? { uri: avatar } : getImages("default-avatar")}
          style={styles.avatar}
        />
        {nickName ? (
          <Text style={styles.name}>
            {nickName}
            <Text style={styles.channel}>({channel})</Text>
          </Text>
        ) : (
          <Text style={styles.channel}>{channel}</Text>
        )}
      </View>
      <PersonShortsTab isMyWork={false} userId={userId} />
    </>
  );
}

/**
 * Also kept outside for a stable identity. `void` matters as well, since a focus effect may return
 * nothing but a cleanup function, and a promise is not one.
 */
const refreshUnread = () => void flushWebSeriesInteractionUnreadCount();

function ShortsOperational() {
  const unread = useWebSeriesInteractionUnreadCount().data?.payload?.unreadNum ?? 0;
  const { mutateAsync: markRead } = useUpdateReadInteraction();
  // Asks for the count each time the page comes back into view, as messages may have been read or
  // have arrived elsewhere.
  useFocusEffect(refreshUnread);

  // Opens the screen first, so that the member does not wait for the server. The count is fetched
  // only after the marking has succeeded, because an earlier answer could still hold the old
  // number. If the marking fails, the badge is left as it is.
  const openMessages = () => {
    navigate("WebSeriesInteraction");
    markRead().then(refreshUnread, () => undefined);
  };

  return (
    <QuickLinks
      links={[
        {
          image: "velko",
          label: message("USYRhg"),
          open: () => navigate("Velko", { position: "shortsMine" }),
        },
        { image: "coupon", label: message("l+Qc1/"), open: () => navigate("WebSeriesCoupon") },
        {
          image: "purchased",
          label: message("KjW1Sr"),
          open: () => navigate("EpisodePurchaseHistory"),
        },
        { image: "bell", label: message("ySAxy3"), badge: unread, open: openMessages },
        {
          image: "history",
          label: message("zZBh16"),
          open: () => navigate("WebSeriesPlayHistory"),
        },
      ]}
    />
  );
}

type TabKey = "my_work" | "my_collect";

/**
 * Only the chosen list is mounted. Changing tabs therefore drops the local state of the other one,
 * such as the ticks in FavoriteList.
 */
function PersonShortsTab({ isMyWork, userId }: { isMyWork: boolean; userId?: string }) {
  const [chosen, setChosen] = useState<TabKey>("my_work");
  const tabs: { key: TabKey; title: string }[] = [{ key: "my_work", title: message("66GYFu") }];
  // On somebody else's page this tab is not offered, so `chosen` stays at "my_work" and
  // FavoriteList is never reached there.
  if (isMyWork) tabs.push({ key: "my_collect", title: message("0aRm7V") });
  return (
    <>
      <TabViewButton tabs={tabs} chosen={chosen} callBackSetSelectedTab={setChosen} />
      {chosen === "my_work" ? (
        <PersonShortsList memberId={userId} isMyWork={isMyWork} />
      ) : (
        <FavoriteList />
      )}
    </>
  );
}

interface TabViewButtonProps {
  tabs: { key: TabKey; title: string }[];
  chosen: TabKey;
  callBackSetSelectedTab: (key: TabKey) => void;
}

/**
 * Keeps no choice of its own: it marks `chosen` and reports presses to the parent, which has to
 * pass the new key back.
 */
function TabViewButton({ tabs, chosen, callBackSetSelectedTab }: TabViewButtonProps) {
  const { colors } = useTheme<MD3Theme>();
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {tabs.map(({ key, title }) => {
        // Left undefined for the other tabs, whose line is then drawn transparent. It still takes
        // up its 2 points of height, so the titles do not move when the choice changes.
        const color = key === chosen ? colors.primary : undefined;
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            accessibilityState={{ selected: key === chosen }}
            aria-selected={key === chosen}
            style={styles.tab}
            onPress={() => callBackSetSelectedTab(key)}
          >
            <Text style={[styles.tabTitle, key === chosen && { color, fontWeight: "800" }]}>
              {title}
            </Text>
            <View style={[styles.line, { backgroundColor: color ?? "transparent" }]} />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  settings: { alignSelf: "flex-end", marginRight: 16, lineHeight: 44 },
  person: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 15,
    paddingVertical: 10,
  },
  avatar: { width: 60, height: 60, borderRadius: 30 },
  name: { flex: 1, fontSize: 20, lineHeight: 28, fontWeight: "bold" },
  channel: { fontSize: 16, fontWeight: "normal" },
  tabs: { flexDirection: "row" },
  tab: { flex: 1, alignItems: "center", paddingVertical: 10 },
  tabTitle: { fontSize: 16, lineHeight: 24 },
  line: { width: "100%", height: 2, marginTop: 5 },
});
