import { navigationReplace } from "lib-native";
import { useEffect } from "react";

import { Loading } from "../../../components";

/** Without bills to pay there is no way to pay them: the member chooses them first. */
export function ChooseFirst() {
  useEffect(() => navigationReplace("WithRepaymentPage"), []);
  return <Loading />;
}
