import http from 'node:http';
import type { AddressInfo } from 'node:net';
import { until } from '../../../tests/until';
import { readPage } from './index.native';

/** What the stranger's server says. */
let type = '';
let page = '';
let more = '';
let lines = 0;
const server = http.createServer((_, reply) => {
  lines++;
  reply.writeHead(200, { 'content-type': type, 'access-control-allow-origin': '*' });
  const next = more && setInterval(() => reply.write(more), 5);
  reply.on('close', () => {
    lines--;
    if (next) clearInterval(next);
  });
  if (more) reply.write(page);
  else reply.end(page);
});
beforeAll(() => new Promise<void>((done) => server.listen(0, '127.0.0.1', done)));
afterAll(() => void server.close());

const read = (text: string, kind = 'text/html; charset=utf-8', endless = '') => {
  [page, type, more] = [text, kind, endless];
  return readPage(`http://127.0.0.1:${(server.address() as AddressInfo).port}/`);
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
  ['<p>', {}],
])('%s', async (text, summary) => expect(await read(text)).toEqual(summary));

test.each(['<meta ', '<title ', '<meta name="title" content="', '<meta property='])(
  'a page of nothing but %s doesn’t stop the app',
  async (piece) => {
    const from = performance.now();
    await read(piece.repeat(200_000 / piece.length));
    expect(performance.now() - from).toBeLessThan(2000);
  },
);

test.each([
  ['text/html', { title: 'Velkor' }],
  ['video/mp4', {}],
])('what never ends is left after its beginning (%s)', async (kind, summary) => {
  expect(await read('<title>Velkor</title>', kind, '.'.repeat(50_000))).toEqual(summary);
  await until(() => lines === 0);
});

test('a page gives no more of a title than anybody reads', async () => {
  const { title } = (await read(`<title>a${'\u0301'.repeat(90_000)}</title>`))!;
  expect(title!.length).toBeLessThan(10_000);
});

test('a page that comes too slowly is left, too: its title came first', async () => {
  const { setTimeout: wait } = globalThis;
  const clock = jest.spyOn(globalThis, 'setTimeout');
  clock.mockImplementation(((then: () => void, ms = 0) => wait(then, ms / 10)) as typeof setTimeout);
  expect(await read('<title>Velkor</title>', undefined, '.')).toEqual({ title: 'Velkor' });
  clock.mockRestore();
  await until(() => lines === 0);
});
