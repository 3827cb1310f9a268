import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInView } from '@/hooks/useInView';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { usePickGif } from '@/hooks/usePickGif';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { device } from '@/platform/device';
import { giphyDialog } from '@/platform/giphy';
import { saveFromChat } from '@/services/saveFromChat';
import ChatRow from '@/shared/components/chat/ChatRow';
import Composer, { ComposerTool, type ComposerRef } from '@/shared/components/chat/Composer';
import { newestFirst, type DayEvent } from '@/shared/components/chat/daySections';
import { kindOf } from '@/shared/components/chat/MessageContent';
import MessageList, { type MessageListRef } from '@/shared/components/chat/MessageList';
import MorningSheet from '@/shared/components/chat/MorningSheet';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import AppText from '@/shared/components/text/AppText';
import { useUserId } from '@/store/account/selectors';
import { ChatActions } from '@/store/chat/actions';
import { thunkGetThreads } from '@/store/chat/operations';
import type { ChatMessage, Id } from '@/store/chat/records';
import { resend } from '@/store/chat/sending';
import type { ClanEvent } from '@/store/dove/socialRecords';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import type { ConversationParams } from '../params';
import AppointmentCard from './parts/AppointmentCard';
import Chips, { type Chip } from './parts/Chips';
import ConversationHeader from './parts/ConversationHeader';
import EmptyConversationView from './parts/EmptyConversationView';
import FloatingPairPet from './parts/FloatingPairPet';
import FriendBanner from './parts/FriendBanner';
import MessageActions from './parts/MessageActions';
import ReplyBar from './parts/ReplyBar';
import { ResultBar, SearchHeader } from './parts/SearchParts';
import { useCallReturn } from './useCallReturn';
import { useChatSearch } from './useChatSearch';
import type { ConversationInfo } from './useConversation';
import { useDraft } from './useDraft';
import { usePairPet } from './usePairPet';
import { useRelation } from './useRelation';
import { useSending } from './useSending';

const NONE: ChatMessage[] = [];
/** How many messages the first picture of a conversation holds, and for how long (ms). */
const FIRST = 5;
const SHORT = 250;

/** Newest first; the latest few until the screen has opened. */
function useShownChats(stored: ChatMessage[]) {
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

/** The appointments of a group, by the moment when they were made. */
function useGroupEvents(groupId: Id | undefined): DayEvent<ClanEvent>[] {
  const events = useAppSelector(({ dove }) => dove.clanEvents);
  return useMemo(
    () =>
      events
        .filter((one) => sameId(one.groupId, groupId))
        .map((one) => ({ type: 'event', time: one.createdAt, metadata: one })),
    [events, groupId],
  );
}

/** When a message that a notice names is brought into view, counted from the opening; and the least pause (ms). */
const SCROLL = 1500;
const LEAST = 300;
const FOCUS = 500;

/** Brings the message that the route or the search names into view, once it is there. */
function useScrolling(
  list: { current: MessageListRef | null },
  {
    count,
    focused,
    scrollToChatId,
    isLoaded,
    clear,
  }: {
    count: number;
    focused: Id | undefined;
    scrollToChatId: Id | null | undefined;
    isLoaded: boolean;
    clear: (param: keyof ConversationParams) => void;
  },
) {
  const [openedAt] = useState(() => Date.now());
  const isNamed = Boolean(scrollToChatId) || focused !== undefined;
  const toNewest = useEffectEvent(() => {
    if (!isNamed) list.current?.scrollToNewest();
  });
  useEffect(() => {
    if (!count) return undefined;
    const timer = setTimeout(() => toNewest());
    return () => clearTimeout(timer);
  }, [count]);

  const toNamed = useEffectEvent((chatId: Id) => {
    list.current?.scrollToChat(chatId);
    clear('scrollToChatId');
  });
  useEffect(() => {
    if (!scrollToChatId || !isLoaded) return undefined;
    const pause = Math.max(LEAST, SCROLL - (Date.now() - openedAt));
    const timer = setTimeout(() => toNamed(scrollToChatId), pause);
    return () => clearTimeout(timer);
  }, [scrollToChatId, isLoaded, openedAt]);

  useEffect(() => {
    if (focused === undefined) return undefined;
    const timer = setTimeout(() => list.current?.scrollToChat(focused), FOCUS);
    return () => clearTimeout(timer);
  }, [focused, count, list]);
}

interface Props {
  conversation: ConversationInfo;
  isLoaded: boolean;
  params: ConversationParams;
  /** Takes back a param that has been used. */
  clear: (param: keyof ConversationParams) => void;
  reload: () => void;
}

/** Everything of one conversation. Another one gets a component of its own, so that nothing begun here reaches it. */
export default function Conversation({ conversation, isLoaded, params, clear, reload }: Props) {
  const { isGroup, group, groupId, thread, partners, partnerMissing } = conversation;
  const dispatch = useAppDispatch();
  const me = useUserId();
  const { icons } = useAppTheme();
  const stored = (group ?? thread)?.chats ?? NONE;
  const shownChats = useShownChats(stored);
  const events = useGroupEvents(groupId);
  const relation = useRelation(conversation);
  const { text, setText, replyTo, setReplyTo } = useDraft(conversation.key);
  const [held, setHeld] = useState<ChatMessage | null>(null);
  const list = useRef<MessageListRef>(null);
  const composer = useRef<ComposerRef>(null);
  const search = useChatSearch({ chats: stored, isLoaded, params, clear });
  const { searchMode } = search;
  const pet = usePairPet(conversation);
  const keyboardHeight = useKeyboardHeight();
  useReading(conversation);
  useCallReturn(() => (thread?.isTemp ? void dispatch(thunkGetThreads()) : reload()));
  useScrolling(list, {
    count: shownChats.length,
    focused: search.focused,
    scrollToChatId: params.scrollToChatId,
    isLoaded,
    clear,
  });

  const takeReply = () => {
    setReplyTo(undefined);
    return replyTo;
  };
  const { sendChatMessage, pickLibraryMedia, takeCameraPhoto } = useSending(conversation, takeReply);
  const send = () => {
    setText('');
    const content = text.trim();
    if (content) sendChatMessage({ content });
  };
  const reply = (chat: ChatMessage) => {
    setReplyTo(chat);
    composer.current?.focus();
  };

  const gif = usePickGif();
  /** One dialog serves all screens: only who has opened it sends what it gives. */
  const picksGif = useRef(false);
  const sendGif = useEffectEvent((id: string) => {
    if (!picksGif.current) return;
    picksGif.current = false;
    sendChatMessage({ content: '[Sticker]', metadata: { gif: { id } } });
  });
  useEffect(() => {
    if (gif) sendGif(String(gif.id));
  }, [gif]);

  const call = (video: boolean) => {
    if (partners.length) NavigatorUtil.navigate('DialCallScreen', { video, callee: partners[0] });
  };
  const retry = (chat: ChatMessage) =>
    showDoveConfirmDialog({
      title: 'Tin nhắn chưa gửi được',
      message: 'Bạn muốn gửi lại hay xoá tin nhắn này?',
      options: [
        { title: 'Gửi lại', type: 'default', onPress: () => dispatch(resend(chat)) },
        { title: 'Xoá', type: 'cancel', onPress: () => dispatch(ChatActions.dropOwn(chat.bubbleId!)) },
      ],
    });

  const { pairPet } = pet;
  const isAlive = pairPet?.state === 'NORMAL' || pairPet?.state === 'TIRED';
  const isAdmin = group?.users.some((one) => sameId(one.basicProfile?.id, me) && one.role === 'ADMIN');
  const chips: Chip[] = [];
  if (pairPet && isAlive && !pairPet.image)
    chips.push({
      icon: icons.icDovePet,
      title: 'Pet của 2 bạn đã sẵn sàng',
      onPress: () => pet.openPet(pairPet),
    });
  if (pairPet?.image && (isAlive || pairPet.state === 'LOCK'))
    chips.push({ icon: icons.icDovePet, title: 'Nuôi pet', onPress: () => pet.visitPet(pairPet) });
  if (thread && (!pairPet || ['OFF', 'PENDING'].includes(pairPet.state)))
    chips.push({ icon: icons.icDovePet, title: 'Nhận nuôi pet', onPress: pet.adoptPet });
  if (group && isAdmin)
    chips.push({
      icon: icons.icCalendar,
      title: 'Tạo lịch hẹn',
      onPress: () =>
        NavigatorUtil.navigate('DoveCreateEventScreen', {
          groupId,
          members: group.users.filter(({ basicProfile }) => !sameId(basicProfile?.id, me)),
        }),
    });

  const foot = () => {
    if (searchMode) return <ResultBar search={search} />;
    if (partnerMissing) {
      return (
        <View style={styles.missing}>
          <AppText center>Người dùng hiện không tồn tại trên Velkor</AppText>
        </View>
      );
    }
    return (
      <Composer
        ref={composer}
        text={text}
        onChangeText={setText}
        onSend={send}
        tools={
          <>
            <ComposerTool icon={icons.icCamera} label="Chụp ảnh" onPress={() => void takeCameraPhoto()} />
            <ComposerTool
              icon={icons.icImage}
              tint="#3043A0"
              label="Gửi ảnh hoặc video"
              onPress={() => void pickLibraryMedia()}
            />
          </>
        }
        end={
          <ComposerTool
            icon={icons.icSticker}
            label="Gửi sticker"
            onPress={() => {
              picksGif.current = true;
              giphyDialog.show();
            }}
          />
        }
        above={
          replyTo ? (
            <ReplyBar
              chat={replyTo}
              partners={partners}
              searchText={search.text}
              onClose={() => setReplyTo(undefined)}
            />
          ) : (
            <Chips chips={chips} />
          )
        }
      />
    );
  };

  return (
    <View style={[styles.screen, device.os === 'ios' && { paddingBottom: keyboardHeight }]}>
      {searchMode ? (
        <SearchHeader search={search} isGroup={isGroup} />
      ) : (
        <ConversationHeader
          conversation={conversation}
          relation={relation}
          onCall={call}
          onSearch={search.start}
        />
      )}
      <MorningSheet>
        {!isGroup && !searchMode && partners[0] && <FriendBanner relation={relation} partner={partners[0]} />}
        <MessageList
          ref={list}
          chats={shownChats}
          events={events}
          quiet={searchMode}
          row={(place) => (
            <ChatRow
              {...place}
              partners={partners}
              isGroup={isGroup}
              disabled={partnerMissing || searchMode}
              focusChatId={search.focused}
              searchText={search.text}
              scrollToChat={(chatId) => chatId && list.current?.scrollToChat(chatId)}
              showActions={setHeld}
              onSwipe={reply}
              onSaveFile={(url, chat) => {
                const kind = kindOf(chat);
                void saveFromChat(url, kind === 'photo' || kind === 'video' ? kind : 'file');
              }}
              onShareFile={NavigatorUtil.gotoShareText}
              onAudioCall={() => call(false)}
              onVideoCall={() => call(true)}
              onRetry={retry}
            />
          )}
          event={({ metadata }) => <AppointmentCard event={metadata as ClanEvent} />}
          empty={
            isLoaded && !partnerMissing ? (
              <EmptyConversationView
                isGroup={isGroup}
                onHello={() => sendChatMessage({ content: t('Hello') })}
              />
            ) : null
          }
        />
        {foot()}
      </MorningSheet>
      <MessageActions chat={held} onReply={reply} onClose={() => setHeld(null)} />
      {pairPet?.image && !searchMode && !['OFF', 'LOCK'].includes(pairPet.state) && (
        <FloatingPairPet pet={pairPet} onPress={() => pet.visitPet(pairPet)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  missing: { padding: 24 },
});
