/*
 * Lists the places a member can go from the drawer, each as a picture, a label and a chevron. The
 * entries are plain data in one array, and a single map draws them, so a new entry needs no new
 * markup. A press closes the drawer through the callback from the parent and then runs the entry's
 * own navigation. The interaction entry also carries the unread count and marks everything as read
 * when opened.
 */
import { Image } from "expo-image";
import { Pressable, StyleSheet, View } from "react-native";
import { Drawer, Icon, Text, useTheme, type MD3Theme } from "react-native-paper";

import { message } from "../../i18n/texts";
import { getImages } from "../../images/nativeImages";
import { navigate } from "../../navigation/navigationRef";
import {
  useUpdateReadInteraction,
  useWebSeriesInteractionUnreadCount,
} from "../comments/commentState";

/** The drawer's entries. Each closes the drawer, so that it is gone on the way back. */
export function WebSeriesOperational({ toggleDrawer }: { toggleDrawer: () => void }) {
  const { colors } = useTheme<MD3Theme>();
  // Falls back to 0 while the count is loading or after it failed, which simply leaves the badge
  // out.
  const unread = useWebSeriesInteractionUnreadCount().data?.payload?.unreadNum ?? 0;
  const { mutate: markRead } = useUpdateReadInteraction();

  // The image name serves as the React key below as well, so two entries must not share one.
  const entries = [
    {
      label: message("Y0XDUN"),
      image: "velko",
      open: () => navigate("Velko", { position: "videoHome" }),
    },
    { label: message("l+Qc1/"), image: "coupon", open: () => navigate("WebSeriesCoupon") },
    {
      label: message("KjW1Sr"),
      image: "purchased",
      open: () => navigate("EpisodePurchaseHistory"),
    },
    { label: message("0aRm7V"), image: "star", open: () => navigate("WebSeriesFavorite") },
    {
      label: message("ySAxy3"),
      image: "bell",
      badge: unread,
      // Opening the list is what counts as reading; markRead is not awaited, so a slow or failed
      // request does not hold up the navigation.
      open: () => {
        navigate("WebSeriesInteraction");
        markRead();
      },
    },
    { label: message("zZBh16"), image: "history", open: () => navigate("WebSeriesPlayHistory") },
  ];

  // Entries without a badge get 0 by default. The test is badge > 0 and not just badge, because a
  // bare 0 would be rendered as text outside a Text, which React Native refuses. With 3 unread the
  // spoken label becomes the label followed by 3.
  return (
    <Drawer.Section showDivider={false} style={{ backgroundColor: colors.background }}>
      {entries.map(({ label, image, badge = 0, open }) => (
        <Pressable
          key={image}
          accessibilityRole="button"
          accessibilityLabel={badge > 0 ? `${label} ${badge}` : label}
          style={styles.entry}
          onPress={() => {
            toggleDrawer();
            open();
          }}
        >
          <View>
            <Image source={getImages(image)} style={styles.picture} />
            {badge > 0 && (
              <View style={styles.badge}>
                <Text style={styles.number}>{badge}</Text>
              </View>
            )}
          </View>
          <Text variant="bodyLarge" style={styles.label}>
            {label}
          </Text>
          <Icon source="chevron-right" size={24} color={colors.onSurfaceVariant} />
        </Pressable>
      ))}
    </Drawer.Section>
  );
}

/**
 * The badge is at least 12 wide and grows with longer numbers; the line height of its text equals
 * its height, which keeps the digits centred.
 */
const styles = StyleSheet.create({
  entry: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 56,
    gap: 16,
    paddingLeft: 16,
    paddingRight: 30,
  },
  picture: { width: 30, height: 30 },
  label: { flex: 1 },
  badge: {
    position: "absolute",
    left: -4,
    top: -4,
    minWidth: 12,
    height: 12,
    paddingHorizontal: 2,
    borderRadius: 6,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#C8483A",
  },
  number: { color: "white", fontSize: 8, lineHeight: 12, fontWeight: "bold" },
});
