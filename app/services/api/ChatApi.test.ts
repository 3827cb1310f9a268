import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { chatGPTAction } from './chatGPTAction';
import { ChatApi } from './ChatApi';

const standin = withStandin();
const last = () => standin().requests.at(-1)!;

beforeEach(() => {
  standin().requests.length = 0;
  logIn(standin());
});
afterEach(() => void store.dispatch(AccountActions.logout()));

it('leaves out what a search of people lacks, and answers a repeated one itself', async () => {
  const found = await ChatApi.searchFriends('0795111204');
  expect(found.users).toMatchObject([{ fullname: 'Lê Thu Lan' }]);
  expect(Object.fromEntries(last().query)).toEqual({ phone: '0795111204' });
  await ChatApi.searchFriends('0795111204');
  expect(standin().requests).toHaveLength(1);
});

it('uploads each file in a part named "files" and finds it again', async () => {
  const photo = (name: string) => ({ uri: 'data:text/plain,x', type: 'text/plain', name });
  const { media } = await ChatApi.chatUpload([photo('a.txt'), photo('b.txt')]);
  expect(Object.keys(last().body.files)).toEqual(['files', 'files1']);
  expect(media).toHaveLength(2);
  expect(await ChatApi.chatUpload([{ ...photo('c.txt'), uri: 'gone:x' }])).toMatchObject({ status: 'error' });
});

async function listen(prompt: string) {
  const reader = await chatGPTAction(prompt);
  if ('result' in reader) return null;
  const pieces: string[] = [];
  for (let next = await reader.read(); !next.done; next = await reader.read()) pieces.push(next.value!);
  return pieces;
}

it('hears the assistant piece by piece, and the history knows the question at once', async () => {
  const before = await ChatApi.getChatGPTHistory();
  const pieces = await listen('Gói nào rẻ?');
  expect(pieces!.length).toBeGreaterThan(1);
  expect(pieces!.join('')).toContain('Velkor Vibe');
  expect(standin().requests.find(({ path }) => path.endsWith('/prompt'))).toMatchObject({
    headers: { type: 'VELKOR', userid: '100201', dev: 'true' },
    body: { prompt: 'Gói nào rẻ?', mode: 'streaming' },
  });
  const { chats } = await ChatApi.getChatGPTHistory();
  expect(chats).toHaveLength(before.chats!.length + 1);

  standin().order('/gpt/prompt', { drop: true });
  expect(await listen('Alo?')).toBeNull();
});

it('asks for a visitor without any secret', async () => {
  store.dispatch(AccountActions.logout());
  await ChatApi.getChatGPTHistory();
  await listen('Alo?');
  expect(standin().requests.map(({ headers }) => headers.apisecret)).toEqual([undefined, undefined]);
});
