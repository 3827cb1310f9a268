import { randomBytes } from 'node:crypto';
import { tile } from '../data/pictures';
import { success, type Routes } from '../http';

const rows: [type: string, code: string, title: string, sign: string, colour: string, turn: number][] = [
  ['GIFT_BOX_DOVE', 'HOPQUA', 'Hộp quà của Pako', '🎁', '#E31D93', 2],
  ['GIFT_BOX', 'HOPQUATET', 'Hộp quà cuối năm', '🎊', '#D9622B', 1],
  ['WHEEL', 'VONGQUAY', 'Vòng quay may mắn', '🎡', '#C25AFF', 1],
];
const promotions = rows.map(([promotionType, promotionCode, title, sign, colour, turn], i) => ({
  id: i + 1,
  promotionType,
  promotionCode,
  title,
  /** Draws that wait for the user. */
  turn,
  appHide: 0,
  image: tile(sign, colour),
  url: `api://promotion/${promotionCode}?turn=1`,
  urlGetToken: `api://promotion/${promotionCode}/token`,
}));

export const routes: Routes = {
  'GET /promotion/:code/token': () => success({ token: randomBytes(16).toString('hex') }),
  'GET /api/v2/promotion/get': ({ query }) => {
    const types = query.get('promotionType')?.split(', ');
    return success({
      promotions: promotions.filter(({ promotionType }) => !types || types.includes(promotionType)),
    });
  },
};
