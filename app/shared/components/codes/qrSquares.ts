import { encode } from 'uqr';

/** The dark squares of a code, row by row. */
export const qrSquares = (text: string) => encode(text, { ecc: 'M', border: 0 }).data;

/** All dark squares as one path on a grid of one point each: every run of a row is one stroke of the pen. */
export function qrPath(squares: boolean[][]) {
  let path = '';
  squares.forEach((row, y) => {
    for (let x = 0; x < row.length; x++) {
      if (!row[x]) continue;
      const from = x;
      while (row[x + 1]) x++;
      path += `M${from} ${y}h${x + 1 - from}v1H${from}z`;
    }
  });
  return path;
}

/** Readers need this much quiet ground around a code, in squares. */
const MARGIN = 4;
const PIXELS = 16;

const word = (value: number) => [value >>> 24, (value >>> 16) & 255, (value >>> 8) & 255, value & 255];

function checkSum(bytes: readonly number[]) {
  let sum = -1;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit++) sum = sum & 1 ? (sum >>> 1) ^ 0xedb88320 : sum >>> 1;
  }
  return ~sum >>> 0;
}

const chunk = (name: string, data: number[]) => {
  const content = [...Array.from(name, (letter) => letter.charCodeAt(0)), ...data];
  return [...word(data.length), ...content, ...word(checkSum(content))];
};

/** What PNG wants around its pixels. Stored as they are, they are small enough: one bit each. */
function stored(bytes: number[]) {
  const BLOCK = 0xffff;
  const blocks: number[] = [];
  for (let at = 0; at < bytes.length; at += BLOCK) {
    const part = bytes.slice(at, at + BLOCK);
    const [low, high] = [part.length & 255, part.length >>> 8];
    blocks.push(at + BLOCK >= bytes.length ? 1 : 0, low, high, ~low & 255, ~high & 255);
    for (const byte of part) blocks.push(byte);
  }
  let [a, b] = [1, 0];
  for (const byte of bytes) {
    a = (a + byte) % 65521;
    b = (b + a) % 65521;
  }
  return [0x78, 0x01, ...blocks, ...word(((b << 16) | a) >>> 0)];
}

/** What every PNG file begins with. */
const SIGNATURE = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a];

/** A code as a PNG picture, dark on white with its margin, so that it can be read wherever it is shown. */
export function qrPng(text: string): Uint8Array {
  const squares = qrSquares(text);
  const size = (squares.length + 2 * MARGIN) * PIXELS;
  const isDark = (x: number, y: number) =>
    squares[Math.floor(y / PIXELS) - MARGIN]?.[Math.floor(x / PIXELS) - MARGIN] ?? false;
  const pixels: number[] = [];
  for (let y = 0; y < size; y++) {
    pixels.push(0);
    for (let x = 0; x < size; x += 8) {
      let byte = 0;
      for (let bit = 0; bit < 8; bit++) byte = (byte << 1) | (isDark(x + bit, y) ? 0 : 1);
      pixels.push(byte);
    }
  }
  return Uint8Array.from([
    ...SIGNATURE,
    ...chunk('IHDR', [...word(size), ...word(size), 1, 0, 0, 0, 0]),
    ...chunk('IDAT', stored(pixels)),
    ...chunk('IEND', []),
  ]);
}
