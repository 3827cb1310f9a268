import { sendHttp } from '../network/sendHttp';
import { readPage } from './index.native';

jest.mock('../network/sendHttp', () => ({ sendHttp: jest.fn() }));

const read = (data: string) => {
  jest.mocked(sendHttp).mockResolvedValue({ status: 200, headers: {}, data });
  return readPage('https://stranger.example');
};

test.each([
  [
    `<head><meta charset="utf-8"><meta content='Tin &amp; "chuyện"' property="og:title"/>
     <META name="description" content="Tôi <3 Huế"><meta property="og:image" content="https://a.vn/1.png"></head>`,
    { title: 'Tin & "chuyện"', description: 'Tôi <3 Huế', image: 'https://a.vn/1.png' },
  ],
  [
    '<title data-a="1"> Velkor </title><meta property="og:image" content="file:///etc/hosts">',
    { title: 'Velkor' },
  ],
  ['<p>', null],
])('%s', async (page, summary) => expect(await read(page)).toEqual(summary));

test.each(['<meta ', '<title ', '<meta name="title" content="', '<meta property='])(
  'a page of nothing but %s doesn’t stop the app',
  async (piece) => {
    const from = performance.now();
    await read(piece.repeat(200_000 / piece.length));
    expect(performance.now() - from).toBeLessThan(1000);
  },
);
