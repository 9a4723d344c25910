/*
 * Asks before ending a friendship and sends the request on confirmation. The parent owns `visible`
 * and the friend; the dialog reports back through `onClose`, on dismissal or after a successful
 * removal.
 */
import { message } from "../../i18n/texts";
import { isSystemAccount } from "../../messenger/connection/systemAccount";
import type { Roster } from "../../messenger/database/rows";
import { unSubscribeRoster } from "../../messenger/requests/relations";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { addToast } from "../../toast/toast";
import { ConfirmDialog } from "../ConfirmDialog";
import { tellWhenOffline } from "../tellWhenOffline";

interface DeleteFriendDialogProps {
  visible: boolean;
  friend: Roster | null | undefined;
  onClose: () => void;
}

/** Ends a friendship, but for that with customer service. */
export function DeleteFriendDialog({ visible, friend, onClose }: DeleteFriendDialogProps) {
  // The system account is tested first, so no request is ever sent for it, only a toast. For
  // others, a falsy result from `tellWhenOffline` keeps the dialog open.
  const end = async () => {
    if (!friend) return;
    if (isSystemAccount(friend.rosterId)) addToast(message("vkETDv"));
    else if (await tellWhenOffline(unSubscribeRoster(friend))) {
      addToast(message("3BiRXc"));
      onClose();
    }
  };
  return (
    <ConfirmDialog
      visible={visible}
      text={`${message("l6VnaD", { 0: getRosterTitle(friend) })}?`}
      onClose={onClose}
      onConfirm={end}
    />
  );
}
