import { SectionList, StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import { newestFirst, toSections } from '@/shared/components/chat/daySections';
import PersonRow from '@/shared/components/chat/PersonRow';
import DayPage from '@/shared/components/layout/DayPage';
import { quietFoot } from '@/shared/components/lists/quietFoot';
import AppText from '@/shared/components/text/AppText';
import ScreenName from '@/shared/components/text/ScreenName';
import { useAvatar, useUserId } from '@/store/account/selectors';
import { humanizeTime } from '@/utils/humanizeTime';
import { personName } from '@/utils/personName';
import { sameId } from '@/utils/sameId';
import { hitWords, openHit } from './DoveSearchResultChats';
import type { FoundMessage } from './findFriends';

function FoundRow({ message, searchText }: { message: FoundMessage; searchText: string }) {
  const { userId, group, thread, time } = message;
  const isMine = sameId(userId, useUserId());
  const myAvatar = useAvatar();
  const sender = sameId(userId, thread?.userId1) ? thread?.user1 : thread?.user2;
  const theirs = group ? group.image : sender?.avatar;
  const name = group ? group.name : personName(sender?.nickname, sender?.fullname);
  return (
    <PersonRow
      avatar={isMine ? myAvatar : theirs}
      initialOf={name ?? undefined}
      title={name}
      beside={<AppText kind="primaryS12">{humanizeTime(time)}</AppText>}
      onPress={() => openHit(message, searchText)}
    >
      <AppText kind="secondary18" numberOfLines={1}>
        {hitWords(message)}
      </AppText>
    </PersonRow>
  );
}

/** All messages of one conversation that a search has found, by days. */
export default function DoveSearchResultChatListScreen({
  route,
}: ScreenProps<'DoveSearchResultChatListScreen'>) {
  const { chats = [], searchText = '' } = route.params ?? {};
  return (
    <DayPage>
      <ScreenName>{searchText ? `“${searchText}”` : t('Message')}</ScreenName>
      <SectionList
        sections={toSections(newestFirst(chats))}
        keyExtractor={(message, index) => String((message as FoundMessage).chatId ?? index)}
        renderItem={({ item }) => <FoundRow message={item as FoundMessage} searchText={searchText} />}
        renderSectionHeader={({ section }) => (
          <AppText accessibilityRole="header" style={styles.day}>
            {humanizeTime(section.date, 'DD/MM/YYYY')}
          </AppText>
        )}
        {...(chats.length > 0 && quietFoot)}
        stickySectionHeadersEnabled={false}
        contentContainerStyle={styles.list}
      />
    </DayPage>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 8 },
  day: { marginVertical: 10 },
});
