/*
 * Checks the way of a code from its picture to the group or person it leads to. The first tests
 * cover the parsing of keys, the drawn picture and a guest's login; those under "in the app" start
 * from a logged-in member with a working chat connection. They press buttons and follow links as a
 * person would, then look at the open route, the toasts and the requests the server received.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { readFileSync } from "node:fs";
import { TextDecoder as NodeTextDecoder } from "node:util";

import { directChat } from "../../../../test/chat";
import { drawApp, openRoute } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { phoneCamera } from "../../../../test/phoneCamera";
import { phoneMedia } from "../../../../test/phoneMedia";
import { reachChat } from "../../../../test/reachChat";
import { logIn, sentRequests, world } from "../../../../test/world";
import { cells } from "../../cells/cells";
import { getMqttDataAtom, getNabriId } from "../../messenger/connection/mqttData";
import { groupInfoDataAtom, setGroupInfoData } from "../../messenger/groups/groupCells";
import { queryRosterItemByRosterId } from "../../messenger/rosters/rosterRows";
import { navigate, navigationRef } from "../../navigation/navigationRef";
import { openPath } from "../../navigation/linkPaths";
import { toastAtom } from "../../toast/toast";
import { flushCurrentUserLogin } from "../../user/currentUser";
import { codePicture } from "./codePicture";
import { keyInCode } from "./codeText";

const mint = "7000000000000200006";

// The part before "://" is dropped and the host is skipped, so "shop.example/m/zl/KEY" gives path
// "m", edition "zl" and key "KEY". A deeper path puts "path" where "m" must stand, and a text
// without "://" has no parts to offer.
test.each([
  ["https://shop.example/m/zl/KEY", "KEY"],
  ["https://other.example/m/any/KEY/more", "KEY"],
  ["https://shop.example/m/zn/KEY?a=b", "KEY?a=b"],
  ["https://shop.example/path/m/zl/KEY", undefined],
  ["https://shop.example/m/zl/", undefined],
  ["https://shop.example/m//KEY", undefined],
  ["KEY", undefined],
])("the key in %s is %s", (text, key) => expect(keyInCode(text)).toBe(key));

test("a code can be read again", async () => {
  // The reader wants one that knows more than UTF-8.
  jest.spyOn(globalThis, "TextDecoder", "get").mockReturnValue(NodeTextDecoder as never);
  // Imported here and not at the top, so that the module already meets the replaced decoder while
  // it loads.
  const { prepareZXingModule, readBarcodes } = await import("zxing-wasm/reader");
  const wasmBinary = readFileSync(require.resolve("zxing-wasm/reader/zxing_reader.wasm"));
  // The binary is read from the installed package, so the reader need not load it over the
  // network.
  prepareZXingModule({ overrides: { wasmBinary: wasmBinary.buffer as ArrayBuffer } });
  const text = "https://shop.example/m/zl/AbC-_123";
  // codePicture builds the PNG byte by byte, so an independent reader has to confirm both the file
  // and the code in it.
  const [found] = await readBarcodes(Buffer.from(codePicture(text), "base64"));
  expect(found?.text).toBe(text);
});

test("a guest who follows a code logs in first", async () => {
  await drawApp();
  await act(async () => openPath("qr/friend"));
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  // Had the code been asked for, the server would have heard of it before this.
  await act(() => flushCurrentUserLogin());
  // An empty list shows that the login guard kept the key from being resolved.
  expect(await sentRequests("GET /api/v3/public/qr/friend")).toEqual([]);
});

describe("in the app", () => {
  const open = (...route: Parameters<typeof navigate>) => act(async () => navigate(...route));

  beforeEach(async () => {
    await directChat({ reachable: true });
    await logIn("0822222222", "lumora2");
    await drawApp();
    // The tests begin once the roster is in the local database and the chat is reachable.
    await waitFor(() => expect(queryRosterItemByRosterId(mint)?.status).toBe("A"));
    await reachChat();
    // Toasts from logging in are cleared, so that the tests find those of their own steps.
    await act(async () => cells.set(toastAtom, []));
  });

  test("the camera takes one code, whose person takes the place of the page", async () => {
    await open("ScanQrCode");
    await screen.findByTestId("camera");
    await phoneCamera.seeCode(`${world.shopUrl}/m/zl/friend`);
    // The camera must be gone at once, before the server's answer has moved the screen on.
    expect(screen.queryByTestId("camera")).toBeNull();
    await waitFor(() => expect(openRoute()?.name).toBe("ChatFriendInfo"));
    expect(await sentRequests("GET /api/v3/public/qr/friend")).toHaveLength(1);
  });

  test("whoever has gone on while a request to join was on its way stays where they are", async () => {
    // The request never gets to the server, so the group stays one of others.
    await act(async () => openPath("qr/open-group"));
    await screen.findByText(/คนรักแมว/);
    const client = getMqttDataAtom().mqttClient!;
    // Replaced by the promise's own resolver on the next line, since a promise runs its function
    // at once. The test thereby decides when the request counts as sent.
    let confirm = () => {};
    const confirmation = new Promise<void>((resolve) => (confirm = resolve));
    const line = jest.spyOn(client, "publish").mockReturnValue(confirmation);
    await press("ขอเข้าร่วมกลุ่ม");
    await open("FriendGroup");
    // Later messages go out as usual again, while the request already made still waits for
    // `confirm`.
    line.mockRestore();
    await act(async () => confirm());
    await waitFor(() => expect(cells.get(toastAtom).join()).toContain("ส่งคำขอแล้ว"));
    // The toast has come, yet the route is unchanged: JoinGroup moves on only if its screen still
    // has the focus.
    expect(openRoute()?.name).toBe("FriendGroup");
  });

  test("an open group is entered at once, also before the chat list has been drawn", async () => {
    await act(async () => openPath("qr/open-group"));
    await screen.findByText(/คนรักแมว/);
    await press("ขอเข้าร่วมกลุ่ม");
    await waitFor(() => expect(openRoute()?.name).toBe("Chat"));
    // The route beneath the chat must be the list, so that going back from the new chat leads
    // there.
    expect(navigationRef.getRootState()?.routes.at(-2)?.name).toBe("ChatList");
  });

  test("a linked group is joined once its request is out; late news of others does not show", async () => {
    await act(async () => openPath("qr/reviewed-group"));
    await screen.findByText(/วิ่งสวนลุม/);
    // Plays an answer about group "1" that arrives while another group is shown; the panel
    // compares ids and must leave it out.
    await act(async () =>
      setGroupInfoData({ ...cells.get(groupInfoDataAtom), groupId: "1", subject: "Other" }),
    );
    expect(screen.queryByText(/Other/)).toBeNull();
    // With the line cut, the request fails, so a toast appears and the panel stays open for
    // another press.
    await directChat({ cut: true, reachable: false });
    await press("ขอเข้าร่วมกลุ่ม");
    await waitFor(() => expect(cells.get(toastAtom).join()).toContain("คำร้องผิดปกติ"));
    expect(openRoute()?.name).toBe("Qr");
    await directChat({ reachable: true });
    await reachChat();
    await press("ขอเข้าร่วมกลุ่ม");
    await waitFor(() => expect(openRoute()?.name).toBe("ChatList"));
    // This group needs approval, so the text speaks of waiting for it.
    expect(cells.get(toastAtom).join()).toContain("รอการตรวจสอบ");
  });

  test("the own code is saved as a picture", async () => {
    await open("QrCode", { id: getNabriId(), jumpScreen: "PersonalCode" });
    await screen.findByLabelText("คิวอาร์โค้ด");
    await press("บันทึก");
    // The name is the time of saving, so the pattern asks for digits alone; the one-element list
    // also rules out a second file.
    await waitFor(() => expect(phoneMedia.saved).toEqual([expect.stringMatching(/^\d+\.png$/)]));
  });
});
