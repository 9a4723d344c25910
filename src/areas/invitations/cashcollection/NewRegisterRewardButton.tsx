/*
 * Lets a member take one reward for newly registered friends, as cash or as a coupon.
 * directRewardOf decides what is on offer: a single kind is claimed straight from the row, while a
 * choice first opens a panel with two radios. Both ways meet in one receive function, which holds
 * back a second claim while one is under way. The claim's callback records which kind came, and
 * that opens the closing dialog with answers to match. The choice and the result are held here;
 * the panel only reports presses.
 */
import {
  Button,
  message,
  navigate,
  openTab,
  QuestionDialog,
  RadioRow,
  ScreenModal,
  useCurrentUserLogin,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import type { CashCollectionInfo } from "../cashCollection";
import { useReceiveDirectReward, useReceiveDirectRewardFreeCoupon } from "../rewardClaims";
import { RewardRow } from "./RewardRow";
import { directRewardOf } from "./rewardRules";

type Reward = "ThaiBaht" | "FreeCoupon";

/** A reward for friends who have registered, as cash or as a coupon. */
export function NewRegisterRewardButton({ info }: { info: CashCollectionInfo }) {
  const rewards = info.newRegisterReceivedRewardVo;
  const user = useCurrentUserLogin().data?.payload;
  const [panel, setPanel] = useState(false);
  // Nothing is chosen beforehand. A choice outlives the closing of the panel, because it is kept
  // here and not in the panel.
  const [choice, setChoice] = useState<Reward>();
  // This both opens the closing dialog and picks its answers; setting it back to undefined closes
  // it.
  const [received, setReceived] = useState<Reward>();

  const [receiveCash, cashComes] = useReceiveDirectReward(() => setReceived("ThaiBaht"));
  const [receiveCoupon, couponComes] = useReceiveDirectRewardFreeCoupon(() =>
    setReceived("FreeCoupon"),
  );
  // One flag covers both claims. Looking only at its own request, a coupon claim could start while
  // the cash was still on its way.
  const receiving = cashComes || couponComes;
  const receive = (reward: Reward) => {
    // There is one reward: nobody takes it as both.
    if (!receiving) void (reward === "ThaiBaht" ? receiveCash : receiveCoupon)();
  };

  // With a right to both kinds and only the cash campaign running, this is "ThaiBaht" and no panel
  // is needed; with both campaigns it is "choice"; with neither it is undefined and the row is
  // left out.
  const offer = directRewardOf(rewards);
  const press = () => {
    if (offer === "choice") setPanel(true);
    else if (offer) receive(offer);
  };

  // The closing dialog stands outside the condition on the offer: the row may vanish as soon as
  // the reward is taken, and the dialog must stay. It cannot be dismissed, so the member leaves it
  // by an answer.
  return (
    <>
      {offer && (
        <RewardRow
          text={
            rewards?.hasNewRegisterReceivedFreeCouponRewardActivity
              ? rewards.newRegisterDirectRewardTitle
              : info.newRegisterDirectRewardAttention
          }
          button={message("PnuLh9")}
          loading={receiving}
          onPress={press}
        />
      )}
      <ChoicePanel
        visible={panel}
        choice={choice}
        options={[
          { value: "ThaiBaht", label: rewards?.newRegisterDirectRewardThaiBahtText ?? "" },
          { value: "FreeCoupon", label: rewards?.newRegisterDirectRewardFreeCouponText ?? "" },
        ]}
        onChoose={setChoice}
        onClose={() => setPanel(false)}
        onReceive={() => {
          // Without a choice the panel stays open and nothing is sent.
          if (!choice) return;
          // The panel closes before the claim starts, so the closing dialog does not have to open
          // on top of it; the row's button shows the progress meanwhile.
          setPanel(false);
          receive(choice);
        }}
      />
      <QuestionDialog
        visible={!!received}
        dismissable={false}
        title={message("5tNImB")}
        text={message("jTlrxI")}
        answers={
          received === "ThaiBaht"
            ? [
                { text: message("7HDCCc"), act: () => navigate("MarketingAwardRecords") },
                { text: message("57QDEg"), act: () => navigate("BonusRedemption") },
              ]
            : [
                { text: message("htKdQJ"), act: () => navigate("RewardPage") },
                { text: message("vmqJVk"), act: () => openTab("Lumora", user) },
              ]
        }
        onClose={() => setReceived(undefined)}
      />
    </>
  );
}

interface ChoicePanelProps {
  visible: boolean;
  /**
   * Undefined until a radio is pressed, and then no radio is checked.
   */
  choice?: Reward;
  options: { value: Reward; label: string }[];
  onChoose: (choice: Reward) => void;
  onClose: () => void;
  /**
   * This is called even when nothing is chosen; the owner has to check.
   */
  onReceive: () => void;
}

function ChoicePanel({ visible, choice, options, ...props }: ChoicePanelProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <ScreenModal
      visible={visible}
      contentContainerStyle={[styles.panel, { backgroundColor: colors.background }]}
      onDismiss={props.onClose}
    >
      <View accessibilityRole="radiogroup">
        {options.map(({ value, label }) => (
          <RadioRow
            key={value}
            label={label}
            checked={value === choice}
            onPress={() => props.onChoose(value)}
          />
        ))}
      </View>
      <Button mode="contained" onPress={props.onReceive}>
        {message("oUf7sF")}
      </Button>
    </ScreenModal>
  );
}

/**
 * The panel has a fixed size: 300 less a padding of 24 on both sides leaves 252 for the radios and
 * the button.
 */
const styles = StyleSheet.create({
  panel: {
    width: 300,
    height: 300,
    alignSelf: "center",
    justifyContent: "center",
    gap: 24,
    padding: 24,
    borderRadius: 16,
  },
});
