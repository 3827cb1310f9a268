import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import Invitation from '@/shared/friends/Invitation';
import NamedPerson from '@/shared/friends/NamedPerson';
import { useInvite } from '@/shared/friends/useInvite';
import { contestMissionSource } from '@/store/community/contestMissionSource';
import type { ChatProfile } from '@/store/chat/records';
import { store } from '@/store/store';

function AddFriend({ profile }: { profile: ChatProfile }) {
  const invite = useInvite(profile);
  const send = (message: string) => invite(message, contestMissionSource(store.getState()));
  return <Invitation profile={profile} onSend={send} />;
}

/** Asks somebody for their friendship. */
export default function DoveAddFriendScreen({ route }: ScreenProps<'DoveAddFriendScreen'>) {
  return (
    <NamedPerson person={route.params ?? {}} onSearch={() => NavigatorUtil.replace('DoveSearchFriendScreen')}>
      {(profile) => <AddFriend profile={profile} />}
    </NamedPerson>
  );
}
