import { network } from '@/platform/network';
import { streamHttp, type TextReader } from '@/platform/network/streamHttp';
import { appBridge } from '../appBridge';
import { developmentUrl } from '@/services/http/developmentUrl';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { HttpClient } from '@/services/http/HttpClient';
import { deviceHeaders, identityHeaders } from '@/services/http/requestHeaders';
import { CHATGPT_HISTORY } from './ChatApi';

/** The answer belongs to the conversation from its first word on: an older copy of that must not come back. */
const forgetHistory = () => dropCachedReplies(CHATGPT_HISTORY);

/**
 * Asks the older assistant and resolves with a reader of its answer, which arrives piece by piece. This goes around the
 * request function: nobody waits in a queue, nothing is kept or asked again. Test for `result` "failed" before reading.
 */
export async function chatGPTAction(prompt = ''): Promise<TextReader | { result: 'failed' }> {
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
  try {
    const reader = await streamHttp({
      method: 'post',
      url: developmentUrl(`${CHATGPT_HISTORY}/prompt`),
      headers: Object.fromEntries(sent.map(([name, value]) => [name, String(value)])),
      data: JSON.stringify({ prompt, mode: 'streaming' }),
    });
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
