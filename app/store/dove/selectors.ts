import { createSelector } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { useAppTheme } from '@/theme/useAppTheme';
import { parsed } from '@/utils/parsed';
import type { Badge, ClosetItem, JourneyMission, NamedUrl, PakoProfile } from './DoveSlice';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/RootState';
import { selectLogged, useLogged, useUserId, useVelkorUser } from '@/store/account/selectors';
import { useConfig } from '@/store/app/selectors';
import { topUpRewards } from '@/store/app/topUpRewards';
import { inOrderOfDays, isGoingOn } from './latestProgress';
import {
  useNormalPassportBg,
  useNormalPassportStamp,
  usePremiumPassportBg,
  usePremiumPassportStamp,
} from './season';
import { useToday } from '@/hooks/useToday';
import { useHeard } from '@/store/known/useKnown';

export type PassportType = 'PREMIUM' | 'NORMAL' | 'NONE';

/** The mascot's record with what follows from it. */
export interface MyPako extends Partial<PakoProfile> {
  name?: string;
  pakoSticker?: NamedUrl[];
  costume?: ClosetItem;
  pet?: ClosetItem;
  emoji?: ClosetItem;
  accessory?: ClosetItem;
  costumeId?: string;
  petId?: string;
  emojiId?: string;
  accessoryId?: string;
  idleSticker?: NamedUrl;
  sleepySticker?: NamedUrl;
  sleepingSticker?: NamedUrl;
  wakingUpSticker?: NamedUrl;
  wantToPlaySticker?: NamedUrl;
  eatingSticker?: NamedUrl;
  FEED_STATUS: NonNullable<PakoProfile['FEED_STATUS']>;
  SLEEP_STATUS: NonNullable<PakoProfile['SLEEP_STATUS']>;
  badge?: Badge;
  passportType: PassportType;
}

const selectLifetimeZorbit = (state: RootState) =>
  selectLogged(state) ? state.loyalty.myLoyalty?.lifetimePoint : undefined;

const passportTypeOf = (
  pako: PakoProfile | null,
  limits: { NORMAL: number; PREMIUM: number } | undefined,
  lifetime: number | undefined,
): PassportType => {
  if (pako?.passportType) return pako.passportType;
  if (!limits || !pako || lifetime === undefined) return 'NONE';
  return lifetime >= limits.PREMIUM ? 'PREMIUM' : lifetime >= limits.NORMAL ? 'NORMAL' : 'NONE';
};

const badgeOf = (pako: PakoProfile | null, badges: Badge[]) => {
  const ids = (pako?.flexBadge ? [pako.flexBadge] : (pako?.badgeIds ?? [])).map(String);
  return badges.find(({ badgeId }) => ids.includes(String(badgeId)));
};

/** One record until one of its inputs changes: it is read by dozens of components. */
export const selectMyPako = createSelector(
  [
    (state: RootState) => state.dove.pako,
    (state: RootState) => state.dove.allItems,
    (state: RootState) => state.dove.badges,
    (state: RootState) => state.dove.config?.DOVE_PASSPORT_CONFIG,
    selectLifetimeZorbit,
  ],
  (pako, allItems, badges, limits, lifetime): MyPako => {
    const { Level, equippedItems, FEED_STATUS, SLEEP_STATUS } = pako ?? {};
    const worn = (equippedItems ?? []).map(String);
    const equipped = (type: string) =>
      (allItems ?? []).find(({ itemId, itemType }) => itemType === type && worn.includes(String(itemId)));
    const sticker = (name: string) => Level?.pakoSticker?.find((one) => one.name === name);
    const costume = equipped('COSTUME');
    const pet = equipped('PET');
    const emoji = equipped('EMOJI');
    const accessory = equipped('ACCESSORY');
    return {
      ...pako,
      name: Level?.name,
      pakoSticker: Level?.pakoSticker,
      costume,
      pet,
      emoji,
      accessory,
      costumeId: costume?.itemId,
      petId: pet?.itemId,
      emojiId: emoji?.itemId,
      accessoryId: accessory?.itemId,
      idleSticker: sticker('IDLE'),
      sleepySticker: sticker('SLEEPY'),
      sleepingSticker: sticker('SLEEPING'),
      wakingUpSticker: sticker('WAKING_UP'),
      wantToPlaySticker: sticker('WANT_TO_PLAY'),
      eatingSticker: sticker('EATING'),
      FEED_STATUS: FEED_STATUS || 'FULL',
      SLEEP_STATUS: SLEEP_STATUS || 'AWAKE',
      badge: badgeOf(pako, badges ?? []),
      passportType: passportTypeOf(pako, limits, lifetime),
    };
  },
);

export const useDoveConfig = () => useAppSelector((state) => state.dove.config);
export const useSeason = () => useAppSelector((state) => state.dove.season);
export const useMyPako = () => useAppSelector(selectMyPako);
export const useDovePet = () => useMyPako().pet;
export const useSleepConfig = () => useMyPako().Level?.sleepConfig;
export const useFeedConfig = () => useMyPako().Level?.feedConfig;
export const useRankRaces = () => useAppSelector((state) => state.dove.rankRaces);
export const useLifetimeZorbit = () => useAppSelector(selectLifetimeZorbit);

const CLOSET = ['COSTUME', 'EMOJI', 'PET', 'ACCESSORY'];
const selectMyClosets = createSelector([(state: RootState) => state.dove.allItems], (items) =>
  (items ?? []).filter(({ itemType }) => CLOSET.includes(itemType)),
);
export const useMyClosets = () => useAppSelector(selectMyClosets);

/** The look of the subscriber's passport; null without one, and undefined until the server has said whether there is. */
export function useMyPassport() {
  const isSubscriber = useVelkorUser();
  const { passportType: type } = useMyPako();
  const mascot = useHeard('dove/thunkGetDoveUser');
  const loyalty = useHeard('loyalty/loadProfile');
  const isOpen = isSubscriber && type === 'NONE' && !(mascot.here && loyalty.here);
  const { colors } = useAppTheme();
  const config = useDoveConfig();
  const premium = type === 'PREMIUM';
  const backgrounds = [useNormalPassportBg(), usePremiumPassportBg()];
  const stamps = [useNormalPassportStamp(), usePremiumPassportStamp()];
  const passportBg = backgrounds[Number(premium)];
  const passportStamp = stamps[Number(premium)];
  const name =
    (config?.[premium ? 'PREMIUM_PASSPORT_NAME' : 'NORMAL_PASSPORT_NAME'] as string | undefined) ??
    'Hộ chiếu';

  return useMemo(() => {
    if (isOpen) return undefined;
    if (!isSubscriber || type === 'NONE') return null;
    const suffix = premium ? 'Premium' : 'Normal';
    return {
      name,
      type,
      passportBg,
      passportStamp,
      passportBgColor: colors[`passportBgColor${suffix}`],
      passportTintColor: colors[`passportTintColor${suffix}`],
      passportTitleColor: colors[`passportTitleColor${suffix}`],
      passportShadowColor: colors[`passportShadowColor${suffix}`],
      passportPhoneBgColor: colors[`passportPhoneBgColor${suffix}`],
    };
  }, [isOpen, isSubscriber, type, premium, name, passportBg, passportStamp, colors]);
}

export interface MissionEntry extends JourneyMission {
  thumbnail?: string;
  banner?: string;
  bgColor?: string | string[];
  shadowColor?: string;
  titleColor?: string;
  listTitleBg?: string | string[];
  listContentBg?: string | string[];
}

export interface DailyMission extends MissionEntry {
  streakCompleted: number;
  lastCompletedAt?: string;
}

const asEntry = (mission: JourneyMission): MissionEntry => {
  const picture = (name: string) => mission.images?.find((image) => image.name === name)?.url;
  const { thumbnailBg, shadowColor, titleColor, listTitleBg, listContentBg } = mission.colorConfig ?? {};
  return {
    ...mission,
    // The name is spelled this way by the server.
    thumbnail: picture('thumbail'),
    banner: picture('banner'),
    bgColor: thumbnailBg,
    shadowColor,
    titleColor,
    listTitleBg,
    listContentBg,
  };
};

const selectMissions = (state: RootState) => state.dove.missions;
const selectUserMissions = (state: RootState) => state.dove.userMissions;

/** Progress that still counts on `today` ("YYYY-MM-DD"): made today, or yesterday on a mission that goes on. */
export const selectDailyMissions = createSelector(
  [selectMissions, selectUserMissions, (_: RootState, today: string) => today],
  (missions, userMissions, today): DailyMission[] => {
    const live = new Map(
      inOrderOfDays(userMissions)
        .filter((row) => isGoingOn(row, today))
        .map((row) => [String(row.missionId), row]),
    );
    return (missions ?? [])
      .filter(({ missionType }) => missionType === 'DAILY')
      .map((mission) => {
        const row = live.get(String(mission.missionId));
        return { ...asEntry(mission), streakCompleted: row?.streak ?? 0, lastCompletedAt: row?.completedAt };
      });
  },
);

export function useDailyMissions() {
  const today = useToday();
  return useAppSelector((state) => selectDailyMissions(state, today));
}

const asRecord = (value: unknown) => parsed(value) as Record<string, string> | undefined;

export const selectJourneyMissions = createSelector(
  [
    selectMissions,
    selectUserMissions,
    (state: RootState) => state.dove.config?.DOVE_JOURNEY_NAME,
    (state: RootState) => state.dove.season?.seasonCode,
  ],
  (missions, userMissions, names, seasonCode) => {
    const journeyMissions = (missions ?? [])
      .filter(({ missionType }) => missionType === 'JOURNEY')
      .sort((a, b) => a.missionOrder - b.missionOrder)
      .map(asEntry);
    const ids = new Set(journeyMissions.map(({ missionId }) => String(missionId)));
    // A step that was done twice is still one: the next one isn't done by that.
    const done = (userMissions ?? []).filter((row) => ids.has(String(row.missionId)) && row.isCompleted);
    return {
      name: seasonCode ? asRecord(names)?.[seasonCode] : undefined,
      total: journeyMissions.length,
      finished: new Set(done.map(({ missionId }) => String(missionId))).size,
      journeyMissions,
    };
  },
);
/** The season's journey; `finished` is -1 until the server has said how far the user is. */
export function useJourneyMissions() {
  const journey = useAppSelector(selectJourneyMissions);
  const logged = useLogged();
  const missions = useHeard('dove/thunkGetAllMission').here;
  const progress = useHeard('dove/thunkGetUserMission').here;
  const isKnown = missions && (progress || !logged);
  return useMemo(() => (isKnown ? journey : { ...journey, finished: -1 }), [isKnown, journey]);
}

export const useHungryTalk = (): string =>
  (useDoveConfig()?.HUNGRY_TALK as string | undefined) || 'Tôi bị đói rồi bạn, cho tôi ăn với nhaa';
export const useSleepyTalk = (): string =>
  (useDoveConfig()?.SLEEPY_TALK as string | undefined) || 'Đến giờ bé đi ngủ rùi';

export function useOnboardingBanners() {
  const { images } = useAppTheme();
  return useMemo(
    () => [
      images.img_dove_default_onboarding_1,
      images.img_dove_default_onboarding_2,
      images.img_dove_default_onboarding_3,
      images.img_dove_default_onboarding_4,
    ],
    [images],
  );
}

export function useWelcomeUserBannerShown() {
  const userId = useUserId();
  return useAppSelector(
    (state) => userId !== undefined && Boolean(state.account.welcomeUserBannerShown?.[userId]),
  );
}

export function useTopupZorbitRewards() {
  const config = useConfig();
  return useMemo(() => topUpRewards(config), [config]);
}
