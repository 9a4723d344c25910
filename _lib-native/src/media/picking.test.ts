/*
 * Checks what picking, permissions, uploads, downloads and the right to send in a chat lead to,
 * without a real phone or server. A test puts the next pick and the permission into phoneMedia,
 * calls the code, then looks at what it returned, what was told and what the server received.
 * Notices passed to a callback collect in told, while toasts are read from their cell; the two are
 * separate ways to the person.
 */
import { phoneMedia } from "../../../test/phoneMedia";
import { answerNext, logIn, sentRequests } from "../../../test/world";
import { cells } from "../cells/cells";
import { setMqttDataAtom } from "../messenger/connection/mqttData";
import { sendMessageStatus } from "../messenger/requests/sendMessageStatus";
import { showAlert } from "../platform/alert";
import type { PermissionAnswer } from "../platform/permission";
import { openSettingsPage } from "../platform/settingsPage";
import { toastAtom } from "../toast/toast";
import type { PendingMediaItem } from "./attachment";
import { chooseImagesUpload, takePictureUpload } from "./chatMedia";
import { cacheName, downloadFile } from "./downloadFile";
import {
  getChooseImagesUploadAttachment,
  getChooseImagesUploadUrl,
  getChooseVideosUploadAttachment,
  getTakePictureUploadUrl,
  getTakeVideosUploadAttachment,
} from "./pickAndUpload";

const friend = { rosterId: "7", type: "P", status: "A" };
const megabyte = 1048576;
/**
 * The default width of 800 stays under the 1080 from which pictures are made smaller. Leaving out
 * fileSize gives a film of unknown size.
 */
const file = (name: string, fileSize?: number, width = 800) => ({
  uri: `file:///cache/${name}`,
  width,
  height: 600,
  fileSize,
});

const told: string[] = [];
const tell = (text: string) => void told.push(text);
const toast = () => cells.get(toastAtom)[0];

// These values are shared by all tests here and would leak from one to the next. What was picked
// is not reset, so a test that picks sets it itself.
beforeEach(() => {
  jest.clearAllMocks();
  told.length = 0;
  phoneMedia.permission = "granted";
  phoneMedia.saved.length = 0;
  cells.set(toastAtom, []);
});

// Each row holds what was picked, the kinds handed on, the alerts and the notice. The limit for a
// chat's film is 50 * 1048576 = 52428800 bytes: exactly that passes, one byte more does not. One
// film that is too large holds back the whole pick, and each such film has its own alert.
test.each([
  ["pictures and a film, in their order", [file("a.jpg"), file("b.mp4", 50 * megabyte)], "PV"],
  ["a film of unknown size", [file("b.mp4")], "V"],
  ["no film that is too large, nor its neighbours", [file("a.jpg"), file("b.mp4", 5e7 * 2)], "", 1],
  ["an alert for each such film", [file("b.mp4", 50 * megabyte + 1), file("c.mp4", 6e7)], "", 2],
  ["nothing of unknown kinds", [file("a.heic")], ""],
  [
    "no more than nine",
    Array.from({ length: 10 }, () => file("a.jpg")),
    "",
    0,
    "เลือกไฟล์ได้ไม่เกิน 9 ไฟล์",
  ],
])("a chat takes %s", async (_, picked, kinds, alerts = 0, notice = undefined) => {
  phoneMedia.picked = picked;
  const taken: PendingMediaItem[][] = [];
  await chooseImagesUpload(friend, (items) => taken.push(items), tell, "nabri", "message");
  // No kinds means that the callback was not called at all, not that it got an empty list.
  expect(taken.map((items) => items.map(({ C }) => C).join(""))).toEqual(kinds ? [kinds] : []);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
  expect(told).toEqual(notice ? [notice] : []);
});

test("a chat's picture carries what its upload needs, in a fixed order", async () => {
  phoneMedia.picked = [file("a.jpg")];
  const taken = jest.fn();
  await takePictureUpload(friend, taken, tell, "nabri", "message");
  const uri = "file:///cache/a.jpg";
  // T is compared as text, so the order of its keys counts as well as their values.
  const rest = `"platform":"nabri","business":"message","compress":0.9,"uploadType":"IMAGE"`;
  expect(taken).toHaveBeenCalledWith([
    { C: "P", P: uri, T: `{"uri":"${uri}","imageWidth":800,"imageHeight":600,${rest}}` },
  ]);
});

const album = "ไม่ได้เปิดสิทธิ์แกลเลอรี แกลเลอรีไม่สามารถใช้งานได้";
const blockedCamera = "กล้องใช้งานไม่ได้ โปรดตรวจสอบว่าเปิดใช้งานการอนุญาตของกล้องหรือไม่";

// The last column counts visits to the settings page. An undecided answer opens nothing and says
// nothing, because mayOpen speaks only about the two refusals.
test.each<[PermissionAnswer, typeof getChooseImagesUploadUrl, string[], number]>([
  ["refused", getChooseImagesUploadUrl, [album], 0],
  ["refused-for-good", getTakePictureUploadUrl, [blockedCamera], 1],
  ["undecided", getChooseImagesUploadUrl, [], 0],
])("a permission that is %s", async (permission, choose, notices, settings) => {
  phoneMedia.permission = permission;
  // A picture lies ready, so the empty result below can only come from the permission.
  phoneMedia.picked = [file("a.jpg")];
  expect(await choose(tell)).toBe("");
  expect(told).toEqual(notices);
  expect(openSettingsPage).toHaveBeenCalledTimes(settings);
});

describe("a member", () => {
  beforeEach(() => logIn());

  test("sends one picture, smaller only where it is too wide", async () => {
    // The border is 1080: a picture of that width keeps its name, and one pixel more yields a copy
    // made 1080 wide.
    phoneMedia.picked = [file("a.jpg", 1, 1080)];
    expect(await getChooseImagesUploadUrl(tell)).toMatch(/\/a\.jpg$/);
    phoneMedia.picked = [file("a.jpg", 1, 1081)];
    expect(await getTakePictureUploadUrl(tell)).toMatch(/\/a-1080xauto-0\.9\.jpg$/);
    phoneMedia.picked = [];
    expect(await getChooseImagesUploadUrl(tell)).toBe("");

    const started = jest.fn();
    phoneMedia.picked = [file("a.png")];
    const stored = await getChooseImagesUploadAttachment("nabri", "x", tell, started);
    // On this path even a png only 800 wide arrives as a jpg under a new name, unlike the 1080
    // wide picture above.
    expect(stored?.url).toMatch(/\/a-same-0\.9\.jpg$/);
    expect(started).toHaveBeenCalledTimes(1);
  });

  test("sends a film of up to 30 MB from the library, and any from the camera", async () => {
    const started = jest.fn();
    // The size is compared before it is rounded: 30.004 is over the limit although the notice
    // shows 30.00.
    phoneMedia.picked = [file("b.mp4", 30.004 * megabyte)];
    expect(await getChooseVideosUploadAttachment("nabri", "x", tell, started)).toBeUndefined();
    expect(told).toEqual(["ขนาดวิดีโอที่อัปโหลดคือ 30.00M ,ไม่สามารถเกิน 30M"]);
    expect(started).not.toHaveBeenCalled();

    // The same film is still picked, and the camera's path takes it without looking at its size.
    const taken = await getTakeVideosUploadAttachment("nabri", "x", tell, started);
    expect(taken).toMatchObject({ type: "VIDEO" });
    const [request] = await sentRequests("POST /api/v2/attachment/file");
    expect(request).toMatchObject({
      body: { sys: "nabri", business: "x" },
      files: [{ name: "b.mp4" }],
    });

    // A reply with a code other than 0 gives undefined, and the server's own message becomes the
    // toast.
    await answerNext({
      request: "POST /api/v2/attachment/file",
      reply: { code: 5, message: "เต็ม" },
    });
    expect(await getTakeVideosUploadAttachment("nabri", "x", tell, started)).toBeUndefined();
    expect(toast()).toBe("เต็ม");
  });

  test("saves a file of the server, but never its error page", async () => {
    phoneMedia.picked = [file("holiday-film.mp4")];
    const film = await getTakeVideosUploadAttachment("nabri", "x", tell, jest.fn());
    await downloadFile(film!.url);
    // The name is cut to its last nine characters, as the rows for cacheName below show too.
    expect(phoneMedia.saved).toEqual(["-film.mp4"]);
    expect(toast()).toBe("บันทึกแล้ว");

    cells.set(toastAtom, []);
    await expect(downloadFile(`${film!.url}/../../gone.jpg`)).rejects.toThrow();
    expect(phoneMedia.saved).toHaveLength(1);
    expect(toast()).toBeUndefined();
  });

  test("saves a picture that is still on its way to the server, but no other file of the phone", async () => {
    await downloadFile("file:///cache/a.jpg");
    expect(phoneMedia.saved).toEqual(["a.jpg"]);
    // A file address alone is not enough: one outside the cache is refused and nothing is saved.
    await expect(downloadFile("file:///databases/chat-1")).rejects.toThrow();
    expect(phoneMedia.saved).toHaveLength(1);
  });
});

// Up to nine characters from the end are kept, so summer-trip-video.mp4 becomes video.mp4. Where
// that would leave a question mark, a percent sign, only dots or nothing, digits take its place,
// with the extension if one is found. Without this a name such as .. could lead out of the cache
// folder.
test.each([
  ["https://cdn/summer-trip-video.mp4", "video.mp4"],
  ["https://cdn/a.jpg", "a.jpg"],
  ["https://cdn/photo.jpg?w=1080", /^\d+\.jpg$/],
  ["https://cdn/x/..", /^\d+$/],
  ["https://cdn/..%2Fa.jpg", /^\d+\.jpg$/],
  ["https://cdn/", /^\d+$/],
])("%s goes into the cache under a harmless name", (url, name) => {
  expect(cacheName(url)).toEqual(typeof name === "string" ? name : expect.stringMatching(name));
});

const system = "บัญชีหลักไม่สนับสนุนการส่งข้อความ";

// Columns are the member's own id, the chat, whether sending is allowed, and the toast. With -2 on
// either side even status B may send, but -1 on either side refuses, also when the other is -2. A
// missing chat or one without a type is refused without a word.
test.each([
  ["7", undefined, false, undefined],
  ["7", friend, true, undefined],
  ["7", { ...friend, status: "B" }, false, "ลูกค้าบัญชีไม่ปกติ/บัญชีดำ/ระงับการใช้งาน"],
  ["7", { ...friend, status: null }, false, "ไม่สามารถส่งข้อความหากไม่ใช่เพื่อน"],
  ["7", { rosterId: "8", type: "G" }, false, "คุณได้ออกจากกลุ่มแล้ว"],
  ["7", { rosterId: "8" }, false, undefined],
  ["7", { rosterId: "-2", status: "B" }, true, undefined],
  ["-2", { ...friend, status: "B" }, true, undefined],
  ["-2", { ...friend, rosterId: "-1" }, false, system],
  ["-1", friend, false, system],
])("member %s and chat %j", (nabriId, roster, allowed, reason) => {
  setMqttDataAtom({ nabriId });
  expect(sendMessageStatus(roster)).toBe(allowed);
  expect(toast()).toBe(reason);
});
