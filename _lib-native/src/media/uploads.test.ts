/*
 * Checks the way of a file to the server: its type and stored size, the form parts, and uploads
 * that are retried, given up, queued or resumed. Most tests talk to the test server, which records
 * the requests and can be told to fail, hold or change its next answer. Because that record
 * outlives a single step, tests count requests before and after or look only at the last ones.
 * Those that speed up time return to real timers at their end.
 */
import { connect, createServer, type AddressInfo } from "node:net";

import { waitFor } from "@testing-library/react-native";

import { phoneMedia } from "../../../test/phoneMedia";
import { quickenTime, until } from "../../../test/quickTime";
import { answerNext, logIn, release, sentRequests, world } from "../../../test/world";
import { cells } from "../cells/cells";
import { removeToken } from "../request/loginToken";
import { toastAtom } from "../toast/toast";
import * as resumable from "../platform/resumableUpload";
import type { UploadParams } from "./attachment";
import { attachmentSize, uploadAttachment } from "./attachmentUploads";
import { chunkUpload } from "./chunkUpload";
import { convertUriToFile } from "./convertUriToFile";
import { getFileType, getMimeType } from "./fileTypes";
import { uploadFile, uploadFileByBusiness } from "./fileUploads";

// The content of each file names its own address, so a test can see which file was read. It is a
// plain function because an arrow function cannot be called with new; the object it returns takes
// the place of the new instance.
jest.mock("expo-file-system", () => ({
  File: function File(uri: string) {
    return { bytes: async () => Buffer.from(`content of ${uri}`) };
  },
}));

const tusRequest = "POST /api/v2/attachment/upload";
/**
 * The query and the fragment must not end up in the file name sent to the server.
 */
const clip = { uri: "file:///clips/a/clip.mp4?x=1#y" };

// The name's case does not matter, and a bare mp4 counts as an extension. A query after the
// extension makes it unknown. The row constructor guards against a lookup that finds what every
// object inherits instead of a listed type.
test.each([
  ["", "IMAGE", "application/octet-stream"],
  ["PHOTO.JPG", "IMAGE", "image/jpeg"],
  ["https://cdn/photo.jpg?w=1", "FILE", "application/octet-stream"],
  ["mp4", "MEDIA", "video/mp4"],
  ["old.rmvb", "MEDIA", "application/vnd.rn-realmedia-vbr"],
  ["old.swf", "MEDIA", "application/x-shockwave-flash"],
  ["photo.heic", "FILE", "application/octet-stream"],
  ["constructor", "FILE", "application/octet-stream"],
])("%s is of type %s", (name, fileType, mimeType) => {
  expect([getFileType(name), getMimeType(name)]).toEqual([fileType, mimeType]);
});

// The height follows the width: 3024 * 1080 / 4032 = 810. It is rounded up, as 1921 * 1080 / 1081
// is about 1919.2 and gives 1920. The last two rows get no size at all, the first of them although
// it is wider than 1080.
test.each([
  [4032, 3024, 1080, 810],
  [3024, 4032, 1080, 1440],
  [1081, 1921, 1080, 1920],
  [2560, 1440, undefined, undefined],
  [1080, 4000, undefined, undefined],
])("a picture of %d × %d is stored %d wide and %d high", (width, height, ...stored) => {
  const size = attachmentSize(width, height);
  expect([size?.width, size?.height]).toEqual(stored);
});

test("a data address becomes a file in memory", async () => {
  const file = convertUriToFile("data:image/png;base64,aGVsbG8=") as unknown as File;
  expect([file.name, file.type, await file.text()]).toEqual(["image.png", "image/png", "hello"]);
});

test("the phone's own requests take both kinds of file parts", async () => {
  // The real module is taken even where the tests otherwise replace it, since its parts are what
  // is checked here.
  const phone =
    jest.requireActual<typeof import("../platform/localFiles")>("../platform/localFiles");
  // This is an inner file of Expo, not part of its public interface, so an update may move it.
  const { convertFormDataAsync } = jest.requireActual("expo/src/winter/fetch/convertFormData");
  const parts = [
    ["a", phone.filePart("file:///a/b.pdf", "b.pdf", "application/pdf")],
    ["c", phone.memoryPart(new Uint8Array([104, 105]), "d.png", "image/png")],
  ];
  // The boundary is a single hyphen. With the two that multipart puts before it, each part begins
  // with three, and the two added at the very end make five.
  const { body } = await convertFormDataAsync({ entries: () => parts }, "-");
  // The blank lines between headers and content are dropped, so the list shows only what carries
  // text.
  expect(Buffer.from(body).toString().split("\r\n").filter(Boolean)).toEqual([
    "---",
    'content-disposition: form-data; name="a"; filename="b.pdf"',
    "content-type: application/pdf",
    "content of file:///a/b.pdf",
    "---",
    'content-disposition: form-data; name="c"; filename="d.png"',
    "content-type: image/png",
    "hi",
    "-----",
  ]);
});

describe("a member", () => {
  beforeEach(() => logIn());

  test("sends a file in one piece, with what the server wants to know of it", async () => {
    const stored = (await uploadFile({ uri: "file:///a/slip.png" })) as {
      payload: { url: string };
    };
    expect(await (await fetch(stored.payload.url)).text()).toBe("file:///a/slip.png");
    await uploadFileByBusiness({ platform: "nabri", business: "x", uri: "file:///a/report.pdf" });

    const [plain] = await sentRequests("POST /api/file/upload");
    // Compared as a list of pairs, which also fixes the order of the fields.
    expect(Object.entries(plain!.body)).toEqual([
      ["fileType", "IMAGE"],
      ["waterMaker", "false"],
    ]);
    expect(plain!.files).toMatchObject([{ field: "file", name: "slip.png", type: "image/png" }]);
    const [ofBusiness] = await sentRequests("POST /api/v2/attachment/file");
    expect(ofBusiness).toMatchObject({
      body: { sys: "nabri", business: "x" },
      files: [{ name: "report.pdf", type: "application/pdf" }],
    });
  });

  test("sends a film without an extra name under the one in its address", async () => {
    expect(await chunkUpload("velko", "recharge", clip)).toMatchObject({ type: "VIDEO" });
    const request = (await sentRequests(tusRequest)).at(-1);
    // The tus header holds pairs parted by commas, each a name, a space and the value in base64.
    const metadata = request!.headers["upload-metadata"]!.split(",").map((pair) => {
      const [name, value = ""] = pair.split(" ");
      return [name, Buffer.from(value, "base64").toString()];
    });
    expect(metadata).toEqual([
      ["filename", "clip.mp4"],
      ["sys", "velko"],
      ["business", "recharge"],
    ]);
  });

  test("reaches the server after three failures, but not after six", async () => {
    // The pauses between attempts would otherwise make this test wait in real time.
    quickenTime();
    const outcomeAfter = async (failures: number) => {
      for (let count = 0; count < failures; count++) {
        // Each call prepares one failing answer, so the attempts meet exactly that many failures
        // before the server works again.
        await answerNext({ request: tusRequest, status: 500 });
      }
      let outcome: unknown;
      const voice = { uri: "a.m4a", platform: "a", business: "b", uploadType: "AUDIO" } as const;
      // Not awaited, because until has to move time on meanwhile. A failed upload resolves to an
      // empty object, which counts as true, so until ends in both cases.
      void uploadAttachment(voice).then((attachment) => (outcome = attachment));
      await until(() => outcome);
      return outcome;
    };
    expect(await outcomeAfter(3)).toMatchObject({ type: "AUDIO" });
    expect(await outcomeAfter(6)).toEqual({});
    jest.useRealTimers();
  });

  test("gives up a picture that has not moved for a minute", async () => {
    quickenTime();
    phoneMedia.files.set("file:///slip.png", Buffer.from("slip"));
    // The server keeps its answer back until release, so the upload neither moves nor fails by
    // itself.
    await answerNext({ request: tusRequest, held: true });
    const before = (await sentRequests(tusRequest)).length;
    let end: unknown;
    // The error is caught right here; left for later, the rejection would count as unhandled.
    chunkUpload("a", "b", { uri: "file:///slip.png" }).catch((error) => (end = error));
    await until(async () => (await sentRequests(tusRequest)).length > before);
    // The request has arrived and nothing has ended yet. From here only passing time can end the
    // upload.
    expect(end).toBeUndefined();
    await until(() => end);
    await release();
    jest.useRealTimers();
    // One request more than before: a picture given up for standing still is not tried again.
    expect(await sentRequests(tusRequest)).toHaveLength(before + 1);
  });

  test("stops an upload on its way, and nothing more is sent or said", async () => {
    const film = "file:///long.mp4";
    phoneMedia.files.set(film, Buffer.alloc(8 * 1048576));
    const road = await badRoad([]);
    const endpoint = `${road.url}/api/v2/attachment/upload`;
    const giving = new AbortController();
    const { signal } = giving;
    // Stops as soon as the first bytes are reported, while the film is on its way.
    const onProgress = (sent: number) => sent > 0 && giving.abort();
    const sent = chunkUpload("a", "b", { uri: film }, { endpoint, signal, onProgress });
    await expect(sent).rejects.toThrow(expect.objectContaining({ name: "AbortError" }));
    road.close();

    const before = (await sentRequests()).length;
    const voice = { uri: "a.m4a", platform: "a", business: "b", uploadType: "AUDIO" } as const;
    // The signal is already aborted here. uploadAttachment answers with an empty object and
    // uploadFile rejects, but neither sends a request or shows a toast.
    expect(await uploadAttachment(voice, signal)).toEqual({});
    cells.set(toastAtom, []);
    await expect(uploadFile({ uri: "file:///a/slip.png" }, signal)).rejects.toThrow();
    expect(cells.get(toastAtom)).toEqual([]);
    expect(await sentRequests()).toHaveLength(before);
  });

  test("sends two films at a time, and a picture goes past them", async () => {
    const sending: string[] = [];
    const ends: (() => void)[] = [];
    // Each upload that gets its turn is noted and then hangs until its entry in ends is called,
    // which keeps both places for films taken.
    const slow = jest.spyOn(resumable, "sendResumable").mockImplementation(({ uri }) => {
      sending.push(uri);
      return new Promise((_, reject) => ends.push(() => reject(new Error("lost"))));
    });
    const send = (uri: string, uploadType: UploadParams["uploadType"], signal?: AbortSignal) =>
      uploadAttachment({ uri, platform: "a", business: "b", uploadType }, signal);
    const giving = new AbortController();

    const films = ["1.mp4", "2.mp4"].map((film) => send(film, "VIDEO"));
    const unwanted = send("3.mp4", "VIDEO", giving.signal);
    films.push(send("4.mp4", "VIDEO"), send("5.jpg", "IMAGE"));
    // The third and fourth film wait for a place, while the picture starts although it was sent
    // last.
    await waitFor(() => expect(sending).toEqual(["1.mp4", "2.mp4", "5-same-0.9.jpg"]));
    giving.abort();
    // Given up while still waiting, the third film ends without having been sent.
    expect(await unwanted).toEqual({});

    // The real function must be back before the first two films end, since the fourth then takes a
    // free place and is to arrive.
    slow.mockRestore();
    ends.forEach((end) => end());
    // The third entry is 4.mp4, as 3.mp4 was kept out of the list; the picture after it is not
    // looked at.
    const [first, , last] = await Promise.all(films);
    expect([first, last]).toEqual([{}, expect.objectContaining({ type: "VIDEO" })]);
  });

  test("gets a failure for an answer without a readable result", async () => {
    // The offset equals the five bytes of the file, so the upload itself counts as complete and
    // only the unreadable result can make it fail.
    const headers = { "upload-offset": "5", "x-tus-extra-json": "{broken" };
    phoneMedia.files.set("five.mp4", Buffer.from("films"));
    await answerNext({ request: "PATCH /api/v2/attachment/upload", status: 204, headers });
    await expect(chunkUpload("a", "b", { uri: "five.mp4" })).rejects.toThrow("ไฟล์ที่อัปโหลดผิดพลาด");
  });

  test("sends 40 MB over a connection that drops twice, without starting again", async () => {
    const megabyte = 1048576;
    const film = Buffer.alloc(40 * megabyte, "film");
    phoneMedia.files.set("file:///film.mp4", film);
    // The first connection breaks after about 15 MB and the second after about 10, so at least 15
    // of the 40 are left for a third.
    const road = await badRoad([15 * megabyte, 10 * megabyte]);

    const endpoint = `${road.url}/api/v2/attachment/upload`;
    const stored = await chunkUpload("a", "b", { uri: "file:///film.mp4" }, { endpoint });

    const arrived = Buffer.from(await (await fetch(stored.url)).arrayBuffer());
    expect(arrived.equals(film)).toBe(true);
    // Both amounts were used up, which proves that the breaks really happened.
    expect(road.cuts).toEqual([]);
    // One PATCH for each of the three connections; the trailing slash leaves out requests to the
    // address where uploads are created.
    const offsets = (await sentRequests())
      .filter(({ method, path }) => method === "PATCH" && path.includes("/attachment/upload/"))
      .slice(-3)
      .map(({ headers }) => Number(headers["upload-offset"]));
    // A busy server may not have kept all that arrived before a cut, but never nothing of both.
    expect(offsets[0]).toBe(0);
    expect(offsets[2]).toBeGreaterThan(0);
    road.close();
  });
});

test("nobody sends without a login", async () => {
  // This test stands outside the group above, whose beforeEach would log in again.
  await removeToken();
  const before = (await sentRequests(tusRequest)).length;
  await expect(chunkUpload("a", "b", clip)).rejects.toThrow("ยังไม่ได้เข้าสู่ระบบ");
  expect(await sentRequests(tusRequest)).toHaveLength(before);
});

/** Leads to the shop server and breaks off after each of the given amounts. */
async function badRoad(cuts: number[]) {
  // Each connection counts its own bytes, headers included, and takes the first amount left at
  // that time. The amounts are removed from the caller's own array, which lets a test see what is
  // left.
  const road = createServer((phone) => {
    const server = connect(Number(new URL(world.shopUrl).port));
    let sent = 0;
    const breakOff = () => [phone, server].forEach((end) => end.destroy());
    phone.on("data", (data) => {
      sent += data.length;
      server.write(data);
      // Data is passed on before it is counted against the limit, so a break comes at the amount
      // or somewhat after it. With no amounts left the limit is Infinity and the road holds.
      if (sent < (cuts[0] ?? Infinity)) return;
      cuts.shift();
      breakOff();
    });
    server.pipe(phone);
    // A socket error without a listener would bring down the test run. When either end closes, the
    // other goes with it.
    [phone, server].forEach((end) => end.on("error", breakOff).on("close", breakOff));
  });
  // Port 0 lets the system choose a free one, which is known only once the server listens.
  await new Promise<void>((resolve) => road.listen(0, resolve));
  const url = `http://localhost:${(road.address() as AddressInfo).port}`;
  return { url, cuts, close: () => road.close() };
}
