import { Component, type ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Surface } from "react-native-paper";

import { TryAgain } from "../lists/TryAgain";
import { crashReporter } from "../platform/crashReporter";
import { hideSplash } from "../platform/splash";
import { updates } from "../platform/updates";
import { defaultQueryClient } from "../query/queryClient";
import { goOnAfter } from "../query/goOnAfter";
import { ScriptFailure } from "./loadable";

/** So long a try waits to hear whether there is a new version. */
const patience = 5000;

interface CrashBoundaryProps {
  children: ReactNode;
}

/** What cannot be drawn, mostly for a record that makes no sense, leaves another try in its place. */
export class CrashBoundary extends Component<CrashBoundaryProps, { broken: boolean }> {
  override state = { broken: false };
  private scriptFailed = false;

  static getDerivedStateFromError = () => ({ broken: true });

  override componentDidCatch(error: Error) {
    crashReporter.report(error, { area: "drawing" });
    this.scriptFailed = error instanceof ScriptFailure;
    if (error instanceof ScriptFailure) error.forget();
    // It waits for a first screen, which may be the one that broke.
    hideSplash();
  }

  private readonly retry = async () => {
    if (this.scriptFailed) await installNewVersion();
    // What could not be drawn may still be cached; nobody else looks at it now.
    defaultQueryClient.removeQueries({ type: "inactive" });
    this.setState({ broken: false });
  };

  override render() {
    if (!this.state.broken) return this.props.children;
    return (
      <Surface elevation={0} style={styles.page}>
        <TryAgain onPress={() => void this.retry()} />
      </Surface>
    );
  }
}

/** A new version has taken the place of the scripts that this one would still load. */
const installNewVersion = () =>
  goOnAfter(
    patience,
    updates.isWaiting().then((waiting) => (waiting ? updates.installNow() : undefined)),
  );

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: "center" } });
