import { waitFor } from "@testing-library/react-native";

import { queryBlackList } from "../_lib-native/src/messenger/requests/relations";

/**
 * Waits for the line to the chat server: what the phone knows of chats may be from an earlier test. Packets
 * keep their order, so the server has all that went out before, and what it says from now on arrives.
 */
export const reachChat = () => waitFor(async () => expect(await queryBlackList()).toBe(true));
