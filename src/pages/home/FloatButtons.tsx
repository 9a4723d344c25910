/*
 * Stacks round-the-clock shortcuts in the lower right corner of the home page. The login query
 * decides both which bubbles appear and where they lead: its id tells whether someone is logged
 * in, and showWithdraw turns the same user into the switch for the credit entries. Bubble draws
 * the entries that have a picture of their own.
 */
import {
  CustomerServiceChatBubble,
  CustomerServiceLineBubble,
  navigate,
  showWithdraw,
  strings,
  useCurrentUserLogin,
} from "lib-native";
import { Pressable, StyleSheet, View, type ImageSourcePropType } from "react-native";

import { shopPictures } from "../../../assets/shop";
import { Image } from "../../components/mini-program";

/** What is one tap away wherever the page stands. */
export function FloatButtons() {
  const user = useCurrentUserLogin().data?.payload;
  const loggedIn = !!user?.id;
  // Asked without a user too, so the invitation and sign-in bubbles can appear before a login;
  // their taps then lead to it.
  const credit = showWithdraw(user);

  return (
    <View style={styles.column}>
      {!loggedIn && (
        <Bubble
          picture={shopPictures.signUp}
          label={strings("register_title")}
          onPress={() => navigate("UserRegisteredPage")}
        />
      )}
      {credit && loggedIn && <CustomerServiceChatBubble />}
      <CustomerServiceLineBubble />
      {credit && (
        <>
          <Bubble
            picture={shopPictures.active_sidebar}
            label={strings("user_invite")}
            onPress={() =>
              loggedIn
                ? navigate("ActivePage", { spreadShareFlag: "shareHome" })
                : navigate("Login")
            }
          />
          <Bubble
            picture={shopPictures.signin}
            label={strings("user_signin_title")}
            onPress={() => navigate(loggedIn ? "SigninPage" : "Login")}
          />
        </>
      )}
    </View>
  );
}

interface BubbleProps {
  picture: ImageSourcePropType;
  /**
   * Read out by screen readers; the bubble shows only its picture.
   */
  label: string;
  onPress: () => void;
}

const Bubble = ({ picture, label, onPress }: BubbleProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    hitSlop={2}
    style={styles.bubble}
    onPress={onPress}
  >
    <Image src={picture} style={styles.picture} />
  </Pressable>
);

/**
 * With "box-none" the column itself takes no touches, so the page stays usable between the
 * bubbles. Their margin of 5 leaves room for a hitSlop of 2 on either side.
 */
const styles = StyleSheet.create({
  column: { position: "absolute", right: 20, bottom: 20, width: 40, pointerEvents: "box-none" },
  bubble: { marginTop: 5 },
  picture: { width: 40, height: 40 },
});
