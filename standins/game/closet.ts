import { bad, fine, type Routes } from '../http';
import { credit } from '../contest/contestants';
import { walletOf } from '../chat/loyalty';
import { filmUrl, sceneUrl, skeletonUrls } from './art';
import { countDoing } from './missions';
import { moveCoins, playing } from './players';

const FILMS = ['EATING', 'SLEEPING', 'SLEEPY', 'HUNGRY', 'IDLE_DECISION_MAKING', 'IDLE_WAVING'];
const LEVELS = [0, 1, 2, 3, 4, 5, 6];
/** Costumes that come as a skeleton instead of films. */
const SKELETONS: string[] = ['crown'];
const CATEGORIES = ['Thường ngày', 'Khám phá', 'Lễ hội'];

const COSTUMES = [
  ['COSTUME_STUDENT', 'student', 'Học trò', 500, 'NORMAL', 1],
  ['COSTUME_RAIN', 'rain', 'Áo mưa vàng', 600, 'NORMAL', 1],
  ['COSTUME_COUNTRY', 'country', 'Nón lá miền quê', 800, 'NORMAL', 1],
  ['COSTUME_CHEF', 'chef', 'Bếp trưởng nhí', 900, 'NORMAL', 1],
  ['COSTUME_FOOTBALL', 'football', 'Cầu thủ', 1000, 'NORMAL', 1],
  ['COSTUME_EXPLORER', 'explorer', 'Nhà thám hiểm', 1200, 'NORMAL', 2],
  ['COSTUME_BEACH', 'beach', 'Nắng hè', 1200, 'NORMAL', 2],
  ['COSTUME_WINTER', 'winter', 'Mùa đông ấm', 1500, 'NORMAL', 2],
  ['COSTUME_ASTRONAUT', 'astronaut', 'Phi hành gia', 3000, 'NORMAL', 2],
  ['COSTUME_PRINCE', 'crown', 'Hoàng tử sao', 5000, 'NORMAL', 3],
  ['COSTUME_MAGICIAN', 'magician', 'Ảo thuật gia', 8000, 'PREMIUM', 3],
  ['COSTUME_LION', 'lion', 'Múa lân', 15000, 'PREMIUM', 3],
  ['COSTUME_NEW_YEAR', 'newYear', 'Áo dài đón Tết', 20000, 'PREMIUM', 3],
] as const;

/** What was dearer before, and who has to grow first. */
const BEFORE: Record<string, number> = { COSTUME_COUNTRY: 1000, COSTUME_CHEF: 1350, COSTUME_LION: 18000 };
const FROM: Record<string, string> = { COSTUME_NEW_YEAR: 'LEVEL_6' };
const UNTIL: Record<string, string> = { COSTUME_STUDENT: 'LEVEL_4' };

const items = COSTUMES.map(([itemId, look, name, priceByCoin, gradeItem, categoryId]) => ({
  itemId,
  itemCode: itemId,
  itemType: 'COSTUME',
  name,
  gradeItem,
  priceByCoin,
  categoryId,
  ItemCategory: {
    name: CATEGORIES[categoryId - 1],
    assets: { headerIcon: sceneUrl(`closetHeader${categoryId}`) },
  },
  beforeDiscountPriceByCoin: BEFORE[itemId],
  requireLevelCode: FROM[itemId] ?? 'LEVEL_1',
  maxLevelCode: UNTIL[itemId],
  // "undefined": one skeleton for all levels.
  spine2d: SKELETONS.includes(look) ? [{ name: 'undefined', ...skeletonUrls(look) }] : [],
  image: [
    { name: 'LEVEL_0', url: sceneUrl(`wear-${look}`) },
    ...(SKELETONS.includes(look) ? [] : LEVELS).flatMap((level) =>
      FILMS.map((film) => ({ name: `LEVEL_${level}_${film}`, url: filmUrl(level, film, look) })),
    ),
  ],
}));

const badges = [
  ['Công dân vũ trụ', 'Đã nhận hộ chiếu Velkor'],
  ['Bạn thân của Pako', 'Chăm Pako bảy ngày liền'],
  ['Nhà thám hiểm', 'Đi hết một phần ba hành trình'],
  ['Người dẫn đường', 'Đi hết hai phần ba hành trình'],
  ['Ngôi sao lễ hội', 'Đi trọn hành trình mùa lễ hội'],
  ['Vua băng tuyết', 'Tạm biệt Thuỷ Vương đúng hẹn'],
  ['Người giữ nhịp', 'Theo tiếng trống tới cuối đường'],
  ['Cao thủ đua xu', 'Vào top 3 của tuần'],
].map(([name, description], i) => ({
  badgeId: i + 1,
  name,
  description,
  image: sceneUrl(`badge${i + 1}`),
}));

/** The journeys' missions that are done in the closet. */
const DRESSING = [
  'DRESSUP_JOURNEY',
  'DRESSUP_JOURNEY_2',
  'BUY_TRUCK_JOURNEY',
  'BUY_GARDENER_JOURNEY',
  'FESTIVAL_JOURNEY_10',
  'FESTIVAL_JOURNEY_20',
  'CULTURE_JOURNEY_4',
];

/** What the mascot can wear and the user can show off. */
export const routes: Routes = {
  'GET /api/dove/app/item': () => fine({ rows: items, count: items.length }),
  'GET /api/dove/app/badge': () => fine({ rows: badges, count: badges.length }),

  'POST /api/dove/app/item/buy': playing((player, { body, userId }, world) => {
    const item = items.find(({ itemId }) => itemId === body.itemId);
    if (!item) return bad('Không tìm thấy vật phẩm');
    if (player.ownedItems.includes(item.itemId)) return bad('Bạn đã có vật phẩm này rồi');
    if (player.coin < item.priceByCoin) return bad('Bạn không đủ xu');
    moveCoins(player, -item.priceByCoin, 'BUY_ITEM', item.name);
    player.ownedItems.push(item.itemId);
    credit(world, userId!, body.missionCommunityId);
    countDoing(world, userId!, DRESSING);
    return fine({ coin: player.coin, zorbit: walletOf(world, userId!).point });
  }),

  'POST /api/dove/app/item/equip': playing((player, { body, userId }, world) => {
    const item = items.find(({ itemId }) => itemId === body.itemId);
    if (!item || !player.ownedItems.includes(item.itemId)) return bad('Bạn chưa có vật phẩm này');
    const same = items
      .filter(({ itemType }) => itemType === item.itemType)
      .map(({ itemId }) => itemId as string);
    player.equippedItems = [...player.equippedItems.filter((id) => !same.includes(id)), item.itemId];
    countDoing(world, userId!, DRESSING);
    return fine({ equippedItems: player.equippedItems });
  }),

  'POST /api/dove/app/item/unequip': playing((player, { body }) => {
    player.equippedItems = player.equippedItems.filter((id) => id !== body.itemId);
    return fine({ equippedItems: player.equippedItems });
  }),

  'POST /api/dove/app/flex-badge': playing((player, { body, userId }, world) => {
    if (!player.badgeIds.includes(Number(body.badgeId))) return bad('Bạn chưa có huy hiệu này');
    player.flexBadge = Number(body.badgeId);
    countDoing(world, userId!, ['CULTURE_JOURNEY_18']);
    return fine();
  }),
};
