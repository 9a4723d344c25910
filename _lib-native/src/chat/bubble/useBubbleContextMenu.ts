/*
 * Turns the action codes a message offers into a menu and carries out the chosen one. The codes
 * come from actionSheetOptionsInfo, the message's own FH takes some away, and the table supplies
 * title and deed for the rest. The chat from the context goes along with each action.
 */
import { useActionMenu } from "../../dialogs/useActionMenu";
import { message, type MessageId } from "../../i18n/texts";
import { FH_COPY, FH_EXPOSE, FH_FAVORITE, FH_FORWARD, FH_REMOVE } from "../../messenger/body/kinds";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { publish } from "../../messenger/connection/publish";
import type { Roster } from "../../messenger/database/rows";
import { deleteMessages } from "../../messenger/messages/messageStorage";
import { navigate } from "../../navigation/navigationRef";
import { copyText } from "../../platform/clipboard";
import { addToast } from "../../toast/toast";
import { useChatDialogRosterContext } from "../conversation/chatDialogRoster";
import { favoritePost } from "../favorites/favoriteRequests";
import { actionSheetOptionsInfo, favoriteOf } from "./bubbleActions";

interface Action {
  /**
   * An id and not the text, because the table is built once at load while the title is looked up
   * when the menu opens.
   */
  title: MessageId;
  run: (item: MessageWithBody, chat: Roster | undefined) => unknown;
}

const actions: Record<string, Action> = {
  [FH_COPY]: { title: "SMrWqL", run: ({ text }) => copyText(text ?? "") },
  [FH_FORWARD]: {
    title: "XrWvpw",
    // The transfer screen takes a list, so the single message is wrapped in one.
    run: (item) =>
      navigate("TransferUser", { option: { transferTarget: "MESSAGE", messages: [item] } }),
  },
  [FH_FAVORITE]: { title: "0aRm7V", run: keep },
  [FH_REMOVE]: {
    title: "tGxdbR",
    // Without a known chat an empty object is passed on.
    run: (item, chat) => deleteMessages(item, chat ?? {}, publish),
  },
  [FH_EXPOSE]: {
    title: "6kNR/H",
    // Passes the whole message along with the chat it was said in, and whether that chat is a
    // group.
    run: (item, chat) =>
      navigate("Expose", {
        option: {
          exposeTarget: "MESSAGE",
          message: item,
          chatUserId: chat?.rosterId,
          isGroup: chat?.type === "G",
        },
      }),
  },
};

/**
 * A message with nothing to keep ends here silently, without a request. Code 0 brings the app's
 * own text; any other code shows the text of the answer.
 */
async function keep(item: MessageWithBody, chat: Roster | undefined): Promise<void> {
  const favorite = favoriteOf(item, chat?.rosterId);
  if (!favorite) return;
  try {
    const { code, message: text } = await favoritePost(favorite);
    addToast(code === 0 ? message("YjaY5v") : text);
  } catch {
    // The client has told the person.
  }
}

/** Opens the menu that a long press on a message brings. */
export function useBubbleContextMenu(): (item: MessageWithBody) => void {
  const openMenu = useActionMenu();
  const chat = useChatDialogRosterContext();

  // Works out the actions at the press, so they follow the message's state at that moment.
  return (item) =>
    openMenu(
      actionSheetOptionsInfo(item)
        .filter((code) => !item.FH?.includes(code))
        .map((code) => {
          // The assertion holds because the offered codes are the five listed above; a new code
          // needs an entry there, or opening the menu would throw.
          const { title, run } = actions[code]!;
          return { title: message(title), run: () => run(item, chat) };
        }),
    );
}
