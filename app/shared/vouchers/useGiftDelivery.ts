import { useEffect } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { AddressSelection } from '@/services/places';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { forGift, type GiftDelivery } from '@/store/activation/ActivationSubscriberSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

const NOTHING: GiftDelivery = {};

/**
 * Where a gift is to go. Whoever goes back a step, to sign again or to look something up, finds it as they left it.
 * `picked`: the answer of the address picker, once there is one.
 */
export function useGiftDelivery(id: string | number | undefined, picked: Partial<AddressSelection>) {
  const dispatch = useAppDispatch();
  const to = forGift(id);
  const held = useAppSelector(({ activationSubscriber: { giftDelivery } }): GiftDelivery =>
    giftDelivery.to === to ? giftDelivery : NOTHING,
  );
  const { province, district, ward, specificAddress } = picked;
  const address = { province, district, ward, specificAddress };
  const isPicked = Boolean(province || district || ward || specificAddress);

  const change = (part: GiftDelivery) =>
    void dispatch(ActivationSubscriberActions.changeGiftDelivery({ ...part, to }));
  const keep = useEffectEvent(() => isPicked && change(address));
  useEffect(() => void keep(), [province, district, ward, specificAddress]);

  return [isPicked ? { ...held, ...address } : held, change] as const;
}
