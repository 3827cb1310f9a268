import { useAppSelector } from '@/store/hooks';
import type { DoveSeason, JourneyMission } from './DoveSlice';

type Theme = NonNullable<DoveSeason['theme']>;
type Artwork = string | undefined;

const useArtwork = (key: string): Theme[string] | undefined =>
  useAppSelector((state) => state.dove.season?.theme?.[key]);

/** The address of one of the season's pictures; undefined without it. A picture sent twice gives a list. */
const one = (key: string) => () => useArtwork(key) as Artwork;

const NONE: never[] = [];
const singles = new Map<unknown, unknown[]>();
const single = (entry: unknown) => {
  if (!singles.has(entry)) singles.set(entry, [entry]);
  return singles.get(entry) as unknown[];
};
const kept = new WeakMap<object, unknown[]>();

/** An entry as a list. The same entry gives the same list, so that its callers needn't draw again. */
const asList = <T>(entry: unknown): T[] => {
  if (!entry) return NONE;
  if (Array.isArray(entry)) return entry as T[];
  if (typeof entry !== 'object') return single(entry) as T[];
  if (!kept.has(entry)) kept.set(entry, Object.values(entry));
  return kept.get(entry) as T[];
};

const list =
  <T = string>(key: string) =>
  () =>
    asList<T>(useArtwork(key));

// Shared controls and backgrounds
export const useMainBanner = one('banner');
export const useNegativeBtnBanner = one('negativeBtnBanner');

// Login and welcome
export const useHomeLoginBanner = one('homeLoginBanner');

export interface WelcomePage {
  image: string;
  title: string;
  content?: string;
}
export const useWelcomeUserBanners = list<WelcomePage>('welcomeUserBanners');

// Home tab and its tooltip tutorial
export const useTooltipTutorials = one('tooltipTutorials');
export const useSeasonIcon = one('seasonIcon');
export const useScrollableBg = one('scrollableBg');
export const useJourneyMissionBannerBtn = one('journeyMissionBannerBtn');
export const useImgJourneyMissionHomeBg = one('imgJourneyMissionHomeBg');
export const useImgCheckinMissionHomeBg = one('imgCheckinMissionHomeBg');
export const useImgDailyMissionBg = one('imgDailyMissionBg');

// Passport, store and menu tabs
export const usePassportBg = one('passportBg');
export const useCheckPassportHint = one('checkPassportHint');
export const useSocialLoginPassportScreenBanner = one('socialPassportScreenBanner');
export const useNoAuthPassportScreenBanner = one('noAuthPassportScreenBanner');
export const useGetPassportBanner = one('getPassportBanner');
export const useStoreBg = one('storeBg');
export const useStoreBanner = one('storeBanner');
export const useScrollableMenuScreenBg = one('scrollableMenuScreenBg');

// Season map, journeys, daily missions and comics
export const useSeasonMapsBg = one('seasonMapsBg');
export const useSeasonMapsHereBg = one('seasonMapsHereBg');
export const useSeasonMapsMissionBanner = one('seasonMapsMissionBanner');
export const useSeasonSignBoard = one('seasonSignBoard');
export const useDoveJourneySignBoard = one('journeySignBoard');
export const useJourneyMissionScreenBg = one('journeyMissionScreenBg');
export const useJourneyMissionScreenBanner = one('journeyMissionScreenBanner');
export const useJourneyMissionInsideBanner = one('journeyMissionInsideBanner');
export const useDailyMissionScreenBg = one('dailyMissionScreenBg');
export const useIconCompletedDailyMission = one('iconCompletedDailyMission');
export const useNextMissionBg = one('nextMissionBg');
export const useDoveComics = list('comics');
export const useDoveJourneyComics = list('journeyComics');
export const useDoveJourneyMission1Comics = list('doveJourneyMission1');

// One-purpose journey mission screens
export const useBadgeScreenBg = one('badgeScreenBg');
export const useCheckPassportBg = one('checkPassportBg');
export const useCompleteMissionBg = one('completeMissionBg');
export const useSetNicknameBg1 = one('setNicknameBg1');
export const useSetNicknameBg2 = one('setNicknameBg2');
export const useCheckMoodBg = one('checkMoodBg');
export const useCheckMood2Bg = one('checkMood2Bg');
export const useFeedPakoBg = one('feedPakoBg');
export const useDressUpBg = one('dressUpBg');
export const useDressUp2Bg = one('dressUp2Bg');
export const useBuyTruckBg = one('buyTruckBg');
export const useBuyGardenerBg = one('buyGardenerBg');
export const useLevelUpBg = one('levelUpBg');
export const useLevelUpLevelBg = one('levelUpLevelBg');
export const useLevelUpBanner = one('levelUpBanner');
export const useHorryDown1Bg = one('horryDown1Bg');
export const useHorryDown2Bg = one('horryDown2Bg');
export const useKnifeSmash1Bg = one('knifeSmash1Bg');
export const useKnifeSmash2Bg = one('knifeSmash2Bg');
export const useShareDove1Bg = one('shareDoveBg1');
export const useShareDoveBg2 = one('shareDoveBg2');
export const useSpaceQoz1Bg = one('spaceQoz1Bg');
export const useSpaceQoz2Bg = one('spaceQoz2Bg');
export const useDzuXuan1Bg = one('dzuXuan1Bg');
export const useTopUpJourney1Bg1 = one('topUpJourney1Bg1');
export const useTopUpJourney1Bg2 = one('topUpJourney1Bg2');
export const useCheckinWateringBg1 = one('checkinWateringBg1');
export const useCheckinWateringBg2 = one('checkinWateringBg2');
export const useCheckinTreeInactive = one('checkinTreeInactive');
export const useCheckinTreeActive = one('checkinTreeActive');
export const useQuizJourneyBg1 = one('quizJourneyBg1');
export const useQuizJourneyBg2 = one('quizJourneyBg2');
export const useQuizJourneyQuizImg = one('quizJourneyQuizImg');
export const useQuizJourneyQuizOptions = list('quizJourneyQuizOptions');
export const useQuizJourneySuccessBg = one('quizJourneySuccessBg');
export const useSeasonSaoThuyLastBg1 = one('seasonSaoThuyLastBg1');
export const useSeasonSaoThuyLastBg2 = one('seasonSaoThuyLastBg2');
export const useSeasonSaoThuyLastBg3 = one('seasonSaoThuyLastBg3');
export const useRegisterTiktokDoveBg = one('registerTiktokDoveBg');
export const useStartCulturePhase2Bg = one('startCulturePhase2Bg');

// Seasonal event missions
export const useCheckinRoastTurkeyBg = one('checkinRoastTurkeyBg');
export const useCheckinRoastTurkeyInactive = one('checkinRoastTurkeyInactive');
export const useCheckinRoastTurkeyActive1 = one('checkinRoastTurkeyActive1');
export const useCheckinRoastTurkeyActive2 = one('checkinRoastTurkeyActive2');
export const useCheckinRoastTurkeyActive3 = one('checkinRoastTurkeyActive3');
export const useCheckinMakeBotteryBg = one('checkinMakeBotteryBg');
export const useCheckinMakeBotteryBg1 = one('checkinMakeBotteryBg1');
export const useCheckinMakeBotteryBg2 = one('checkinMakeBotteryBg2');
export const useCheckinMakeBotteryInactive1 = one('checkinMakeBotteryInactive1');
export const useCheckinMakeBotteryInactive2 = one('checkinMakeBotteryInactive2');
export const useCheckinMakeBotteryInactive3 = one('checkinMakeBotteryInactive3');
export const useCheckinMakeBotteryActive1 = one('checkinMakeBotteryActive1');
export const useCheckinMakeBotteryActive2 = one('checkinMakeBotteryActive2');
export const useCheckinMakeBotteryActive3 = one('checkinMakeBotteryActive3');
export const useStartChristmasBg = list('imgStartChristmasBg');
export const useEndChristmasBgs = list('imgChristmasEndBg');
export const useRecap2024Bg = one('recap2024Bg');
export const useStartTetBg = list('imgStartTetBg');
export const useEndTetBgs = list('endTetBg');
export const useDressTetBg = one('dressTetBg');
export const useNctTetBg = one('nctTetBg');
export const useCheckmoodTetBg = one('checkmoodTetBg');
export const useStartValentineBg = list('imgStartValentineBg');
export const useEndValentineBgs = list('endValentineBg');
export const useOpenSkolaraValentineBg = one('openSkolaraValentineBg');

// Quiz and crossword puzzle
export const useQuizRuleBg = one('quizRuleBg');
export const useQuizBg = one('quizBg');
export const useDoneQuizBg = one('doneQuizBg');
export const useNotDoneQuizBg = one('notDoneQuizBg');
export const usePuzzleBg = one('puzzleBg');
export const usePuzzleBanner = one('puzzleBanner');
export const usePuzzleCompleteBg = one('puzzleCompleteBg');
export const useLoadingPuzzleBg = one('loadingPuzzleBg');

// Closet, pets and rankings
export const useClosetBg = one('closetBg');
export const usePremiumItemWatermark = one('premiumItemWatermark');
export const useNoPetBg = one('noPetBg');
export const usePetDetailBg = one('petDetailBg');
export const usePetDetailTiredBg = one('petDetailTiredBg');
export const usePetIntroBg2 = one('petIntroBg2');
export const usePetIntroHeader = one('petIntroHeader');
export const usePetIntroBottomBg = one('petIntroBottomBg');
export const usePetStreakRewardBanner = one('petStreakRewardBanner');
export const usePetCompleteStreakBg = one('petCompleteStreakBg');
export const useCoinRankBg = one('coinRankBg');
export const useHallOfFameBg = one('hallOfFameBg');
export const useDefaultTop1Avatar = one('defaultTop1Avatar');
export const useDefaultTop2Avatar = one('defaultTop2Avatar');
export const useDefaultTop3Avatar = one('defaultTop3Avatar');
export const useDefaultTop4Avatar = one('defaultTop4Avatar');
export const useDoveRankRaceScreenBg = one('doveRankRaceScreenBg');

// Vouchers and gifts
export const useVoucherBanner = one('voucherBanner');
export const useMyGiftsBannerBtnBg = one('myGiftsBannerBtn');
export const useListingVoucherZorbitBg = one('listingVoucherZorbitBg');
export const usePakoZorbitVoucher = one('pakoZorbitVoucher');

// Clan events
export const useClanBg = one('clanBg');
export const useClanScrollableBg = one('clanScrollablBg');
export const useClanBanner = one('clanBanner');
export const useEmptyFriendBanner = one('emptyFriendBanner');
export const useCreateEventBg = one('createEventBg');
export const useMyEventBanner = one('myEventBanner');
export const useAttendeeEventBanner = one('attendeeEventBanner');

// Referral
export const useS2SBg = one('s2sBg');
export const useScrollableS2SBg = one('scrollableS2SBg');
export const useS2SPackageInstruction = one('s2sPackageInstruction');
export const useS2SPtmInstruction = one('s2sPtmInstruction');
export const useS2SDownloadInstruction = one('s2sDownloadInstruction');
export const useS2SHistoryBg = one('s2sHistoryBg');
export const useS2SPendingHistoryBg = one('s2sPendingHistoryBg');
export const useS2SHandBookDownloadBg = one('s2sHandBookDownloadBg');
export const useS2SHandBookPtmBg = one('s2sHandBookPtmBg');
export const useS2SHandBookPackageBg = one('s2sHandBookPackageBg');
export const useS2SEditRefBanner = one('s2sEditRefBanner');
export const useS2SDownloadRefBanner = one('s2sDownloadRefBanner');

// Chat, assistant and mini-app list
export const useChatFriendHint = one('chatFriendHint');
export const useDovePakoAIScreenBg = one('dovePakoAIScreenBg');
export const useListMiniAppBg = one('listMiniAppBg');

// Read by the passport selector alone
export const useNormalPassportBg = one('normalPassportBg');
export const usePremiumPassportBg = one('premiumPassportBg');
export const useNormalPassportStamp = one('normalPassportStamp');
export const usePremiumPassportStamp = one('premiumPassportStamp');

// By mission and by kind of reward

export const useQuizRuleBanner = (mission?: Pick<JourneyMission, 'missionAction'> | null) => {
  const own = useArtwork(`quizRuleBanner_${mission?.missionAction}`) as Artwork;
  const general = useArtwork('quizRuleBanner') as Artwork;
  return (mission && own) || general;
};

export const useS2SRewardBg = (type: string) => useArtwork(`s2sRewardBg_${type}`) as Artwork;

// Sent by the server, and shown nowhere yet
export const usePrimaryBtnBanner = one('primaryBtnBanner');
export const useJourneyShortcutIcon = one('journeyShortcutIcon');
export const useJourneyShortcutBanner = one('journeyShortcutBanner');
export const useHomeMissionBg = one('homeMissionBg');
export const useDoveFeedBg = one('doveFeedBg');
export const useDoveSleepBg = one('doveSleepBg');
export const useDovePlayBg = one('dovePlayBg');
export const useDoveWardrobeBg = one('doveWardrobeBg');
export const useSleepTooltipBg = one('sleepTooltipBg');
export const useFeedTooltipBg = one('feedTooltipBg');
export const usePlayTooltipBg = one('playTooltipBg');
export const useWardrobeTooltipBg = one('wardrobeTooltipBg');
export const useDataCardBanner = one('dataCardBanner');
/** As text: several addresses are joined by commas. */
export const useTopupZorbitBanner = () => String(useArtwork('topupZorbitBanner') ?? '') || undefined;
export const useDoveComicSignBoard = one('comicSignBoard');
export const useJourneyCompleteBg = one('journeyCompleteBg');
export const useJourneyIncompleteBg = one('journeyIncompleteBg');
export const useListingVoucherPako = one('listingVoucherPako');
