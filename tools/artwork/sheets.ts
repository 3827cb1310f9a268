/** Contact sheets: the registries' pictures with their keys, on white and on the app's blue. */
import fs from 'node:fs';
import path from 'node:path';
import sharp, { type OverlayOptions } from 'sharp';
import { pixels, svg } from './draw';
import { appFolder, registry } from './registry';

/**
 * Width and height cover a whole cell with its margins and key line, and columns times rows caps
 * one sheet at 64 pictures.
 */
const CELL = { width: 236, height: 150, columns: 8, rows: 8 };
const GROUNDS = ['#FFFFFF', '#386DDF'];

/**
 * Everything drawn as SVG gathers in `ground`, while the pictures wait in `layers` and are
 * composited last, so they lie above the colours. Both use the same pixel coordinates, which is
 * why the paper is rendered at exactly `width`.
 */
export async function sheet(pictures: [key: string, file: string][], file: string) {
  const rows = Math.ceil(pictures.length / CELL.columns);
  const width = CELL.columns * CELL.width;
  const height = rows * CELL.height;
  const layers: OverlayOptions[] = [];
  let ground = `<rect width="${width}" height="${height}" fill="#FFF6EB"/>`;
  for (const [i, [key, name]] of pictures.entries()) {
    // Index 9 falls in column 1, row 1, so its cell starts at x 240, y 154, including the margin
    // of 4.
    const x = (i % CELL.columns) * CELL.width + 4;
    const y = Math.floor(i / CELL.columns) * CELL.height + 4;
    const half = (CELL.width - 8) / 2;
    const source = path.join(appFolder, 'assets', name);
    ground += `<text x="${x + half}" y="${y + 138}" text-anchor="middle" font-family="Be Vietnam Pro" font-size="${key.length > 34 ? 9 : 11}" fill="#2C1148">${key}</text>`;
    for (const [side, color] of GROUNDS.entries()) {
      ground += `<rect x="${x + side * half}" y="${y}" width="${half}" height="124" fill="${color}"/>`;
      if (!fs.existsSync(source)) continue;
      const large = await sharp(source)
        .resize(104, 92, { fit: 'inside' })
        .png()
        .toBuffer({ resolveWithObject: true });
      const small = await sharp(source).resize(24, 24, { fit: 'inside' }).png().toBuffer();
      // The offset can end in a half, as with a width of 61 in a half of 114, and sharp's
      // composite takes only whole pixels.
      const left = Math.round(x + side * half + (half - large.info.width) / 2);
      layers.push({ input: large.data, left, top: y + 4 });
      // 45 centres a 24 pixel wide icon in the 114 wide half; a narrower one sits left of the
      // middle.
      layers.push({ input: small, left: x + side * half + 45, top: y + 98 });
    }
    // Written after both grounds, since the second would otherwise paint over half of the word.
    if (!fs.existsSync(source)) {
      ground += `<text x="${x + half}" y="${y + 60}" text-anchor="middle" font-family="Be Vietnam Pro" font-size="14" fill="#E31D93">missing</text>`;
    }
  }
  const paper = await pixels(svg(width, height, ground), width);
  await sharp(await paper.png().toBuffer())
    .composite(layers)
    .png()
    .toFile(file);
}

/** Lays out the pictures whose keys or paths hold one of the words; without words, all. */
export async function drawSheets(folder: string, words: string[]) {
  fs.mkdirSync(folder, { recursive: true });
  for (const name of ['BaseIcons', 'BaseImages'] as const) {
    if (!fs.existsSync(path.join(appFolder, 'theme', `${name}.ts`))) continue;
    const pictures = [...registry(name)].filter(
      ([key, file]) => !words.length || words.some((word) => key.includes(word) || file.includes(word)),
    );
    const size = CELL.columns * CELL.rows;
    // 130 matches give sheets of 64, 64 and 2; no match writes no file, so `sheet` never gets an
    // empty list from here.
    for (let i = 0; i * size < pictures.length; i++) {
      const file = path.join(folder, `${name}-${String(i + 1).padStart(2, '0')}.png`);
      await sheet(pictures.slice(i * size, (i + 1) * size), file);
      console.log(file);
    }
  }
}
