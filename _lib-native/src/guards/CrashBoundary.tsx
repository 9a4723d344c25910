import { Component, type ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Surface } from "react-native-paper";

import { TryAgain } from "../lists/TryAgain";
import { crashReporter } from "../platform/crashReporter";
import { hideSplash } from "../platform/splash";
import { defaultQueryClient } from "../query/queryClient";

interface CrashBoundaryProps {
  children: ReactNode;
}

/** What cannot be drawn, mostly for a record that makes no sense, leaves another try in its place. */
export class CrashBoundary extends Component<CrashBoundaryProps, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError = () => ({ broken: true });

  override componentDidCatch(error: Error) {
    crashReporter.report(error, { area: "drawing" });
    // It waits for a first screen, which may be the one that broke.
    hideSplash();
  }

  private readonly retry = () => {
    // What could not be drawn may still be cached; nobody else looks at it now.
    defaultQueryClient.removeQueries({ type: "inactive" });
    this.setState({ broken: false });
  };

  override render() {
    if (!this.state.broken) return this.props.children;
    return (
      <Surface elevation={0} style={styles.page}>
        <TryAgain onPress={this.retry} />
      </Surface>
    );
  }
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: "center" } });
