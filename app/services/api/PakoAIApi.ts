import type { PakoAIState } from '@/store/pakoAI/PakoAISlice';
import { get } from './send';

type Id = string | number;

/** The newer assistant. Its addresses come with the remote configuration. */
export const PakoAIApi = {
  /** `take` messages from before the newest `skip` ones. */
  getConversations: (
    url: string,
    token: string | null | undefined,
    chatbotId: Id,
    take: number,
    skip: number,
    customerId?: Id,
  ) =>
    get<unknown, Pick<PakoAIState, 'conversation' | 'customer' | 'chatbot'>>(
      url,
      { chatbotId, token: token ?? undefined, platform: 'app', take, skip, customerId },
      { notShowError: true, noCache: true },
    ),
};
