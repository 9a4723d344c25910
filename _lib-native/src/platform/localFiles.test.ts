/**
 * Runs the phone's downloadToCache and deleteMedia against a file system that is only a set of
 * addresses. A started download puts its target into the set at once and leaves its options in the
 * shared `task`, through which the test plays the progress reports. The second test relies on the
 * first to leave the set empty.
 */
interface Task {
  onProgress: (progress: { bytesWritten: number; totalBytes: number }) => void;
}

const onDisk = new Set<string>();
const cancel = jest.fn();
let task: Task | undefined;

jest.doMock("expo-file-system", () => {
  class File {
    readonly uri: string;
    constructor(...path: string[]) {
      this.uri = path.join("/");
    }
    get exists() {
      return onDisk.has(this.uri);
    }
    delete = () => void onDisk.delete(this.uri);
    static createDownloadTask(_url: string, target: File, options: Task) {
      task = options;
      onDisk.add(target.uri);
      // As on Android, where a cancelled download may never settle.
      return { downloadAsync: () => new Promise(() => {}), cancel };
    }
  }
  const list = () =>
    [...onDisk].map((uri) => {
      const name = uri.slice("file:///cache/".length);
      const remove = () => {
        // "Audio" is listed first, so the names after it go only if deleteMedia catches this error
        // and carries on.
        if (name === "Audio") throw new Error("It is busy.");
        onDisk.delete(uri);
      };
      return { name, delete: remove };
    });
  return { File, Paths: { cache: { toString: () => "file:///cache", list } } };
});

const phone = jest.requireActual<typeof import("./localFiles")>("./localFiles");

test("a download that is given up ends at once, and nothing of it stays on the phone", async () => {
  const giving = new AbortController();
  const shares: number[] = [];
  const download = phone.downloadToCache("https://cdn/a.mp4", "a.mp4", {
    onProgress: (share) => shares.push(share),
    signal: giving.signal,
  });
  // downloadToCache imports the file system before it starts, so `task` is not set until this turn
  // has passed.
  await new Promise(setImmediate);
  // An unknown size gives no share; 5 of 20 bytes gives 0.25. The report after the abort is
  // dropped.
  task!.onProgress({ bytesWritten: 5, totalBytes: -1 });
  task!.onProgress({ bytesWritten: 5, totalBytes: 20 });
  expect([...onDisk]).toEqual(["file:///cache/a.mp4"]);

  giving.abort();
  // The mocked download never settles, so this rejection can come from the signal alone.
  await expect(download).rejects.toMatchObject({ name: "AbortError" });
  task!.onProgress({ bytesWritten: 10, totalBytes: 20 });
  expect(shares).toEqual([0.25]);
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(onDisk.size).toBe(0);
});

test("what was picked, taken or recorded is thrown away; what the member has saved is not", async () => {
  const names = [
    ...["Audio", "ImagePicker", "ImageManipulator", "VisionCamera_1.mp4", "nitro_image_2.jpg"],
    ...["a.mp4", "image_manager_disk_cache"],
  ];
  for (const name of names) onDisk.add(`file:///cache/${name}`);
  await phone.deleteMedia();
  expect([...onDisk].map((uri) => uri.replace(/^.*\//, ""))).toEqual([
    "Audio",
    "a.mp4",
    "image_manager_disk_cache",
  ]);
});
