/*
 * Opens the customer service page for four kinds of user. The Line contact and its link have to be
 * there for each of them, while the chat button is expected only for a member with both
 * showWithdraw and showChatService.
 */
import { act, screen } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { drawApp } from "../../../test/drawApp";
import { order } from "../../../test/world";

/**
 * A query instead of a get, because three of the four rows expect no button, and a get would throw
 * there.
 */
const chat = () => screen.queryByRole("button", { name: "Chat" });

test.each([
  ["a guest", {}, false],
  ["a member without credit features", { id: 1, showChatService: true }, false],
  ["a member whom nobody serves by chat", { id: 1, showWithdraw: true }, false],
  ["a member with both", { id: 1, showWithdraw: true, showChatService: true }, true],
])("%s reaches the customer service", async (_, payload, byChat) => {
  await order({ request: "GET /api/public/getCurrentUser", reply: { code: 0, payload } });
  await drawApp();
  await act(async () => navigate("AskPage"));
  await screen.findByText("Line: @lumora");
  screen.getByRole("link", { name: "LINE" });
  expect(!!chat()).toBe(byChat);
});
