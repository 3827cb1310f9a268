import { useEffect, useState } from 'react';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { isSuccess } from '@/services/http/isSuccess';
import { keepAsking } from '@/services/http/untilAnswered';
import type { LoyaltyGift } from '@/store/loyalty/LoyaltySlice';

type Id = string | number;
type Result = 'missing' | 'failed' | LoyaltyGift;

/**
 * The catalogue's full record of a gift; undefined until the server has said something. After a lost answer it comes
 * later: without it a gift would seem to have no conditions and no shops.
 */
export function useGiftDetail(giftId: Id | undefined): { result?: Result; again: () => void } {
  const [result, setResult] = useState<Result>();
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (giftId === undefined) return undefined;
    return keepAsking(
      () => LoyaltyApi.getGiftDetail({ giftId }),
      (reply) => {
        const gift = isSuccess(reply) ? reply.gift : undefined;
        setResult(gift ?? (reply.answered === false ? 'failed' : 'missing'));
      },
    );
  }, [giftId, attempt]);
  return {
    result,
    again: () => {
      setResult(undefined);
      setAttempt((last) => last + 1);
    },
  };
}

/** The record, if it has come. */
export const recordIn = (result: Result | undefined) => (typeof result === 'object' ? result : undefined);
