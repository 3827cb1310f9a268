import dayjs from 'dayjs';
import { now } from '../clock';
import { everybody, people, profileOfPerson } from '../data/people';
import { failed, success, textOf, type Routes } from '../http';
import { forUsers, personal, sameNumber } from '../sessions';
import type { World } from '../world';

declare module '../world' {
  interface World {
    friendships?: Friendship[];
  }
}

/** Who asked whom, and whether the other side has agreed. */
export interface Friendship {
  friendId: number;
  from: string;
  to: string;
  confirmed: 0 | 1;
  message: string;
  time: string;
}

const [ANH, HUY] = ['100201', '100202'];

/** Minh Anh knows most people; one has asked her, and she has asked one. */
const seed = (): Friendship[] => {
  const time = dayjs(now()).subtract(40, 'day').toISOString();
  const known = [HUY, ...people.slice(0, 6).map(({ id }) => id)];
  const friend = (friendId: number, from: string, to: string, confirmed: 0 | 1, message = '') => ({
    friendId,
    from,
    to,
    confirmed,
    message,
    time,
  });
  return [
    ...known.map((id, i) => friend(901 + i, ANH, id, 1)),
    friend(921, HUY, people[0].id, 1),
    friend(922, people[6].id, ANH, 0, 'Chào bạn, mình là Hải học chung lớp tiếng Anh nè'),
    friend(923, people[8].id, ANH, 0, 'Kết bạn để cùng nuôi pet nha!'),
    friend(924, ANH, people[7].id, 0, 'Mình là Minh Anh nè'),
  ];
};

export const friendshipsOf = (world: World): Friendship[] => (world.friendships ??= seed());

export const between = (world: World, a: string, b: string) =>
  friendshipsOf(world).find(({ from, to }) => (from === a && to === b) || (from === b && to === a));

export const areFriends = (world: World, a: string, b: string) => between(world, a, b)?.confirmed === 1;

export const makeFriendship = (world: World, from: string, to: string, confirmed: 0 | 1, message = '') => {
  const all = friendshipsOf(world);
  const friendId = 1 + Math.max(900, ...all.map((one) => one.friendId));
  all.push({ friendId, from, to, confirmed, message, time: new Date(now()).toISOString() });
};

export const remove = (world: World, one: Friendship) => {
  const all = friendshipsOf(world);
  all.splice(all.indexOf(one), 1);
};

export const routes: Routes = {
  'GET /api/v1/friend/my': forUsers((userId, _, world) => {
    const mine = friendshipsOf(world).filter(({ from, to }) => from === userId || to === userId);
    return success({
      friends: mine
        .filter(({ confirmed, from }) => confirmed || from === userId)
        .map(({ friendId, from, to, confirmed, message, time }) => {
          const other = from === userId ? to : from;
          const basicProfile = profileOfPerson(world, other);
          return {
            friendId,
            userId: other,
            name: basicProfile?.fullname,
            phone: basicProfile?.phone,
            directFriend: 1,
            confirmed,
            requestMessage: message,
            updatedTime: time,
            installedApp: 1,
            basicProfile,
            velkorProfile: basicProfile?.velkorProfile,
          };
        }),
      friendRequests: mine
        .filter(({ confirmed, to }) => !confirmed && to === userId)
        .map(({ from, message }) => ({
          userId: from,
          requestMessage: message,
          detail: profileOfPerson(world, from),
        })),
    });
  }),

  'GET /api/v1/friend/search': forUsers((userId, { query }, world) => {
    const [phone, username] = [textOf(query.get('phone')), textOf(query.get('username')).toLowerCase()];
    const found = everybody(world).filter(
      (one) =>
        // One's own number finds oneself.
        (phone && one.phone && sameNumber(one.phone, phone)) ||
        (one.id !== userId && username && one.username.toLowerCase().includes(username)),
    );
    return success({ users: found });
  }),

  // Whoever stands in the phone's contacts and has the app is a friend.
  'POST /api/v1/friend/upload': forUsers((userId, { body }, world) => {
    const numbers = ((body?.contacts ?? []) as { phone?: string }[]).map(({ phone }) => textOf(phone));
    for (const { id, phone } of everybody(world)) {
      const isListed = phone && numbers.some((number) => number.length > 8 && sameNumber(phone, number));
      if (id === userId || !isListed || between(world, userId, id)) continue;
      makeFriendship(world, userId, id, 1);
    }
    return success();
  }),

  'POST /api/v1/friend/add': forUsers((userId, { body }, world) => {
    const { phone, username, message } = body ?? {};
    const other = everybody(world).find(
      (one) =>
        (phone && one.phone && sameNumber(one.phone, phone)) || (username && one.username === username),
    );
    if (!other || other.id === userId) return failed('Bạn này chưa dùng ứng dụng Velkor');
    const known = between(world, userId, other.id);
    if (known?.confirmed) return failed('Hai bạn đã là bạn bè rồi');
    // They asked first: asking back is agreeing.
    if (known?.to === userId) known.confirmed = 1;
    if (known) return success();
    makeFriendship(world, userId, other.id, 0, textOf(message));
    return success();
  }),
  'POST /api/v1/friend/accept': forUsers((userId, { body }, world) => {
    const asked = between(world, userId, textOf(body?.userId));
    if (!asked || asked.to !== userId) return failed('Lời mời này không còn nữa');
    asked.confirmed = 1;
    return success();
  }),
  'POST /api/v1/friend/reject': forUsers((userId, { body }, world) => {
    const asked = between(world, userId, textOf(body?.userId));
    if (!asked || asked.confirmed || asked.to !== userId) return failed('Lời mời này không còn nữa');
    remove(world, asked);
    return success();
  }),
  'POST /api/v1/friend/unfriend': forUsers((userId, { body }, world) => {
    const known = friendshipsOf(world).find(({ friendId }) => String(friendId) === textOf(body?.friendId));
    if (!known || ![known.from, known.to].includes(userId)) return failed('Hai bạn không còn là bạn bè');
    remove(world, known);
    return success();
  }),

  'POST /api/v1/user/update': personal((person, { body }) => {
    person.nickname = textOf(body?.nickname) || person.nickname;
    return success();
  }),

  // Calls that have been: whoever called whom, and how it ended.
  'GET /api/v1/call': forUsers((userId) =>
    success({
      calls: [
        { callId: 71, userId: HUY, toId: userId, type: 'VOICE', status: 'DONE', duration: 184, daysAgo: 1 },
        {
          callId: 70,
          userId: '100302',
          toId: userId,
          type: 'VIDEO',
          status: 'FAILED',
          duration: 0,
          daysAgo: 3,
        },
      ].map(({ daysAgo, ...call }) => ({
        ...call,
        time: dayjs(now()).subtract(daysAgo, 'day').format('YYYY-MM-DD HH:mm:ss'),
      })),
    }),
  ),
};
