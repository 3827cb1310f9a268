/** How far a call has come. The store holds the text as `callStatus`; "" and null mean that there is none. */
export const CallStatus = {
  CALL_FAILED: 'callFailed',
  CALL_FINISH: 'finishCall',
  CALL_RING: 'ring',
  CALL_HANGUP: 'hangup',
  CALL_REJECT: 'reject',
  CALL_CANCEL: 'cancel',
  CALL_CONNECTING: 'connecting',
  CALL_IN_CALL: 'inCall',
  CALL_ANSWERING: 'answering',
  CALL_END_CALL: 'endCall',
  CALL_IDLE: 'idleCall',
} as const;

export type CallPhase = (typeof CallStatus)[keyof typeof CallStatus];

const OVER: readonly (string | null)[] = [
  CallStatus.CALL_FAILED,
  CallStatus.CALL_FINISH,
  CallStatus.CALL_REJECT,
  CallStatus.CALL_HANGUP,
  CallStatus.CALL_CANCEL,
  CallStatus.CALL_END_CALL,
];
export const isOver = (status: string | null) => OVER.includes(status);
