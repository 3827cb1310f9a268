import type { TextProps } from 'react-native';

/** How those who can't see the screen hear what comes while they are elsewhere on it. */
export interface Speech {
  /** Says it aloud, once what is being said has ended. */
  say(words: string): void;
  /**
   * What makes a text say its own words whenever they change; those of a calm one wait for a pause. Null where no text
   * does so reliably.
   */
  live(isCalm?: boolean): TextProps | null;
}
