import { navigate } from "../../navigation/navigationRef";
import { useCurrentUserLogin } from "../../user/currentUser";
import { closeBuyEpisodes } from "../feedCells";

/** Only members pay; a guest gets to the login page instead. */
export function useActOrLogin() {
  const isMember = !!useCurrentUserLogin().data?.payload?.id;
  return (pay: () => void) => {
    if (isMember) return pay();
    closeBuyEpisodes();
    navigate("Login");
  };
}
