/** The three questions of the nickname chat, in their order. */
export const STEPS = [
  { bot: 'Hi , bạn tên là?', user: 'Tui tên là..', kind: 'nickname' },
  { bot: 'Bạn sinh năm nào?', user: 'Mình sinh năm...', kind: 'birthyear' },
  { bot: 'Cung hoàng đạo của bạn là gì?', user: 'Mình thuộc cung...', kind: 'zodiac' },
] as const;

export type AnswerKind = (typeof STEPS)[number]['kind'];

export interface NicknameChatMessage {
  message: string;
  sender: 'bot' | 'user';
  /** The answer that is given inside this bubble. */
  kind?: AnswerKind;
}

/** Milliseconds after a question: the user's bubble, the scroll to it, and the picker that belongs to the question. */
export const PACE = { bubble: 1000, scroll: 1150, picker: 1500 };

/** A line stands in the chat once. */
export const say = (messages: NicknameChatMessage[], next: NicknameChatMessage) =>
  messages.some(({ message }) => message === next.message) ? messages : [...messages, next];

export const FIRST_YEAR = 1900;
/** From this year back, the newest first. */
export const yearsUntil = (now: number) => Array.from({ length: now - FIRST_YEAR + 1 }, (_, i) => now - i);
/** Where the wheel stands before the user turns it. */
export const USUAL_AGE = 21;
