import { useCallback, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isSuccess } from '@/services/http/isSuccess';
import ChatRow from '@/shared/components/chat/ChatRow';
import Composer from '@/shared/components/chat/Composer';
import { newestFirst } from '@/shared/components/chat/daySections';
import MessageList, {
  type MessageListProps,
  type MessageListRef,
} from '@/shared/components/chat/MessageList';
import { completeChatMission } from '@/shared/completeChatMission';
import { useUserId } from '@/store/account/selectors';
import { askAssistant, openAssistant } from '@/store/chat/askAssistant';
import { ASSISTANT } from '@/store/chat/conversations';
import { currentTurn } from '@/store/chat/currentTurn';
import { thunkGetChatGPTHistory } from '@/store/chat/operations';
import type { ChatMessage, ChatProfile } from '@/store/chat/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import AssistantFrame, { EmptyAssistant, type FirstPage } from './parts/AssistantFrame';
import HintChips, { useHints } from './parts/HintChips';
import { typingDots } from './parts/TypingDots';

const LoadingMessage = typingDots(3, 500);
const LIVE: ChatMessage = { userId: ASSISTANT, threadId: ASSISTANT };

/** When a mission is looked at after a piece of an answer (ms). */
const MOMENT = 250;
const ask = (prompt: string) => void askAssistant(prompt, () => setTimeout(completeChatMission, MOMENT));

interface LiveProps {
  state: string;
  newest?: ChatMessage;
  partners: ChatProfile[];
}

/** The answer as it arrives, or a sign that it will. */
function LiveRow({ state, newest, partners }: LiveProps) {
  const content = useSyncExternalStore(currentTurn.watch, currentTurn.text);
  const isComing = state === 'loading' && content !== '';
  const item = isComing ? { ...LIVE, type: 'text', content } : LIVE;
  return (
    <ChatRow
      item={item}
      index={0}
      section={{ data: newest ? [item, newest] : [item] }}
      partners={partners}
      CustomMessage={isComing ? undefined : LoadingMessage}
    />
  );
}

function Talk() {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const { chats: held, state, page, user1 } = useAppSelector(({ chat }) => chat.chatgpt);
  const chats = useMemo(() => newestFirst(held), [held]);
  const partners = useMemo(() => [user1], [user1]);
  const hints = useHints();
  const [text, setText] = useState('');
  const [first, setFirst] = useState<FirstPage>('loading');
  const list = useRef<MessageListRef>(null);
  const isIdle = state === 'idle';

  /** The next older page, one at a time; the first one until it has come. */
  const isLoading = useRef(false);
  const load = async () => {
    if (isLoading.current) return;
    isLoading.current = true;
    const reply = await dispatch(
      thunkGetChatGPTHistory({ page: first === 'loaded' ? page + 1 : 0 }),
    ).unwrap();
    isLoading.current = false;
    setFirst((now) => (now === 'loaded' || isSuccess(reply) ? 'loaded' : 'failed'));
  };
  const begin = useEffectEvent(() => {
    openAssistant();
    void load();
  });
  useEffect(() => begin(), []);

  const row = useCallback<MessageListProps['row']>(
    (place) => <ChatRow {...place} partners={partners} disabled />,
    [partners],
  );
  const send = () => {
    const words = text.trim();
    if (!words) return;
    setText('');
    ask(words);
    list.current?.scrollToNewest();
  };

  return (
    <AssistantFrame>
      <MessageList
        ref={list}
        chats={chats}
        row={row}
        onOldest={() => first !== 'loading' && isIdle && void load()}
        footer={isIdle ? null : <LiveRow state={state} newest={chats[0]} partners={partners} />}
        empty={
          <EmptyAssistant
            first={first}
            picture={icons.icSingleMascot}
            onHello={ask}
            onAgain={() => {
              setFirst('loading');
              void load();
            }}
          />
        }
      />
      <Composer
        text={text}
        onChangeText={setText}
        onSend={send}
        disabled={!isIdle}
        above={<HintChips hints={hints} disabled={!isIdle} onPress={ask} />}
      />
    </AssistantFrame>
  );
}

/** The chat with the older assistant. What somebody was writing goes with their login. */
export default function DoveChatGPTDetailScreen() {
  return <Talk key={useUserId() ?? ''} />;
}
