import * as Sentry from "@sentry/react-native";
import type { ComponentType } from "react";

import { buildSettings } from "./buildSettings";
import { scrub } from "./scrub";

export interface CrashReporterSettings {
  release: string;
  dist: string;
  /** Whether a report may carry a picture of what is on the screen now. */
  mayShowScreen: () => boolean;
}

export const crashReporter = {
  start({ release, dist, mayShowScreen }: CrashReporterSettings): void {
    if (!buildSettings.crashReportUrl) return;
    Sentry.init({
      dsn: buildSettings.crashReportUrl,
      tracesSampleRate: 0.1,
      release,
      dist,
      // Not by `attachScreenshot`: then the phone's own half takes pictures, too, and asks nobody.
      integrations: [Sentry.screenshotIntegration()],
      beforeScreenshot: mayShowScreen,
      sendDefaultPii: false,
      beforeSend: (event) => scrub(event),
      beforeBreadcrumb: (breadcrumb) => scrub(breadcrumb),
      // Traces name every request. Their ids may look like numbers and have to stay.
      beforeSendSpan: (span) => ({
        ...span,
        description: scrub(span.description),
        data: scrub(span.data),
      }),
    });
  },
  wrap<Props extends object>(component: ComponentType<Props>): ComponentType<Props> {
    return buildSettings.crashReportUrl
      ? (Sentry.wrap(component as ComponentType<Record<string, unknown>>) as ComponentType<Props>)
      : component;
  },
  report(error: unknown, tags: Record<string, string> = {}): void {
    if (buildSettings.crashReportUrl) Sentry.captureException(error, { tags });
    else console.warn(error);
  },
  /** Something that went wrong without an error, with the figures that tell how. */
  tell(
    message: string,
    tags: Record<string, string>,
    extra: Record<string, string | number | undefined>,
  ): void {
    if (buildSettings.crashReportUrl) Sentry.captureMessage(message, { tags, extra });
    else console.warn(message, extra);
  },
};
