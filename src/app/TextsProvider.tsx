import { use, type ReactNode } from "react";

import { loadTexts } from "../i18n/loadTexts";

/** On its way before anything draws. */
const loading = loadTexts();

/** Draws nothing until the texts of the app's language are there. */
export function TextsProvider({ children }: { children: ReactNode }) {
  use(loading);
  return children;
}
