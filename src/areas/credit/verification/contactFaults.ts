/*
 * Turns the contacts form into messages keyed by field; an empty object means nothing is left to
 * mend. One pass finds at most one gap or one number that is no mobile. A second looks at each
 * number already typed and writes into the same object, so its messages replace earlier ones for
 * that phone.
 */
import { formatMobile, message } from "lib-native";

import type { AuthInfoForm } from "./authInfo";

type Faults = Partial<Record<keyof AuthInfoForm, string>>;
type Phone = "relationPhone" | "relationPhone2";

const phones: Phone[] = ["relationPhone", "relationPhone2"];

/** Asks for one thing after the other; only a complete form has its numbers tried as mobiles. */
function firstFault(form: AuthInfoForm): Faults {
  const order = {
    maritalStatus: message("8OVsew"),
    relationShip: message("j5ansB"),
    relationShip2: message("j5ansB"),
    relationName: message("W536p3"),
    relationName2: message("W536p3"),
    relationPhone: message("JODxiU"),
    relationPhone2: message("JODxiU"),
  };
  // The keys are walked in the order written above, so moving one changes what is asked for first.
  for (const [field, text] of Object.entries(order)) {
    if (!form[field as keyof typeof order]) return { [field]: text };
  }
  const noMobile = phones.find((phone) => formatMobile(form[phone])?.length !== 10);
  return noMobile ? { [noMobile]: message("G1BEVM") } : {};
}

/** What the member still has to mend on the contacts page. */
export function contactFaults(form: AuthInfoForm, ownMobile: string | null | undefined): Faults {
  const faults = firstFault(form);
  const filled = phones.filter((phone) => form[phone]);

  for (const phone of filled) {
    const number = form[phone] ?? "";
    // A number that is short and has a letter, such as "12a", ends with the second message.
    if (number.length < 9) faults[phone] = message("fK+CmV");
    if (/\D/.test(number)) faults[phone] = message("0LRm2o");
  }
  if (form.relationPhone && form.relationPhone === form.relationPhone2) {
    faults.relationPhone2 = message("+7+du+");
  }
  for (const phone of filled) if (form[phone] === ownMobile) faults[phone] = message("esZvgB");
  return faults;
}
