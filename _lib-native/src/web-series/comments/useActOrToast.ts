import { message } from "../../i18n/texts";
import { addToast } from "../../toast/toast";
import { useCurrentUserLogin } from "../../user/currentUser";

/** Guests read; whoever wants to say something has to log in first. */
export function useActOrToast() {
  const isMember = !!useCurrentUserLogin().data?.payload?.id;
  return (act: () => void) => (isMember ? act() : addToast(message("afbjJr")));
}
