import type { ScreenProps } from '@/navigation/params';
import Invitation from '@/shared/friends/Invitation';
import { useInvite } from '@/shared/friends/useInvite';
import { contestMissionSource } from '@/store/community/contestMissionSource';
import { store } from '@/store/store';

/** Asks somebody for their friendship. */
export default function DoveAddFriendScreen({ route }: ScreenProps<'DoveAddFriendScreen'>) {
  const { params: profile = {} } = route;
  const invite = useInvite(profile);
  const send = (message: string, again: () => void) =>
    invite(message, again, contestMissionSource(store.getState()));
  return <Invitation profile={profile} onSend={send} />;
}
