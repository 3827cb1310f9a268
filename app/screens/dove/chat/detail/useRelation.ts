import { useAppSelector } from '@/store/hooks';
import { sameId } from '@/utils/sameId';
import type { ConversationInfo } from './useConversation';

export interface Relation {
  canAddFriend: boolean;
  canAcceptFriend: boolean;
  friendRequestSent: boolean;
  isFriend: boolean;
  partnerOnline: boolean;
}

/** How the user stands to the other one. Nobody is anybody's friend in a group. */
export function useRelation({ isGroup, thread, partners, partnerMissing }: ConversationInfo): Relation {
  const friends = useAppSelector(({ chat }) => chat.friends);
  const requests = useAppSelector(({ chat }) => chat.friendRequests);
  const id = partners[0]?.id;
  const isPair = !isGroup && Boolean(thread) && !partnerMissing;
  const friend = friends.find(({ basicProfile }) => sameId(basicProfile?.id, id));
  const canAcceptFriend = isPair && requests.some(({ userId }) => sameId(userId, id));
  const friendRequestSent = isPair && Number(friend?.directFriend) === 1 && !Number(friend?.confirmed);
  return {
    canAddFriend: isPair && !friend && !canAcceptFriend,
    canAcceptFriend,
    friendRequestSent,
    isFriend: isPair && Boolean(friend) && !canAcceptFriend && !friendRequestSent,
    partnerOnline: isPair && Boolean(friend?.velkorProfile?.status),
  };
}
