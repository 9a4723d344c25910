/*
 * Collects the identity data, birthday, contact details and photos of both sides of the card, and
 * saves them as the second step. A reducer holds only what the member has touched; each render
 * lays this over the record to build the form that the fields, the faults and the save work from.
 * Photos enter it as addresses, through callbacks handed to useAuthPhotos. A member without a
 * mobile number on record has to register one with a code, which happens on submit, before the
 * rest is saved and step three opens.
 */
import {
  ActionSheetPicker,
  addToast,
  Button,
  message,
  openPicker,
  useOnePress,
  useStillOpen,
  type PickerItem,
} from "lib-native";
import { useReducer, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { useCountdown } from "../../account/login/useCountdown";
import {
  saveAuthInfo2,
  saveRegisterPhone,
  sendRegisterCode,
  type AuthInfoForm,
  type MemberAuthInfo,
} from "./authInfo";
import { daysOfBirth, fitDay, readBirthday, writeBirthday, type Birthday } from "./birthday";
import { identityFaults } from "./identityFaults";
import { CaptureButtons, Photo } from "./PhotoSlot";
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
import { useAuthPhotos } from "./useAuthPhotos";
import { tellEvent, useFieldEvents, useOpenEvent } from "./useStepEvents";

interface IdentityInfoProps {
  setStepView: (step: number) => void;
  authInfo: MemberAuthInfo;
  monthOfBirthData: PickerItem[];
  yearOfBirthData: PickerItem[];
}

type CardSide = "idCardFrontImg" | "idCardBackImg";
type TextName = "personName" | "idCardNo" | "email" | "line" | "facebook";

/** What the member has typed, taken and chosen; everything else is as in the record. */
interface Touched {
  texts: AuthInfoForm;
  date?: Birthday;
}

/** Who the member is, by the identity card, and how to reach the member. */
export function IdentityInfo(props: IdentityInfoProps) {
  const { setStepView, authInfo, monthOfBirthData, yearOfBirthData } = props;
  const { colors } = useTheme();
  // An action is a function that gets the newest state and returns the part to change. An address
  // that arrives late is thus merged with what was typed meanwhile, and texts and date leave each
  // other alone.
  const [touched, touch] = useReducer(
    (now: Touched, make: (now: Touched) => Partial<Touched>) => ({ ...now, ...make(now) }),
    { texts: {} },
  );
  const [checked, setChecked] = useState(false);
  const check = () => setChecked(true);

  // An empty number becomes undefined, so that the ?? operators in the form fall through to the
  // typed one.
  const mobile = authInfo.member?.mobile || undefined;
  // The record's birthday counts until the first pick. From then on the touched date is used, and
  // it holds the parts taken over from the record as well.
  const date = touched.date ?? readBirthday(authInfo.birthday);
  // Later entries win. Typed texts cover the record, and the phone fields stand after the spread,
  // so a number on record cannot be typed over. With no number on record, registerPhone and phone
  // both get the typed one, or an empty string.
  const form: AuthInfoForm = {
    personName: authInfo.personName,
    idCardNo: authInfo.idCardNo ?? "",
    idCardFrontImg: authInfo.idCardFrontImg,
    idCardBackImg: authInfo.idCardBackImg,
    email: authInfo.email ?? "",
    line: authInfo.line ?? "",
    facebook: authInfo.facebook ?? "",
    phoneCaptcha: "",
    ...touched.texts,
    registerPhone: mobile ?? touched.texts.registerPhone ?? "",
    phone: mobile ?? touched.texts.registerPhone ?? "",
    birthday: writeBirthday(date),
    stage: "stage2",
    mobileSystem: "ANDROID",
  };
  // Empty until something has been changed, left or submitted. The second argument tells whether a
  // mobile number is on record already.
  const faults = checked ? identityFaults(form, !!mobile) : {};

  // Its uploading flag is passed to the buttons as busy, together with saving, because the form
  // lacks the address until the callback has run.
  const photos = useAuthPhotos();
  // These are refs because the callbacks need the current numbers whatever render they come from,
  // and a new number needs no new render. The counter runs across both sides, while shown keeps
  // the last accepted number for each.
  const taken = useRef(0);
  const shown = useRef<Partial<Record<CardSide, number>>>({});
  const events = useFieldEvents();
  const isOpen = useStillOpen();
  useOpenEvent("IdCardFragment", authInfo);

  const change = (texts: AuthInfoForm) => {
    check();
    touch((now) => ({ texts: { ...now.texts, ...texts } }));
  };

  const chooseDate = (part: keyof Birthday, event: string, { value }: PickerItem) => {
    check();
    void tellEvent("select", event);
    // The pickers hand over one part at a time: a new month keeps the day and year already there.
    // The whole date then goes through fitDay, since the days on offer depend on the rest of the
    // date too.
    touch(() => ({ date: fitDay({ ...date, [part]: String(value) }) }));
  };

  /** A photo never gives way to one that was taken before it. */
  const expect = (side: CardSide) => () => {
    // The number is drawn when the outer callback runs and compared when the address comes. If two
    // front photos draw 1 and 2 and the second arrives first, shown becomes 2 and the first is
    // dropped, as 1 is less than 2. A back photo with number 3 is not affected, because each side
    // has its own entry.
    const number = ++taken.current;
    return (address: string) => {
      if (number < (shown.current[side] ?? 0)) return;
      shown.current[side] = number;
      change({ [side]: address });
    };
  };

  const capture = (side: CardSide, event: "take" | "album") => () => {
    // A side that has a photo takes no other until that one is deleted. While an address is still
    // on its way the side counts as empty here, which is why expect has to keep the order.
    if (form[side]) return addToast(message("BJsbqo"));
    void tellEvent(event, side);
    if (event === "take") photos.takePicture(expect(side));
    else photos.chooseImages(expect(side));
  };

  const [secondsLeft, startCountdown] = useCountdown(1);
  const [sendCode] = useOnePress(async () => {
    const { code } = await sendRegisterCode(form.registerPhone ?? "");
    // Until the countdown is over the button is disabled and shows the seconds. A request that was
    // refused starts none.
    if (code === 0) startCountdown();
  });

  /** The number that the server has taken: its code is used up, so it is not sent again. */
  const registered = useRef<string>(undefined);
  const registerPhone = async () => {
    // The number gets a new name because registerPhone is the function itself here.
    const { registerPhone: number = "", phoneCaptcha = "" } = form;
    // A number on record needs no registration. If the number was registered but the save after it
    // failed, the next press passes here without using the code again; once the number is edited
    // the two differ, and the new one is registered.
    if (mobile || registered.current === number) return true;
    const { code, message: text } = await saveRegisterPhone(number, phoneCaptcha);
    if (code === 0) registered.current = number;
    else addToast(text ?? "");
    return code === 0;
  };

  const [submit, saving] = useOnePress(async () => {
    check();
    // Judged from the form and not from faults, which is still empty on a first press without any
    // change.
    if (tellFault(identityFaults(form, !!mobile))) return;
    // Comes before the save, so a number that is not accepted stops the step with nothing else
    // sent. The toast has been shown by then.
    if (!(await registerPhone())) return;
    const { code, message: text } = await saveAuthInfo2(form, authInfo);
    // If the form was left during the save, the answer neither moves the member to another step
    // nor shows a toast.
    if (!isOpen()) return;
    if (code === 0) setStepView(3);
    else addToast(text ?? "");
  });

  // The empty string matters for personName, which has no default in the form: the input would
  // otherwise start without a value and become controlled only after typing.
  const text = (name: TextName, label: string, maxLength: number) => ({
    label,
    maxLength,
    error: faults[name],
    value: form[name] ?? "",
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

  // Used for both sides of the card. Deleting writes an empty string and does not remove the key,
  // because without the key the address from the record would show again.
  const cardSide = (side: CardSide, label: string) => (
    <FormField label={label} error={faults[side]}>
      <Text variant="bodySmall" style={{ color: colors.error }}>
        {message("NIlkZo")}
      </Text>
      {!!form[side] && (
        <Photo uri={form[side]} label={label} onDelete={() => change({ [side]: "" })} />
      )}
      <CaptureButtons
        label={label}
        takePicture={capture(side, "take")}
        chooseImages={capture(side, "album")}
      />
    </FormField>
  );

  return (
    <>
      <StepHeader
        percent={50}
        purpose={[`${message("/oG3iZ")}, `, message("f7dqn+")]}
        note={message("Sw6DNJ")}
      />
      <StepFields saving={saving}>
        <SectionTitle text={message("37/wiu")} />
        <TextField {...text("personName", message("rJ0Gg6"), 40)} />
        {mobile ? (
          <TextField
            label={message("XYhKCz")}
            value={mobile}
            editable={false}
            textColor={colors.outline}
          />
        ) : (
          <>
            <View style={styles.row}>
              <View style={styles.part}>
                <TextField
                  label={message("XYhKCz")}
                  keyboardType="number-pad"
                  maxLength={10}
                  editable={!saving}
                  error={faults.registerPhone}
                  value={form.registerPhone}
                  onChangeText={(value) => change({ registerPhone: value })}
                  onBlur={check}
                />
              </View>
              <Button
                mode="outlined"
                disabled={secondsLeft !== undefined}
                style={styles.send}
                onPress={() => void sendCode()}
              >
                {secondsLeft === undefined ? message("qTZ2Gf") : `${secondsLeft}s`}
              </Button>
            </View>
            <TextField
              label={message("qTZ2Gf")}
              keyboardType="number-pad"
              maxLength={6}
              editable={!saving}
              error={faults.phoneCaptcha}
              value={form.phoneCaptcha}
              onChangeText={(value) => change({ phoneCaptcha: value })}
              onBlur={check}
            />
          </>
        )}
        <TextField {...text("idCardNo", message("nPhl9W"), 13)} keyboardType="number-pad" />
        <FormField label={message("6+dXs+")} error={faults.birthday}>
          <View style={styles.row}>
            <DatePart id="dayOfBirth" label={message("74sVsX")} chosen={date.day} />
            <DatePart id="monthOfBirth" label={message("wbYwqw")} chosen={date.month} />
            <DatePart id="yearOfBirth" label={message("BL0cEt")} chosen={date.year} />
          </View>
        </FormField>
        {cardSide("idCardFrontImg", message("rMnyKU"))}
        {cardSide("idCardBackImg", message("s4CuHS"))}
        <TextField
          {...text("email", message("x86BwI"), 50)}
          keyboardType="email-address"
          autoCapitalize="none"
        />
        <TextField {...text("line", "Line", 30)} autoCapitalize="none" />
        <TextField {...text("facebook", message("4DKkWb"), 100)} required={false} />
      </StepFields>
      <Footnote />
      <StepButtons
        busy={saving || photos.uploading}
        onPrevious={() => setStepView(1)}
        onNext={() => void submit()}
      />
      <ActionSheetPicker
        id="dayOfBirth"
        label={message("74sVsX")}
        data={daysOfBirth(date)}
        onPick={(item) => chooseDate("day", "birthday", item)}
      />
      <ActionSheetPicker
        id="monthOfBirth"
        label={message("wbYwqw")}
        data={monthOfBirthData}
        onPick={(item) => chooseDate("month", "birthMonth", item)}
      />
      <ActionSheetPicker
        id="yearOfBirth"
        label={message("BL0cEt")}
        data={yearOfBirthData}
        onPick={(item) => chooseDate("year", "birthYear", item)}
      />
    </>
  );
}

/**
 * The id has to equal that of one of the three sheets at the end of IdentityInfo, as it is all
 * that openPicker gets. Until something is chosen the label also serves as the placeholder.
 */
const DatePart = ({ id, label, chosen }: { id: string; label: string; chosen?: string }) => (
  <View style={styles.part}>
    <ChoiceField
      tight
      label={label}
      chosen={chosen}
      placeholder={label}
      onPress={() => openPicker(id)}
    />
  </View>
);

/**
 * With a flex of 1 the three parts of the date get equal widths, and the phone field takes what
 * the send button leaves.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  part: { flex: 1 },
  send: { marginTop: 30, alignSelf: "flex-start" },
});
