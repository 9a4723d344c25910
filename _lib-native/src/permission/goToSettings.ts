import { openSettingsPage } from "../platform/settingsPage";

/** Leads to where a permission that was refused for good can be granted; resolves on the return. */
export const goToSettings = () => openSettingsPage();
