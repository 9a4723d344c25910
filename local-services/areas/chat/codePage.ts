/*
 * Builds a page of QR codes whose pictures are embedded as base64, so that it loads no image
 * files.
 */
import { codePicture } from "../../../_lib-native/src/chat/qr/codePicture";
import type { SampleCode } from "./samples";

/**
 * The link below a picture starts with this, while the picture encodes the sample's own text or an
 * address under shopUrl.
 */
const app = "http://localhost:8081";

/** The codes with their links, to be held before a camera or followed. */
export const codePage = (codes: SampleCode[], shopUrl: string): string => `<!doctype html>
<meta charset="utf-8"><title>QR codes</title>
<style>
  body { font: 16px sans-serif; margin: 32px; display: flex; flex-wrap: wrap; gap: 32px }
  figure { margin: 0; width: 260px } img { width: 260px }
</style>
${codes
  .map(({ shows, key, text }) => {
    const picture = codePicture(text ?? `${shopUrl}/m/zl/${key}`);
    const link = key ? `<br><a href="${app}/qr/${key}">qr/${key}</a>` : "";
    return `<figure><img src="data:image/png;base64,${picture}" alt="">
<figcaption>${shows}${link}</figcaption></figure>`;
  })
  .join("\n")}`;
