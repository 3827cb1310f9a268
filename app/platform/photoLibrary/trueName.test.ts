import { trueName } from './trueName';

test.each([
  ['\xff\xd8\xff\xe0\0\x10JFIF', 'jpg'],
  ['\x89PNG\r\n\x1a\n', 'png'],
  ['RIFF\x10\0\0\0WEBP', 'webp'],
  ['\0\0\0\x18ftypheic', 'heic'],
  ['\0\0\0\x18ftypisom', 'mp4'],
  ['what is this', 'jpg'],
])('%j is a %s', (head, ending) =>
  expect(
    trueName(
      'image_1.jpg',
      Uint8Array.from(head, (letter) => letter.charCodeAt(0)),
    ),
  ).toBe(`image_1.${ending}`),
);
