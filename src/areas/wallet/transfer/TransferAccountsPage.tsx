import {
  addToast,
  ConfirmPortal,
  FormScroll,
  message,
  refreshCoins,
  strings,
  tellWhenLost,
  useLeaveWithMember,
  useOnePress,
  useOwnPlace,
  useSeen,
  useStillOpen,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button, Surface, Text, useTheme, type MD3Theme } from "react-native-paper";
import { connect, type ConnectedProps } from "react-redux";

import { InputItem, useBottomInset } from "../../../components";
import { AmountLine } from "../../../components/AmountLine";
import { BeginAt } from "../../../components/BeginAt";
import { dispatchUserPointsTransfer } from "../../../store/actions/points";
import {
  judge,
  obstacleTo,
  termsOf,
  type Judgement,
  type TransferParams,
  type TypedCoins,
} from "./transferRules";

const bound = connect(null, { dispatchUserPointsTransfer });

interface TransferPageProps {
  /** The path is there where a link has opened the page. */
  route: { path?: string; params?: TransferParams };
}

/** A link knows nothing that the member's money may depend on: the way begins at the coin page. */
export default function TransferAccountsPage({ route }: TransferPageProps) {
  return route.path ? <BeginAt page="UserPointsPage" /> : <Transfer {...route.params} />;
}

/** Sends coins to another member, for a fee. */
const Transfer = bound(function Transfer(props: ConnectedProps<typeof bound> & TransferParams) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const { giveTo } = useOwnPlace();
  const isOpen = useStillOpen();
  const [terms] = useState(() => termsOf(props));
  const [inputMobile, setInputMobile] = useState("");
  const [{ typed, judgement }, setAmount] = useState<{ typed: TypedCoins; judgement: Judgement }>({
    typed: "",
    judgement: {},
  });
  const [asks, setAsks] = useState(false);
  // On most phones the answer comes up under the finger that has asked.
  const seen = useSeen(asks);

  // The balance and the receiver are none of the next member's business.
  useLeaveWithMember();

  const type = (next: TypedCoins) =>
    setAmount((before) => ({ typed: next, judgement: judge(next, terms, before.judgement) }));

  const submit = () => {
    const obstacle = obstacleTo(typed, inputMobile, terms);
    if (obstacle) addToast(strings(obstacle));
    else setAsks(true);
  };

  const [transfer, transferring] = useOnePress(async () => {
    setAsks(false);
    const { code } = await tellWhenLost(
      props.dispatchUserPointsTransfer({ targetMobile: inputMobile, transferPoint: typed }),
      refreshCoins,
      message("LIk3GP"),
    );
    if (code !== 0) return;
    void refreshCoins();
    // Nobody comes back to a form that would send the same coins again.
    if (isOpen()) giveTo("PointSuccessPage");
    // Whoever did not wait must know, or they send them again.
    else addToast(strings("order_result_title"));
  });

  return (
    <FormScroll
      style={{ backgroundColor: colors.elevation.level1 }}
      contentContainerStyle={[styles.page, { paddingBottom: 16 + bottom }]}
    >
      <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
        <View style={styles.balance}>
          <View style={styles.grow}>
            <Text variant="bodyMedium" style={{ color: colors.onSurfaceVariant }}>
              {strings("member_points_num")}
            </Text>
            <Text variant="headlineSmall">{terms.balance}</Text>
          </View>
          <Button mode="outlined" contentStyle={styles.small} onPress={() => type(terms.balance)}>
            {strings("order_status_ALL")}
          </Button>
        </View>
        <InputItem
          type="number"
          maxLength={10}
          accessibilityLabel={strings("member_points_transfer_mobile")}
          placeholder={strings("member_points_transfer_mobile")}
          value={inputMobile}
          onInput={setInputMobile}
        />
        <InputItem
          type="number"
          maxLength={8}
          accessibilityLabel={strings("member_points_transfer_num")}
          placeholder={strings("member_points_transfer_num")}
          value={String(typed)}
          onInput={type}
        />
        {judgement.received !== undefined && (
          <View>
            <AmountLine label={strings("withdraw_fee")} amount={String(terms.fee)} />
            <AmountLine
              strong
              label={strings("withdraw_actual_go")}
              amount={String(judgement.received)}
            />
          </View>
        )}
        {judgement.fault && (
          <Text variant="bodyMedium" style={{ color: colors.error }}>
            {strings(judgement.fault)}
          </Text>
        )}
      </Surface>
      <Button
        mode="contained"
        loading={transferring}
        disabled={transferring}
        contentStyle={styles.button}
        onPress={submit}
      >
        {strings("limit_present")}
      </Button>
      <ConfirmPortal
        visible={asks}
        confirmModal={{
          title: strings("withdraw_tips"),
          message: strings("member_points_submit_message"),
          cancelText: strings("public_action_cancel"),
          cancel: () => setAsks(false),
          confirmText: strings("withdraw_continue"),
          confirm: () => {
            if (seen()) void transfer();
          },
        }}
      />
    </FormScroll>
  );
});

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { gap: 12, padding: 16, borderRadius: 12 },
  balance: { flexDirection: "row", alignItems: "center", gap: 12 },
  grow: { flex: 1 },
  small: { height: 44 },
  button: { height: 48 },
});
