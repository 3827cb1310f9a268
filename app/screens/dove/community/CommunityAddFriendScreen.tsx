import { useRef, useState } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { isSuccess } from '@/services/http/isSuccess';
import Invitation from '@/shared/friends/Invitation';
import NamedPerson from '@/shared/friends/NamedPerson';
import { useInvite } from '@/shared/friends/useInvite';
import { isFriendTask } from '@/store/community/friendTasks';
import { thunkCompleteMission } from '@/store/community/operations';
import type { ChatProfile } from '@/store/chat/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

function AddFriend({ profile }: { profile: ChatProfile }) {
  const dispatch = useAppDispatch();
  const invite = useInvite(profile);
  const [pending] = useState(
    useAppSelector(({ community }) =>
      community.begunMissions.findLast(({ actionCode }) => isFriendTask(actionCode)),
    ),
  );

  const isCounted = useRef(false);

  const send = (message: string) => {
    // What kept the invitation may have kept the mission, too.
    invite(message, undefined, () => send(message));
    if (!pending || isCounted.current) return;
    // Together with the invitation: who closes the app now has both on their way.
    const { actionCode, missionId } = pending;
    void dispatch(thunkCompleteMission({ actionCode, missionId })).then((done) => {
      isCounted.current = thunkCompleteMission.fulfilled.match(done) && isSuccess(done.payload);
    });
  };
  return <Invitation profile={profile} onSend={send} />;
}

/** Asks somebody for their friendship, which completes the contest's mission that waits for it. */
export default function CommunityAddFriendScreen({ route }: ScreenProps<'CommunityAddFriendScreen'>) {
  return (
    <NamedPerson
      person={route.params ?? {}}
      onSearch={() => NavigatorUtil.replace('CommunitySearchFriendScreen')}
    >
      {(profile) => <AddFriend profile={profile} />}
    </NamedPerson>
  );
}
