import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ChatProfile } from '@/store/chat/records';
import { zonedNow } from '@/store/now';
import { replies } from '@/store/replies';
import type { Lifetimes } from '@/store/lifetimes';
import type { ConversationPage, thunkGetConverations } from './operations';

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

export const pakoAILifetimes: Lifetimes<PakoAIState> = {
  namespace: 'untilOtherUser, unstored',
  threadId: 'untilOtherUser, unstored',
  userId1: 'untilOtherUser, unstored',
  user1: 'untilOtherUser, unstored',
  state: 'untilOtherUser, unstored',
  isLoggedIn: 'untilLogout, unstored',
  chatbot: 'untilOtherUser, unstored',
  token: 'untilOtherUser, unstored',
  conversation: 'untilLogout',
  customer: 'untilLogout',
  skip: 'untilOtherUser, unstored',
  doneLoadMessages: 'untilOtherUser, unstored',
  lastTime: 'untilOtherUser, unstored',
  lastContent: 'untilOtherUser, unstored',
};

/** The first page starts anew, an older one goes in front, once. */
function takePage(state: PakoAIState, page: PakoAIConversation, { take, skip }: ConversationPage) {
  const { conversationId, messages } = page;
  const held = state.conversation;
  const isSame = held && String(held.conversationId) === String(conversationId);
  // Asked without messages, only to learn which conversation it is.
  if (isSame && take === 0) return;
  state.doneLoadMessages = !messages.length;
  if (!isSame || skip === 0) {
    Object.assign(state, { conversation: page, state: 'idle', skip: messages.length ? skip : undefined });
  } else if (state.skip !== undefined && skip > state.skip) {
    held.messages = [...messages, ...held.messages];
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
    appendChatGPTChat(state, { payload }: PayloadAction<NewMessage | NewMessage[]>) {
      for (const { myUserId, messageType, content, ...more } of [payload].flat()) {
        const own = myUserId !== undefined;
        const datetime = zonedNow();
        const conversationId = state.conversation?.conversationId;
        const common = { messageType, content, datetime, conversationId };
        state.conversation?.messages.push(
          own
            ? { ...common, customerId: myUserId, image: more.image }
            : { ...common, tempChatId: more.tempChatId, account: more.account, accountId: more.accountId },
        );
        Object.assign(state, { state: own ? 'sent' : 'idle', lastTime: datetime, lastContent: content });
      }
    },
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
      (state, { conversation, customer, chatbot }, asked) => {
        if (!conversation?.conversationId) return;
        const messages = (Array.isArray(conversation.messages) ? conversation.messages : []).filter(Boolean);
        takePage(state, { ...conversation, messages }, asked);
        if (customer) state.customer = customer;
        if (chatbot) state.chatbot = chatbot;
      },
    ),
});

export const PakoAIActions = PakoAISlice.actions;
