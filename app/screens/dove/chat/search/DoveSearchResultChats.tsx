import type { ReactElement } from 'react';
import { FlatList, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PersonRow from '@/shared/components/chat/PersonRow';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import { useUserId } from '@/store/account/selectors';
import { kindOf } from '@/store/chat/conversations';
import { messageWords } from '@/store/chat/messageWords';
import type { ChatGroup, ChatThread } from '@/store/chat/records';
import { useAppTheme } from '@/theme/useAppTheme';
import { faceOf, keyOf } from '../home/conversationRows';
import type { Found, FoundMessage } from './findFriends';

const MOST = 99;

/** What a found message says, in one line. */
export const hitWords = (hit: FoundMessage) => messageWords[kindOf(hit)].short(hit);

/** The conversation opens at a found message, with the words marked. */
export const openHit = ({ chatId, threadId, groupId }: FoundMessage, searchText: string) =>
  NavigatorUtil.gotoDoveThreadDetailSrceen({ threadId, groupId, focusChatId: chatId, searchText });

function FoundConversation(props: { found: Found<ChatThread | ChatGroup>; searchText: string }) {
  const { found, searchText } = props;
  const { colors, icons } = useAppTheme();
  const me = useUserId();
  const { name, avatar } = faceOf(found, me);
  const [hit] = found.chats;
  const more = found.chats.length - 1;
  return (
    <PersonRow
      avatar={avatar}
      initialOf={name}
      title={name}
      action={
        more > 0 && (
          <TouchableOpacity
            accessibilityRole="button"
            hitSlop={8}
            style={styles.more}
            onPress={() =>
              NavigatorUtil.gotoDoveSearchResultChatListScreen({ chats: found.chats, searchText })
            }
          >
            <AppText kind="secondary18" style={{ color: colors.primaryShadow }}>
              {more > MOST ? `${MOST}+` : more} {t('more results')}
            </AppText>
            <Image source={icons.icArrowRight} style={[styles.arrow, { tintColor: colors.primaryShadow }]} />
          </TouchableOpacity>
        )
      }
      onPress={() => openHit(hit, searchText)}
    >
      <AppText kind={found.isUnread ? 'titleS14' : 'secondary18'} numberOfLines={1} style={styles.words}>
        {hitWords(hit)}
      </AppText>
    </PersonRow>
  );
}

interface Props {
  threads: Found<ChatThread>[];
  groups: Found<ChatGroup>[];
  searchText: string;
  scrollable?: boolean;
  /** Stands in place of an empty list that isn't known to be one. */
  notice?: ReactElement | null;
}

/** Conversations in which the words were found. */
export default function DoveSearchResultChats(props: Props) {
  const { threads, groups, searchText, scrollable = true } = props;
  const all = [...threads, ...groups];
  const row = (found: (typeof all)[number]) => <FoundConversation found={found} searchText={searchText} />;
  if (!scrollable) return all.map((found) => <View key={keyOf(found)}>{row(found)}</View>);
  return (
    <FlatList
      {...FEW_AHEAD}
      data={all}
      keyExtractor={keyOf}
      renderItem={({ item }) => row(item)}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      ListEmptyComponent={props.notice ?? <ListEmptyComponent />}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: 20, paddingVertical: 12 },
  words: { fontSize: 13, lineHeight: 18 },
  more: { flexDirection: 'row', alignItems: 'center', gap: 2, minHeight: 44 },
  arrow: { width: 16, height: 16 },
});
