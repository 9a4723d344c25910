import { act, render, screen, waitFor } from "@testing-library/react-native";
import { QueryClientProvider } from "@tanstack/react-query";
import { useEffect } from "react";
import { Text } from "react-native";

import { logIn } from "../../../../test/world";
import { defaultQueryClient } from "../../query/queryClient";
import { httpGet } from "../../request/httpClient";
import { flushCurrentUserLogin } from "../../user/currentUser";
import { getNabriId } from "../connection/mqttData";
import { DatabaseWrapper } from "./DatabaseWrapper";
import { RealmWrapper } from "./RealmWrapper";

test("the messenger follows the member, and the screens around it stay as they are", async () => {
  const mounted = jest.fn();
  function Screen() {
    useEffect(mounted, []);
    return <Text>screen</Text>;
  }
  await logIn();
  render(
    <QueryClientProvider client={defaultQueryClient}>
      <RealmWrapper>
        <Screen />
        <DatabaseWrapper>
          <Text>chats</Text>
        </DatabaseWrapper>
      </RealmWrapper>
    </QueryClientProvider>,
  );
  await screen.findByText("chats");
  await waitFor(() => expect(getNabriId()).toBeDefined());

  await act(async () => {
    await httpGet("/api/member/logout");
    await flushCurrentUserLogin();
  });
  await waitFor(() => expect(screen.queryAllByText("chats")).toHaveLength(0));
  expect(screen.getByText("screen")).toBeOnTheScreen();
  expect(mounted).toHaveBeenCalledTimes(1);
});
