import type { VoipPush } from '@/platform/voipPush/types';
import { appBridge } from '@/services/appBridge';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';

/** A signal of the chat host about a call. */
export interface CallFrame {
  command?: unknown;
  callId?: string | number;
  hasVideo?: boolean;
  [field: string]: unknown;
}

const announce = (call: CallFrame) => {
  const dispatch = appBridge.store?.dispatch;
  const { callId = null } = call;
  dispatch?.(WebRTCActions.setCallId(callId));
  dispatch?.(WebRTCActions.setVideo(Boolean(call.hasVideo)));
  dispatch?.(WebRTCActions.setCallInfo(call));
  dispatch?.(WebRTCActions.setRingingState(callId));
};

/** Every call signal ends here, whatever brought it: a push, or a push to a closed app. */
export function handleWSMessage(frame: CallFrame) {
  if (frame.command === 'onCall') announce(frame);
}

/** The push that rings on an iPhone. */
export const receiveVoipPush = ({ aps }: VoipPush) => announce(aps?.payload ?? {});
