import type { World } from '../world';
import { sceneUrl } from './art';
import { seasonOf } from './journeys';

export interface Mission {
  missionId: number;
  missionType: 'DAILY' | 'JOURNEY';
  missionOrder: number;
  missionAction: string;
  name: string;
  description?: string;
  /** When it opens; at once without it. */
  startTime?: string;
  streak: number;
  coin: number;
  zorbit?: number;
  giftBoxIds: number[];
  badgeIds: number[];
  itemIds: string[];
  status: number;
  images: { name: string; url: string }[];
  colorConfig: Record<string, unknown>;
}

/** The colours of its tile, and of the two halves of its row. */
type Colours = [tile: string[], head: string[], body: string[]];
/** White can't be read on the light upper end of these tiles. */
const TITLE_ON: Record<string, string> = { '#FFD35C': '#7A2E0A', '#FF9BDD': '#6E0B49', '#A9A4FF': '#24146E' };
const DAILY: [action: string, name: string, coin: number, streak: number, ...colours: Colours][] = [
  ['CHECK_MOOD', 'Check mood', 20, 7, ['#FFD35C', '#FF8F2E'], ['#C9560F', '#A83A1A'], ['#FFE9A8', '#FFB04A']],
  [
    'CHAT_FRIEND',
    'Trò chuyện',
    30,
    1,
    ['#FF9BDD', '#D92F98'],
    ['#1C7FD6', '#1F46B8'],
    ['#C9F0FF', '#4FA8F5'],
  ],
  [
    'DECISION_MAKER',
    'Vị thần quyết định',
    1500,
    1,
    ['#A9A4FF', '#5B4BE0'],
    ['#6F5CE6', '#4330B8'],
    ['#C9BFFF', '#6A58E8'],
  ],
];

const daily = DAILY.map(
  ([missionAction, name, coin, streak, thumbnailBg, listTitleBg, listContentBg], i): Mission => ({
    missionId: i + 1,
    missionType: 'DAILY',
    missionOrder: i + 1,
    missionAction,
    name,
    streak,
    coin,
    giftBoxIds: streak > 1 ? [1] : [],
    badgeIds: [],
    itemIds: [],
    status: 1,
    images: [
      { name: 'thumbail', url: sceneUrl(missionAction) },
      { name: 'banner', url: sceneUrl(`daily-${missionAction}`) },
    ],
    colorConfig: {
      thumbnailBg,
      shadowColor: thumbnailBg[1],
      titleColor: TITLE_ON[thumbnailBg[0]],
      listTitleBg,
      listContentBg,
    },
  }),
);

/** The day's missions and those of the season's journey, if there is one. */
export const missionsOf = (world: World) =>
  world.season === null ? daily : [...daily, ...seasonOf(world).missions];
