import { rowsOf } from '@/services/http/rowsOf';
import type { JourneyMission } from './DoveSlice';

const LIKE = {
  name: '',
  images: [{ name: '', url: '' }],
  coin: 0,
  itemIds: [],
  giftBoxIds: [],
  badgeIds: [],
};

/** The missions that are on, in their order. */
export const missionsOf = (rows: unknown) =>
  rowsOf<JourneyMission>(rows, 'missionId', LIKE)
    .filter(({ status }) => status && status !== '0')
    .sort((a, b) => a.missionOrder - b.missionOrder);

/** The same text for the same journey. */
export const journeyOf = (missions: JourneyMission[]) =>
  missions
    .filter(({ missionType }) => missionType === 'JOURNEY')
    .map(({ missionId }) => missionId)
    .join();
