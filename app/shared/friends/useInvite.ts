import { ChatApi } from '@/services/api/ChatApi';
import { sendForSure } from '@/services/http/sendForSure';
import { useUserId } from '@/store/account/selectors';
import { thunkAddFriend } from '@/store/chat/operations';
import type { ChatProfile, FriendRecord } from '@/store/chat/records';
import { useAppDispatch } from '@/store/hooks';
import { sameId } from '@/utils/sameId';

/** Asks somebody for their friendship. Says whether the server has the request; if not, the user has read why. */
export function useInvite(profile: ChatProfile) {
  const dispatch = useAppDispatch();
  const userId = useUserId() ?? '';
  const isThem = ({ confirmed, basicProfile }: FriendRecord) =>
    Number(confirmed) !== -1 &&
    (profile.id === undefined ? basicProfile?.phone === profile.phone : sameId(basicProfile?.id, profile.id));

  return async (message: string, again: () => void, missionCommunityId?: string | null) => {
    const outcome = await sendForSure({
      key: `invite/${profile.id ?? profile.phone}`,
      wish: message,
      spends: true,
      send: () => dispatch(thunkAddFriend({ profile, message, userId, missionCommunityId })).unwrap(),
      ask: ChatApi.getFriends,
      isDone: ({ friends }) => Array.isArray(friends) && friends.some(isThem),
      again,
      what: 'gửi lời mời kết bạn',
    });
    return outcome.is === 'done';
  };
}
