import { createSelector } from '@reduxjs/toolkit';
import type { LoyaltyLevel } from './LoyaltySlice';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/RootState';

export const useMyLoyalty = () => useAppSelector(({ loyalty }) => loyalty.myLoyalty);

const EMPTY = {} as Partial<LoyaltyLevel>;

/** The level's place, counted from 1 (0 when it isn't in the list), and the level. */
const selectMyLoyaltyLevel = createSelector(
  [({ loyalty }: RootState) => loyalty.loyaltyLevels, ({ loyalty }: RootState) => loyalty.currentLevel],
  (levels, current): [number, Partial<LoyaltyLevel>] => {
    if (!Array.isArray(levels) || !current) return [0, EMPTY];
    const sorted = [...levels].sort((a, b) => a.toPoint - b.toPoint);
    return [1 + sorted.findIndex(({ levelId }) => String(levelId) === String(current.levelId)), current];
  },
);
export const useMyLoyaltyLevel = () => useAppSelector(selectMyLoyaltyLevel);

const EMOTIONS = ['Happy', 'Sad', 'Angry', 'Duroz'];

const selectEmotionHistory = createSelector(
  [({ loyalty }: RootState) => loyalty.checkinStatuses],
  (entries) =>
    Array.isArray(entries)
      ? entries.map(({ referenceId, time }) => ({
          emotion: Math.max(0, EMOTIONS.indexOf(referenceId)),
          date: time,
        }))
      : [],
);
/** Daily moods: 0 happy, 1 sad, 2 angry, 3 Duroz. */
export const useEmotionHistory = () => useAppSelector(selectEmotionHistory);
