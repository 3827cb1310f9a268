import { until } from '../../../tests/until';
import { onBackKey } from '.';

/** Presses the browser's button; the page hears of it a moment later. */
async function goBack() {
  const heard = new Promise((done) => window.addEventListener('popstate', done, { once: true }));
  history.back();
  await heard;
}
const tap = () => document.dispatchEvent(new Event('pointerup'));
const escape = () => document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));

let order: string[];
const ends: (() => void)[] = [];
const listen = (name: string, takes: boolean) =>
  ends.push(
    onBackKey(() => {
      order.push(name);
      return takes;
    }),
  );

beforeEach(() => {
  order = [];
});
afterEach(() => {
  for (const end of ends.splice(0)) end();
  document.body.replaceChildren();
});

test.each([
  ['Escape', async () => void escape()],
  [
    "the browser's Back",
    async () => {
      tap();
      await goBack();
    },
  ],
])('%s asks the newest listener first, until one takes it', async (_, back) => {
  listen('below', true);
  listen('middle', true);
  listen('top', false);
  await back();
  expect(order).toEqual(['top', 'middle']);
});

test('two presses of Back after two taps lead back twice and stay on the page', async () => {
  listen('screen', true);
  tap();
  tap();
  await goBack();
  await goBack();
  expect(order).toEqual(['screen', 'screen']);
});

test.each([
  ['others have put something above them', () => history.pushState(history.state, '')],
  [
    'a page in a frame has led on, which a full history doesn’t count',
    () => {
      jest.spyOn(history, 'length', 'get').mockReturnValue(50);
      tap();
      const frame = document.createElement('iframe');
      document.body.append(frame);
      for (const _ of [1, 2]) frame.dispatchEvent(new Event('load'));
      frame.remove();
      history.pushState(history.state, '');
    },
  ],
])('Back leads back after any number of taps, also if %s', async (_, cover) => {
  listen('screen', true);
  for (let n = 0; n < 40; n++) tap();
  cover();
  tap();
  await goBack();
  expect(order).toEqual(['screen']);
  jest.restoreAllMocks();
});

test('a dialog closes, and the screen below hears nothing', async () => {
  listen('screen', true);
  const dialog = document.createElement('div');
  dialog.innerHTML = '<div role="dialog" aria-modal="true"></div>';
  document.body.append(dialog);
  const closed = jest.fn();
  document.addEventListener('keyup', closed);
  tap();
  await goBack();
  escape();
  document.removeEventListener('keyup', closed);
  expect([closed.mock.calls.length, order]).toEqual([2, []]);
});

test("the browser's own dialog takes Escape and Back", async () => {
  listen('screen', true);
  const dialog = document.createElement('dialog');
  dialog.setAttribute('open', '');
  dialog.oncancel = (event) => {
    event.preventDefault();
    dialog.remove();
  };
  document.body.append(dialog);
  tap();
  await goBack();
  expect([dialog.isConnected, order]).toEqual([false, []]);

  document.body.append(dialog);
  document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  // The browser closes it now, before the key comes up.
  dialog.remove();
  escape();
  expect(order).toEqual([]);
  escape();
  expect(order).toEqual(['screen']);
});

test('what came without a tap takes no Back from the screens: the last one is given back', async () => {
  const held = () => (history.state as { back?: number } | null)?.back ?? 0;
  listen('dialog', true);
  tap();
  while (held() > 0) await goBack();
  await until(() => held() === 1);
});
