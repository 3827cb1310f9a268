import { ChatApi } from '@/services/api/ChatApi';
import { sendForSure } from '@/services/http/sendForSure';
import { useUserId } from '@/store/account/selectors';
import { thunkAddFriend } from '@/store/chat/operations';
import type { ChatProfile, FriendRecord } from '@/store/chat/records';
import { useAppDispatch } from '@/store/hooks';
import { sameId } from '@/utils/sameId';

/** Invitations on their way, by whom they are for: who presses again, also on another visit, hears how this one ends. */
const underWay = new Map<string, Promise<boolean>>();

/** Asks somebody for their friendship. Says whether the server has the request; if not, the user has read why. */
export function useInvite(profile: ChatProfile) {
  const dispatch = useAppDispatch();
  const userId = useUserId() ?? '';
  const isThem = ({ confirmed, basicProfile }: FriendRecord) =>
    Number(confirmed) !== -1 &&
    (profile.id === undefined ? basicProfile?.phone === profile.phone : sameId(basicProfile?.id, profile.id));

  const key = `invite/${profile.id ?? profile.phone}`;
  const send = async (message: string, again: () => void, missionCommunityId?: string | null) => {
    const outcome = await sendForSure({
      key,
      wish: message,
      spends: true,
      send: () => dispatch(thunkAddFriend({ profile, message, userId, missionCommunityId })).unwrap(),
      ask: ChatApi.getFriends,
      isDone: ({ friends }) => Array.isArray(friends) && friends.some(isThem),
      again,
      what: 'gửi lời mời kết bạn',
    });
    // A second tap right after the answer is busy; other words may have arrived before.
    return outcome.is !== 'refused' && outcome.is !== 'lost';
  };
  return (...given: Parameters<typeof send>) => {
    const sent = underWay.get(key) ?? send(...given).finally(() => underWay.delete(key));
    underWay.set(key, sent);
    return sent;
  };
}
