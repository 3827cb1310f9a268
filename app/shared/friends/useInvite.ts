import { ChatApi } from '@/services/api/ChatApi';
import { sendForSure } from '@/services/http/sendForSure';
import { useUserId } from '@/store/account/selectors';
import { thunkAddFriend } from '@/store/chat/operations';
import type { ChatProfile, FriendRecord } from '@/store/chat/records';
import { useAppDispatch } from '@/store/hooks';
import { sameId } from '@/utils/sameId';

/** Asks somebody for their friendship. If the server doesn't get it, the user reads so, wherever they are by then. */
export function useInvite(profile: ChatProfile) {
  const dispatch = useAppDispatch();
  const userId = useUserId() ?? '';
  const isThem = ({ confirmed, basicProfile }: FriendRecord) =>
    Number(confirmed) !== -1 &&
    (profile.id === undefined ? basicProfile?.phone === profile.phone : sameId(basicProfile?.id, profile.id));

  return function invite(
    message: string,
    missionCommunityId?: string | null,
    again = () => invite(message, missionCommunityId),
  ) {
    void sendForSure({
      key: `invite/${profile.id ?? profile.phone}`,
      wish: message,
      spends: false,
      send: () => dispatch(thunkAddFriend({ profile, message, userId, missionCommunityId })).unwrap(),
      ask: ChatApi.getFriends,
      isDone: ({ friends }) => Array.isArray(friends) && friends.some(isThem),
      again,
      what: 'gửi lời mời kết bạn',
    });
  };
}
