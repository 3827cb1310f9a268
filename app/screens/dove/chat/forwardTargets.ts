import { t } from '@/i18n/i18n';
import type { ChatState } from '@/store/chat/ChatSlice';
import type { ChatProfile, GroupMember, Id } from '@/store/chat/records';
import { sameId } from '@/utils/sameId';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';

export type ForwardTarget =
  | { type: 'Friend'; infos: ChatProfile }
  | { type: 'Group'; infos: { id: Id; name: string; users: GroupMember[] } };

/** Before a group's name, wherever people and groups stand in one list. */
export const groupPrefix = () => `${t('Group')}: `;

/** Groups first, then the partners of conversations, then the other friends who use the app. */
export function forwardTargets(
  { groups, threads, friends }: Pick<ChatState, 'groups' | 'threads' | 'friends'>,
  me: Id | null | undefined,
): ForwardTarget[] {
  const targets: ForwardTarget[] = groups.map(({ groupId, name, users }) => ({
    type: 'Group',
    infos: { id: groupId, name: groupPrefix() + (name ?? ''), users },
  }));
  const people: ChatProfile[] = threads
    .filter(({ threadId, userId2, isTemp }) => threadId && !isTemp && !sameId(userId2, me))
    .flatMap(({ user2 }) => (user2?.id === undefined ? [] : [user2]));
  for (const { installedApp, basicProfile } of friends) {
    if (Number(installedApp) !== 1 || !basicProfile) continue;
    if (!people.some(({ id }) => sameId(id, basicProfile.id))) people.push(basicProfile);
  }
  return [...targets, ...people.map((infos) => ({ type: 'Friend' as const, infos }))];
}

/** Whether typed words, or a number in any of its forms, find a target. */
export function matchesTarget({ type, infos }: ForwardTarget, words: string) {
  if (type === 'Group') {
    const texts = infos.users.flatMap(({ basicProfile }) => [basicProfile?.phone, basicProfile?.fullname]);
    return [infos.name, ...texts].some((text) => text?.includes(words));
  }
  const wanted = trimPhoneNumber(words);
  return [infos.phone, infos.fullname].some((text) => text?.includes(wanted));
}
