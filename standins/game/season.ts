import { now } from '../clock';
import type { World } from '../world';
import { ownPictures, seasonPages, seasonPictures, type Picture } from '../data/seasonPictures';
import { fine, type Routes } from '../http';
import { sceneUrl } from './art';
import { seasonName, seasonOf, seasons, type SeasonName } from './journeys';

declare module '../world' {
  interface World {
    /** Laid over the game’s configuration. */
    doveConfig?: Record<string, unknown>;
  }
}

const DAY = 24 * 3600_000;

const greetings = [
  ['Chào mừng đến vũ trụ Velkor!', 'Mình là Pako, bạn đồng\u00A0hành của bạn từ hôm nay.'],
  ['Chăm mình mỗi ngày nhé', 'Cho ăn, ru ngủ và thay đồ: mình lớn lên cùng bạn.'],
  ['Cùng đi hết mùa lễ hội', 'Làm nhiệm vụ, gom xu và nhận thật nhiều quà.'],
];

const pagesOf = (pages: Record<string, number>): Picture[] =>
  Object.entries(pages).flatMap(([name, count]) =>
    Array.from({ length: count }, (_, i): Picture => [name, `${name}${i + 1}`]),
  );

const theme = [
  ...pagesOf(seasonPages).map(([name, scene]) => ({ name, url: sceneUrl(scene) })),
  ...greetings.map(([title, content], i) => ({
    name: 'welcomeUserBanners',
    url: { image: sceneUrl(`welcome${i + 1}`), title, content },
  })),
  // The tour's own pictures come with the app: the list only says how many steps the season has.
  ...Array.from({ length: 10 }, () => ({ name: 'tooltipTutorials', url: sceneUrl('seasonIcon') })),
];

/** What every season has, unless it brings its own; the home lies in the dark while it is dark outside. */
const themeOf = (season: SeasonName, hour: number) => {
  const own = ownPictures[season];
  const replaced = new Set(own.map(([name]) => name));
  const isDay = hour >= 6 && hour < 18;
  return [
    ...seasonPictures
      .filter((name) => !replaced.has(name))
      .map((name) => ({
        name,
        url: sceneUrl(name === 'scrollableBg' && !isDay ? 'scrollableBgNight' : name),
      })),
    ...own.map(([name, scene]) => ({ name, url: sceneUrl(scene) })),
    ...theme,
  ];
};

const benefits = (kind: 'normal' | 'super', title: string) => ({
  title,
  img: [1, 2, 3].map((i) => sceneUrl(`passport-${kind}${i}`)),
});

const config = {
  NORMAL_PASSPORT_BENEFITS: benefits('normal', 'Có ngay từ hôm nay'),
  SUPER_PASSPORT_BENEFITS: benefits('super', 'Nhận thêm thật nhiều'),
  BGR_BENEFIT_PASSPORT: sceneUrl('passportBenefitBg'),
  ICON_PASSPORT_BENEFIT: [1, 2, 3].map((i) => sceneUrl(`passportSign${i}`)),
  PET_INTRO_TITLE:
    'Cùng một người bạn nhắn tin, gọi điện mỗi ngày. Càng bền bỉ, pet càng lớn và càng có thêm bạn mới.',
  PET_TICKET_DEEPLINK: 'velkor://?action=DoveDailyMissionScreen',
  DOVE_JOURNEY_NAME: Object.fromEntries(Object.values(seasons).map((one) => [one.code, one.journeyName])),
  DOVE_PASSPORT_CONFIG: { NORMAL: 1, PREMIUM: 2000001 },
  NORMAL_PASSPORT_NAME: 'Hộ chiếu Velkor',
  PREMIUM_PASSPORT_NAME: 'Hộ chiếu Premium',
  IDLE_DECISION_MAKING_DURATION: 6000,
  IDLE_WAVING_DURATION: 4000,
  hungryText: 'Đói bụng rồi, cho mình ăn nha!',
  sleepyText: 'Buồn ngủ quá à 🥱',
  MINIAPP_ID_BOX_SHOP: 208,
  RELOAD_MINIAPPS: 'MINI_201,MINI_202,MINI_207',
  // Where the journeys' missions are played and done
  DOVE_HORRY_DOWN_MINI_APP_ID: 209,
  DOVE_HURRY_DOWN_MINI_APP_ID: 209,
  DOVE_KNIFE_SMASH_MINI_APP_ID: 210,
  DOVE_SPACE_QOZ_MINI_APP_ID: 211,
  DOVE_DZU_XUAN_MINI_APP_ID: 212,
  MINIAPP_ID_SKOLARA: 204,
  MINIAPP_DECISION_MAKER: 202,
  GIEO_QUE_2024_LINK: 'velkor://?action=MiniApp&appId=202',
  DOVE_RECAP_2024_DEEPLINK: 'velkor://?action=MiniApp&appId=201&method=replace',
  PACKAGE_ID_VIBE10: 1,
  CHECK_PASSPORT_TIMER: 15,
  // Hours between two acts of a check-in
  timeDiffWatering: 1,
  timeDiffRoastTurkey: 1,
  COIN_EXCHANGE_MISSION_TOP_UP_JOURNEY_1: 5000,
  DOVE_STORE_BANNER_DEEPLINK: 'velkor://?action=serviceTab&scrollToBottom=1',
  DOVE_SOCIAL_PASSPORT_SCREEN_BANNER_DEEPLINK: 'velkor://?action=searchSubscriberScreen',
  DOVE_NO_AUTH_PASSPORT_SCREEN_BANNER_DEEPLINK: 'velkor://?action=loginScreen',
};

export const configOf = (world: World): Record<string, unknown> => ({ ...config, ...world.doveConfig });

export const routes: Routes = {
  'GET /api/dove/app/season': (_, world) => {
    if (world.season === null) return fine(null);
    const { code, name, colours } = seasonOf(world);
    return fine({
      seasonCode: code,
      name,
      status: 1,
      startTime: new Date(now() - 20 * DAY).toISOString(),
      endTime: new Date(now() + 40 * DAY).toISOString(),
      colorConfig: {
        primaryBright: '#FF8AD6',
        secondaryShadow: '#99C9F1',
        currentPackageBgBg: ['#DDF0FF', '#FFFFFF'],
        currentPackageBgHighlight: '#0071CE',
        // Light enough for dark hats.
        closetItemBg: ['#7FA3FF', '#3A52D8'],
        closetImagePriceNormalBg: ['#2446AE', '#1B3488'],
        closetImagePricePremiumBg: ['#7A35D8', '#5A1FA8'],
        // The journey's card is dark: a white track would look full.
        seasonProgressUnfill: 'rgba(255,255,255,0.3)',
        ...colours,
      },
      theme: themeOf(seasonName(world), new Date(now()).getHours()),
    });
  },

  'GET /api/dove/app/dove-config': (_, world) => {
    const rows = Object.entries(configOf(world)).map(([key, value]) => ({
      key,
      value: typeof value === 'object' ? JSON.stringify(value) : String(value),
    }));
    return fine({ rows, count: rows.length });
  },
};
