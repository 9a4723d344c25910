/*
 * Shows the closing texts of the application, then a campaign, two offers for members with credit
 * and a button to leave. Two queries are watched, and while either answer is still coming a
 * spinner stands in place of everything below the texts. The header, the back button and the
 * button at the end all leave through the same function from usePromotionLeave. On mount the
 * screen also flushes the user data held from before.
 */
import {
  Button,
  downloadNabri,
  message,
  navigate,
  showWithdraw,
  Spinner,
  useBackButton,
  useCurrentUserLogin,
  useIsComing,
} from "lib-native";
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Icon, Text, useTheme, type MD3Theme } from "react-native-paper";

import { useBottomInset } from "../../../components";
import { useHeaderBack } from "../../../components/useHeaderBack";
import { flushCurrentUser } from "../../account/currentUser";
import { useCheckNewSpreadUser, useQueryAuthSubmitInfo } from "../../account/memberQueries";
import { flushUserInfoQuery } from "../../account/userInfo";
import { MarketingCampaignContent } from "../../draws/MarketingCampaignContent";
import { usePromotionLeave } from "../../draws/usePromotionLeave";

/** The application is complete: what comes next, and what the member can do meanwhile. */
export default function AuthSuccessScreen() {
  // Worked out again on each render, so the offers follow the login data if it changes while the
  // screen is open.
  const hasCredit = showWithdraw(useCurrentUserLogin().data?.payload);
  const answer = useQueryAuthSubmitInfo();
  // Undefined until there is an answer. Each text is then tested on its own, so a message without
  // a time shows one line and no empty second one.
  const submitted = answer.data?.payload;
  // Coming later, the texts and the campaign would put another button under the finger.
  const areTextsComing = useIsComing(answer);
  // Just the waiting counts here; the answer itself is not read. MarketingCampaignContent gets no
  // props and has to find what it shows by itself.
  const isCampaignComing = useIsComing(useCheckNewSpreadUser());
  // The two belong together: a hook cannot put an element on the page, so this screen has to
  // render the popup itself.
  const { leave, popup } = usePromotionLeave("Mine");
  // Added to the 24 of the content's own padding, which paddingBottom replaces at the lower edge:
  // an inset of 34 gives 58.
  const bottom = useBottomInset();
  useHeaderBack(leave);
  useBackButton(leave);

  // The empty list makes both flushes run on mount and not after later renders. Neither is
  // awaited, so the page appears without waiting for them.
  useEffect(() => {
    void flushCurrentUser();
    void flushUserInfoQuery();
  }, []);

  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
      <View style={styles.disc}>
        <Icon source="check-bold" size={44} color="#FFFFFF" />
      </View>
      <View style={styles.texts}>
        {!!submitted?.authSubmit_message && (
          <Text variant="titleLarge" style={styles.text}>
            {submitted.authSubmit_message}
          </Text>
        )}
        {!!submitted?.authSubmit_messageTime && (
          <Text variant="bodyLarge" style={styles.text}>
            {submitted.authSubmit_messageTime}
          </Text>
        )}
      </View>
      {areTextsComing || isCampaignComing ? (
        <Spinner />
      ) : (
        <>
          <MarketingCampaignContent />
          {hasCredit && (
            <>
              <Offer
                text={message("aHS/i3")}
                button={message("p8sohQ")}
                onPress={() => navigate("CashcollectionPage")}
              />
              <Offer text={message("iud7mD")} button={message("jWooV/")} onPress={downloadNabri} />
            </>
          )}
          <Button mode="contained" style={styles.leave} onPress={leave}>
            {message("SmBcVU")}
          </Button>
        </>
      )}
      {popup}
    </ScrollView>
  );
}

/**
 * The background comes from the theme at render time, which is why it is not in the style sheet
 * with the rest of the card.
 */
function Offer({ text, button, onPress }: { text: string; button: string; onPress: () => void }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={[styles.offer, { backgroundColor: colors.elevation.level2 }]}>
      <Text variant="bodyMedium" style={styles.text}>
        {text}
      </Text>
      <Button mode="contained-tonal" onPress={onPress}>
        {button}
      </Button>
    </View>
  );
}

/**
 * The disc is round because its radius is half its side, 40 of 80; the three numbers have to
 * change together.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", padding: 24, gap: 24 },
  disc: {
    width: 80,
    height: 80,
    borderRadius: 40,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#4C8562",
  },
  texts: { gap: 8 },
  text: { textAlign: "center" },
  offer: { alignSelf: "stretch", alignItems: "center", gap: 12, padding: 16, borderRadius: 12 },
  leave: { alignSelf: "stretch" },
});
