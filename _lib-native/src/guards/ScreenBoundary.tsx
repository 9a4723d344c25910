import { Component, Suspense, type ReactNode } from "react";

import { TryAgain } from "../lists/TryAgain";
import { crashReporter } from "../platform/crashReporter";
import { defaultQueryClient } from "../query/queryClient";
import { LoadingPage } from "./LoadingPage";

interface ScreenBoundaryProps {
  children: ReactNode;
}

/**
 * Around each screen: it waits for the screen's code, and a screen that cannot be drawn, mostly for
 * a record it cannot read, takes neither the others nor the way back with it.
 */
export class ScreenBoundary extends Component<ScreenBoundaryProps, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError = () => ({ broken: true });

  override componentDidCatch(error: Error) {
    crashReporter.report(error, { area: "screen" });
  }

  private readonly retry = () => {
    // What the screen could not draw may still be cached; nobody else looks at it now.
    defaultQueryClient.removeQueries({ type: "inactive" });
    this.setState({ broken: false });
  };

  override render() {
    if (this.state.broken) return <TryAgain onPress={this.retry} />;
    return <Suspense fallback={<LoadingPage />}>{this.props.children}</Suspense>;
  }
}
