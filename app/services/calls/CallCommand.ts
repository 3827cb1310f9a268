import { appBridge } from '@/services/appBridge';
import { addCallCommand, setCallCommand } from '@/store/calls/WebsocketSlice';
import type { CallFrame } from './frames';
import { RNCallManager } from './RNCallManager';

type Id = string | number;
type MaybeId = Id | null | undefined;

const send = (frame: CallFrame) => void appBridge.store?.dispatch(addCallCommand(frame));
const ifKnown = (command: string, callId: MaybeId, more?: CallFrame) => {
  if (callId !== null && callId !== undefined && callId !== '') send({ command, callId, ...more });
};

/** The signals of this side. They wait for the socket's login and leave in their order. */
export const CallCommand = {
  /** Gives the id under which the phones show the call. */
  call(toId: Id, type: 'VIDEO' | 'AUDIO' = 'VIDEO') {
    const uuid = RNCallManager.getCurrentCallId();
    send({ command: 'call', toId, type, uuid });
    return uuid;
  },
  ringing: (callId: MaybeId) => send({ command: 'ringing', callId: callId! }),
  offer: (callId: MaybeId, offer: string) => send({ command: 'offer', callId: callId!, offer }),
  answer: (callId: MaybeId, answer: string) => send({ command: 'answer', callId: callId!, answer }),
  reject: (callId: MaybeId) => ifKnown('reject', callId),
  hangup: (callId: MaybeId) => ifKnown('hangup', callId),
  cancel: (callId: MaybeId) => ifKnown('cancel', callId),
  candidate: (callId: MaybeId, candidate: string) =>
    send({ command: 'candidate', callId: callId!, candidate }),
  speakerStatus: (callId: MaybeId, status: 'speaker_on' | 'speaker_off') =>
    ifKnown('speakerStatus', callId, { status }),
  cameraStatus: (callId: MaybeId, status: 'camera_on' | 'camera_off') =>
    ifKnown('cameraStatus', callId, { status }),

  /** Whether the signal with this id still waits to be sent. */
  isWaiting: (uuid: string) =>
    Boolean(appBridge.store?.getState().websocket.callQueueData?.some((frame) => frame.uuid === uuid)),
  /** Takes it back. */
  drop(uuid: string) {
    const queue = appBridge.store?.getState().websocket.callQueueData ?? [];
    appBridge.store?.dispatch(setCallCommand(queue.filter((frame) => frame.uuid !== uuid)));
  },
};
