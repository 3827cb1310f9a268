import dns from 'node:dns';
import { TextEncoder } from 'node:util';
import { devSettings } from '../standins/devSettings';

// Browsers send every name below "localhost" to this machine; Node leaves that to the system.
const lookup = dns.lookup as (...args: unknown[]) => unknown;
(dns as { lookup: unknown }).lookup = (host: string, ...rest: unknown[]) =>
  lookup(host.endsWith('.localhost') ? '127.0.0.1' : host, ...rest);

(globalThis as { VELKOR_SETTINGS?: object }).VELKOR_SETTINGS = devSettings(Number(process.env.STANDIN_PORT));

// Phones and browsers have it; the tests' page lacks it.
globalThis.TextEncoder ??= TextEncoder as typeof globalThis.TextEncoder;

// Tests draw parts of any screen, and those only come when all pictures have.
jest.mock('../app/theme/getAppTheme', () => {
  jest.requireActual('../app/theme/morePictures');
  return jest.requireActual<object>('../app/theme/getAppTheme');
});

// No test depends on chance: pauses are as long as they are meant, and a test may say how it falls.
jest.mock('../app/utils/chance', () => ({ chance: jest.fn(() => 0.5) }));

// The player of films tries a canvas as soon as it loads, and the tests' page can't draw.
HTMLCanvasElement.prototype.getContext = (() => ({ fillRect() {} })) as never;

// That page also keeps the time limit of a request which broke off, and the test's process with it.
const { send } = XMLHttpRequest.prototype;
XMLHttpRequest.prototype.send = function sendAndForget(body) {
  this.addEventListener('loadend', () => (this.timeout = 0));
  send.call(this, body);
};
