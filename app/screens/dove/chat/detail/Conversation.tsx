import { useEffect, useMemo, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useInView } from '@/hooks/useInView';
import { useLasting } from '@/hooks/useLasting';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { push } from '@/platform/push';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { saveFromChat } from '@/services/saveFromChat';
import ChatRow, { type RowActions } from '@/shared/components/chat/ChatRow';
import type { ComposerRef } from '@/shared/components/chat/Composer';
import { newestFirst, type DayEvent } from '@/shared/components/chat/daySections';
import MessageList, { type MessageListRef } from '@/shared/components/chat/MessageList';
import MorningSheet from '@/shared/components/chat/MorningSheet';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import type { DialogOption } from '@/shared/components/dialog/types';
import AboveKeyboard from '@/shared/components/layout/AboveKeyboard';
import AppText from '@/shared/components/text/AppText';
import { ChatActions } from '@/store/chat/actions';
import { thunkGetThreads } from '@/store/chat/operations';
import { kindOf } from '@/store/chat/conversations';
import type { ChatMessage, Id } from '@/store/chat/records';
import { resend } from '@/store/chat/sending';
import { thunkGetAllClanEvents } from '@/store/dove/socialOperations';
import type { ClanEvent } from '@/store/dove/socialRecords';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { askSteadily } from '@/store/known/askSteadily';
import { useAppTheme } from '@/theme/useAppTheme';
import { elapsed } from '@/utils/elapsed';
import { sameId } from '@/utils/sameId';
import type { ConversationParams } from '../params';
import AppointmentCard from './parts/AppointmentCard';
import Banner from './parts/Banner';
import ConversationHeader from './parts/ConversationHeader';
import EmptyConversationView from './parts/EmptyConversationView';
import FloatingPairPet from './parts/FloatingPairPet';
import FriendBanner from './parts/FriendBanner';
import MessageActions from './parts/MessageActions';
import { ResultBar, SearchHeader } from './parts/SearchParts';
import Writer from './parts/Writer';
import { useCallReturn } from './useCallReturn';
import { useChips } from './useChips';
import { useChatSearch } from './useChatSearch';
import { useOutline, type ConversationInfo } from './useConversation';
import { draftOf } from './useDraft';
import { useHearing } from './useHearing';
import { usePairPet } from './usePairPet';
import { useRelation } from './useRelation';
import { useSending } from './useSending';

const NONE: ChatMessage[] = [];
/** How many messages the first picture of a conversation holds, and for how long (ms). */
const FIRST = 5;
const SHORT = 250;

/** Newest first; the latest few until the screen has opened. */
function useShownChats(storedChats: ChatMessage[]) {
  const [isWhole, setWhole] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setWhole(true), SHORT);
    return () => clearTimeout(timer);
  }, []);
  return useMemo(
    () => newestFirst(isWhole ? storedChats : storedChats.slice(-FIRST)),
    [storedChats, isWhole],
  );
}

/** What arrives while the user looks at the conversation is read. */
function useReading({ group, thread, groupId, threadId }: ConversationInfo) {
  const dispatch = useAppDispatch();
  const inView = useInView();
  const isUnread = (group ?? thread)?.isUnread;
  useEffect(() => {
    if (inView && isUnread) dispatch(ChatActions.readThread(groupId ? { groupId } : { threadId }));
  }, [dispatch, inView, isUnread, groupId, threadId]);
  // It came while something lay over the conversation.
  useEffect(() => {
    if (inView) push.takeBack({ threadId, groupId });
  }, [inView, groupId, threadId]);
}

/** The appointments of a group, by the moment when they were made. */
function useGroupEvents(groupId: Id | undefined): DayEvent<ClanEvent>[] {
  const inView = useInView();
  const events = useAppSelector(({ dove }) => dove.clanEvents);
  useEffect(() => {
    if (inView && groupId) askSteadily(thunkGetAllClanEvents);
  }, [inView, groupId]);
  return useMemo(
    () =>
      (events ?? [])
        .filter((one) => sameId(one.groupId, groupId))
        .map((one) => ({ type: 'event', time: one.createdAt, metadata: one })),
    [events, groupId],
  );
}

/** When a message that a notice names is brought into view, counted from the opening; and the least pause (ms). */
const SCROLL = 1500;
const LEAST = 300;
const FOCUS = 500;
/** When a sheet has gone (ms). */
const CLOSED = 400;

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
  const [openedAt] = useState(() => elapsed());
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
    const pause = Math.max(LEAST, SCROLL - (elapsed() - openedAt));
    const timer = setTimeout(() => toNamed(scrollToChatId), pause);
    return () => clearTimeout(timer);
  }, [scrollToChatId, isLoaded, openedAt]);

  useEffect(() => {
    if (focused === undefined) return undefined;
    const timer = setTimeout(() => list.current?.scrollToChat(focused), FOCUS);
    return () => clearTimeout(timer);
  }, [focused, count, list]);
}

function save(url: string, chat: ChatMessage) {
  const kind = kindOf(chat);
  void saveFromChat(url, kind === 'photo' || kind === 'video' ? kind : 'file');
}

/** Below this nobody would see a wait (ms). */
const BRIEF = 400;

/** Above a message that came with the list of conversations: those before it are on their way. */
function EarlierAwaited() {
  const { colors } = useAppTheme();
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), BRIEF);
    return () => clearTimeout(timer);
  }, []);
  return isShown ? (
    <ActivityIndicator accessibilityLabel="Đang tải tin nhắn" color={colors.primary} style={styles.earlier} />
  ) : null;
}

interface Props {
  conversation: ConversationInfo;
  isLoaded: boolean;
  isCutShort: boolean;
  params: ConversationParams;
  /** Takes back a param that has been used. */
  clear: (param: keyof ConversationParams) => void;
  reload: () => void;
}

/** Everything of one conversation. Another one gets a component of its own, so that nothing begun here reaches it. */
export default function Conversation(props: Props) {
  const { conversation, isLoaded, isCutShort, params, clear, reload } = props;
  const { isGroup, group, groupId, thread, partners, partnerMissing } = conversation;
  const outline = useOutline(conversation);
  const { icons } = useAppTheme();
  const dispatch = useAppDispatch();
  const storedChats = (group ?? thread)?.chats ?? NONE;
  const shownChats = useShownChats(storedChats);
  const groupEvents = useGroupEvents(groupId);
  const relation = useRelation(conversation);
  const [replyTo, setReplyTo] = useState(() => draftOf(conversation.key)?.replyTo);
  const inView = useInView();
  useEffect(() => {
    if (inView) setReplyTo(draftOf(conversation.key)?.replyTo);
  }, [inView, conversation.key]);
  const [held, setHeld] = useState<ChatMessage | null>(null);
  const list = useRef<MessageListRef>(null);
  const composer = useRef<ComposerRef>(null);
  const search = useChatSearch({ chats: storedChats, isLoaded, params, clear });
  const { searchMode } = search;
  const pet = usePairPet(conversation);
  const { pairPet } = pet;
  const chips = useChips(conversation, pet);
  const { sendChatMessage, pickLibraryMedia } = useSending(conversation);
  useReading(conversation);
  useHearing(storedChats, partners, isLoaded);
  useCallReturn(() => (thread?.isTemp ? void dispatch(thunkGetThreads()) : reload()));
  useScrolling(list, {
    count: shownChats.length,
    focused: search.focused,
    scrollToChatId: params.scrollToChatId,
    isLoaded,
    clear,
  });

  const reply = (chat: ChatMessage) => {
    setReplyTo(chat);
    // A sheet that closes takes the focus back to where it was before.
    setTimeout(() => composer.current?.focus(), held ? CLOSED : 0);
  };
  const call = (video: boolean) => {
    // A member may write what looks like a call.
    if (!isGroup && partners.length) NavigatorUtil.navigate('DialCallScreen', { video, callee: partners[0] });
  };
  const retry = (chat: ChatMessage) => {
    const drop = () => void dispatch(ChatActions.dropOwn(chat.bubbleId!));
    const remove: DialogOption = { title: 'Xoá', type: 'cancel', onPress: drop };
    const pickAgain = async () => {
      if (await pickLibraryMedia()) drop();
    };
    const what = kindOf(chat) === 'video' ? 'Video' : 'Ảnh';
    if (chat.sendStatus === 'sending') {
      return showDoveConfirmDialog({
        title: `${what} đang được gửi`,
        message: `Bạn muốn chờ thêm hay xoá ${what.toLowerCase()} này?`,
        options: [{ title: 'Chờ thêm', type: 'default' }, remove],
      });
    }
    return showDoveConfirmDialog(
      chat.isFileGone
        ? {
            title: `${what} không còn trên máy`,
            message: `${what} này đã bị xoá trước khi gửi xong. Bạn chọn lại để gửi nhé!`,
            options: [{ title: 'Chọn lại', type: 'default', onPress: () => void pickAgain() }, remove],
          }
        : {
            title: 'Tin nhắn chưa gửi được',
            message: 'Bạn muốn gửi lại hay xoá tin nhắn này?',
            options: [{ title: 'Gửi lại', type: 'default', onPress: () => dispatch(resend(chat)) }, remove],
          },
    );
  };

  const rowActions = useLasting<Required<RowActions>>({
    scrollToChat: (chatId) => chatId && list.current?.scrollToChat(chatId),
    showActions: setHeld,
    onSwipe: reply,
    onSaveFile: save,
    onShareFile: NavigatorUtil.gotoShareText,
    onAudioCall: () => call(false),
    onVideoCall: () => call(true),
    onRetry: retry,
  });

  const { startSearch, endReply, ...actions } = useLasting({
    call,
    startSearch: search.start,
    endReply: () => setReplyTo(undefined),
  });

  const foot = () => {
    if (searchMode) return <ResultBar search={search} />;
    if (partnerMissing) {
      return (
        <AppText center style={styles.missing}>
          Người dùng hiện không tồn tại trên Velkor
        </AppText>
      );
    }
    return (
      <Writer
        ref={composer}
        conversation={outline}
        replyTo={replyTo}
        onReplyEnd={endReply}
        searchText={search.text}
        chips={chips}
      />
    );
  };

  return (
    <AboveKeyboard style={styles.screen}>
      {searchMode ? (
        <SearchHeader search={search} isGroup={isGroup} />
      ) : (
        <ConversationHeader
          conversation={outline}
          relation={relation}
          onCall={actions.call}
          onSearch={startSearch}
        />
      )}
      <MorningSheet>
        {!isGroup && !searchMode && partners[0] && <FriendBanner relation={relation} partner={partners[0]} />}
        {isCutShort && !partnerMissing && (
          <Banner icon={icons.icReload} title="Tải lại tin nhắn" onPress={reload} />
        )}
        <MessageList
          ref={list}
          chats={shownChats}
          events={groupEvents}
          quiet={searchMode}
          header={storedChats.length === 1 && !isLoaded && !isCutShort ? <EarlierAwaited /> : null}
          row={(place) => (
            <ChatRow
              {...place}
              {...rowActions}
              partners={partners}
              isGroup={isGroup}
              disabled={partnerMissing || searchMode}
              focusChatId={search.focused}
              searchText={search.text}
            />
          )}
          event={({ metadata }) => <AppointmentCard event={metadata as ClanEvent} />}
          empty={
            isLoaded &&
            !partnerMissing && (
              <EmptyConversationView
                isGroup={isGroup}
                onHello={() => sendChatMessage({ content: t('Hello') })}
              />
            )
          }
        />
        {foot()}
      </MorningSheet>
      <MessageActions chat={held} onReply={reply} onClose={() => setHeld(null)} />
      {pairPet?.image && !searchMode && !['OFF', 'LOCK'].includes(pairPet.state) && (
        <FloatingPairPet pet={pairPet} onPress={pet.visitPet} />
      )}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  missing: { padding: 24 },
  earlier: { padding: 16 },
});
