import { useEffect, useState } from 'react';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { isSuccess } from '@/services/http/isSuccess';
import type { LoyaltyGift } from '@/store/loyalty/LoyaltySlice';

type Id = string | number;

/** The catalogue's full record of a gift; nothing until it has come. */
export function useGiftDetail(giftId: Id | undefined): {
  gift?: LoyaltyGift;
  failed: boolean;
  again: () => void;
} {
  const [answer, setAnswer] = useState<{ giftId: Id; gift?: LoyaltyGift }>();
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (giftId === undefined) return undefined;
    let isWanted = true;
    void LoyaltyApi.getGiftDetail({ giftId }).then((reply) => {
      if (isWanted) setAnswer({ giftId, gift: isSuccess(reply) && reply.gift ? reply.gift : undefined });
    });
    return () => {
      isWanted = false;
    };
  }, [giftId, attempt]);
  const current = answer && answer.giftId === giftId ? answer : undefined;
  return {
    gift: current?.gift,
    failed: Boolean(current && !current.gift),
    again: () => {
      setAnswer(undefined);
      setAttempt((last) => last + 1);
    },
  };
}
