/*
 * Draws the first step of the credit application: a profession picker and an upload field for each
 * paper that papersOf names for the chosen profession. Edits gather in a reducer and lie over the
 * saved record, so fields the member has not touched keep following authInfo. The first edit or
 * press on next switches the fault texts on. Next checks the form, saves it through saveAuthInfo1
 * and opens step 2 when the reply has code 0.
 */
import {
  ActionSheetPicker,
  addToast,
  message,
  openPicker,
  useOnePress,
  useStillOpen,
} from "lib-native";
import { useReducer, useState } from "react";

import { saveAuthInfo1, type AuthInfoForm, type MemberAuthInfo, type Profession } from "./authInfo";
import { addPhoto, asPhotoList, removePhoto, type PhotoList } from "./photoList";
import { clearedBy, jobFaults, papersOf, professionOptions, type PaperSlot } from "./professions";
import {
  ChoiceField,
  Footnote,
  FormField,
  SectionTitle,
  StepButtons,
  StepFields,
} from "./StepForm";
import { StepHeader } from "./StepHeader";
import { UploadComponents } from "./UploadComponents";
import { tellFault } from "./tellFault";
import { useAuthPhotos } from "./useAuthPhotos";
import { tellEvent, useOpenEvent } from "./useStepEvents";

interface OccupationAndIncomeProps {
  setStepView: (step: number) => void;
  authInfo: MemberAuthInfo;
}

/**
 * The fields of this step, with the photo lists normalised, and the stage that the save reports.
 * Fields not named here are not lost: the save lays this form over the whole known record.
 */
const recorded = (record: MemberAuthInfo): AuthInfoForm => ({
  profession: record.profession,
  functionaryCardImg: asPhotoList(record.functionaryCardImg),
  employeeCard: asPhotoList(record.employeeCard),
  studentCardImg: asPhotoList(record.studentCardImg),
  salarySheetImg: asPhotoList(record.salarySheetImg),
  otherReputationMaterialsImg: asPhotoList(record.otherReputationMaterialsImg),
  authBankFlow: asPhotoList(record.authBankFlow),
  stage: "stage1",
  mobileSystem: "ANDROID",
});

/**
 * Gets the whole form but returns only the fields it alters. The reducer merges these into what
 * was touched, so an empty object leaves the form as it was.
 */
type Change = (form: AuthInfoForm) => AuthInfoForm;

/** What the member does, and the papers that prove it. */
export function OccupationAndIncome({ setStepView, authInfo }: OccupationAndIncomeProps) {
  // A photo that was long on its way joins the list as it is by then.
  const [touched, change] = useReducer(
    (now: AuthInfoForm, make: Change): AuthInfoForm => ({
      ...now,
      ...make({ ...recorded(authInfo), ...now }),
    }),
    {},
  );
  const form = { ...recorded(authInfo), ...touched };
  const [checked, setChecked] = useState(false);
  // No fault shows on a form that was merely opened; once checked is set, the faults follow every
  // drawing.
  const faults = checked ? jobFaults(form) : {};
  const photos = useAuthPhotos();
  const isOpen = useStillOpen();
  useOpenEvent("JobFragment", authInfo);

  const options = professionOptions();
  const chosen = options.find(({ value }) => value === form.profession);

  const pick = (profession: Profession) => {
    setChecked(true);
    // Another profession also brings in the fields of clearedBy; choosing the same one again
    // spreads false, which adds nothing, so its photos stay.
    change((now) => ({ ...(profession !== now.profession && clearedBy[profession]), profession }));
  };

  const changeList = (slot: PaperSlot, make: (list: PhotoList) => string) => {
    setChecked(true);
    // Reads the list from the reducer and not from the drawn form, so two changes before the next
    // drawing build on each other.
    change((now) => ({ [slot]: make(now[slot]) }));
  };

  // The slot is fixed while drawing; only the innermost function gets the address of a photo.
  const add = (slot: PaperSlot) => () => (address: string) => {
    setChecked(true);
    change((now) =>
      // The member may have chosen a profession meanwhile that does not ask for this paper.
      papersOf(now.profession).some((paper) => paper.slot === slot)
        ? { [slot]: addPhoto(now[slot], address) }
        : {},
    );
  };

  const [submit, saving] = useOnePress(async () => {
    setChecked(true);
    // Checks the form afresh: in this call faults still belongs to the drawing before setChecked
    // and would be empty on a first press.
    if (tellFault(jobFaults(form))) return;
    // A request that fails also comes back as a reply, with code -1 and a text, so it ends in the
    // toast below.
    const { code, message: text } = await saveAuthInfo1(form, authInfo);
    if (!isOpen()) return;
    if (code === 0) setStepView(2);
    else addToast(text ?? "");
  });

  return (
    <>
      <StepHeader
        percent={25}
        purpose={[`${message("Ys06i9")}, `, message("VXYM7f")]}
        note={message("iTALjh")}
      />
      <StepFields saving={saving}>
        <SectionTitle text={message("BR+jxt")} />
        <FormField label={message("BR+jxt")} error={faults.profession}>
          <ChoiceField
            label={message("BR+jxt")}
            chosen={chosen?.name}
            placeholder={message("sXuBZw")}
            onPress={() => {
              // The sheet is found by its id, so this text must equal the id of the
              // ActionSheetPicker below.
              openPicker("profession");
              void tellEvent("enter", "profession");
            }}
          />
        </FormField>
        {papersOf(form.profession).map(({ slot, title, missing }) => (
          <UploadComponents
            key={slot}
            title={title}
            target={slot}
            images={form[slot]}
            isRed={!!missing}
            error={faults[slot]}
            takePicture={() => photos.takePicture(add(slot))}
            chooseImages={() => photos.chooseImages(add(slot))}
            deleteImages={(index) => changeList(slot, (list) => removePhoto(list, index))}
          />
        ))}
      </StepFields>
      <Footnote />
      <StepButtons busy={saving || photos.uploading} onNext={() => void submit()} />
      <ActionSheetPicker
        id="profession"
        label={message("XxXX9+")}
        data={options}
        onPick={({ value }) => pick(value)}
      />
    </>
  );
}
