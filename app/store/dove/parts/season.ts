import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import type { RankRace } from '@/services/api/DoveApi';
import { rowsOf } from '@/services/http/rowsOf';
import type { Lifetimes } from '@/store/lifetimes';
import { replies } from '@/store/replies';
import { asMeant } from '@/utils/asMeant';
import { parsed } from '@/utils/parsed';
import { withoutNulls } from '@/utils/withoutNulls';
import type { DoveSeason, DoveState, NamedUrl } from '../DoveSlice';
import type * as operations from '../operations';
import { isoNow } from './isoNow';

export interface SeasonState {
  season: DoveSeason | null;
  config: Record<string, unknown>;
  rankRaces?: RankRace[];
  comicShown: Record<string, string> | null;
  journeyComicShown: Record<string, string>;
  journeyMisison1ComicShown: Record<string, string>;
  updateTime?: string;
}

/** The season's pictures by name; a name that comes again turns into a list. */
function foldTheme(theme: unknown): DoveSeason['theme'] {
  if (!Array.isArray(theme)) return (theme ?? undefined) as DoveSeason['theme'];
  const map: Record<string, string | string[]> = {};
  for (const { name, url } of rowsOf<NamedUrl>(theme, 'name')) {
    if (!url) continue;
    map[name] = name in map ? [...[map[name]].flat(), url] : url;
  }
  return map;
}

/** People type these settings by hand. A list that can't be read counts as not sent: the last good one holds. */
const foldConfig = (rows: { key: string; value: unknown }[], before: SeasonState['config']) =>
  Object.fromEntries(
    rows.map(({ key, value }) => {
      const meant = asMeant(value);
      return [key, value && meant === undefined ? before[key] : withoutNulls(parsed(meant))];
    }),
  );

const markComic =
  (key: 'comicShown' | 'journeyComicShown' | 'journeyMisison1ComicShown') => (state: DoveState) => {
    const userId = state.pako?.userId;
    if (userId !== undefined) state[key] = { ...state[key], [userId]: isoNow() };
  };

const start: SeasonState = {
  season: null,
  config: {
    DOVE_JOURNEY_NAME: { SEASON_SAO_THUY: 'Giúp Thuỷ vương sắp xếp phòng thí nghiệm' },
    DOVE_PASSPORT_CONFIG: { NORMAL: 1, PREMIUM: 2000001 },
  },
  comicShown: null,
  journeyComicShown: {},
  journeyMisison1ComicShown: {},
};

/** The season: its artwork, settings and races, and which of its comics have been seen. */
export const season = {
  state: start,
  lifetimes: {
    season: 'always, served',
    config: 'always, served',
    rankRaces: 'always, served list',
    comicShown: 'always',
    journeyComicShown: 'always',
    journeyMisison1ComicShown: 'always',
    updateTime: 'always',
  } satisfies Lifetimes<SeasonState>,
  reducers: {
    forceUpdateDoveData(state: SeasonState) {
      state.updateTime = isoNow();
    },
    setComicShowTime: markComic('comicShown'),
    setJourneyComicShowTime: markComic('journeyComicShown'),
    setJourneyMission1ComicShowTime: markComic('journeyMisison1ComicShown'),
  },
  replies(builder: ActionReducerMapBuilder<DoveState>) {
    const on = replies(builder);

    on<typeof operations.thunkGetDoveSeason>('dove/thunkGetDoveSeason', (state, { data }) => {
      state.season = data ? { ...data, theme: foldTheme(data.theme) } : null;
    });
    on<typeof operations.thunkGetDoveConfig>('dove/thunkGetDoveConfig', (state, { data }) => {
      state.config = foldConfig(rowsOf(data?.rows, 'key'), state.config);
    });
    on<typeof operations.thunkGetRankRaces>('dove/thunkGetRankRaces', (state, { data }) => {
      state.rankRaces = rowsOf<RankRace>(data, 'rankRaceCode');
    });
  },
};
