import { useSame } from '@/hooks/useSame';
import { useWhileInView } from '@/hooks/useWhileInView';
import { thunkGetFriends } from '@/store/chat/operations';
import { isSentRequest } from '@/store/chat/relations';
import { useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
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
  // Who isn't among the stored friends may have become one since: nobody is asked for a friendship that there is.
  const known = useKnown(thunkGetFriends);
  const isPair = !isGroup && Boolean(thread) && !partnerMissing;
  const friend = isPair && friends.find(({ basicProfile }) => sameId(basicProfile?.id, id));
  const canAcceptFriend = isPair && requests.some(({ userId }) => sameId(userId, id));
  const friendRequestSent = Boolean(friend && isSentRequest(friend));
  // Nobody tells when a request is accepted.
  useWhileInView(() => {
    if (friendRequestSent && known.sure) known.again();
  }, [id, friendRequestSent]);
  return useSame({
    canAddFriend: isPair && known.here && !friend && !canAcceptFriend,
    canAcceptFriend,
    friendRequestSent,
    isFriend: Boolean(friend) && !canAcceptFriend && !friendRequestSent,
    partnerOnline: Boolean(friend && friend.velkorProfile?.status),
  });
}
