import type { ApiResponse } from '@/services/http/ApiResponse';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { isSuccess } from '@/services/http/isSuccess';
import { sendForSure, type Sending } from '@/services/http/sendForSure';
import { tellFailure } from '@/services/http/tellFailure';

interface Purchase<Reply extends ApiResponse, Answer extends ApiResponse, Wish> extends Pick<
  Sending<Reply, Answer, Wish>,
  'key' | 'wish' | 'send' | 'again' | 'what'
> {
  /** The user's things among which the purchase will stand. */
  list: () => Promise<Answer>;
  /** Those of the kind that is bought. */
  idsIn: (answer: Answer) => unknown[];
}

/**
 * Spends Zorbit once, whatever becomes of the reply. The same thing can be bought again and again, so the list is read
 * before: only something new in it shows that a lost purchase was made.
 */
export const buyForSure = <Reply extends ApiResponse, Answer extends ApiResponse, Wish>({
  list,
  idsIn,
  send,
  ...more
}: Purchase<Reply, Answer, Wish>) => {
  let held = new Set<string>();
  return sendForSure<Reply, Answer, Wish>({
    ...more,
    spends: 'again',
    costs: 'Zorbit',
    send: async () => {
      dropCachedReplies('');
      const before = await list();
      if (!isSuccess(before)) {
        // Nothing has been spent, and that is no secret.
        tellFailure(before);
        return { ...before, answered: true, isWithheld: false } as unknown as Reply;
      }
      held = new Set(idsIn(before).map(String));
      return send();
    },
    ask: list,
    isDone: (answer) => idsIn(answer).some((id) => !held.has(String(id))),
  });
};
