/*
 * Checks the camera permission, has the system ask where that can still help, and otherwise offers
 * the settings in an alert.
 */
import { showAlert } from "../platform/alert";
import { openLink } from "../platform/openLink";
import { readCameraPermission, requestCameraPermission } from "../platform/picker";

/** Whether the camera is worth opening: granted, or still to be asked for. */
export async function getPermissionAsync(): Promise<boolean> {
  const known = await readCameraPermission();
  if (known === "granted") return true;
  if (known !== "refused-for-good") {
    await requestCameraPermission();
    // True whatever the person has just answered, so it does not promise a grant.
    return true;
  }
  showAlert(
    "Cannot be done 😞",
    "If you would like to use this feature, you'll need to enable the Camera permission in your phone settings.",
    [
      { text: "Let's go!", onPress: () => void openLink("app-settings:") },
      { text: "Nevermind", style: "cancel" },
    ],
    { cancelable: true },
  );
  // Comes back without waiting for a press in the alert.
  return false;
}
