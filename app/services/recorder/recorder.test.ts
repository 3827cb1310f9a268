import { waitFor } from '@testing-library/react';
import { sendHttp } from '@/platform/network/sendHttp';
import { withStandin } from '../../../tests/withStandin';
import { recorder } from './recorder';

const standin = withStandin();
const api = (path: string) => `http://api.localhost:${standin().port}${path}`;

const send = XMLHttpRequest.prototype.send;
/** As on phones, where `fetch` runs on the shared interface. */
const phoneFetch = (address: string) =>
  new Promise<Response>((done) => {
    const xhr = new XMLHttpRequest();
    xhr.open('GET', address);
    xhr.onloadend = () => done({ status: xhr.status } as Response);
    xhr.send();
  });

beforeAll(() => {
  globalThis.fetch = phoneFetch as typeof fetch;
  recorder.start();
  recorder.start();
});
beforeEach(() => recorder.clear());

const recorded = async (count: number) => {
  await waitFor(() => expect(recorder.requests()).toHaveLength(count));
  return recorder.requests();
};

test('one request leaves one record without its secrets, also when nobody answers', async () => {
  expect(XMLHttpRequest.prototype.send).not.toBe(send);
  const headers = { apisecret: 'personal', 'content-type': 'application/json' };
  const data = { phone: '0912345678', password: 'abc' };
  await sendHttp({ method: 'post', url: api('/api/auth/passwordlogin'), headers, data }).catch(() => {});
  standin().order('/api/lost', { drop: true });
  await sendHttp({ method: 'get', url: api('/api/lost?token=t-1') }).catch(() => {});
  await fetch(api('/api/third'));
  const records = await recorded(3);
  expect(records.map(({ method, status }) => `${method} ${status}`)).toEqual([
    'POST 401',
    'GET 0',
    'GET 200',
  ]);
  expect(records[0].requestBody).toBe('{"phone":"0912345678","password":"••••••"}');
  expect(JSON.stringify(records)).not.toMatch(/personal|abc|t-1/);
});

test('what was under way when another user came is not shown to them', async () => {
  await fetch(api('/api/first'));
  const late = fetch(api('/api/late'));
  recorder.clear();
  await late;
  await fetch(api('/api/second'));
  expect((await recorded(1))[0].url).toContain('second');
});
