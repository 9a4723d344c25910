/*
 * Runs one scenario against two pages that send money. The account is changed through the API
 * behind the page's back at three stages: before the first submit, while the code prompt is open,
 * and while a withdrawal waits for its reply. After each change the page has to show the new
 * number, and the count of withdrawal requests proves which presses really sent one. The steps
 * build on each other, so their order matters.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { httpGet, httpPost, navigate } from "lib-native";

import { drawApp } from "../../../test/drawApp";
import { fill } from "../../../test/form";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../test/world";
import type { BankCardList } from "../../store/withdrawRecords";

/**
 * Not reset between the two table rows, so the faked times keep climbing through the second run
 * too.
 */
let later = 0;

/** A second after the press before: nothing here is the second half of a double tap. */
async function press(name: string) {
  const buttons = await screen.findAllByRole("button", { name });
  later += 1000;
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + later);
  // On the second page the submit button and the prompt's button are both named ตกลง; the last
  // match is taken so that the prompt's is pressed once it is open.
  await act(async () => void fireEvent.press(buttons.at(-1)!));
  clock.mockRestore();
}

const toAccount = "/api/withdrawal/updateWithdrawBankCard";

test.each([
  ["WithIndexPage", "ถอนเงิน", "ยืนยันถอนเงิน", "/api/withdrawal/getWithdrawal"],
  ["CashcollectionWithIndexPage", "รับรางวัล", "ตกลง", "/api/member/cashCollectionWithdrawal"],
] as const)(
  "%s sends money only to the account that it names, whatever a second phone has made of it",
  async (page, amount, submit, withdrawal) => {
    await logIn("0822222222", "lumora2");
    await forgetRequests();
    const { payload } = await httpGet<BankCardList>(
      "/api/withdrawal/withdrawBankCardList_versionUpdate",
    );
    // Only the number varies from here on: the id and the bank name stay those of the first card.
    const { id, bankName } = payload.withdrawBankCardList![0]!;
    const changeTo = (bankNo: string) =>
      httpPost(toAccount, { id, bankName, bankNo, code: "0001" });
    await changeTo("4050000001");
    await drawApp();
    await act(async () => navigate(page, { bankCardId: Number(id) }));
    await screen.findByText("4050000001");
    await fill({ [amount]: "500" });

    // The question about the sums would cover the account.
    await changeTo("4050000002");
    await press(submit);
    await screen.findByText(/^ข้อมูลผู้รับเปลี่ยนไป/);
    await screen.findByText("4050000002");
    expect(screen.queryByLabelText("กรุณาใส่รหัสยืนยัน")).toBeNull();

    await press(submit);
    await fill({ กรุณาใส่รหัสยืนยัน: "123456" });
    await press("ตกลง");
    await screen.findByText(/^รหัสยืนยันไม่ถูกต้อง/);
    await changeTo("4050000003");
    await press("ตกลง");
    await screen.findByText("4050000003");
    screen.getByText(/^ข้อมูลผู้รับเปลี่ยนไป/);
    await waitFor(() => expect(screen.queryByLabelText("กรุณาใส่รหัสยืนยัน")).toBeNull());
    // This one is the request with the wrong code. The press after the change to 4050000003 must
    // not have added a second.
    expect(await sentRequests(`POST ${withdrawal}`)).toHaveLength(1);

    // Holding the reply leaves time to change the account while the request is under way; the
    // count of two below shows that it has gone out before the change.
    await answerNext({ request: `POST ${withdrawal}`, held: true, loseReply: true });
    await press(submit);
    await press("ตกลง");
    await waitFor(async () => expect(await sentRequests(`POST ${withdrawal}`)).toHaveLength(2));
    await changeTo("4050000004");
    await release();
    await screen.findByText("4050000004");
    // It may have arrived: nobody is to read that nothing was sent.
    screen.getByText(/^ไม่ได้รับคำตอบจากเซิร์ฟเวอร์/);
  },
);
