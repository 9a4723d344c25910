import { Suspense, type ReactNode } from "react";

import { CrashBoundary } from "./CrashBoundary";
import { LoadingPage } from "../components/LoadingPage";

/**
 * Around each screen: waits for its code, and keeps one that cannot be drawn from taking the others
 * and the way back with it.
 */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <CrashBoundary>
    <Suspense fallback={<LoadingPage />}>{children}</Suspense>
  </CrashBoundary>
);
