import { Platform } from 'react-native';
import { sendHttp } from './sendHttp';

const MINUTE = 60_000;
type Progress = { loaded: number; total: number; lengthComputable: boolean };

/** A request whose line the test plays. */
class Request {
  static last: Request;
  timeout = 0;
  status = 0;
  upload: { onprogress?: (event: Progress) => void } = {};
  onabort?: () => void;
  onload?: () => void;
  onloadend?: () => void;
  constructor() {
    Request.last = this;
  }
  open() {}
  send() {}
  abort() {
    this.onabort?.();
    this.onloadend?.();
  }
  getAllResponseHeaders = () => '';
  responseText = '{}';
  answers(status: number) {
    this.status = status;
    this.onload?.();
    this.onloadend?.();
  }
  /** So much of it has left by now. */
  moves = (loaded: number) => this.upload.onprogress?.({ loaded, total: 100, lengthComputable: true });
}

const { os, Shared } = { os: Platform.OS, Shared: globalThis.XMLHttpRequest };
beforeEach(() => {
  jest.useFakeTimers();
  globalThis.XMLHttpRequest = Request as never;
});
afterEach(() => {
  jest.useRealTimers();
  globalThis.XMLHttpRequest = Shared;
  Platform.OS = os;
});

it.each([
  ['web', 0],
  ['android', 0],
  // There it counts the silence alone.
  ['ios', 3 * MINUTE],
] as const)(
  'an upload on %s ends when nothing has moved for three minutes, and not before',
  async (on, timeout) => {
    Platform.OS = on as typeof os;
    const ended = jest.fn();
    sendHttp({ method: 'post', url: 'http://x', data: new FormData() }).catch(ended);
    const { last } = Request;
    expect(last.timeout).toBe(timeout);
    for (let minute = 1; minute < 20; minute++) {
      last.moves(minute);
      await jest.advanceTimersByTimeAsync(2 * MINUTE);
    }
    expect(ended).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(MINUTE);
    expect(ended).toHaveBeenCalledWith(expect.objectContaining({ message: 'Network Error', isSlow: true }));
  },
);

it('waits longer for a film that a slow server has yet to take out of the buffers', async () => {
  const ended = jest.fn();
  sendHttp({ method: 'post', url: 'http://x', data: new FormData() }).catch(ended);
  Request.last.moves(6_000_000);
  await jest.advanceTimersByTimeAsync(8 * MINUTE);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(ended).toHaveBeenCalled();
});

it('tells what leaves, also when a phone begins anew by itself, and can be broken off', async () => {
  const stop = new AbortController();
  const watch = { onSent: jest.fn(), signal: stop.signal };
  const upload = () => sendHttp({ method: 'post', url: 'http://x', data: new FormData(), watch });
  const sent = upload();
  for (const loaded of [40, 90, 30, 100]) Request.last.moves(loaded);
  expect(watch.onSent.mock.calls.map(([more]) => more as number)).toEqual([40, 50, 30, 70]);
  stop.abort();
  await expect(sent).rejects.toThrow('Network Error');
  const send = jest.spyOn(Request.prototype, 'send');
  await expect(upload()).rejects.toThrow('Network Error');
  expect(send).not.toHaveBeenCalled();
});

it.each([
  ['a film', [1, 60, 140, 180]],
  ['a photo, of which it tells nothing', []],
])('reckons what an Android phone has sent of %s', async (_, told) => {
  Platform.OS = 'android';
  const watch = { onSent: jest.fn(), signal: new AbortController().signal };
  const sent = sendHttp({ method: 'post', url: 'http://x', data: new FormData(), watch });
  for (const loaded of told) Request.last.moves(loaded);
  const sum = () => watch.onSent.mock.calls.reduce((all, [more]) => all + (more as number), 0);
  expect(sum()).toBe((told.at(-1) ?? 0) / 2);
  Request.last.answers(500);
  await expect(sent).rejects.toThrow('500');
  expect(sum()).toBe(100);
});

it('asks no server first for what is no upload, and counts the whole of it', () => {
  void sendHttp({ method: 'get', url: 'http://x' });
  expect([Request.last.upload.onprogress, Request.last.timeout]).toEqual([undefined, MINUTE / 2]);
});
