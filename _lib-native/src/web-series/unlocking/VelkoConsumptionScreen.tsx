/*
 * Shows the coin balance and the membership cards, with a header button that leads to the spending
 * history. RequireLogin stands outside the page, so the page's queries start only once it draws
 * its children.
 */
import { useNavigation } from "@react-navigation/native";
import { useLayoutEffect } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { IconButton, Text } from "react-native-paper";

import { RequireLogin } from "../../guards/RequireLogin";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { MORE_ICON } from "../../theme/theme";
import { useVelkoBalance } from "../../wallet/velkoBalance";
import { useMemberCardInfo } from "./membership";
import { MembershipCards } from "./MembershipCards";
import { useUnlocking } from "./useUnlocking";

/** Where coins are spent on watching everything for some days. */
export const VelkoConsumptionScreen = () => (
  <RequireLogin>
    <VelkoConsumptionPage />
  </RequireLogin>
);

export default VelkoConsumptionScreen;

/**
 * Lives outside the page, so the effect that puts it into the header depends on navigation alone.
 */
const HistoryButton = () => (
  <IconButton
    icon={MORE_ICON}
    accessibilityLabel={message("HwkzSy")}
    onPress={() => navigate("VelkoConsumptionHistory")}
  />
);

export function VelkoConsumptionPage() {
  const navigation = useNavigation();
  const { pointBalance = 0 } = useVelkoBalance().data?.payload ?? {};
  const cards = useMemberCardInfo();

  // A layout effect runs before the paint, so the header does not first show another title.
  useLayoutEffect(() => {
    navigation.setOptions({ title: message("oHbqv+"), headerRight: HistoryButton });
  }, [navigation]);

  // useUnlocking gets no series id, as only cards are sold here. It is called within the markup,
  // yet on every draw, so the order of hooks holds.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text variant="titleLarge">
        {message("VjM+bM")}: {pointBalance}
      </Text>
      <MembershipCards cards={cards} unlocking={useUnlocking()} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: 16, gap: 16 } });
