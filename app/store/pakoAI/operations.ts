import { PakoAIApi } from '@/services/api/PakoAIApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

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
}

export const thunkGetConverations = createAppAsyncThunk(
  'pakoAI/thunkGetConverations',
  ({ url, token, chatBotId, take, skip, customerId }: ConversationPage) =>
    PakoAIApi.getConversations(url, token, chatBotId, take, skip, customerId),
);
