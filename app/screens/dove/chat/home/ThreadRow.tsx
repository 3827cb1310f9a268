import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimeAgo } from '@/hooks/useTimeAgo';
import { t } from '@/i18n/i18n';
import PersonRow from '@/shared/components/chat/PersonRow';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import AppText from '@/shared/components/text/AppText';
import { useUserId } from '@/store/account/selectors';
import { ChatActions } from '@/store/chat/actions';
import { groupEdits } from '@/store/chat/groupEdits';
import { thunkDeleteThread } from '@/store/chat/operations';
import type { ChatGroup } from '@/store/chat/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Colors } from '@/theme/Colors';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import { endsUnsent, faceOf, isGroup, isMissedCall, lastWords, type Entry } from './conversationRows';
import { groupPrefix } from '../forwardTargets';
import SwipeRow from './SwipeRow';

/** The row is seen to close before its conversation goes. */
const CLOSING = 150;

/** How a conversation ends, which depends on what it is and whose. */
function useEnding(entry: Entry) {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const me = useUserId();
  if (!isGroup(entry)) {
    return {
      icon: icons.icTrash,
      title: 'Xoá hội thoại',
      question: 'Bạn có chắc muốn xoá đoạn hội thoại không?',
      answer: 'Xoá',
      // What nobody has been told of yet exists on this phone only.
      run: () =>
        void dispatch(
          entry.isTemp ? ChatActions.removeThread(entry.threadId) : thunkDeleteThread(entry.threadId),
        ),
    };
  }
  const { groupId, users }: ChatGroup = entry;
  const isAdmin = users.find(({ basicProfile }) => sameId(basicProfile?.id, me))?.role === 'ADMIN';
  return isAdmin
    ? {
        icon: icons.icLeftGroup,
        title: 'Xoá nhóm',
        question: 'Bạn có chắc muốn xoá nhóm không?',
        answer: 'Xoá nhóm',
        run: () => void dispatch(groupEdits.end(groupId, 'delete')),
      }
    : {
        icon: icons.icLeftGroup,
        title: 'Rời nhóm',
        question: 'Bạn có chắc muốn rời nhóm không?',
        answer: 'Rời nhóm',
        run: () => void dispatch(groupEdits.end(groupId, 'leave')),
      };
}

/** The user has ended it, and the server hasn't said so yet. */
const ENDING = { leave: 'Đang rời nhóm...', delete: 'Đang xoá nhóm...', add: null, remove: null };
const useEndingWords = (entry: Entry) =>
  useAppSelector(({ chat }) => {
    if (!isGroup(entry)) return null;
    const own = chat.groupChanges.filter((one) => sameId(one.groupId, entry.groupId));
    return own.map(({ kind }) => ENDING[kind]).find(Boolean);
  });

interface Props {
  entry: Entry;
  online: boolean;
  onPress: (entry: Entry) => void;
}

/** One conversation: who it is with and what was said last. It moves aside for its end. */
function ThreadRow({ entry, online, onPress }: Props) {
  const { colors } = useAppTheme();
  const me = useUserId();
  const { icon, title, question, answer, run } = useEnding(entry);
  const { name, avatar } = faceOf(entry, me);
  const isUnread = Boolean(entry.isUnread);
  const endingWords = useEndingWords(entry);
  const isUnsent = endsUnsent(entry, me);
  const isBad = !endingWords && (isUnsent || isMissedCall(entry));
  const lastTime = useTimeAgo(entry.lastTime);
  const strength = isUnread ? ('titleS14' as const) : ('secondary18' as const);

  const ask = (close: () => void) =>
    showDoveConfirmDialog({
      title: 'Xác nhận',
      message: question,
      options: [
        {
          title: answer,
          type: 'default',
          onPress: () => {
            close();
            setTimeout(run, CLOSING);
          },
        },
        { title: t('Cancel'), type: 'cancel' },
      ],
    });

  return (
    <SwipeRow icon={icon} title={title} onPress={ask}>
      <PersonRow
        avatar={avatar}
        initialOf={name}
        kind={isGroup(entry) ? groupPrefix() : undefined}
        title={name}
        online={online}
        lit={isUnread}
        beside={
          <AppText kind={strength} style={[styles.time, isUnread && styles.news]}>
            {lastTime}
          </AppText>
        }
        onPress={() => onPress(entry)}
      >
        <View style={styles.last}>
          <AppText
            kind={strength}
            numberOfLines={1}
            style={[styles.words, isBad && { color: colors.error01 }]}
          >
            {endingWords ?? (isUnsent ? t('not_sent') : lastWords(entry))}
          </AppText>
          {isUnread && <View accessibilityLabel="Chưa đọc" style={styles.dot} />}
        </View>
      </PersonRow>
    </SwipeRow>
  );
}

export default memo(ThreadRow);

const styles = StyleSheet.create({
  last: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0, fontSize: 13, lineHeight: 18 },
  time: { fontSize: 12, lineHeight: 18 },
  // The mark's colour, dark enough for words.
  news: { color: '#0062CC' },
  dot: { width: 10, height: 10, borderRadius: 5, marginRight: 2, backgroundColor: Colors.azure },
});
