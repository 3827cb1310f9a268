import type { ChatProfile } from '@/store/chat/records';

export type CallParams = {
  DialCallScreen: { callee: ChatProfile; video: boolean };
  /** The call that the user has answered on the phone's call screen. */
  AnswerCallScreen: object | undefined;
};
