import { settings } from '@/constants/settings';
import { network } from '@/platform/network';
import { streamHttp, type TextReader } from '@/platform/network/streamHttp';
import { appBridge } from '../appBridge';
import { developmentUrl } from '@/services/http/developmentUrl';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { HttpClient } from '@/services/http/HttpClient';
import { deviceHeaders, identityHeaders } from '@/services/http/requestHeaders';
import { CHATGPT_HISTORY, ChatApi } from './ChatApi';

/** The answer belongs to the conversation from its first word on: an older copy of that must not come back. */
const forgetHistory = () => dropCachedReplies(CHATGPT_HISTORY);

async function send(prompt: string): Promise<TextReader> {
  const { apiSecret, userId } = appBridge.store?.getState().account.userInfo ?? {};
  const { type } = identityHeaders({});
  const headers = {
    ...HttpClient.defaults,
    ...deviceHeaders({ type: apiSecret && type, apisecret: apiSecret, userid: userId }),
    dev: true,
    screen: null,
    prevScreen: null,
  };
  const sent = Object.entries(headers).filter(([name, value]) => value && network.allowedHeader(name));
  return streamHttp({
    method: 'post',
    url: developmentUrl(`${CHATGPT_HISTORY}/prompt`),
    headers: Object.fromEntries(sent.map(([name, value]) => [name, String(value)])),
    data: JSON.stringify({ prompt, mode: 'streaming' }),
    patience: settings.patience,
  });
}

const secret = () => appBridge.store?.getState().account.userInfo?.apiSecret;
const EXPIRED = 401;

/**
 * Asks the older assistant and resolves with a reader of its answer, which arrives piece by piece. This goes around the
 * request function: nobody waits in a queue, nothing is kept. Test for `result` "failed" before reading, and the
 * reader's `status`: only a success is an answer.
 */
export async function chatGPTAction(prompt = ''): Promise<TextReader | { result: 'failed' }> {
  try {
    const before = secret();
    let reader = await send(prompt);
    if (reader.status === EXPIRED && before) {
      // An ordinary request renews the login, or tells the user that it has ended.
      forgetHistory();
      await ChatApi.getChatGPTHistory(0, 1);
      if (secret() && secret() !== before) reader = await send(prompt);
    }
    return {
      ...reader,
      read: () => reader.read().finally(forgetHistory),
    };
  } catch {
    return { result: 'failed' };
  } finally {
    forgetHistory();
  }
}
