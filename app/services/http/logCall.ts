import { logStuffs } from '@/store/logger/LoggerSlice';
import { appBridge } from '../appBridge';
import { bodyText } from './bodyText';
import { maskReply, maskText } from './maskSecrets';

interface Call {
  url: string;
  method: string;
  headers: object;
  data: unknown;
  /** What the caller gets. */
  reply: unknown;
}

/** Writes a call into the developers' log. Whatever it carried, the call itself goes on. */
export function logCall({ url, method, headers, data, reply }: Call) {
  try {
    appBridge.store?.dispatch(
      logStuffs({
        url: maskText(url),
        method: method.toUpperCase(),
        header: bodyText(headers),
        request: bodyText(data),
        response: maskReply(url, reply),
      }),
    );
  } catch (error) {
    console.warn('[logger]', error);
  }
}
