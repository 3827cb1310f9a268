import type { CallRecord } from '@/store/chat/records';
import { get, own, post, quiet } from './send';
import { EndpointConfig } from '@/services/http/EndpointConfig';

const base = `${EndpointConfig.baseUrlChat}/api/v1/call`;

export const CallApi = {
  /** Tells the chat host that an incoming call rings here; the reply reads like a frame of the socket. */
  ringing: (callId: string | number) =>
    post<unknown, { command: string; callId: string | number; offer: unknown }>(
      `${base}/ringing`,
      { callId },
      quiet,
    ),
  myCalls: () => get<unknown, { calls: CallRecord[] }>(base, null, own),
};
