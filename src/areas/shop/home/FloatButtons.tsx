/*
 * Floats a column of buttons over the lower right corner of the page. The login and the credit
 * features together decide which ones are drawn and where they lead.
 */
import {
  CustomerServiceChatBubble,
  CustomerServiceLineBubble,
  navigate,
  showWithdraw,
  strings,
  useCurrentUserLogin,
} from "lib-native";
import { StyleSheet, View } from "react-native";

import { shopPictures } from "../../../../assets/shop";
import { PictureButton } from "./PictureButton";

/** What is one tap away wherever the page stands. */
export function FloatButtons() {
  const user = useCurrentUserLogin().data?.payload;
  const loggedIn = !!user?.id;
  // Credit is judged apart from the login, so the invitation and the sign-in buttons also handle a
  // visitor without an id and send them to the login.
  const credit = showWithdraw(user);

  // A guest without credit gets two buttons, registration and Line; a member with credit gets
  // four, chat, Line, invitation and sign-in. HomePage's bottom padding counts on these numbers.
  return (
    <View style={styles.column}>
      {!loggedIn && (
        <PictureButton
          picture={shopPictures.signUp}
          label={strings("register_title")}
          style={styles.bubble}
          pictureStyle={styles.picture}
          onPress={() => navigate("UserRegisteredPage")}
        />
      )}
      {credit && loggedIn && <CustomerServiceChatBubble />}
      <CustomerServiceLineBubble />
      {credit && (
        <>
          <PictureButton
            picture={shopPictures.active_sidebar}
            label={strings("user_invite")}
            style={styles.bubble}
            pictureStyle={styles.picture}
            onPress={() =>
              loggedIn
                ? navigate("ActivePage", { spreadShareFlag: "shareHome" })
                : navigate("Login")
            }
          />
          <PictureButton
            picture={shopPictures.signin}
            label={strings("user_signin_title")}
            style={styles.bubble}
            pictureStyle={styles.picture}
            onPress={() => navigate(loggedIn ? "SigninPage" : "Login")}
          />
        </>
      )}
    </View>
  );
}

/**
 * With `box-none` the column itself takes no touches, so the page can be used through its gaps,
 * while the buttons still react.
 */
const styles = StyleSheet.create({
  column: { position: "absolute", right: 20, bottom: 20, width: 40, pointerEvents: "box-none" },
  bubble: { marginTop: 5 },
  picture: { width: 40, height: 40 },
});
