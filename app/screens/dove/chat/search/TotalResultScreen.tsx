import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import type { Person } from '@/shared/friends/FriendRow';
import type { ChatGroup, ChatThread } from '@/store/chat/records';
import { useAppTheme } from '@/theme/useAppTheme';
import DoveSearchResultChats from './DoveSearchResultChats';
import DoveSearchResultFriend from './DoveSearchResultFriend';
import type { Found } from './findFriends';
import type { MessageSearch } from './useFoundMessages';

interface Props {
  strangers: Person[];
  friends: Person[];
  threads: Found<ChatThread>[];
  groups: Found<ChatGroup>[];
  searchText: string;
  search: MessageSearch;
}

/** Everything that was found: strangers, friends, messages. */
export default function TotalResultScreen(props: Props) {
  const { strangers, friends, threads, groups, searchText, search } = props;
  const { colors } = useAppTheme();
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
      <SectionTitle>{`${t('Friend')} (${friends.length})`}</SectionTitle>
      <DoveSearchResultFriend friends={friends} scrollable={false} />
      <SectionTitle
        end={
          search.state === 'asking' && (
            <ActivityIndicator accessibilityLabel="Đang tìm tin nhắn" size="small" color={colors.primary} />
          )
        }
      >
        {`${t('Message')} (${threads.length + groups.length})`}
      </SectionTitle>
      <DoveSearchResultChats threads={threads} groups={groups} searchText={searchText} scrollable={false} />
      {search.state === 'failed' && (
        <View style={styles.failed}>
          <AppText color="secondaryText" center>
            {'Chưa tìm được tin nhắn.\nBạn kiểm tra mạng rồi thử lại nhé.'}
          </AppText>
          <DoveNegativeButton title="Thử lại" width={160} onPress={search.again} />
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 20 },
  failed: { alignItems: 'center', gap: 14, paddingVertical: 12 },
});
