/*
 * Ties a profession to the papers it needs and to the form values it voids. The list of papers
 * drives the check: a slot with a `missing` text is required, and that text becomes the fault when
 * the form has nothing there. The entries for clearing are meant to be spread over a form, so a
 * key left out of an entry keeps its old value.
 */
import { message } from "lib-native";

import type { AuthInfoForm, Profession } from "./authInfo";

export const professionOptions = (): { value: Profession; name: string }[] => [
  { value: "FUNCTIONARY", name: message("v1V1YN") },
  { value: "WHITE_COLLAR", name: message("ldixwr") },
  { value: "STUDENT", name: message("BrCUMk") },
  { value: "OTHER", name: message("DOF0Bv") },
];

/** What a new profession makes void. What has no value is not sent; "" is sent empty. */
export const clearedBy: Record<Profession, AuthInfoForm> = {
  FUNCTIONARY: {
    employment: undefined,
    employeeCard: undefined,
    studentCardImg: undefined,
    authBankFlow: undefined,
    position: "",
  },
  WHITE_COLLAR: {
    employment: undefined,
    studentCardImg: undefined,
    functionaryCardImg: undefined,
    position: "",
  },
  STUDENT: {
    employment: undefined,
    functionaryCardImg: undefined,
    employeeCard: undefined,
    salarySheetImg: undefined,
    position: "",
    salary: "",
  },
  OTHER: {
    employment: undefined,
    functionaryCardImg: undefined,
    employeeCard: undefined,
    salarySheetImg: undefined,
    authBankFlow: undefined,
    position: "",
    salary: "",
  },
};

export type PaperSlot =
  "studentCardImg" | "salarySheetImg" | "authBankFlow" | "otherReputationMaterialsImg";

interface Paper {
  slot: PaperSlot;
  title: string;
  /** Asked for where it is missing; papers without it are welcome, not needed. */
  missing?: string;
}

/** The papers that a profession proves itself with, in the order of the page. */
export function papersOf(profession: Profession | undefined): Paper[] {
  if (!profession) return [];
  const others: Paper = { slot: "otherReputationMaterialsImg", title: message("+ltj8u") };
  // FUNCTIONARY, WHITE_COLLAR and OTHER share the second list.
  return profession === "STUDENT"
    ? [
        { slot: "studentCardImg", title: message("EuRqs2"), missing: message("XKzYLq") },
        { slot: "authBankFlow", title: message("n2klyg"), missing: message("GmqIGn") },
        others,
      ]
    : [{ slot: "salarySheetImg", title: message("QzNNLE"), missing: message("gMtbYK") }, others];
}

/**
 * Without a profession that is the only fault, because the papers depend on it.
 */
export function jobFaults(form: AuthInfoForm): Partial<Record<PaperSlot | "profession", string>> {
  if (!form.profession) return { profession: message("BG/bVy") };
  // For a STUDENT with only studentCardImg filled, authBankFlow is left here. The slot for other
  // materials has no text and drops out. An empty string counts as missing, like undefined.
  const missing = papersOf(form.profession).filter(({ slot, missing }) => missing && !form[slot]);
  return Object.fromEntries(missing.map(({ slot, missing }) => [slot, missing]));
}
