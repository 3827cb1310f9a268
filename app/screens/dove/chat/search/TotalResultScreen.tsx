import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import type { Person } from '@/shared/friends/FriendRow';
import type { ChatGroup, ChatThread } from '@/store/chat/records';
import DoveSearchResultChats from './DoveSearchResultChats';
import DoveSearchResultFriend from './DoveSearchResultFriend';
import type { Found } from './findFriends';
import SearchNotice from './SearchNotice';
import type { MessageSearch } from './useFoundMessages';

interface Props {
  strangers: Person[];
  friends: Person[];
  /** How many friends were found, as far as that is known. */
  count: number | string;
  threads: Found<ChatThread>[];
  groups: Found<ChatGroup>[];
  searchText: string;
  search: MessageSearch;
}

/** Everything that was found: strangers, friends, messages. */
export default function TotalResultScreen(props: Props) {
  const { strangers, friends, count, threads, groups, searchText, search } = props;
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.list, { paddingBottom: bottom + 20 }]}
    >
      {strangers.length > 0 && (
        <>
          <SectionTitle>{`Người lạ (${strangers.length})`}</SectionTitle>
          <DoveSearchResultFriend friends={strangers} scrollable={false} />
        </>
      )}
      <SectionTitle>{`${t('Friend')} (${count})`}</SectionTitle>
      <DoveSearchResultFriend friends={friends} scrollable={false} />
      <SectionTitle>{`${t('Message')} (${threads.length + groups.length})`}</SectionTitle>
      <DoveSearchResultChats threads={threads} groups={groups} searchText={searchText} scrollable={false} />
      <SearchNotice search={search} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: 20 },
});
