/*
 * Lets a member withdraw commission to a bank card chosen on an earlier page. The page reads the
 * account and the cards together and draws the form only once the card is found among the member's
 * own. Confirming the form reads the terms again and opens a sheet for the SMS code; confirming
 * the sheet checks the terms once more before the withdrawal is sent. What the sheet was opened
 * with is kept apart from the newest reading, so that a change in between can be noticed.
 */
import { useNavigation } from "@react-navigation/native";
import {
  acceptedPayload,
  addToast,
  Button,
  FormScroll,
  message,
  navigate,
  onMemberLeft,
  recordsOf,
  Separateamount,
  StandStill,
  strings,
  useOnePress,
  useOpenQuestion,
  useOwnPlace,
  useVisitData,
  useWrite,
  type Records,
  type PressTerms,
} from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { invitationsPictures } from "../../../../assets/invitations";
import { InputItem, Loading, Popup, useBottomInset } from "../../../components";
import {
  cashCollectionWithdrawal,
  dispatchCashCollectionInfo,
  userSendMessgae,
} from "../../../store/actions/user";
import { dispatchBankList } from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import type { WithdrawBankCard } from "../../../store/withdrawRecords";
import { useCountdown } from "../../account/login/useCountdown";
import { accountOf } from "../../draws/accountOf";
import { flushCashCollectionInfo, type CashCollectionInfo } from "../cashCollection";
import { ConfirmationSheet } from "./ConfirmationSheet";
import { feesOf, sumsOf, typeAmount, type WithdrawalForm } from "./withdrawalSums";

/** Tells whether a withdrawal has been applied for; the page asks at each visit. */
const withdrawalRecords: Records = {
  title: () => strings("member_collection_record"),
  forget: () => undefined,
};

/**
 * React Navigation fills in path when a link opened the route. The id may come as a number or as
 * text.
 */
interface WithdrawalPageProps {
  route: { path?: string; params?: { bankCardId?: number | string } };
}

interface Terms {
  info: CashCollectionInfo;
  /** Missing where the member has deleted it, on another phone. */
  card?: WithdrawBankCard;
}

/**
 * Both requests run at once, and if either reply is not accepted the result is undefined. A card
 * that is not in the list is no failure: the terms then come back without a card, and the page
 * treats the two cases differently. Ids are compared as text, so 501 and "501" match.
 */
async function readTerms(bankCardId: number): Promise<Terms | undefined> {
  const { dispatch } = legacyStore;
  const [account, cards] = await Promise.all([
    dispatch(dispatchCashCollectionInfo<CashCollectionInfo>()),
    dispatch(dispatchBankList()),
  ]);
  const info = acceptedPayload(account);
  const list = acceptedPayload(cards);
  if (!info || !list) return undefined;
  const own = recordsOf(list.withdrawBankCardList);
  return { info, card: own.find(({ id }) => String(id) === String(bankCardId)) };
}

/** Takes commission to the bank account that was chosen before. */
export default function CashcollectionWithIndexPage({ route }: WithdrawalPageProps) {
  const { path, params } = route;
  const { giveTo } = useOwnPlace();
  // A missing id becomes the text "undefined", which parses to NaN and so fails the check below.
  const bankCardId = parseInt(String(params?.bankCardId), 10);
  // No link chooses the account: there the way begins anew.
  const trusted = !path && !Number.isNaN(bankCardId);
  // The fees and the receiving account are what the hook gets to know of a reading. The members
  // not named here, among them askNow and isSameNow, go on to the form as one bundle.
  const { data, failed, retry, refresh, ...due } = useVisitData(() => readTerms(bankCardId), {
    sumsOf: ({ info }) => feesOf(info),
    receiverOf: ({ card }) => accountOf(card),
  });
  // Before the first reading a valid id counts as having a card; otherwise the page would be left
  // while it is still loading. It turns false once a reading arrives without the card.
  const hasCard = trusted && (!data || !!data.card);

  // As an effect event it uses the newest giveTo without being a dependency, so the effect below
  // runs again only when hasCard changes.
  const beginAnew = useEffectEvent(() => giveTo("CashcollectionPage"));
  useEffect(() => {
    if (!hasCard) beginAnew();
    // The card is a member's own: the next one chooses another.
    return onMemberLeft(() => beginAnew());
  }, [hasCard]);

  // Retrying is offered only after a failed reading. Without a card the page is already being
  // replaced, so only the loading sign stays.
  if (!hasCard || !data?.card) return <Loading onRetry={hasCard && failed ? retry : undefined} />;
  return <Form {...due} card={data.card} info={data.info} refresh={refresh} />;
}

interface FormProps extends PressTerms<Terms> {
  card: WithdrawBankCard;
  info: CashCollectionInfo;
  /** Asks for the balance again. */
  refresh: () => Promise<unknown>;
}

function Form({ card, info, refresh, ...due }: FormProps) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const navigation = useNavigation();
  const [form, setForm] = useState<WithdrawalForm>({ amount: "" });
  const [sheet, setSheet] = useState(false);
  /** What the sheet was opened with. */
  const [asked, setAsked] = useState<CashCollectionInfo>();
  /** What the sheet covers: the account as it was then. */
  const [account, setAccount] = useState<unknown>();
  const [captcha, setCaptcha] = useState("");
  const [phoneCaptchaId, setPhoneCaptchaId] = useState("");
  const [left, startCountdown] = useCountdown(1);
  // Worked out at each render from the typed amount and the newest account, so a refreshed balance
  // changes the sums without another keystroke.
  const sums = sumsOf(form, info);
  const type = (amount: string) => setForm(typeAmount(form, amount, info));

  // The id that comes back is sent along with the typed code. After a refusal the countdown does
  // not start, so another code can be asked for at once.
  const [getCode, askingCode] = useOnePress(async () => {
    const { code, payload } = await legacyStore.dispatch(userSendMessgae());
    if (code !== 0) return;
    setPhoneCaptchaId(payload?.phoneCaptchaId ?? "");
    startCountdown();
  });

  // Names the withdrawal by amount and card, for example "commission 200.5 to 501". The SMS code
  // is left out, so a new code for the same amount and card gives the same name.
  const wanted = `commission ${form.amount} to ${card.id}`;
  // The terms are compared again before sending: a fee that has risen since the sheet opened ends
  // the attempt without a request.
  const [withdraw, withdrawing] = useWrite(wanted, () => ({
    prepare: due.isSameNow,
    send: () =>
      legacyStore.dispatch(
        cashCollectionWithdrawal({
          captcha,
          applicationAmount: form.amount,
          bankCardId: card.id,
          phoneCaptchaId,
        }),
      ),
    changes: () => {
      // Whatever is read from here on is no reason to call the withdrawal not sent.
      setAsked(undefined);
      return Promise.all([refresh(), flushCashCollectionInfo()]);
    },
    records: withdrawalRecords,
    // Whoever comes back here begins the next withdrawal, not the same one again.
    spent: () => {
      // The amount stays in the field; only the sheet, the code and its id are reset.
      setSheet(false);
      setCaptcha("");
      setPhoneCaptchaId("");
    },
    done: () => message("3BiRXc"),
    next: () => navigate("WithSuccessPage"),
  }));
  const close = () => setSheet(false);
  // Both questions get undefined while the sheet is closed, so changes then concern nobody. One
  // follows the fees, the other the receiving account.
  useOpenQuestion(sheet && asked ? feesOf(asked) : undefined, feesOf(info), close);
  useOpenQuestion(sheet ? account : undefined, accountOf(card), close, "receiverChanged");

  const submit = () => {
    // The field takes at most six characters, so this catches codes that are too short.
    if (captcha.length !== 6) addToast(strings("login_forget_codeconfirm"));
    else void withdraw();
  };

  // An amount that already fails against the shown account needs no request. That path has no
  // card, but the second check fails on the same numbers and returns before the account is stored.
  const openSheet = async () => {
    const now = sums.payable ? await due.askNow() : { info };
    // No sheet opens if the reading brought nothing, or if the person has gone to another page
    // during the wait.
    if (!now || !navigation.isFocused()) return;
    // Measured against the fresh reading: 300 may have been payable from 868 and no longer be so
    // if the balance has dropped to 200.
    if (!sumsOf(form, now.info).payable) return addToast(strings("withdraw_amount_tip"));
    setAsked(now.info);
    setAccount(accountOf(now.card));
    setSheet(true);
  };

  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <FormScroll contentContainerStyle={[styles.content, { paddingBottom: 16 + bottom }]}>
        {/* The sheet speaks of what was there when it was asked for. */}
        <StandStill while={due.asking}>
          <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
            <View style={styles.row}>
              <Image source={invitationsPictures.money} style={styles.picture} />
              <View style={styles.texts}>
                <Text variant="titleMedium">{strings("user_invite_rewards_withdraw")}</Text>
                <Text style={{ color: colors.onSurfaceVariant }}>
                  {strings("member_balance")} {info.spreadShareInfo?.balanceAmount}
                </Text>
              </View>
              <Button mode="contained-tonal" onPress={() => type(String(sums.balance))}>
                {strings("order_status_ALL")}
              </Button>
            </View>
            <View style={styles.row}>
              <Text variant="headlineMedium">฿</Text>
              <InputItem
                type="number"
                maxLength={10}
                accessibilityLabel={strings("user_invite_rewards_withdraw")}
                value={form.amount}
                onInput={type}
                compStyle={styles.texts}
                inputStyle={styles.amount}
              />
            </View>
            <ResultLine sums={sums} />
          </Surface>
        </StandStill>
        <Surface
          elevation={1}
          style={[styles.card, styles.row, { backgroundColor: colors.surface }]}
        >
          <Image source={invitationsPictures.bank} style={styles.picture} />
          <View style={styles.texts}>
            <Text style={{ color: colors.onSurfaceVariant }}>{strings("withdraw_bank_reach")}</Text>
            <Text variant="titleMedium">{card.bankName}</Text>
            <Text variant="titleMedium">{card.bankNo}</Text>
          </View>
        </Surface>
        <Button
          mode="contained"
          loading={withdrawing || due.asking}
          disabled={withdrawing}
          onPress={() => void openSheet()}
        >
          {strings("public_action_confirm")}
        </Button>
      </FormScroll>
      {/* What is on its way must stay what is shown; the phone's back button then leaves the page. */}
      <Popup visible={sheet} onClose={withdrawing ? undefined : close}>
        <ConfirmationSheet
          fee={sums.fee}
          received={sums.received}
          captcha={captcha}
          onType={setCaptcha}
          left={left}
          askingCode={askingCode}
          onGetCode={() => void getCode()}
          withdrawing={withdrawing}
          onSubmit={submit}
        />
      </Popup>
    </View>
  );
}

/** What can be withdrawn at all, or what this amount costs and brings. */
function ResultLine({ sums }: { sums: ReturnType<typeof sumsOf> }) {
  // Draws one of three things by the value of line: the fee and what arrives, nothing, or a limit
  // in the error colour. Typing 900 with a balance of 868 shows the maximum of 868฿.
  const { colors } = useTheme<MD3Theme>();
  const { line, least, balance, fee, received } = sums;

  if (line === "sums") {
    return (
      <View style={styles.sums}>
        <Text>
          {strings("withdraw_fee")}:{Separateamount(fee)}฿
        </Text>
        <Text>
          {strings("withdraw_actual_go")}:{Separateamount(received)}฿
        </Text>
      </View>
    );
  }
  if (!line) return null;
  return (
    <Text style={{ color: colors.error }}>
      {line === "minimum"
        ? `${strings("member_minimum_amount")}${least}฿`
        : `${strings("member_maximum_amount")}${Separateamount(balance)}฿`}
    </Text>
  );
}

/**
 * The style texts also serves the amount field, which thereby fills the width beside the ฿ sign.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  content: { padding: 12, gap: 12 },
  card: { padding: 16, gap: 12, borderRadius: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  picture: { width: 40, height: 40 },
  texts: { flex: 1 },
  amount: { fontSize: 28, height: 60 },
  sums: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", gap: 8 },
});
