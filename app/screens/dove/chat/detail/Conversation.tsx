import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInView } from '@/hooks/useInView';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import ChatRow from '@/shared/components/chat/ChatRow';
import Composer, { type ComposerRef } from '@/shared/components/chat/Composer';
import { newestFirst } from '@/shared/components/chat/daySections';
import DayList, { type DayListRef } from '@/shared/components/chat/DayList';
import MorningSheet from '@/shared/components/chat/MorningSheet';
import AppText from '@/shared/components/text/AppText';
import { ChatActions } from '@/store/chat/actions';
import type { ChatMessage } from '@/store/chat/records';
import { useAppDispatch } from '@/store/hooks';
import ConversationHeader from './parts/ConversationHeader';
import EmptyConversationView from './parts/EmptyConversationView';
import type { ConversationInfo } from './useConversation';
import { useDraft } from './useDraft';
import { useRelation } from './useRelation';
import { useSending } from './useSending';

const NONE: ChatMessage[] = [];
/** How many messages the first picture of a conversation holds, and for how long (ms). */
const FIRST = 5;
const SHORT = 250;

/** Newest first; the latest few until the screen has opened. */
function useShownChats({ group, thread }: ConversationInfo) {
  const stored = (group ?? thread)?.chats ?? NONE;
  const [isWhole, setWhole] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setWhole(true), SHORT);
    return () => clearTimeout(timer);
  }, []);
  return useMemo(() => newestFirst(isWhole ? stored : stored.slice(-FIRST)), [stored, isWhole]);
}

/** What arrives while the user looks at the conversation is read. */
function useReading({ group, thread, groupId, threadId }: ConversationInfo) {
  const dispatch = useAppDispatch();
  const inView = useInView();
  const isUnread = (group ?? thread)?.isUnread;
  useEffect(() => {
    if (inView && isUnread) dispatch(ChatActions.readThread(groupId ? { groupId } : { threadId }));
  }, [dispatch, inView, isUnread, groupId, threadId]);
}

interface Props {
  conversation: ConversationInfo;
  isLoaded: boolean;
}

/** Everything of one conversation. Another one gets a component of its own, so that nothing begun here reaches it. */
export default function Conversation({ conversation, isLoaded }: Props) {
  const { isGroup, partners, partnerMissing } = conversation;
  const shownChats = useShownChats(conversation);
  const relation = useRelation(conversation);
  const { text, setText, replyTo, setReplyTo } = useDraft(conversation.key);
  const list = useRef<DayListRef>(null);
  const composer = useRef<ComposerRef>(null);
  useReading(conversation);

  const takeReply = () => {
    setReplyTo(undefined);
    return replyTo;
  };
  const { sendChatMessage } = useSending(conversation, takeReply);
  const send = () => {
    setText('');
    const content = text.trim();
    if (content) sendChatMessage({ content });
  };

  const count = shownChats.length;
  useEffect(() => {
    if (!count) return undefined;
    const timer = setTimeout(() => list.current?.scrollToNewest());
    return () => clearTimeout(timer);
  }, [count]);

  const call = (video: boolean) => {
    if (partners.length) NavigatorUtil.navigate('DialCallScreen', { video, callee: partners[0] });
  };

  return (
    <>
      <ConversationHeader conversation={conversation} relation={relation} onCall={call} onSearch={() => {}} />
      <MorningSheet>
        <DayList
          ref={list}
          chats={shownChats}
          row={(place) => (
            <ChatRow
              {...place}
              partners={partners}
              isGroup={isGroup}
              disabled={partnerMissing}
              scrollToChat={(chatId) => chatId && list.current?.scrollToChat(chatId)}
            />
          )}
          empty={
            isLoaded && !partnerMissing ? (
              <EmptyConversationView
                isGroup={isGroup}
                onHello={() => sendChatMessage({ content: t('Hello') })}
              />
            ) : null
          }
        />
        {partnerMissing ? (
          <View style={styles.missing}>
            <AppText center>Người dùng hiện không tồn tại trên Velkor</AppText>
          </View>
        ) : (
          <Composer ref={composer} text={text} onChangeText={setText} onSend={send} />
        )}
      </MorningSheet>
    </>
  );
}

const styles = StyleSheet.create({
  missing: { padding: 24 },
});
