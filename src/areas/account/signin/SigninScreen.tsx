import { RequireLogin } from "lib-native";

import { SigninPage } from "./SigninPage";

/** The daily check-in, for members only. */
export default function SigninScreen() {
  return (
    <RequireLogin>
      <SigninPage />
    </RequireLogin>
  );
}
