/*
 * Loads the holder's name and one bank card, lets the member correct the card and sends the
 * result. The form is always computed: the loaded card underneath, the typed fields on top.
 * Submitting first compares the form with the loaded card, because an untouched card may need a
 * toast or a question instead of a write. Otherwise the fields are checked, and only a faultless
 * set reaches `editBank`.
 */
import {
  acceptedPayload,
  addToast,
  message,
  navigate,
  retryAll,
  strings,
  UnknownMember,
  useMemberState,
  useVisitData,
  useWrite,
} from "lib-native";

import { Loading } from "../../../components";
import {
  dispatchBankCard,
  dispatchEditBank,
  dispatchPersonName,
  type BankCardFields,
} from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import { changedCardFault } from "./bankCardFault";
import { BankCardForm } from "./BankCardForm";
import { formOf, isUnchanged, numberRule, sentFields, type BankForm } from "./bankForm";
import { bankCardRecords, tellChangedCard } from "./changedCards";
import { toNextPage } from "./toNextPage";
import { useFaultNotice } from "./useFaultNotice";

interface ChangeBankProps {
  route: { params?: { id?: number | string; pageType?: string; bankIssueType?: string } };
}

/** A bank account that the member corrects. */
export default function ChangeBank({ route }: ChangeBankProps) {
  const { id = "", pageType, bankIssueType } = route.params ?? {};
  const { tell, ask, dialog } = useFaultNotice();
  // A missing payload becomes an empty name, and both count as a refusal.
  const holder = useVisitData(
    async () => ({
      person: acceptedPayload(await legacyStore.dispatch(dispatchPersonName())) ?? "",
    }),
    { isRefusal: ({ person }) => !person },
  );
  const loaded = useVisitData(
    async () => ({
      card:
        acceptedPayload(await legacyStore.dispatch(dispatchBankCard({ id })))?.withdrawBankCard ??
        undefined,
    }),
    { isRefusal: ({ card }) => !card },
  );
  const originalBankInfo = loaded.data?.card;
  /** Lies over the card, which may come while the member is already typing. */
  const [typed, setTyped, isUnknown] = useMemberState<Partial<BankForm>>({});
  // The order of the spreads matters: with a loaded code of "0012" and only `bankNo` typed, the
  // code stays "0012" and the typed number wins.
  const form = { ...formOf(originalBankInfo), ...typed };

  const [editBank, saving] = useWrite(`bank card ${id}`, (fields: BankCardFields) => ({
    send: () => legacyStore.dispatch(dispatchEditBank({ id, ...fields })),
    changes: () => {
      tellChangedCard();
      return loaded.refresh();
    },
    records: bankCardRecords,
    spent: () => undefined,
    done: () => strings("withdraw_editbank_success"),
    next: () => {
      addToast(strings("withdraw_editbank_success"));
      if (pageType === "withdrawal") navigate("BankPageListPage", { pageType });
      else navigate("CashcollectionPage");
    },
  }));

  const editBankInfo = () => {
    const fields = sentFields(form);
    // The digit rule needs the form, because `sentFields` drops the `other` flag. For a bank
    // outside the table the size is 0, which switches the length check off.
    const { bankNoSize } = numberRule(form);
    const fault = changedCardFault(fields, bankNoSize);
    if (fault) tell(fault, bankNoSize);
    else void editBank(fields);
  };

  const submitChange = () => {
    // Until the card is there this is undefined, so both special cases are passed over and the
    // ordinary checks run.
    const unchanged = originalBankInfo && isUnchanged(form, originalBankInfo);
    if (unchanged && bankIssueType === "WITHDRAWAL_ERROR") addToast(message("yNOu+l"));
    else if (unchanged && bankIssueType === "NO_STANDARD") {
      // The second answer goes on with the loaded card as it stands, and no write is sent.
      ask({
        title: message("5tNImB"),
        text: message("cYJE5x"),
        answers: [
          { text: message("jxD+iQ"), quiet: true },
          { text: message("R9HzNf"), act: () => toNextPage(originalBankInfo, pageType) },
        ],
      });
    } else editBankInfo();
  };

  if (isUnknown) return <UnknownMember />;
  // One of the two answers is enough to show the form. A retry is offered only once both requests
  // have failed; while either is still open, `onRetry` is false and becomes undefined.
  if (!holder.data && !loaded.data) {
    const onRetry = holder.failed && loaded.failed && retryAll(holder.retry, loaded.retry);
    return <Loading onRetry={onRetry || undefined} />;
  }
  return (
    <BankCardForm
      person={holder.data?.person}
      form={form}
      onChange={(change) => setTyped((now) => ({ ...now, ...change }))}
      saving={saving}
      onSubmit={submitChange}
    >
      {dialog}
    </BankCardForm>
  );
}
