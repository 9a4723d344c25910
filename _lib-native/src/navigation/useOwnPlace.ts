import { StackActions, useNavigation, useRoute } from "@react-navigation/native";

import type { RouteName } from "./navigationRef";

/**
 * What a screen does with its own place on the stack, also while another screen lies over it. Once it
 * has been closed, nothing.
 */
export function useOwnPlace() {
  const navigation = useNavigation();
  const { key: source } = useRoute();

  const act = (action: ReturnType<typeof StackActions.pop | typeof StackActions.replace>) => {
    const stack = navigation.getState();
    if (stack?.routes.some(({ key }) => key === source)) {
      navigation.dispatch({ ...action, source, target: stack.key });
    }
  };

  return {
    leave: () => act(StackActions.pop()),
    giveTo: (name: RouteName, params?: object) => act(StackActions.replace(name, params)),
  };
}
