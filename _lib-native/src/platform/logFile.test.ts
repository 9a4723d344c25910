/**
 * Puts one buffer in place of the phone's log file and checks how repeated appends shorten it.
 */
let content = Buffer.alloc(0);

jest.doMock("expo-file-system", () => {
  class File {
    exists = true;
    get size() {
      return content.length;
    }
    write(more: string | Uint8Array, { append = false } = {}) {
      content = Buffer.concat([append ? content : Buffer.alloc(0), Buffer.from(more as string)]);
    }
    open = () => ({
      offset: 0,
      readBytes(length: number) {
        return new Uint8Array(content.subarray(this.offset, this.offset + length));
      },
      close: () => undefined,
    });
  }
  return { File, Directory: class {}, Paths: {} };
});
jest.doMock("expo-sharing", () => ({}));

const { logFile } = jest.requireActual<typeof import("./logFile")>("./logFile");

test("the phone keeps the newest 500 kB of the log, in whole lines", () => {
  const line = (number: number) => `${number} ${"ส่งไม่สำเร็จ".repeat(30)}\n`;
  for (let number = 1; number <= 3000; number++) {
    logFile.append(line(number));
    expect(content.length).toBeLessThanOrEqual(550_000);
  }

  const kept = content.toString().split(/(?<=\n)/);
  // The last line is 3000, so with 460 lines kept the first must be 2541; a gap or a damaged line
  // breaks the match.
  const first = 3001 - kept.length;
  expect(kept).toEqual(kept.map((_, index) => line(first + index)));
  // A line is about 1,086 bytes, and a cut to 500,000 drops at most that much, which leaves over
  // 498,900.
  expect(content.length).toBeGreaterThan(498_000);
});
