import { contestRules } from '@/screens/dove/community/parts/quizRules';

/**
 * Where this quiz differs from the running contest's: the oldest pick gives way, an answer names the moment at which its
 * question came, and what was picked for the last one is lost with its time.
 */
export const earlierRules = (isRepeat: boolean) => ({
  ...contestRules(isRepeat),
  order: undefined,
  startedAt: undefined,
  sendsLastInTime: false,
  linger: undefined,
});
