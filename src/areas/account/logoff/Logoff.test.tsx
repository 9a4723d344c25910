/*
 * Drives the whole app through the deletion of an account, once as far as the application itself
 * and once as far as a gift for staying. Both cases log in first and then share the walk up to the
 * button that brings the question. After that they look at the requests that went out, at the
 * query cache and at the route that is open in the end.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { defaultQueryClient, navigate, pointBalanceKey } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import { quickenTime, until } from "../../../../test/quickTime";
import { answerNext, logIn, sentRequests } from "../../../../test/world";

// A case that ends with quickened time would otherwise hand it on to the next one.
afterEach(() => jest.useRealTimers());

const applications = () => sentRequests("POST /api/member/logoffWithSource");

/** Up to the button that brings the question which tries to keep the member. */
async function chooseReason() {
  await drawApp();
  await act(async () => navigate("Logoff"));
  await screen.findByText("1.คุณมี Velko คงเหลือ ตรวจสอบทันที ");
  await press("ลบบัญชี");
  // The first press leaves the list of obstacles. This one comes while no reason is chosen, so it
  // brings only the notice.
  await press("ลบบัญชี");
  await screen.findByText("โปรดเลือกเหตุผลในการยกเลิก");
  await act(async () => {
    fireEvent.press(screen.getByRole("checkbox", { name: "รอนานเกินไป" }));
    // The blank has to reach the request as typed, so the body below expects " " and not an empty
    // text.
    fireEvent.changeText(screen.getByLabelText("อื่นๆ"), " ");
  });
  expect(screen.queryByText("โปรดเลือกเหตุผลในการยกเลิก")).toBeNull();
}

test("an application goes out once, and leads nobody away who has left", async () => {
  await logIn("0851700002", "lumora");
  await chooseReason();
  await press("ลบบัญชี");
  await pressTwice("ลบ");
  await screen.findByText("การยื่นลบบัญชีได้รับแล้ว รอตรวจสอบค่ะ");
  // toMatchObject wants arrays of the same length, so a second application from the double press
  // would fail here.
  expect(await applications()).toMatchObject([
    {
      body: {
        feeHigher: "false",
        waitLonger: "true",
        processCumbersome: "false",
        assist: "false",
        otherReason: " ",
        logoffSource: "LUMORA",
      },
    },
  ]);
  quickenTime();
  await act(async () => navigate("HelpCenter"));
  // Ten seconds are well past the two after which the page would have led to the account.
  await act(async () => jest.advanceTimersByTime(10_000));
  expect(openRoute()?.name).toBe("HelpCenter");
});

test("whoever takes a benefit has it, and is led back to the account", async () => {
  await logIn("0851700002", "lumora");
  await chooseReason();
  await press("ลบบัญชี");
  // The first reply is lost, so the way over the retry button is walked as well.
  await answerNext({ request: "GET /api/member/notLogoff/benefit", loseReply: true });
  await press("รับสิทธิ์และใช้งานต่อ");
  await press("ลองอีกครั้ง");
  // Freshly written data is not marked as invalidated, so the mark checked below must have come
  // after this line.
  defaultQueryClient.setQueryData([pointBalanceKey], { code: 0, payload: { balancePoint: 1 } });
  await screen.findByText("(2) 500 Velko");
  quickenTime();
  await pressTwice(/500 Velko/);
  await until(() => screen.queryByText("คุณได้รับ Velko  สามารถหักออกได้เมื่อชำระเงินคืน"));
  expect(await sentRequests("POST /api/member/notLogoff/benefit")).toHaveLength(1);
  expect(defaultQueryClient.getQueryState([pointBalanceKey])?.isInvalidated).toBe(true);
  await act(() => until(() => openRoute()?.name !== "Logoff"));
  jest.useRealTimers();
  await waitFor(() => expect(screen.getByRole("tab", { name: "บัญชี" })).toBeSelected());
});
