import { elapsed } from '@/utils/elapsed';
import { serverNow } from '@/utils/serverTime';
/** One request as it went over the line, without its secrets. */
export interface RecordedRequest {
  id: number;
  method: string;
  url: string;
  /** When it left (ms). */
  startedAt: number;
  /** How long it took (ms). */
  duration: number;
  /** 0 when no answer came. */
  status: number;
  requestHeaders: string;
  requestBody: string;
  responseHeaders: string;
  responseBody: string;
}

/** What is read only once the app has time for it. */
export interface RawRequest {
  method: string;
  url: string;
  startedAt: number;
  duration: number;
  status: number;
  headers: Record<string, string>;
  body: unknown;
  answer: () => { headers: string; body: string };
}

const KEPT = 200;
/** A busy phone may have no idle moment: what waits would only grow. */
const soon = (run: () => void): unknown =>
  'requestIdleCallback' in globalThis ? requestIdleCallback(run, { timeout: 5000 }) : setTimeout(run, 500);

let raw: RawRequest[] = [];
let kept: RecordedRequest[] = [];
let count = 0;
let owners = 0;
const listeners = new Set<() => void>();
const tell = () => listeners.forEach((listener) => listener());

/** Masks and cuts what has ended since the last time. The code for it is not part of the start. */
async function tidy() {
  const owner = owners;
  const { cleanRequest } = await import('./cleanRequest');
  if (owner !== owners) return;
  const next = raw.map((one) => ({ id: ++count, ...cleanRequest(one) }));
  raw = [];
  kept = [...kept, ...next].slice(-KEPT);
  tell();
}

/** Call it when a request leaves; what it gives keeps the request, unless somebody else is here by then. */
const keeper = () => {
  const owner = owners;
  return (one: RawRequest) => {
    if (owner !== owners) return;
    raw.push(one);
    if (raw.length === 1) soon(() => void tidy().catch(() => (raw = [])));
  };
};

/** How many requests the shared interface has opened: a `fetch` that runs on it shows here. */
let opened = 0;

function watchXhr() {
  const { open, setRequestHeader, send } = XMLHttpRequest.prototype;
  const calls = new WeakMap<XMLHttpRequest, Pick<RawRequest, 'method' | 'url' | 'headers'>>();

  XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...args: unknown[]) {
    opened++;
    calls.set(this, { method: String(args[0]).toUpperCase(), url: String(args[1]), headers: {} });
    return Reflect.apply(open, this, args);
  };
  XMLHttpRequest.prototype.setRequestHeader = function (name, value) {
    const call = calls.get(this);
    if (call) call.headers[name] = value;
    return setRequestHeader.call(this, name, value);
  };
  XMLHttpRequest.prototype.send = function (body) {
    const call = calls.get(this);
    const startedAt = serverNow();
    const from = elapsed();
    const keep = keeper();
    if (call) {
      this.addEventListener('loadend', () =>
        keep({
          ...call,
          startedAt,
          duration: Math.round(elapsed() - from),
          status: this.status,
          body,
          answer: () => ({
            headers: this.getAllResponseHeaders() ?? '',
            body: ['', 'text'].includes(this.responseType) ? this.responseText : '',
          }),
        }),
      );
    }
    return send.call(this, body);
  };
}

/** Only the head of the answer is kept: reading the rest would hold up, or keep alive, what the app streams. */
function watchFetch() {
  const { fetch } = globalThis;
  globalThis.fetch = (input, init) => {
    const before = opened;
    const startedAt = serverNow();
    const from = elapsed();
    const keep = keeper();
    const reply = fetch(input, init);
    if (opened !== before) return reply;
    const asked = typeof input === 'object' && 'url' in input ? input : { url: String(input), method: 'GET' };
    const end = (status: number, headers = '') =>
      keep({
        method: (init?.method ?? asked.method).toUpperCase(),
        url: asked.url,
        startedAt,
        duration: Math.round(elapsed() - from),
        status,
        headers: Object.fromEntries(new Headers(init?.headers)),
        body: init?.body,
        answer: () => ({ headers, body: '' }),
      });
    reply.then(
      ({ status, headers }) => end(status, [...headers].map((pair) => pair.join(': ')).join('\n')),
      () => end(0),
    );
    return reply;
  };
}

let started = false;

/** Keeps the newest requests of the app, whoever makes them, for `DebugOverlay`. */
export const recorder = {
  start() {
    if (started) return;
    started = true;
    watchXhr();
    watchFetch();
  },
  /** Oldest first. */
  requests: () => kept,
  onChange(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  clear() {
    owners++;
    raw = [];
    kept = [];
    tell();
  },
};
