/*
 * Opens the contact page as a guest and as two different members, and compares the ways to reach
 * the service.
 */
import { act, screen } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { drawApp } from "../../../test/drawApp";
import { logIn } from "../../../test/world";

const chat = () => screen.queryByRole("button", { name: "Chat" });

test("the customer service is on LINE for everybody, by chat for members with credit features", async () => {
  await drawApp();
  await act(async () => navigate("AskPage"));
  await screen.findByText("Line: @lumora");
  screen.getByRole("link", { name: "LINE" });
  expect(chat()).toBeNull();

  await act(() => logIn());
  // This member lacks the credit features, so being logged in is not enough for the chat.
  expect(chat()).toBeNull();

  await act(() => logIn("0822222222", "lumora2"));
  screen.getByRole("link", { name: "LINE" });
  expect(chat()).toBeOnTheScreen();
});
