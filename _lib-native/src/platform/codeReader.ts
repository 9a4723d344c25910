import { BarcodeDetector, prepareZXingModule } from "barcode-detector/ponyfill";

// It would fetch its WebAssembly half from a public server.
const half: string = require("zxing-wasm/reader/zxing_reader.wasm");
prepareZXingModule({ overrides: { locateFile: () => half } });

const detector = new BarcodeDetector({ formats: ["qr_code"] });

/** The texts of the QR codes in a picture. */
export async function readCodes(picture: HTMLVideoElement): Promise<string[]> {
  return (await detector.detect(picture)).map(({ rawValue }) => rawValue);
}
