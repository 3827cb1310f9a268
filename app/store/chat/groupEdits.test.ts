import { AccountActions } from '@/store/account/AccountSlice';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { store } from '../store';
import { groupEdits } from './groupEdits';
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

it('shows a new member once, whatever is loaded meanwhile', async () => {
  const { groupId, users } = group();
  const member = { basicProfile: { id: '100306', fullname: 'Bạn mới' } };
  const added = store.dispatch(groupEdits.add(groupId, [member], ['100306']));
  await store.dispatch(thunkGetGroups());
  await added;
  expect(group().users).toHaveLength(users.length + 1);
});
