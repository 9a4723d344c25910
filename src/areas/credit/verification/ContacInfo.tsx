/*
 * Collects the marital status and two contacts, checks them and saves them as the third step. Each
 * render puts a form together from the record, the typed texts and the choices, and the fields,
 * the faults and the save all work from it. The choices live with the parent, the typed texts
 * here. A contact can be typed or taken from the phone book, with a picker where there are several
 * numbers. A successful save leads to step four or, where this is the last step, completes the
 * application.
 */
import {
  ActionSheetPicker,
  addToast,
  crashReporter,
  formatMobile,
  message,
  openPicker,
  pickContacts,
  requestPhoneBookPermission,
  useOnePress,
  useStillOpen,
  type PickerItem,
} from "lib-native";
import { useState } from "react";
import { TextInput } from "react-native-paper";

import {
  saveAuthInfo3,
  type AuthInfoForm,
  type MaritalStatus,
  type MemberAuthInfo,
  type Relation,
} from "./authInfo";
import { contactFaults } from "./contactFaults";
import {
  ChoiceField,
  Footnote,
  FormField,
  SectionTitle,
  StepButtons,
  StepFields,
  TextField,
} from "./StepForm";
import { StepHeader } from "./StepHeader";
import { tellFault } from "./tellFault";
import { useComplete } from "./useComplete";
import { tellEvent, useFieldEvents, useOpenEvent } from "./useStepEvents";

/** What the member has chosen; it outlives a look at another step. */
export interface ContactChoices {
  maritalStatus?: MaritalStatus;
  relationShip?: Relation;
  relationShip2?: Relation;
}

interface ContacInfoProps {
  setStepView: (step: number) => void;
  authInfo: MemberAuthInfo;
  choices: ContactChoices;
  setChoices: (choices: ContactChoices) => void;
  marriageData: { value: MaritalStatus; name: string }[];
  relationTypeData: { value: Relation; name: string }[];
}

type ContactName = "relationName" | "relationName2";
type ContactPhone = "relationPhone" | "relationPhone2";

/** Two people who know the member. */
export function ContacInfo(props: ContacInfoProps) {
  const { setStepView, authInfo, choices, setChoices, marriageData, relationTypeData } = props;
  const [texts, setTexts] = useState<AuthInfoForm>({});
  // Set by the first change, blur or press of the next button, and not reset while the form is
  // mounted, so an untouched form shows no faults.
  const [checked, setChecked] = useState(false);
  const check = () => setChecked(true);

  // A choice made now goes before the one in the record. Both are looked up in the list, so a
  // stored value that the list does not offer counts as not chosen.
  const chosen = {
    maritalStatus: find(marriageData, choices.maritalStatus ?? authInfo.maritalStatus),
    relationShip: find(relationTypeData, choices.relationShip ?? authInfo.relationShip),
    relationShip2: find(relationTypeData, choices.relationShip2 ?? authInfo.relationShip2),
  };
  // The order matters. Typed texts come after the record, so a field that the member has emptied
  // stays empty: a stored "A" and a typed "" give "". The chosen values come last.
  const form: AuthInfoForm = {
    relationName: authInfo.relationName ?? "",
    relationPhone: authInfo.relationPhone ?? "",
    relationName2: authInfo.relationName2 ?? "",
    relationPhone2: authInfo.relationPhone2 ?? "",
    ...texts,
    maritalStatus: chosen.maritalStatus?.value,
    relationShip: chosen.relationShip?.value,
    relationShip2: chosen.relationShip2?.value,
  };
  const faults = checked ? contactFaults(form, authInfo.member?.mobile) : {};

  const events = useFieldEvents();
  const isOpen = useStillOpen();
  const complete = useComplete();
  useOpenEvent("ContactFragment", authInfo);

  // The updater adds to the newest texts. A contact from the phone book arrives after several
  // awaits, and a plain copy from that older render would undo what was typed meanwhile.
  const change = (changed: AuthInfoForm) => {
    check();
    setTexts((now) => ({ ...now, ...changed }));
  };
  // The setter takes the whole object, so the other choices are copied along: picking
  // relationShip2 keeps maritalStatus and relationShip.
  const choose = (choice: ContactChoices) => {
    check();
    setChoices({ ...choices, ...choice });
  };

  const [submit, saving] = useOnePress(async () => {
    check();
    // Worked out afresh, because faults still belongs to the last render and is empty there if
    // nothing had been checked yet.
    if (tellFault(contactFaults(form, authInfo.member?.mobile))) return;
    // An authType of 0 ends the application here: the stage is sent as FINISH and complete
    // follows. Any other value sends stage3 and leads to step four.
    const isLast = authInfo.authType === 0;
    // The phone numbers are formatted in this copy alone, so the fields keep what was typed. Where
    // formatMobile gives null or undefined, an empty string is sent.
    const sent: AuthInfoForm = {
      ...form,
      relationPhone: formatMobile(form.relationPhone) ?? "",
      relationPhone2: formatMobile(form.relationPhone2) ?? "",
      stage: isLast ? "FINISH" : "stage3",
      mobileSystem: "ANDROID",
    };
    const { code, message: text } = await saveAuthInfo3(sent, authInfo);
    // The order of the branches counts. Completion goes ahead even if the form was left during the
    // save, while a change of step or a toast is dropped in that case.
    if (code === 0 && isLast) complete();
    else if (!isOpen()) return;
    else if (code === 0) setStepView(4);
    else addToast(text ?? "");
  });

  // Serves all four text fields. The name is the key for the fault, the value, the change and the
  // event alike, so these cannot drift apart.
  const text = (name: ContactName | ContactPhone, label: string, maxLength: number) => ({
    label,
    maxLength,
    error: faults[name],
    value: form[name],
    editable: !saving,
    onChangeText: (value: string) => {
      change({ [name]: value });
      events.input(name);
    },
    onFocus: () => events.enter(name),
    onBlur: () => {
      check();
      events.leave(name);
    },
  });

  /** Somebody with several numbers, or a whole file of people, for the member to choose from. */
  const [found, setFound] = useState<{ take: (item: PickerItem) => void; data: PickerItem[] }>();
  // Fills a name and its phone number together. Without permission the list is empty, and both
  // fields stay as they are.
  const chooseContact = async (name: ContactName, phone: ContactPhone) => {
    const people = (await requestPhoneBookPermission()) === "granted" ? await pickContacts() : [];
    // One entry for each number: a person with two numbers and another with one give three
    // entries, and somebody without a number gives none.
    const entries = people.flatMap((person) =>
      person.numbers.map((number) => ({ person: person.name, number })),
    );
    const take = (entry?: (typeof entries)[number]) => {
      if (entry) change({ [name]: entry.person, [phone]: formatMobile(entry.number) ?? "" });
    };
    // With nothing to choose between, no picker opens. A single entry is filled in at once; an
    // empty list passes undefined, which changes nothing.
    if (entries.length < 2) return take(entries[0]);
    // The index is the picker's value, so entries with the same name and number stay distinct, and
    // Number(value) leads back to the entry. The function sits inside an object because a state
    // setter would call a bare function as an updater.
    setFound({
      take: ({ value }) => take(entries[Number(value)]),
      data: entries.map(({ person, number }, value) => ({ value, name: `${person} ${number}` })),
    });
    openPicker("contactNumber");
  };
  // The catch stands before the last then, so the pick event is told after a failure too.
  const fromPhoneBook = (name: ContactName, phone: ContactPhone) =>
    void chooseContact(name, phone)
      .catch((error) => crashReporter.report(error, { area: "verification" }))
      .then(() => events.pick(name));

  // Builds the fields of one contact. The suffix selects them: "2" gives relationShip2,
  // relationName2 and relationPhone2, and relationType2 as the picker's id, which must be the same
  // where it is opened and where it is declared. The const assertions keep the literal types that
  // index form and faults.
  const contact = (title: string, second: "" | "2") => {
    const relation = `relationShip${second}` as const;
    const name = `relationName${second}` as const;
    const phone = `relationPhone${second}` as const;
    return (
      <>
        <SectionTitle text={title} />
        <FormField label={message("qqctTl")} error={faults[relation]}>
          <ChoiceField
            label={`${title} ${message("qqctTl")}`}
            chosen={chosen[relation]?.name}
            placeholder={message("sXuBZw")}
            onPress={() => {
              openPicker(`relationType${second}`);
              void tellEvent("select", relation);
            }}
          />
        </FormField>
        <TextField
          {...text(name, message("3defIA"), 50)}
          accessibilityLabel={`${title} ${message("3defIA")}`}
          right={
            <TextInput.Icon
              icon="contacts"
              accessibilityLabel={`${title} ${message("hUo1ME")}`}
              onPress={() => fromPhoneBook(name, phone)}
            />
          }
        />
        <TextField
          {...text(phone, message("XYhKCz"), 15)}
          accessibilityLabel={`${title} ${message("XYhKCz")}`}
          keyboardType="number-pad"
        />
        <ActionSheetPicker
          id={`relationType${second}`}
          label={message("2KKZzL")}
          data={relationTypeData}
          onPick={({ value }) => choose({ [relation]: value })}
        />
      </>
    );
  };

  return (
    <>
      <StepHeader
        percent={75}
        purpose={[`${message("Fpz9BS")}, `, message("2xOAn3")]}
        note={message("iTALjh")}
      />
      <StepFields saving={saving}>
        <SectionTitle text={message("jcaJLF")} />
        <FormField label={message("jcaJLF")} error={faults.maritalStatus}>
          <ChoiceField
            label={message("jcaJLF")}
            chosen={chosen.maritalStatus?.name}
            placeholder={message("sXuBZw")}
            onPress={() => {
              openPicker("marriage");
              void tellEvent("select", "maritalStatus");
            }}
          />
        </FormField>
        {contact(message("peOK2t"), "")}
        {contact(message("0a52Mb"), "2")}
      </StepFields>
      <Footnote />
      <StepButtons busy={saving} onPrevious={() => setStepView(2)} onNext={() => void submit()} />
      <ActionSheetPicker
        id="marriage"
        label={message("Osi9y2")}
        data={marriageData}
        onPick={({ value }) => choose({ maritalStatus: value })}
      />
      <ActionSheetPicker
        id="contactNumber"
        label={message("XYhKCz")}
        data={found?.data ?? []}
        onPick={(item) => found?.take(item)}
      />
    </>
  );
}

/**
 * An undefined value matches no option, so nothing chosen and nothing found look the same to the
 * caller.
 */
const find = <Value extends string>(
  options: { value: Value; name: string }[],
  wanted: Value | undefined,
) => options.find(({ value }) => value === wanted);
