import { seasonPages, seasonPictures } from '../data/seasonPictures';
import { fine, type Routes } from '../http';
import { sceneUrl } from './art';

const DAY = 24 * 3600_000;
const CODE = 'SEASON_LE_HOI';

const greetings = [
  ['Chào mừng đến vũ trụ Velkor!', 'Mình là Pako, bạn đồng hành của bạn từ hôm nay.'],
  ['Chăm mình mỗi ngày nhé', 'Cho ăn, ru ngủ và thay đồ: mình lớn lên cùng bạn.'],
  ['Cùng đi hết mùa lễ hội', 'Làm nhiệm vụ, gom xu và nhận thật nhiều quà.'],
];

const theme = [
  ...seasonPictures.map((name) => ({ name, url: sceneUrl(name) })),
  ...Object.entries(seasonPages).flatMap(([name, count]) =>
    Array.from({ length: count }, (_, i) => ({ name, url: sceneUrl(`${name}${i + 1}`) })),
  ),
  ...greetings.map(([title, content], i) => ({
    name: 'welcomeUserBanners',
    url: { image: sceneUrl(`welcome${i + 1}`), title, content },
  })),
  // The tour's own pictures come with the app: the list only says how many steps the season has.
  ...Array.from({ length: 10 }, () => ({ name: 'tooltipTutorials', url: sceneUrl('seasonIcon') })),
];

/** The home lies in the dark while it is dark outside. */
const themeOf = (hour: number) =>
  hour >= 6 && hour < 18
    ? theme
    : theme.map((one) =>
        one.name === 'scrollableBg' ? { ...one, url: sceneUrl('scrollableBgNight') } : one,
      );

const config = {
  DOVE_JOURNEY_NAME: { [CODE]: 'Hành trình mùa lễ hội' },
  DOVE_PASSPORT_CONFIG: { NORMAL: 1, PREMIUM: 2000001 },
  NORMAL_PASSPORT_NAME: 'Hộ chiếu Velkor',
  PREMIUM_PASSPORT_NAME: 'Hộ chiếu Premium',
  IDLE_DECISION_MAKING_DURATION: 6000,
  IDLE_WAVING_DURATION: 4000,
  MINIAPP_ID_BOX_SHOP: 208,
};

export const routes: Routes = {
  'GET /api/dove/app/season': () =>
    fine({
      seasonCode: CODE,
      name: 'Sao Lễ Hội',
      status: 1,
      startTime: new Date(Date.now() - 20 * DAY).toISOString(),
      endTime: new Date(Date.now() + 40 * DAY).toISOString(),
      colorConfig: { primaryBright: '#FF8AD6', secondaryShadow: '#99C9F1' },
      theme: themeOf(new Date().getHours()),
    }),

  'GET /api/dove/app/dove-config': () => {
    const rows = Object.entries(config).map(([key, value]) => ({
      key,
      value: typeof value === 'object' ? JSON.stringify(value) : String(value),
    }));
    return fine({ rows, count: rows.length });
  },
};
