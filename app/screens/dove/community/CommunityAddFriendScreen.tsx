import { useState } from 'react';
import type { ScreenProps } from '@/navigation/params';
import Invitation from '@/shared/friends/Invitation';
import { useInvite } from '@/shared/friends/useInvite';
import { isFriendTask } from '@/store/community/friendTasks';
import { thunkCompleteMission } from '@/store/community/operations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Asks somebody for their friendship, which completes the contest's mission that waits for it. */
export default function CommunityAddFriendScreen({ route }: ScreenProps<'CommunityAddFriendScreen'>) {
  const { params: profile = {} } = route;
  const dispatch = useAppDispatch();
  const invite = useInvite(profile);
  const [pending] = useState(
    useAppSelector(({ community }) =>
      community.begunMissions.findLast(({ actionCode }) => isFriendTask(actionCode)),
    ),
  );

  const send = async (message: string, again: () => void) => {
    const isSent = await invite(message, again);
    if (isSent && pending) {
      const { actionCode, missionId } = pending;
      void dispatch(thunkCompleteMission({ actionCode, missionId }));
    }
    return isSent;
  };
  return <Invitation profile={profile} onSend={send} />;
}
