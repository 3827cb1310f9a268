import { useCallback } from 'react';
import { useLogged, useMyPhoneNumber, useUserId } from '@/store/account/selectors';
import { useAppSelector } from '@/store/hooks';
import { useHeard } from '@/store/known/useKnown';
import { sameId } from '@/utils/sameId';
import { samePhone } from '@/utils/samePhone';
import type { ChatState } from './ChatSlice';
import type { ChatProfile, FriendRecord, Id } from './records';

/** How somebody stands to the user. The first that holds counts. */
export type FriendRelationState =
  /** The user has asked them. It is also the key of the text that says so. */
  | 'waiting_accept_invite_friend'
  /** They have asked the user. */
  | 'accept_invite_friend'
  | 'friend'
  | 'self'
  | 'none'
  /** The lists of friends haven't come: nobody is asked for a friendship that there is. */
  | 'unknown';

export interface Me {
  id?: Id | null;
  phone?: string | null;
}

/** A request of the user's that nobody has answered yet stands among the friends. */
export const isSentRequest = ({ directFriend, confirmed }: Partial<FriendRecord>) =>
  Number(directFriend) === 1 && !Number(confirmed);

export function relationOf(
  { friends, friendRequests }: Pick<ChatState, 'friends' | 'friendRequests'>,
  me: Me,
  { id, phone }: ChatProfile,
): FriendRelationState {
  const known = friends.filter(({ basicProfile }) => sameId(basicProfile?.id, id));
  if (known.some(isSentRequest)) return 'waiting_accept_invite_friend';
  if (friendRequests.some(({ userId }) => sameId(userId, id))) return 'accept_invite_friend';
  if (known.length) return 'friend';
  return sameId(me.id, id) || samePhone(me.phone, phone) ? 'self' : 'none';
}

const sureOf = (relation: FriendRelationState, isKnown: boolean) =>
  relation === 'none' && !isKnown ? 'unknown' : relation;

/** Gives what `relationOf` says, and the words of somebody who has asked. It changes with the lists of friends. */
export function useRelations() {
  const friends = useAppSelector(({ chat }) => chat.friends);
  const friendRequests = useAppSelector(({ chat }) => chat.friendRequests);
  const [id, phone] = [useUserId(), useMyPhoneNumber()];
  const isKnown = useHeard('chat/get-friends').here;
  const logged = useLogged();
  return useCallback(
    (person: ChatProfile = {}) => ({
      relation: sureOf(relationOf({ friends, friendRequests }, { id, phone }, person), isKnown || !logged),
      asked: friendRequests.find(({ userId }) => sameId(userId, person.id))?.requestMessage ?? '',
    }),
    [friends, friendRequests, id, phone, isKnown, logged],
  );
}
