import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit';
import type { ChatProfile } from '@/store/chat/records';
import { zonedNow } from '@/store/zonedNow';
import { replies } from '@/store/replies';
import type { Lifetimes } from '@/store/lifetimes';
import { generateId } from '@/utils/generateId';
import type { AskedWhen, ConversationPage, thunkGetConverations } from './operations';
import { beyond, keptBeside, olderThan } from './pages';

export interface PakoAIMessage {
  messageType?: string;
  content?: string;
  datetime?: string;
  /** On the user's own messages. */
  customerId?: string | number;
  /** On messages of the assistant and of human agents. */
  account?: { name?: string; avatar?: string };
  accountId?: string | number;
  image?: string;
  tempChatId?: string;
  conversationId?: string | number;
  /** Names the copy that this phone has written down by itself; the server's messages have none. */
  bubbleId?: string;
  /** The line broke before the answer's end. */
  isCut?: boolean;
  /** A key of the texts; "sent" unless given. */
  sendStatus?: string;
  /** MIME type of a picture or film, length of a call in seconds. */
  metadata?: { type?: string; duration?: string | number } | null;
  userId?: string | number;
  threadId?: string;
}

export interface PakoAIConversation {
  conversationId: string | number;
  messages: PakoAIMessage[];
}

export interface PakoAIState {
  namespace: string;
  threadId: string;
  userId1: string;
  user1: ChatProfile;
  state: string;
  isLoggedIn: boolean;
  chatbot: { chatbotId?: string | number; chatbotName?: string };
  token?: string | null;
  conversation?: PakoAIConversation;
  customer?: { customerId: string | number };
  /** How many newer messages lie after the oldest page that is held; none before a page with messages. */
  skip?: number;
  doneLoadMessages?: boolean;
  lastTime?: string;
  lastContent?: string;
}

const initialState: PakoAIState = {
  namespace: '/conversation',
  threadId: 'velkorGPT',
  userId1: 'velkorGPT',
  user1: { fullname: 'Trợ lý Pako AI', velkorProfile: { status: 1 }, id: 'velkorGPT', status: 1 },
  state: 'idle',
  isLoggedIn: false,
  chatbot: { chatbotName: 'Pako AI' },
};

type NewMessage = PakoAIMessage & { myUserId?: string | number };

/** What nobody but the user of that moment may see; the screens' own names stay. */
const alone = ({ namespace, threadId, userId1, user1 }: PakoAIState): PakoAIState => ({
  ...initialState,
  namespace,
  threadId,
  userId1,
  user1,
});

export const pakoAILifetimes: Lifetimes<PakoAIState> = {
  namespace: 'untilOtherUser, unstored',
  threadId: 'untilOtherUser, unstored',
  userId1: 'untilOtherUser, unstored',
  user1: 'untilOtherUser, unstored',
  state: 'untilLogout, unstored',
  isLoggedIn: 'untilLogout, unstored',
  chatbot: 'untilLogout, unstored',
  token: 'untilLogout, unstored',
  conversation: 'untilLogout',
  customer: 'untilLogout',
  skip: 'untilLogout, unstored',
  doneLoadMessages: 'untilLogout, unstored',
  lastTime: 'untilLogout, unstored',
  lastContent: 'untilLogout, unstored',
};

/** The first page starts anew, an older one goes in front, and nothing stands twice. */
function takePage(
  state: PakoAIState,
  page: PakoAIConversation,
  { take, skip, again }: ConversationPage,
  { asked, isAnswering }: AskedWhen,
) {
  const { conversationId, messages } = page;
  const held = state.conversation;
  const isSame = held && String(held.conversationId) === String(conversationId);
  // Asked without messages, only to learn which conversation it is.
  if (isSame && take === 0) return;
  state.doneLoadMessages = !messages.length;
  const place = messages.length ? skip : undefined;
  if (!isSame) {
    Object.assign(state, { conversation: page, state: 'idle', skip: place });
  } else if (skip === 0) {
    const known = current(held).messages;
    const isNew = ({ customerId, bubbleId }: PakoAIMessage) =>
      Boolean(customerId && bubbleId) && !asked.includes(bubbleId!);
    const isAsking = state.state !== 'idle' && (isAnswering || known.some(isNew));
    const kept = keptBeside(messages, known, asked, isAsking);
    const older = again ? olderThan(messages, known) : [];
    state.conversation = { ...page, messages: [...older, ...messages, ...kept] };
    if (!older.length) state.skip = place;
    if (!isAsking) state.state = 'idle';
  } else if (state.skip !== undefined && skip > state.skip) {
    held.messages = [...beyond(messages, current(held).messages), ...held.messages];
    state.skip = skip;
  }
}

export const PakoAISlice = createSlice({
  name: 'slice/PakoAISlice',
  initialState,
  reducers: {
    setToken(state, { payload }: PayloadAction<string | null | undefined>) {
      state.token = payload;
    },
    appendChatGPTChat: {
      prepare: (words: NewMessage | NewMessage[]) => ({
        payload: [words].flat().map((one) => ({ ...one, bubbleId: generateId(12) })),
      }),
      reducer(state, { payload }: PayloadAction<NewMessage[]>) {
        for (const { myUserId, messageType, content, bubbleId, ...more } of payload) {
          const own = myUserId !== undefined;
          const datetime = zonedNow();
          const conversationId = state.conversation?.conversationId;
          const common = { messageType, content, datetime, conversationId, bubbleId };
          const { tempChatId, account, accountId, isCut } = more;
          state.conversation?.messages.push(
            own
              ? { ...common, customerId: myUserId, image: more.image }
              : { ...common, tempChatId, account, accountId, isCut },
          );
          Object.assign(state, { state: own ? 'sent' : 'idle', lastTime: datetime, lastContent: content });
        }
      },
    },
    /** Words that never arrived, before they are sent once more. */
    dropOwn(state, { payload }: PayloadAction<string | undefined>) {
      const held = state.conversation;
      if (held && payload) held.messages = held.messages.filter(({ bubbleId }) => bubbleId !== payload);
    },
    /** Somebody else uses the app now. */
    leave: alone,
    setChatGPTState(state, { payload }: PayloadAction<string>) {
      state.state = payload;
    },
    setIsLoggedIn(state, { payload }: PayloadAction<unknown>) {
      state.isLoggedIn = Boolean(payload);
    },
  },
  extraReducers: (builder) =>
    replies(builder)<typeof thunkGetConverations>(
      'pakoAI/thunkGetConverations',
      (state, { conversation, customer, chatbot, ...known }, page) => {
        if (!conversation?.conversationId) return;
        const messages = (Array.isArray(conversation.messages) ? conversation.messages : []).filter(Boolean);
        takePage(state, { ...conversation, messages }, page, known);
        if (customer) state.customer = customer;
        if (chatbot) state.chatbot = chatbot;
      },
    ),
});

export const PakoAIActions = PakoAISlice.actions;
