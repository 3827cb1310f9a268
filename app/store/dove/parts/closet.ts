import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { rowsOf } from '@/services/http/rowsOf';
import type { Lifetimes } from '@/store/lifetimes';
import { replies } from '@/store/replies';
import { sameId } from '@/utils/sameId';
import type { Badge, ClosetItem, DoveState } from '../DoveSlice';
import type * as operations from '../operations';
import { setBalances } from './mascot';

export interface ClosetState {
  allItems?: ClosetItem[];
  badges?: Badge[];
  justBoughtItemId: { itemId: string; missionCommunityId?: string | null } | null;
}

const start: ClosetState = {
  justBoughtItemId: null,
};

/** The reply of an operation whose result is shown at once says nothing new. */
const shownBefore = () => {};

/** What the mascot can wear, and the badges. */
export const closet = {
  state: start,
  lifetimes: {
    allItems: 'untilLogout, served list',
    badges: 'untilLogout, served list',
    justBoughtItemId: 'untilLogout',
  } satisfies Lifetimes<ClosetState>,
  replies(builder: ActionReducerMapBuilder<DoveState>) {
    const on = replies(builder);

    on<typeof operations.thunkGetAllItem>('dove/thunkGetAllItem', (state, { data }) => {
      state.allItems = rowsOf<ClosetItem>(data?.rows, 'itemId', {
        image: [{ name: '', url: '' }],
        requireLevelCode: '',
      });
    });
    on<typeof operations.thunkGetAllBadges>('dove/thunkGetAllBadge', (state, { data }) => {
      state.badges = rowsOf<Badge>(data?.rows, 'badgeId');
    });
    on<typeof operations.thunkBuyItem>('dove/thunkBuyItem', (state, { data }, purchase) => {
      state.justBoughtItemId = purchase;
      setBalances(state.pako, data);
      if (state.pako) state.pako.ownedItems = [...(state.pako.ownedItems ?? []), purchase.itemId];
    });
    on<typeof operations.thunkEquipItem>('dove/thunkEquipItem', shownBefore, {
      before: ({ pako, allItems }, wanted) => {
        const next = allItems?.find(({ itemId }) => itemId === wanted);
        if (!pako || !next) return;
        const worn = pako.equippedItems ?? [];
        const replaced = allItems?.find(
          ({ itemId, itemType }) => itemType === next.itemType && worn.some((id) => sameId(id, itemId)),
        );
        pako.equippedItems = [...worn.filter((id) => !sameId(id, replaced?.itemId)), wanted];
      },
    });
    on<typeof operations.thunkUnequipItem>('dove/thunkUnequipItem', shownBefore, {
      before: ({ pako }, itemId) => {
        const at = pako?.equippedItems?.indexOf(itemId) ?? -1;
        if (at >= 0) pako?.equippedItems?.splice(at, 1);
      },
    });
    on<typeof operations.thunkFlexBadge>('dove/thunkFlexBadge', ({ pako }, _, badgeId) => {
      if (pako) pako.flexBadge = badgeId;
    });
  },
};
