import { PakoAIApi } from '@/services/api/PakoAIApi';
import { sameLogin } from '@/utils/sameLogin';
import { createAppAsyncThunk } from '../createAppAsyncThunk';
import { answer } from './answer';

type Id = string | number;

export interface ConversationPage {
  /** The address that the remote configuration gives. */
  url: string;
  token?: string | null;
  chatBotId: Id;
  /** How many messages, and how many newer ones to pass over. */
  take: number;
  skip: number;
  customerId?: Id;
  /** The newest page once more, after a broken line: the older ones stay. */
  again?: boolean;
}

/** What was so while a page was on its way. */
export interface AskedWhen {
  /** The own copies that were held when it was asked for. */
  asked: string[];
  /** An answer is arriving. */
  isAnswering: boolean;
}

export const thunkGetConverations = createAppAsyncThunk(
  'pakoAI/thunkGetConverations',
  async ({ url, token, chatBotId, take, skip, customerId }: ConversationPage, { getState }) => {
    const isHere = sameLogin();
    const asked = (getState().pakoAI.conversation?.messages ?? []).flatMap(({ bubbleId }) => bubbleId ?? []);
    const reply = await PakoAIApi.getConversations(url, token, chatBotId, take, skip, customerId);
    // A visitor's conversation isn't that of whom has logged in meanwhile.
    const known = isHere() ? reply : { ...reply, result: 'failed' as const };
    return { ...known, asked, isAnswering: answer.isGrowing() };
  },
);
