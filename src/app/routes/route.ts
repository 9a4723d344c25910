import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { ComponentType } from "react";

/** One screen of the root stack, as its area's table lists it. */
export interface AppRoute {
  // Each screen states its own props; the stack hands them over unseen.
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  screen: ComponentType<any>;
  /** Worked out while drawing, in the app's language; a screen may set its own over it. */
  title?: () => string;
  options?: NativeStackNavigationOptions;
  /** Tells pages about different things apart, so that each is a page of its own. */
  getId?: (route: { params?: Record<string, unknown> }) => string | undefined;
}

export type RouteTable = Record<string, AppRoute>;
