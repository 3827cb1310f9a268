import { useDeferredValue, useMemo, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { t } from '@/i18n/i18n';
import TabBar from '@/shared/components/lists/TabBar';
import { thunkGetFriends } from '@/store/chat/operations';
import { useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { UNKNOWN } from '@/utils/balanceText';
import DoveSearchResultChats from './DoveSearchResultChats';
import DoveSearchResultFriend from './DoveSearchResultFriend';
import { findFriends, toConversations } from './findFriends';
import SearchNotice from './SearchNotice';
import TotalResultScreen from './TotalResultScreen';
import { useFoundMessages } from './useFoundMessages';
import { useStrangers } from './useStrangers';

interface Props {
  searchText: string;
  style?: StyleProp<ViewStyle>;
}

/** What the typed words find among messages, friends and everybody else. The chosen tab outlasts the words. */
export default function DoveSearchChatsComponent({ searchText, style }: Props) {
  const records = useAppSelector(({ chat }) => chat.friends);
  const [tab, setTab] = useState(0);
  const search = useFoundMessages(searchText);
  const strangers = useStrangers(searchText);
  // One letter may find hundreds: they wait until the field has shown it.
  const settled = useDeferredValue(searchText);
  const friends = useMemo(() => findFriends(records, settled), [records, settled]);
  const isKnown = useKnown(thunkGetFriends).here || records.length > 0;
  const count = isKnown ? friends.length : UNKNOWN;
  const { threads, groups } = useMemo(() => toConversations(search.messages), [search.messages]);
  const found = { threads, groups, searchText };
  return (
    <View style={style}>
      {searchText !== '' && (
        <TabBar
          initialIndex={tab}
          onTabChange={setTab}
          sceneSwipeEnabled={false}
          style={styles.tabs}
          tabBarStyle={styles.row}
          routes={[
            {
              key: 'all',
              title: t('All'),
              render: (
                <TotalResultScreen
                  {...found}
                  strangers={strangers}
                  friends={friends}
                  count={count}
                  search={search}
                />
              ),
            },
            {
              key: 'friend',
              title: `${t('Friends')} (${count})`,
              render: <DoveSearchResultFriend friends={friends} />,
            },
            {
              key: 'chat',
              title: `${t('Message')} (${threads.length + groups.length})`,
              render: (
                <DoveSearchResultChats
                  {...found}
                  notice={search.state === 'still' ? null : <SearchNotice search={search} />}
                />
              ),
            },
          ]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1, height: 'auto' },
  row: { marginTop: 8 },
});
