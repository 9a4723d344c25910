import { useNavigation, useRoute } from "@react-navigation/native";
import { useEffect, type ReactNode } from "react";

import { useCurrentUserLogin } from "../user/currentUser";

/** Draws a messenger or wallet screen for members; anybody else starts anew at the login page. */
export function AuthWrapper({ children }: { children: ReactNode }) {
  const { data, isSuccess, isError } = useCurrentUserLogin();
  const navigation = useNavigation();
  const route = useRoute();
  const settled = isSuccess || isError;
  const id = data?.payload?.id;

  useEffect(() => {
    if (settled && !id) navigation.reset({ index: 0, routes: [{ name: "Login" }] } as never);
  }, [settled, id, navigation, route.name, route.params]);

  return settled && id ? children : null;
}

export default AuthWrapper;
