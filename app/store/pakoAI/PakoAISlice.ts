import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ServerValue } from '@/services/http/ApiResponse';
import { zonedNow } from '@/store/now';
import type { Lifetimes } from '@/store/lifetimes';

export interface PakoAIMessage {
  messageType?: string;
  content?: string;
  datetime?: string;
  /** On the user's own messages. */
  customerId?: string | number;
  /** On messages of the assistant and of human agents. */
  account?: ServerValue;
  accountId?: string | number;
  image?: string;
  tempChatId?: string;
  conversationId?: string | number;
}

export interface PakoAIState {
  namespace: string;
  threadId: string;
  userId1: string;
  user1: ServerValue;
  state: string;
  isLoggedIn: boolean;
  chatbot: ServerValue;
  token?: string | null;
  conversation?: { conversationId: string | number; messages: PakoAIMessage[] };
  customer?: { customerId: string | number };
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
});

export const PakoAIActions = PakoAISlice.actions;
