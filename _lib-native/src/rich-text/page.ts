import { isZh } from "../i18n/locale";

/** Links into this app or its chat edition, which no browser can open. */
export const ownScheme = /^(lumora|nabri):/;

/** A whole page around a fragment from the server, which keeps its content inside the view's width. */
export const richTextPage = (fragment: string) => `<!DOCTYPE html>
<html lang="${isZh ? "zh-Hans" : "th"}">
<head>
<title></title>
<style>
body { margin: 0; font-family: sans-serif; overflow-wrap: anywhere; }
.box { width: 100%; }
div, img, .box img, .box self-adaption, .html-content { max-width: 100% !important; }
img { height: auto; }
iframe { max-width: 100%; }
table { width: auto !important; }
.xxkkk { width: 100% !important; }
ul { padding-left: 0; }
ul li { list-style: none; }
</style>
</head>
<body><div class="box">${fragment}</div></body>
</html>`;
