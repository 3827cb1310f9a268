import { settings } from '@/constants/settings';
import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { askAssistant, openAssistant } from './askAssistant';
import { thunkGetChatGPTHistory } from './operations';

const standin = withStandin();
const gpt = () => store.getState().chat.chatgpt;
const contents = () => gpt().chats.map(({ content }) => content);
const failed = jest.fn();
const ask = (prompt: string, onPiece = () => {}) => askAssistant(prompt, onPiece);

beforeEach(() => {
  settings.patience = 1;
  failed.mockClear();
  appBridge.dialogs = { showDoveResponseDialog: failed } as never;
  logIn(standin());
});
afterEach(() => {
  standin().clearOrders();
  standin().world.assistantMood = undefined;
  store.dispatch(AccountActions.logout());
});

it('takes down an answer whole, also for who has left, and the history knows it once', async () => {
  const onPiece = jest.fn();
  const turn = ask('Nạp tiền sao?', onPiece);
  expect(gpt().state).toBe('sending');
  const page = store.dispatch(thunkGetChatGPTHistory({ page: 0 }));
  openAssistant();
  await page;
  expect(gpt().state).not.toBe('idle');
  await turn;
  expect(onPiece.mock.calls.length).toBeGreaterThan(2);
  expect(gpt()).toMatchObject({ state: 'idle', isUnread: true });
  expect(contents().slice(-2)).toEqual([
    'Nạp tiền sao?',
    'Vào mục Nạp tiền, chọn thẻ cào hoặc thẻ ngân hàng. Nạp từ 100.000 đ còn được tặng Zorbit.',
  ]);
  await store.dispatch(thunkGetChatGPTHistory({ page: 0 }));
  expect(contents().filter((one) => one === 'Nạp tiền sao?')).toHaveLength(1);
});

it.each<[string, () => void, string | RegExp]>([
  ['a refusal', () => (standin().world.assistantMood = 'refuse'), /đang bận/],
  ['a broken stream', () => (standin().world.assistantMood = 'break'), /./],
  ['no connection', () => standin().order('/gpt/prompt', { drop: true }), /./],
  ['an error page', () => standin().order('/gpt/prompt', { status: 500, body: '<html>down</html>' }), /./],
])('tells of %s and stores no answer', async (_, breakIt, words) => {
  breakIt();
  await ask('SIM kích hoạt sao?');
  expect(gpt().state).toBe('idle');
  expect(contents().at(-1)).toBe('SIM kích hoạt sao?');
  expect(failed.mock.calls).toEqual([
    [{ type: 'failed', title: 'Oops!', messageText: expect.stringMatching(words) }],
  ]);
});

it('takes "[1]" for words and a success for the end', async () => {
  standin().order('/gpt/prompt', { body: '[1]' });
  await ask('Một?');
  expect(contents().at(-1)).toBe('[1]');
});

it('renews a login that has run out, and asks again', async () => {
  for (const session of standin().world.sessions) session.expiresAt = 0;
  await ask('Pako ăn gì?');
  expect(contents().at(-1)).toMatch(/^Pako cần ăn/);
});

it('drops an answer whose user has gone', async () => {
  const turn = ask('Bí mật của mình');
  await new Promise((done) => setTimeout(done, 100));
  store.dispatch(AccountActions.logout());
  logIn(standin(), '100202');
  await turn;
  expect([contents(), gpt().state, failed.mock.calls]).toEqual([[], 'idle', []]);
});
