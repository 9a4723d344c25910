import type { ComponentType } from "react";

/** In the browser, where the app is built and tested, the console is the crash report. */
export const crashReporter = {
  start(): void {},
  wrap<Props extends object>(component: ComponentType<Props>): ComponentType<Props> {
    return component;
  },
  report(error: unknown): void {
    console.warn(error);
  },
  tell(
    message: string,
    _tags: Record<string, string>,
    extra: Record<string, string | number | undefined>,
  ): void {
    console.warn(message, extra);
  },
};
