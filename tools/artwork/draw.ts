/** Small drawing kit shared by all recipes: numbers, gradients, light, PNG output. */
import fs from 'node:fs';
import path from 'node:path';
import { renderAsync, Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { smooth } from './smooth';

export type Point = [number, number];

let serial = 0;
/** An id that is unique within a picture, so that drawings can be nested in each other. */
export const uid = (name = 'g') => `${name}${(serial++).toString(36)}`;
/** Every picture counts its ids from the start: the same recipe always gives the same text. */
export const startPicture = () => {
  serial = 0;
};
export const r1 = (n: number) => Math.round(n * 10) / 10;
export const mix = (a: number, b: number, t: number) => a + (b - a) * t;

const stops = (colors: readonly string[]) =>
  colors.map((c, i) => `<stop offset="${r1((i / (colors.length - 1)) * 100)}%" stop-color="${c}"/>`).join('');

/** The light: every rounded thing is lit from the top left. x, y, r in the thing's own units. */
export const glow = (id: string, x: number, y: number, r: number, colors: readonly string[]) =>
  `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="${r1(x)}" cy="${r1(y)}" r="${r1(r)}">${stops(colors)}</radialGradient>`;
export const fade = (id: string, x1: number, y1: number, x2: number, y2: number, colors: readonly string[]) =>
  `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${r1(x1)}" y1="${r1(y1)}" x2="${r1(x2)}" y2="${r1(y2)}">${stops(colors)}</linearGradient>`;

/** A whole picture, `w` by `h` units. */
export const svg = (w: number, h: number, body: string, viewBox = `0 0 ${w} ${h}`) =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${w}" height="${h}" viewBox="${viewBox}">${body}</svg>`;
export const at = (x: number, y: number, body: string, scale = 1, turn = 0) =>
  `<g transform="translate(${r1(x)} ${r1(y)})${turn ? ` rotate(${r1(turn)})` : ''}${scale !== 1 ? ` scale(${+scale.toFixed(4)})` : ''}">${body}</g>`;

const face = (pkg: string, weight: string, name: string) =>
  require.resolve(`@expo-google-fonts/${pkg}/${weight}/${name}_${weight}.ttf`);
const fontFiles = [
  ...['400Regular', '500Medium', '600SemiBold', '700Bold'].map((w) =>
    face('be-vietnam-pro', w, 'BeVietnamPro'),
  ),
  face('grandstander', '600SemiBold', 'Grandstander'),
];

/**
 * A picture cut to what its drawing covers, with `pad` units left around it. `ratio` (width : height) adds room at the
 * sides or at the top, so that the drawing stands on the lower edge.
 */
export function cut(body: string, { pad = 0, ratio }: { pad?: number; ratio?: number } = {}) {
  const box = new Resvg(svg(4000, 4000, body, '-2000 -2000 4000 4000'), {
    font: { fontFiles: body.includes('<text') ? fontFiles : [], loadSystemFonts: false },
  }).getBBox();
  if (!box) throw new Error('Nothing is drawn');
  let [x, y, w, h] = [box.x - pad, box.y - pad, box.width + 2 * pad, box.height + 2 * pad];
  if (ratio && w / h < ratio) {
    x -= (h * ratio - w) / 2;
    w = h * ratio;
  } else if (ratio) {
    y -= w / ratio - h;
    h = w / ratio;
  }
  return svg(r1(w), r1(h), body, [x, y, w, h].map(r1).join(' '));
}

/** An SVG text as pixels, `width` across. Small pictures are drawn larger first: that smooths the edges of soft shadows. */
export async function pixels(drawing: string, width: number) {
  const finer = width <= 600 ? 3 : 1;
  const source = finer === 1 ? smooth(drawing) : drawing;
  const picture = await renderAsync(source, {
    fitTo: { mode: 'width', value: width * finer },
    // Reading the fonts costs more than most pictures: only those with words need them.
    font: {
      fontFiles: source.includes('<text') ? fontFiles : [],
      loadSystemFonts: false,
      defaultFontFamily: 'Be Vietnam Pro',
    },
  });
  const drawn = sharp(picture.asPng());
  return finer === 1 ? drawn : drawn.resize(width, null, { kernel: 'linear' });
}

/**
 * Draws an SVG text into a picture file `width` pixels wide. `colors` limits the palette of a PNG to keep it small, 0 keeps
 * all; a name that ends in .jpg gets a JPEG, one in .webp a WebP: that keeps a wide glow smooth at a fraction of the size.
 */
export async function png(source: string, file: string, width: number, colors = 256) {
  const drawn = await pixels(source, width);
  const picture = file.endsWith('.jpg')
    ? drawn.flatten({ background: '#FFFFFF' }).jpeg({ quality: 84, mozjpeg: true })
    : file.endsWith('.webp')
      ? drawn.webp({ quality: 90, effort: 6 })
      : drawn.png(
          colors ? { palette: true, colours: colors, effort: 10, dither: 0.9 } : { compressionLevel: 9 },
        );
  const bytes = await picture.toBuffer();
  fs.mkdirSync(path.dirname(file), { recursive: true });
  fs.writeFileSync(file, bytes);
  return bytes.length;
}
