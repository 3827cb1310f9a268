import { drawing } from '../data/pictures';
import { RawReply, type Routes } from '../http';

/** Signs of the emoji set with the words that find them. */
const SIGNS =
  '1f602 cười|1f60d yêu|1f62d khóc|1f621 giận|1f973 tiệc|1f60e ngầu|1f634 ngủ|1f618 hôn|1f917 ôm|1f914 nghĩ|1f631 sợ|1f44d được|' +
  '1f44f vỗ tay|1f64f cảm ơn|1f4aa cố lên|1f525 cháy|2728 lấp lánh|1f389 chúc mừng|1f381 quà|1f382 sinh nhật|2764-fe0f tim|1f494 buồn|1f308 cầu vồng|1f31f sao|' +
  '1f680 bay|1f9cb trà sữa|1f35c phở|1f355 pizza|1f354 đói|1f366 kem|1f431 mèo|1f436 chó|1f43b gấu|1f437 heo|1f984 kỳ lân|1f42f hổ';
const all = SIGNS.split('|').map((entry) => {
  const [sign, ...words] = entry.split(' ');
  return { sign, title: words.join(' ') };
});

const pictureOf = (kind: string, sign: string, title = '') => ({
  id: `${kind}-${sign}`,
  title,
  images: { fixed_width: { url: `cms://giphy/art/${kind}/${sign}.svg` } },
});

const list: Routes[string] = ({ params, query }) => {
  const from = Number(query.get('offset') ?? 0);
  const wanted = (query.get('q') ?? '').toLowerCase();
  const kind = params.kind ?? 'emoji';
  const found = all.filter(({ title }) => title.includes(wanted));
  return {
    data: found
      .slice(from, from + Number(query.get('limit') ?? 25))
      .map(({ sign, title }) => pictureOf(kind, sign, title)),
  };
};

/** Plays the sticker service: its drawings really move. */
export const routes: Routes = {
  'GET /giphy/v2/emoji': list,
  'GET /giphy/v1/:kind/trending': list,
  'GET /giphy/v1/:kind/search': list,
  'GET /giphy/v1/gifs/:id': ({ params: { id } }) => {
    const [kind, ...sign] = id.split('-');
    return { data: pictureOf(kind, sign.join('-')) };
  },
  'GET /giphy/art/:kind/:name': ({ params: { kind, name } }) => {
    const sign = name.replace('.svg', '');
    const ground = kind === 'gifs' ? '<rect width="32" height="32" fill="#FFE1F3"/>' : '';
    const title = all.find((one) => one.sign === sign)?.title ?? '';
    const words =
      kind === 'text'
        ? `<text x="16" y="31" font-size="6" font-family="sans-serif" font-weight="bold" text-anchor="middle" fill="#E31D93">${title}</text>`
        : '';
    return new RawReply(
      200,
      `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 32 32">${ground}<g transform="translate(3 2) scale(.8)"><g>` +
        `<animateTransform attributeName="transform" type="rotate" values="-8 16 16;8 16 16;-8 16 16" dur="1s" repeatCount="indefinite"/>${drawing(sign)}</g></g>${words}</svg>`,
      { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' },
    );
  },
};
