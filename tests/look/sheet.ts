import sharp, { type OverlayOptions } from 'sharp';

export interface Picture {
  title: string;
  width: number;
  height: number;
  /** What the phone's own bars take of it. */
  top: number;
  bottom: number;
  /** The screen, then what scrolling brought. */
  shots: Buffer[];
  problems: string[];
}

const GAP = 16;
const LABEL = 26;

const escape = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const label = (text: string, width: number) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${LABEL}"><text y="18" font-family="sans-serif" font-size="15" fill="#fff">${escape(text)}</text></svg>`,
  );

/** Where nothing can be pressed. */
const bar = (width: number, height: number) => ({
  create: { width, height, channels: 4 as const, background: { r: 255, g: 0, b: 60, alpha: 0.35 } },
});

/** Puts the pictures of each row side by side, and the rows below each other. */
export async function writeSheet(file: string, rows: { title: string; pictures: Picture[] }[]) {
  const parts: OverlayOptions[] = [];
  let top = GAP;
  let right = 0;
  for (const { title, pictures } of rows) {
    let left = GAP;
    let below = top;
    for (const [i, phone] of pictures.entries()) {
      const { width, height, shots } = phone;
      parts.push({ input: label(i ? phone.title : `${phone.title}  ${title}`, width), left, top });
      for (const [step, input] of shots.entries()) {
        const from = top + LABEL + step * (height + GAP);
        parts.push({ input, left, top: from });
        parts.push({ input: bar(width, phone.top), left, top: from });
        parts.push({ input: bar(width, phone.bottom), left, top: from + height - phone.bottom });
      }
      below = Math.max(below, top + LABEL + shots.length * (height + GAP));
      left += width + GAP;
    }
    top = below;
    right = Math.max(right, left);
  }
  await sharp({ create: { width: right, height: top, channels: 3, background: '#4A5068' } })
    .composite(parts)
    .png({ compressionLevel: 6 })
    .toFile(file);
}
