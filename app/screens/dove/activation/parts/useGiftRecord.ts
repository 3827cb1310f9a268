import { useEffect, useRef, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { GiftBoxApi } from '@/services/api/GiftBoxApi';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { forGift } from '@/store/activation/ActivationSubscriberSlice';
import type { CheckResult } from '@/store/activation/pictureCheck';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { whileHere } from '@/utils/sameLogin';

interface Found {
  photos?: { front?: string; back?: string; face?: string };
  /** Address of the receipt's page. */
  bienBan?: string;
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/**
 * What the servers know of a gift: the card and face of an earlier check, and its receipt. `load` reads it, once it
 * is there no more; it gives null while nobody answers.
 */
export function useGiftRecord(id: string | number | undefined) {
  const dispatch = useAppDispatch();
  const [found, setFound] = useState<Found>({});
  const [isMissing, setMissing] = useState(false);
  const known = useRef<Found>(null);

  const load = async (): Promise<Found | null> => {
    if (!id || known.current) return known.current;
    const state = () => store.getState().activationSubscriber;
    const before = state().ekycInfo.cmt;
    const reply = await whileHere(GiftBoxApi.detailGiftBox(id));
    if (!reply) return null;
    const { result, answered } = reply;
    setMissing(!result);
    if (answered === false) return null;
    const { ekycInfo: card, verifyFace, GIFT_BOX_REWARD: reward } = result ?? {};
    // Without a card it replaces nothing, and neither does it take back what the user has corrected meanwhile.
    if (card && typeof card === 'object' && state().ekycInfo.cmt === before) {
      if (state().ekycFor !== forGift(id)) {
        dispatch(ActivationSubscriberActions.setEkycInfo({}));
        dispatch(ActivationSubscriberActions.setEkycFor(forGift(id)));
      }
      dispatch(ActivationSubscriberActions.updateEkycInfo({ cmt: card as CheckResult }));
    }
    const { frontImage, liveImage } = verifyFace?.images ?? {};
    const record = {
      bienBan: textOf(reward?.bienBan),
      photos: {
        front: textOf(frontImage),
        back: textOf(card?.images?.backImage),
        face: textOf(liveImage),
      },
    };
    // An answer without the gift may be another one in a moment.
    if (result) known.current = record;
    setFound(record);
    return record;
  };

  const opened = useEffectEvent(load);
  useEffect(() => void opened(), []);
  return { ...found, isMissing, load };
}
