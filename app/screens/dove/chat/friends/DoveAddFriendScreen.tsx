import type { ScreenProps } from '@/navigation/params';
import Invitation from '@/shared/friends/Invitation';
import { useUserId } from '@/store/account/selectors';
import { thunkAddFriend } from '@/store/chat/operations';
import { contestMissionSource } from '@/store/community/contestMissionSource';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';

/** Asks somebody for their friendship. */
export default function DoveAddFriendScreen({ route }: ScreenProps<'DoveAddFriendScreen'>) {
  const { params: profile = {} } = route;
  const dispatch = useAppDispatch();
  const userId = useUserId() ?? '';
  const send = (message: string) => {
    const missionCommunityId = contestMissionSource(store.getState());
    void dispatch(thunkAddFriend({ profile, message, userId, missionCommunityId }));
  };
  return <Invitation profile={profile} onSend={send} />;
}
