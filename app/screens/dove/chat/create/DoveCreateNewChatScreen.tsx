import { useState } from 'react';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import FriendRow from '@/shared/friends/FriendRow';
import { openConversationWithUser } from '@/shared/friends/openConversationWithUser';
import { useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import LeadRow from '../parts/LeadRow';
import FriendPicker from './FriendPicker';
import { matchesFriend } from './matchesFriend';

/** Whom to talk to: one friend, or several in a new group. */
export default function DoveCreateNewChatScreen() {
  const { icons } = useAppTheme();
  const friends = useAppSelector(({ chat }) => chat.friends);
  const [text, setText] = useState('');
  return (
    <DoveBackground>
      <DoveHeader headerText={t('New chat')} backgroundColor="transparent" />
      <FriendPicker
        text={text}
        onChangeText={setText}
        above={
          <LeadRow
            icon={icons.icAddMember}
            title={t('Create new group')}
            onPress={() => NavigatorUtil.navigate('DoveCreateNewGroup', { type: 1 })}
          />
        }
        friends={friends.filter(
          ({ basicProfile, name, phone }) => basicProfile && matchesFriend(text, name, phone),
        )}
        row={(friend) => (
          <FriendRow
            friend={friend}
            onPress={friend.velkorProfile && (() => openConversationWithUser(friend.basicProfile ?? {}))}
          />
        )}
      />
    </DoveBackground>
  );
}
