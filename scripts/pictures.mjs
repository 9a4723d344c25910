/**
 * Draws PNG files from the SVG sources in `assets/<area>/` and `local-services/pictures/`, and
 * writes the typed table of each folder. `npm run pictures` does all, `npm run pictures shop` one.
 */
import { existsSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";

import { Resvg } from "@resvg/resvg-js";

import { encodePng } from "./png.mjs";

const project = fileURLToPath(new URL("..", import.meta.url));
const fonts = [
  ...["Loma.ttf", "Loma-Bold.ttf"].map((file) => `/usr/share/fonts/truetype/tlwg/${file}`),
  ...["Regular", "Bold"].map(
    (weight) => `/usr/share/fonts/opentype/noto/NotoSansCJK-${weight}.ttc`,
  ),
];

/** Above this many points a side, three times the size costs more than anyone can see. */
const largestAtThree = 160;

const camelCase = (name) => name.replace(/-(\w)/g, (_, letter) => letter.toUpperCase());

/** What the app draws. */
function appTable(area, pictures) {
  const rows = pictures.map(({ name, about, scales, chinese }) => {
    const comment = about ? `  /** ${about} */\n` : "";
    const thai = `require("./${name}.png")`;
    const picture = chinese ? `isZh ? require("./${name}-zh.png") : ${thai}` : thai;
    const row = `${camelCase(name)}: sharp(${picture}, ${scales.at(-1)}),`;
    if (row.length <= 98) return `${comment}  ${row}`;
    return `${comment}  ${camelCase(name)}: sharp(
    ${picture},
    ${scales.at(-1)},
  ),`;
  });
  const language = pictures.some(({ chinese }) => chinese)
    ? 'import { isZh } from "lib-native";\n\n'
    : "";
  return `${language}import { sharp } from "../sharp";

export const ${camelCase(area)}Pictures = {
${rows.join("\n")}
};
`;
}

/** What the local services send. */
const servedTable = (_, pictures) => `export const pictureNames = [
${pictures
  .flatMap(({ name, chinese }) => (chinese ? [name, `${name}-zh`] : [name]))
  .map((name) => `  "${name}",`)
  .join("\n")}
] as const;

export type PictureName = (typeof pictureNames)[number];
`;

function scalesOf(svg, file) {
  const attribute = (name) => svg.match(new RegExp(`<svg[^>]*\\s${name}="([^"]+)"`))?.[1];
  const [width, height] = [Number(attribute("width")), Number(attribute("height"))];
  if (!width || !height) throw new Error(`${file}: <svg> needs its width and height in points`);
  const own = attribute("data-scales");
  if (own) return own.split(" ").map(Number);
  return Math.max(width, height) > largestAtThree ? [1, 2] : [1, 2, 3];
}

const shapes = readFileSync(join(project, "assets/shapes.svg"), "utf8").match(
  /<symbol[^]*?<\/symbol>/g,
);

/** Gives a picture the shared shapes that it names, as in `<use href="#coin" …/>`. */
function withShapes(svg) {
  const used = shapes.filter((shape) => svg.includes(`href="#${shape.match(/id="([^"]+)"/)[1]}"`));
  return used.length > 0 ? svg.replace(/<svg[^>]*>/, `$&<defs>${used.join("")}</defs>`) : svg;
}

/** Nobody notices a missing Chinese twin until a Chinese member meets the Thai picture. */
function requireChinese(svg, file) {
  const thaiOnly = [...svg.matchAll(/<text(?![^>]* data-zh=")[^>]*>([^<]*[\u0E01-\u0E5B][^<]*)</g)];
  if (thaiOnly.length === 0) return;
  const texts = thaiOnly.map(([, text]) => `"${text}"`).join(", ");
  throw new Error(`${file}: name the Chinese words (data-zh="…") of ${texts}`);
}

/** The same picture for readers of Chinese, where its texts name their Chinese words. */
const inChinese = (svg) =>
  svg.includes(" data-zh=") &&
  svg
    .replace(/(<text[^>]*) data-zh="([^"]*)"([^>]*>)[^<]*/g, "$1$3$2")
    .replaceAll('font-family="Loma"', 'font-family="Noto Sans CJK SC"');

/** The drawing library lets the letter after a Thai "ำ" fall on it, unless its two halves are written. */
const splitSaraAm = (svg) => svg.replace(/([\u0E48-\u0E4B]?)\u0E33/g, "\u0E4D$1\u0E32");

function draw(svg, scale, file) {
  if (svg.includes("<text") && !fonts.every((font) => existsSync(font))) {
    throw new Error(`${file} has a text: install fonts-thai-tlwg and fonts-noto-cjk first`);
  }
  return new Resvg(splitSaraAm(withShapes(svg)), {
    fitTo: { mode: "zoom", value: scale },
    font: { fontFiles: fonts, loadSystemFonts: false, defaultFontFamily: "Loma" },
  }).render();
}

/** Untouched files keep their date, so that a running app does not load them again. */
function writeIfNew(file, content) {
  if (existsSync(file) && readFileSync(file).equals(Buffer.from(content))) return 0;
  writeFileSync(file, content);
  return 1;
}

function drawFolder(area, folder, table) {
  let written = 0;
  const pictures = readdirSync(folder)
    .filter((file) => file.endsWith(".svg"))
    .sort()
    .map((file) => {
      const svg = readFileSync(join(folder, file), "utf8");
      const name = file.slice(0, -".svg".length);
      const scales = scalesOf(svg, file);
      if (table === appTable) requireChinese(svg, file);
      const chinese = inChinese(svg);
      for (const scale of scales) {
        const end = scale === 1 ? ".png" : `@${scale}x.png`;
        written += writeIfNew(join(folder, name + end), encodePng(draw(svg, scale, file)));
        if (chinese) {
          const file = join(folder, `${name}-zh${end}`);
          written += writeIfNew(file, encodePng(draw(chinese, scale, file)));
        }
      }
      const about = svg.match(/<desc>([^<]*)<\/desc>/)?.[1].trim();
      return { name, scales, about, chinese: !!chinese };
    });
  if (pictures.length > 0 && table) {
    const note = "// Written by `npm run pictures` from the SVG files beside it.\n";
    written += writeIfNew(join(folder, "index.ts"), note + table(area, pictures));
  }
  console.log(`${area}: ${pictures.length} pictures, ${written} files written`);
}

const assets = join(project, "assets");
const folders = readdirSync(assets, { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  // The build settings name the pictures of `app` by their path.
  .map(({ name }) => [name, join(assets, name), name === "app" ? undefined : appTable]);
folders.push(["local-services", join(project, "local-services/pictures"), servedTable]);

const asked = process.argv.slice(2);
for (const [area, folder, table] of folders) {
  if (asked.length === 0 || asked.includes(area)) drawFolder(area, folder, table);
}
