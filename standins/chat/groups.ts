import { card } from '../data/pictures';
import { everybody, profileOfPerson } from '../data/people';
import { failed, success, textOf, type Handler, type Routes } from '../http';
import { forUsers, sameNumber } from '../sessions';
import type { World } from '../world';
import { holds } from './chat';
import { chatsOf, lastOf, signed, type Group } from './conversations';

const describe = (world: World, group: Group) => ({
  groupId: group.groupId,
  name: group.name,
  image: group.image,
  users: group.members.map((member) => {
    const basicProfile = profileOfPerson(world, member.userId);
    return {
      ...member,
      basicProfile: basicProfile && { ...basicProfile, status: 1 },
      velkorProfile: basicProfile?.velkorProfile,
    };
  }),
  ...lastOf(group),
});

const isIn = ({ members }: Group, userId: string) => members.some((one) => one.userId === userId);
const listOf = (value: unknown) => [value ?? []].flat().map(textOf).filter(Boolean);

/** An endpoint about one group that only answers its members. */
const inGroup = (
  answer: (group: Group, request: Parameters<Handler>[0], world: World, userId: string) => unknown,
) =>
  forUsers((userId, request, world) => {
    const id = request.params.id ?? textOf(request.body?.groupId);
    const group = chatsOf(world).groups.find(({ groupId }) => String(groupId) === id);
    return group && isIn(group, userId)
      ? answer(group, request, world, userId)
      : failed('Bạn không ở trong nhóm này');
  });

const isAdmin = ({ members }: Group, userId: string) =>
  members.some((one) => one.userId === userId && one.role === 'ADMIN');

function leave(world: World, group: Group, userId: string) {
  group.members = group.members.filter((one) => one.userId !== userId);
  const { groups } = chatsOf(world);
  if (!group.members.length) groups.splice(groups.indexOf(group), 1);
  // A group always has somebody who may change it.
  else if (!group.members.some(({ role }) => role === 'ADMIN')) group.members[0].role = 'ADMIN';
}

export const routes: Routes = {
  'GET /api/v1/group/my': forUsers((userId, _, world) =>
    success({
      groups: chatsOf(world)
        .groups.filter((one) => isIn(one, userId))
        .map((one) => describe(world, one)),
    }),
  ),
  'GET /api/v1/group/detail/:id': inGroup((group, _, world) =>
    success({ group: { ...describe(world, group), chats: group.chats.map(signed(world)) } }),
  ),
  'GET /api/v1/group/search': forUsers((userId, { query }, world) =>
    success({
      chats: chatsOf(world)
        .groups.filter((one) => isIn(one, userId))
        .flatMap((group) =>
          group.chats
            .filter(({ type, content }) => type === 'text' && holds(content, query.get('q')))
            .map((chat) => ({
              ...signed(world)(chat),
              group: { groupId: group.groupId, name: group.name, image: group.image },
            })),
        ),
    }),
  ),
  'POST /api/v1/group/create': forUsers((userId, { body }, world) => {
    const others = listOf(body?.users).filter((id) => id !== userId && profileOfPerson(world, id));
    if (!others.length) return failed('Nhóm cần ít nhất một người bạn');
    const { groups } = chatsOf(world);
    const group: Group = {
      groupId: 1 + Math.max(40, ...groups.map(({ groupId }) => groupId)),
      name: textOf(body?.name) || 'Nhóm mới',
      image: textOf(body?.image) || card('💬', '#DDE6FF'),
      members: [{ userId, role: 'ADMIN' }, ...others.map((id) => ({ userId: id, role: 'MEMBER' as const }))],
      chats: [],
    };
    groups.push(group);
    return success({ group: describe(world, group) });
  }),
  'POST /api/v1/group/add': inGroup((group, { body }, world) => {
    const phones = listOf(body?.phones);
    const ids = listOf(body?.userIds);
    const added = everybody(world).filter(
      ({ id, phone }) =>
        !isIn(group, id) && (ids.includes(id) || phones.some((one) => phone && sameNumber(phone, one))),
    );
    group.members.push(...added.map(({ id }) => ({ userId: id, role: 'MEMBER' as const })));
    return success({ addedUsers: added });
  }),
  'POST /api/v1/group/remove': inGroup((group, { body }, world, userId) => {
    if (!isAdmin(group, userId)) return failed('Chỉ trưởng nhóm mới có thể mời bạn khác rời nhóm');
    // One member's id, whatever the field is called: a list names nobody.
    const id = Array.isArray(body?.userIds) ? '' : textOf(body?.userIds);
    if (!isIn(group, id)) return failed('Bạn này không còn ở trong nhóm');
    leave(world, group, id);
    return success();
  }),
  'POST /api/v1/group/leave': inGroup((group, _, world, userId) => {
    leave(world, group, userId);
    return success();
  }),
  'POST /api/v1/group/delete': forUsers((userId, { body }, world) => {
    const ids = listOf(body?.groups);
    const chats = chatsOf(world);
    const mine = chats.groups.filter((one) => ids.includes(String(one.groupId)) && isAdmin(one, userId));
    chats.groups = chats.groups.filter((one) => !mine.includes(one));
    return mine.length ? success() : failed('Chỉ trưởng nhóm mới có thể xoá nhóm');
  }),
  'POST /api/v1/group/update': inGroup((group, { body }) => {
    if (body?.name) group.name = textOf(body.name);
    if (body?.image) group.image = textOf(body.image);
    return success();
  }),
  'POST /api/v1/group/setNickname': inGroup((group, { body }) => {
    const member = group.members.find((one) => one.userId === textOf(body?.targetId));
    if (!member) return failed('Bạn này không còn ở trong nhóm');
    member.nickname = textOf(body?.nickname);
    return success();
  }),
};
