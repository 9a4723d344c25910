import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
} from "@react-navigation/native";

type Routes = ReactNavigation.RootParamList;
export type RouteName = keyof Routes & string;

/** Routes whose params are all optional are opened by name alone. */
type Params<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    {} extends Routes[Name]
    ? [params?: Routes[Name]]
    : [params: Routes[Name]];

/** The one reference to the navigation container, for code that runs outside screens. */
export const navigationRef = createNavigationContainerRef<Routes>();

/** Returns to the route where it is on the stack, with the new params, and pushes it where not. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(CommonActions.navigate(name, params as object | undefined, { pop: true }));
}

export function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

export function navigationReplace<Name extends RouteName>(
  name: Name,
  ...[params]: Params<Name>
): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(StackActions.replace(name, params as object | undefined));
}
