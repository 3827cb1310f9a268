import { bad, fine, type Routes } from '../http';
import { walletOf } from '../chat/loyalty';
import { filmUrl, sceneUrl } from './art';
import { moveCoins, playing } from './players';

const FILMS = ['EATING', 'SLEEPING', 'SLEEPY', 'HUNGRY', 'IDLE_DECISION_MAKING', 'IDLE_WAVING'];
const LEVELS = [1, 2, 3, 4, 5, 6];

const COSTUMES = [
  ['COSTUME_COUNTRY', 'country', 'Nón lá miền quê', 800, 'NORMAL'],
  ['COSTUME_EXPLORER', 'explorer', 'Phi hành gia', 1200, 'NORMAL'],
  ['COSTUME_NEW_YEAR', 'newYear', 'Áo dài đón Tết', 20000, 'PREMIUM'],
] as const;

const items = COSTUMES.map(([itemId, look, name, priceByCoin, gradeItem]) => ({
  itemId,
  itemCode: itemId,
  itemType: 'COSTUME',
  name,
  gradeItem,
  priceByCoin,
  categoryId: 1,
  ItemCategory: { name: 'Trang phục', assets: { headerIcon: sceneUrl('seasonIcon') } },
  requireLevelCode: 'LEVEL_1',
  image: LEVELS.flatMap((level) =>
    FILMS.map((film) => ({ name: `LEVEL_${level}_${film}`, url: filmUrl(level, film, look) })),
  ),
}));

const badges = [
  ['Công dân vũ trụ', 'Đã nhận hộ chiếu Velkor'],
  ['Bạn thân của Pako', 'Chăm Pako bảy ngày liền'],
  ['Nhà thám hiểm', 'Đi hết một phần ba hành trình'],
  ['Người dẫn đường', 'Đi hết hai phần ba hành trình'],
  ['Ngôi sao lễ hội', 'Đi trọn hành trình mùa lễ hội'],
].map(([name, description], i) => ({
  badgeId: i + 1,
  name,
  description,
  image: sceneUrl('seasonIcon'),
}));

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
    return fine({ coin: player.coin, zorbit: walletOf(world, userId!).point });
  }),

  'POST /api/dove/app/item/equip': playing((player, { body }) => {
    const item = items.find(({ itemId }) => itemId === body.itemId);
    if (!item || !player.ownedItems.includes(item.itemId)) return bad('Bạn chưa có vật phẩm này');
    const same = items
      .filter(({ itemType }) => itemType === item.itemType)
      .map(({ itemId }) => itemId as string);
    player.equippedItems = [...player.equippedItems.filter((id) => !same.includes(id)), item.itemId];
    return fine({ equippedItems: player.equippedItems });
  }),

  'POST /api/dove/app/item/unequip': playing((player, { body }) => {
    player.equippedItems = player.equippedItems.filter((id) => id !== body.itemId);
    return fine({ equippedItems: player.equippedItems });
  }),

  'POST /api/dove/app/flex-badge': playing((player, { body }) => {
    if (!player.badgeIds.includes(Number(body.badgeId))) return bad('Bạn chưa có huy hiệu này');
    player.flexBadge = Number(body.badgeId);
    return fine();
  }),
};
