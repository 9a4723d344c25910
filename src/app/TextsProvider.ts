import { loadable } from "lib-native";
import type { ReactNode } from "react";

import { loadTexts } from "../i18n/loadTexts";

/** Draws nothing until the texts of the app's language are there. */
export const TextsProvider = loadable(
  async () => {
    await loadTexts();
    return { default: ({ children }: { children: ReactNode }) => children };
  },
  () => null,
);

// On its way before anything draws; whoever draws it tells of a failure.
TextsProvider.load().catch(() => undefined);
