import { useNavigation } from "@react-navigation/native";
import { strings, useAskAnew, useIsComing, useQuestion, useVisitData } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { Loading, useBottomInset } from "../../../components";
import { dispatchBankList } from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import { LevelReward } from "../../invitations/LevelReward";
import { useSpreadLevelExchangeShow } from "../../invitations/spreadLevel";
import { BankCardList } from "./BankCardList";
import { useChangedCards } from "./changedCards";

/** The bank accounts that the member can be paid to, to choose one of them. */
export default function BankList({ route }: { route: { params?: { pageType?: string } } }) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const [ask, dialog] = useQuestion();
  // A refused list is an answer, too: then nothing but the banner shows.
  const { data, failed, retry, refresh } = useVisitData(async () => {
    const { code, payload } = await legacyStore.dispatch(dispatchBankList());
    return { code, bankInfo: payload ?? undefined };
  });
  // The banner is as high as a card: coming later, it would put another account under the finger.
  const isBannerComing = useIsComing(useSpreadLevelExchangeShow());
  // A card may have been added or changed meanwhile.
  useAskAnew(refresh, data);
  const navigation = useNavigation();
  useChangedCards((isUnknown) => {
    if (isUnknown) retry();
    else if (navigation.isFocused()) void refresh();
  });

  const confirmDelete = (remove: () => void) =>
    ask({
      title: strings("public_action_deleteTip"),
      text: strings("public_action_bankTip"),
      answers: [
        { text: strings("public_action_cancel"), quiet: true },
        { text: strings("public_action_confirm"), act: remove },
      ],
    });

  if (!data || isBannerComing) return <Loading onRetry={failed ? retry : undefined} />;
  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <LevelReward />
      {data.bankInfo && (
        <ScrollView
          showsVerticalScrollIndicator={false}
          style={styles.scroller}
          contentContainerStyle={{ paddingBottom: bottom + 24 }}
        >
          <BankCardList
            bankInfo={data.bankInfo}
            pageType={route.params?.pageType}
            onDelete={confirmDelete}
          />
        </ScrollView>
      )}
      {dialog}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scroller: { width: "90%", alignSelf: "center" },
});
