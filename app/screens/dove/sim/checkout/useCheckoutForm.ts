import { useCallback, useEffect, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { loadPlaces, type AddressSelection, type PlaceItem, type PlaceLevel } from '@/services/places';
import { store } from '@/store/store';
import { sameId } from '@/utils/sameId';
import { bareNumber } from '@/utils/samePhone';
import type { CheckoutForm } from './CheckoutForm';

const LEVELS = [
  ['province', 'TT'],
  ['district', 'QH'],
  ['ward', 'PX'],
] as const satisfies [keyof CheckoutForm, PlaceLevel][];

/** The buyer's details as they were given last time, else as the account knows them. */
function startForm(): CheckoutForm {
  const { subscriber, account } = store.getState();
  const { shippingInfo: known } = subscriber;
  const { userInfo } = account;
  return {
    receiverName: known.receiverName || userInfo?.name || '',
    phone: bareNumber(known.phone || userInfo?.phone?.[0]?.phone || ''),
    email: known.email ?? '',
    province: known.province as PlaceItem | null,
    district: known.district as PlaceItem | null,
    ward: known.ward as PlaceItem | null,
    specificAddress: known.specificAddress ?? '',
    paymentMethod: '',
    refererCode: '',
    voucherCode: '',
    voucher: null,
  };
}

/** What the buyer fills in. `given`: what the address picker hands back. */
export function useCheckoutForm(given: Partial<AddressSelection>) {
  const [form, setForm] = useState(startForm);
  const change = useCallback((part: Partial<CheckoutForm>) => setForm((now) => ({ ...now, ...part })), []);

  const { province, district, ward, specificAddress } = given;
  useEffect(() => {
    if (!province && !district && !ward && !specificAddress) return;
    change({
      province: province ?? null,
      district: district ?? null,
      ward: ward ?? null,
      specificAddress: specificAddress ?? '',
    });
  }, [province, district, ward, specificAddress, change]);

  /** Places of last time may cost another fee by now. */
  const refresh = useEffectEvent(async () => {
    const known = { province: form.province, district: form.district };
    for (const [field, level] of LEVELS) {
      const place = form[field];
      if (!place) return;
      const fresh = (await loadPlaces('OSP', level, known))?.find(({ id }) => sameId(id, place.id));
      if (!fresh || fresh.feeShip === place.feeShip) continue;
      // Meanwhile the buyer may have picked another.
      setForm((now) => (sameId(now[field]?.id, place.id) ? { ...now, [field]: fresh } : now));
    }
  });
  useEffect(() => void refresh(), []);

  return { form, change };
}
