import sharp from 'sharp';
import { qrPath, qrPng, qrSquares } from './qrSquares';

it('saves a picture that is dark on white, with quiet ground around it', async () => {
  const text = 'https://velkor.example?ref=S2S.MINHANH';
  const squares = qrSquares(text);
  const { data, info } = await sharp(qrPng(text)).greyscale().raw().toBuffer({ resolveWithObject: true });
  const side = squares.length + 8;
  const square = info.width / side;
  const isDark = (x: number, y: number) =>
    data[Math.floor((y + 0.5) * square) * info.width + Math.floor((x + 0.5) * square)] === 0;
  const read = Array.from({ length: side }, (_, y) => Array.from({ length: side }, (__, x) => isDark(x, y)));
  expect(read.slice(4, -4).map((row) => row.slice(4, -4))).toEqual(squares);
  expect(read[0]).not.toContain(true);
});

it('draws each run of dark squares once', () => {
  expect(
    qrPath([
      [true, true, false, true],
      [false, false, true, true],
    ]),
  ).toBe('M0 0h2v1H0zM3 0h1v1H3zM2 1h2v1H2z');
});
