import { accountForms } from '@/store/account/AccountSlice';
import { appForms } from '@/store/app/AppSlice';
import { communityForms } from '@/store/community/CommunitySlice';
import { doveForms } from '@/store/dove/DoveSlice';
import { qozStarForms } from '@/store/dove/QozStarSlice';
import { loyaltyForms } from '@/store/loyalty/LoyaltySlice';
import { miniAppForms } from '@/store/miniApps/MiniAppSlice';
import { notificationForms } from '@/store/notification/NotificationSlice';
import type { StoredState } from '@/store/persistence/rehydrate';
import type { RootState } from '@/store/RootState';
import { formOf, type Form } from './forms';

/** What servers fill and bring again: these fields begin as undefined. */
export const servedForms: { readonly [K in keyof RootState]?: Readonly<Record<string, Form>> } = {
  account: accountForms,
  app: appForms,
  dove: doveForms,
  community: communityForms,
  loyalty: loyaltyForms,
  miniApps: miniAppForms,
  notification: notificationForms,
  qozStar: qozStarForms,
};

const saysNothing = (value: unknown) => value === 0 || (Array.isArray(value) && value.length === 0);

/**
 * A stored state without what can't be relied on. One from before answers were noted can't tell "none" from "not loaded
 * yet": its empty lists are loaded anew.
 */
export function withoutGuesses(stored: StoredState): StoredState {
  const slices = Object.entries(stored).map(([name, slice]) => {
    const own = servedForms[name as keyof RootState];
    if (!own || typeof slice !== 'object' || slice === null) return [name, slice];
    const told = Object.entries(slice).filter(
      ([field, value]) =>
        !(field in own) || (formOf(value) === own[field] && (stored.known || !saysNothing(value))),
    );
    return [name, Object.fromEntries(told)];
  });
  return Object.fromEntries(slices) as StoredState;
}
