/*
 * Shows the version and turns a tap into a check for a waiting update, then an alert that offers
 * to install it. The checking flag spans the whole course, alert included: it shows the spinner
 * and makes further taps do nothing. A failure at either step ends in the same toast.
 */
import { useState } from "react";
import { Text } from "react-native-paper";

import { getAppVersion } from "../config/appVersion";
import { message } from "../i18n/texts";
import { showAlert } from "../platform/alert";
import { application } from "../platform/application";
import { updates } from "../platform/updates";
import { addToast } from "../toast/toast";
import { Spinner } from "../components/Spinner";

/** The installed version; a tap looks for a newer script bundle. */
export function CodePushVersion() {
  const [checking, setChecking] = useState(false);

  const install = async () => {
    try {
      await updates.installNow();
    } catch {
      addToast(message("QOPOxX"));
    } finally {
      setChecking(false);
    }
  };

  const check = async () => {
    if (checking) return;
    setChecking(true);
    try {
      if (await updates.isWaiting()) {
        showAlert(message("oyPnTr"), message("7QJ/JF"), [
          { text: message("jxD+iQ"), style: "cancel", onPress: () => setChecking(false) },
          { text: message("+o7WDh"), onPress: () => void install() },
        ]);
        // Leaves checking set while the alert is open; cancelling clears it, and so does the end
        // of install.
        return;
      }
      addToast(message("esoWmY"));
    } catch {
      addToast(message("QOPOxX"));
    }
    setChecking(false);
  };

  return (
    <Text onPress={() => void check()}>
      {`Version: ${application.version}_${application.build}.${getAppVersion().dist} `}
      {checking && <Spinner size={12} />}
    </Text>
  );
}
