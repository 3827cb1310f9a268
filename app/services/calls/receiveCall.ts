import type { VoipPush } from '@/platform/voipPush/types';
import type { CallFrame } from './frames';
import WebRTCWSUtil from './WebRTCWSUtil';

/** Every call signal ends here, whatever brought it: the socket, a push, or a push to a closed app. */
export const handleWSMessage = (frame: CallFrame) =>
  void WebRTCWSUtil.handleWSMessage(frame).catch((error) => console.warn('[call]', error));

/** The push that rings on an iPhone, whose call screen has come up with it. */
export const receiveVoipPush = ({ aps }: VoipPush) => WebRTCWSUtil.announce(aps?.payload ?? {}, true);
