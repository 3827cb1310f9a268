import type { UploadFile } from '@/platform/formFile/types';
import { ChatApi } from '@/services/api/ChatApi';
import { AccountActions } from '@/store/account/AccountSlice';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { store } from '../store';
import { groupEdits } from './groupEdits';
import * as ResponseHandlers from '@/services/http/ResponseHandlers';
import { sleep } from '@/utils/sleep';
import { writeMessage } from './sending';
import { thunkGetGroupDetail, thunkGetGroups } from './operations';

const standin = withStandin();
const group = () => store.getState().chat.groups[0];

beforeEach(async () => {
  logIn(standin());
  await store.dispatch(thunkGetGroups());
});
afterEach(() => void store.dispatch(AccountActions.logout()));

it('keeps a new name through answers from before it', async () => {
  const { groupId, name } = group();
  // The list comes before the server knows the new name, the group itself after that.
  standin().order('/group/update', { delay: 150 });
  standin().order('/group/detail', { delay: 300, body: { result: 'success', group: { groupId, name } } });
  const renamed = store.dispatch(groupEdits.rename(groupId, 'Hội leo núi'));
  const detail = store.dispatch(thunkGetGroupDetail(groupId));
  await store.dispatch(thunkGetGroups());
  expect(group().name).toBe(name);
  await renamed;
  expect(group().name).toBe('Hội leo núi');
  await detail;
  expect(group().name).toBe('Hội leo núi');
});

it('keeps the picture that was chosen last, though an earlier one took longer to arrive', async () => {
  const { groupId } = group();
  const upload = jest.spyOn(ChatApi, 'chatUpload').mockImplementation(async ([file]) => {
    await sleep((file as UploadFile).name === 'slow' ? 200 : 20);
    return { result: 'success', media: [{ path: `/${(file as UploadFile).name}` }] } as never;
  });
  const choose = (name: string) =>
    store.dispatch(groupEdits.setImage(groupId, { uri: `file://${name}`, type: 'image/png', name }));
  await Promise.all(['slow', 'quick'].map(choose));
  upload.mockRestore();
  expect(group().image).toMatch(/\/quick$/);
  const sent = standin().requests.filter(({ body }) => /(slow|quick)$/.test(body?.image));
  expect(sent).toHaveLength(1);
});

it('shows the picture as it was, and says so, when the new one didn’t get through', async () => {
  const { groupId, image } = group();
  const told = jest.spyOn(ResponseHandlers, 'showError').mockImplementation(() => {});
  standin().order('/chat/upload', { body: { result: 'failed' } });
  await store.dispatch(groupEdits.setImage(groupId, { uri: 'file://new', type: 'image/png', name: 'new' }));
  await until(() => group().image === image);
  expect(told).toHaveBeenCalledTimes(1);
  told.mockRestore();
});

const member = { basicProfile: { id: '100306', fullname: 'Bạn mới' } };
const isIn = (id: string) => group().users.some(({ basicProfile }) => String(basicProfile?.id) === id);

it('takes a new member in once, whatever is loaded meanwhile', async () => {
  const { groupId, users } = group();
  const added = store.dispatch(groupEdits.add(groupId, [member]));
  expect(isIn('100306')).toBe(false);
  await store.dispatch(thunkGetGroups());
  await added;
  expect(group().users).toHaveLength(users.length + 1);
});

it('keeps a member until the server has removed them, and own words until then', async () => {
  const { groupId } = group();
  const huy = group().users.find(({ basicProfile }) => String(basicProfile?.id) === '100202')!;
  const sent = () => store.getState().websocket.dataToSend;
  // The first try never arrives, the second one's reply is lost.
  standin().order('/group/remove', { drop: true });
  standin().order('/group/remove', { loseReply: true });
  const removed = store.dispatch(groupEdits.remove(groupId, huy));
  store.dispatch(writeMessage({ groupId }, { content: 'Sinh nhật bất ngờ cho Huy' }));
  await sleep(50);
  expect([isIn('100202'), sent()]).toEqual([true, null]);
  await removed;
  // The server reads one member's id there: a list would remove nobody.
  expect(
    standin()
      .requests.filter(({ path }) => path.endsWith('/group/remove'))
      .at(-1)?.body,
  ).toEqual({ groupId, userIds: '100202' });
  expect([isIn('100202'), store.getState().chat.groupChanges]).toEqual([false, []]);
  expect(sent()).toMatchObject({ command: 'groupChat', chat: { content: 'Sinh nhật bất ngờ cho Huy' } });
});

it('keeps a member whom the server refuses to remove, and says so', async () => {
  const { groupId, users } = group();
  const told = jest.spyOn(ResponseHandlers, 'showError').mockImplementation(() => {});
  standin().order('/group/remove', { body: { result: 'failed', reason: 'Chưa được đâu' } });
  await store.dispatch(groupEdits.remove(groupId, users.at(-1)!));
  expect(group().users).toHaveLength(users.length);
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ text: 'Chưa được đâu' }));
});
