import { createContext, useContext } from "react";

import type { Roster } from "../../messenger/database/rows";

/** The chat that the screen shows; absent outside a chat. */
export const ChatDialogRosterContext = createContext<Roster | undefined>(undefined);

export const useChatDialogRosterContext = () => useContext(ChatDialogRosterContext);
