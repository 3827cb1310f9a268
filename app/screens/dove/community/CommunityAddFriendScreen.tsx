import { useState } from 'react';
import type { ScreenProps } from '@/navigation/params';
import Invitation from '@/shared/friends/Invitation';
import { useUserId } from '@/store/account/selectors';
import { thunkAddFriend } from '@/store/chat/operations';
import { isFriendTask } from '@/store/community/friendTasks';
import { thunkCompleteMission } from '@/store/community/operations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Asks somebody for their friendship, which completes the contest's mission that waits for it. */
export default function CommunityAddFriendScreen({ route }: ScreenProps<'CommunityAddFriendScreen'>) {
  const { params: profile = {} } = route;
  const dispatch = useAppDispatch();
  const userId = useUserId() ?? '';
  const [pending] = useState(useAppSelector(({ community }) => community.pendingCompleteMission));

  const send = (message: string) => {
    void dispatch(thunkAddFriend({ profile, message, userId }));
    if (!pending || !isFriendTask(pending.actionCode)) return;
    const { actionCode, missionId } = pending;
    void dispatch(thunkCompleteMission({ actionCode, missionId }));
  };
  return <Invitation profile={profile} onSend={send} />;
}
