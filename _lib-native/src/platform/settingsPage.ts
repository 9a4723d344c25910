import { ActivityAction, startActivityAsync } from "expo-intent-launcher";

import { application } from "./application";

/** Opens this app's page of the system settings; resolves when the person comes back. */
export async function openSettingsPage(): Promise<void> {
  await startActivityAsync(ActivityAction.APPLICATION_DETAILS_SETTINGS, {
    data: `package:${application.id}`,
  });
}
