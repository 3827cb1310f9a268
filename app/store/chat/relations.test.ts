import { relationOf } from './relations';

const friend = (id: number, confirmed = 1) =>
  ({ friendId: id, userId: id, directFriend: 1, confirmed, basicProfile: { id } }) as never;

const lists = {
  friends: [friend(1), friend(2, 0), friend(3)],
  friendRequests: [{ userId: '3' }, { userId: 4 }],
};

it.each([
  ['asked, not yet answered', { id: '2' }, 'waiting_accept_invite_friend'],
  ['has asked, also when an old record calls them a friend', { id: 3 }, 'accept_invite_friend'],
  ['a friend', { id: '1' }, 'friend'],
  ['the user by id', { id: 9 }, 'self'],
  ['the user by number in another form', { id: 10, phone: '+84912345678' }, 'self'],
  ['nobody yet', { id: 10, phone: '0912345679' }, 'none'],
])('%s', (_, person, relation) => {
  expect(relationOf(lists, { id: '9', phone: '0912345678' }, person)).toBe(relation);
});

it('takes two people without a number for two people', () => {
  for (const phone of [undefined, null, ''])
    expect(relationOf(lists, { id: 9, phone }, { id: 10, phone: phone ?? undefined })).toBe('none');
});
