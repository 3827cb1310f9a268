import { drawing } from '../data/pictures';
import type { Routes } from '../http';
import type { World } from '../world';

/** Pictures of nobody's card and face, for computers without a camera. What is wrong with one stands in it. */
type Fault = 'blurred' | 'expired' | 'stranger';

const rows = (x: number, y: number, widths: number[]) =>
  widths
    .map(
      (width, i) =>
        `<rect x="${x}" y="${y + i * 11}" width="${width}" height="4.5" rx="2" fill="#3043A0" opacity="${i ? 0.4 : 0.8}"/>`,
    )
    .join('');

const paper = (content: string, fault?: Fault) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="1020" height="642" viewBox="0 0 170 107" preserveAspectRatio="none" data-fault="${fault ?? ''}">
<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="#E8FBF4"/><stop offset=".5" stop-color="#BFE9F5"/><stop offset="1" stop-color="#D9D0FF"/></linearGradient><filter id="f"><feGaussianBlur stdDeviation="2.4"/></filter></defs>
<g ${fault === 'blurred' ? 'filter="url(#f)"' : ''}><rect width="170" height="107" fill="url(#g)"/>${content}</g></svg>`;

const front = (fault?: Fault) =>
  paper(
    `<circle cx="20" cy="18" r="8" fill="#E2305F"/><path d="M20 13L21.5 16.7L25.4 17L22.4 19.5L23.4 23.3L20 21.2L16.6 23.3L17.6 19.5L14.6 17L18.5 16.7Z" fill="#FFD25C"/>
<text x="96" y="20" font-size="9" font-weight="bold" text-anchor="middle" font-family="sans-serif" fill="#B5164F">CĂN CƯỚC CÔNG DÂN</text>
<rect x="12" y="36" width="40" height="52" rx="5" fill="#8FD8FF"/><g transform="translate(13 46) scale(1.2)">${drawing('1f469')}</g>${rows(62, 42, [90, 66, 78, 54])}
${fault === 'expired' ? '<text x="62" y="98" font-size="8" font-family="sans-serif" fill="#9E0038">Có giá trị đến: 01/01/2020</text>' : ''}`,
    fault,
  );
const back = () =>
  paper(
    `<rect x="16" y="18" width="28" height="21" rx="4" fill="#F6BF3F"/><path d="M16 28.5H44M30 18V39" stroke="#B1620F" stroke-width="1.2"/>${rows(58, 19, [92, 70, 82])}${rows(16, 64, [136, 136, 136])}`,
  );
const face = (sign: string, fault?: Fault) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="770" viewBox="0 0 60 77" data-fault="${fault ?? ''}"><rect width="60" height="77" fill="#CDEBFF"/><g transform="translate(2 20) scale(1.75)">${drawing(sign)}</g></svg>`;

const lent = (title: string, svg: string) => ({
  title,
  picture: `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`,
});

const pictures: Record<string, () => object[]> = {
  front: () => [
    lent('Căn cước rõ nét', front()),
    lent('Căn cước bị mờ', front('blurred')),
    lent('Căn cước hết hạn', front('expired')),
  ],
  back: () => [lent('Mặt sau căn cước', back())],
  face: () => [lent('Chủ căn cước', face('1f469')), lent('Một người khác', face('1f468', 'stranger'))],
};

const SAYS: Record<string, string> = {
  blurred: 'Ảnh giấy tờ bị mờ. Bạn chụp lại nhé',
  expired: 'Giấy tờ của bạn đã hết hạn sử dụng',
  stranger: 'Khuôn mặt không khớp với ảnh trên giấy tờ',
};

/** What the identity check has against an uploaded picture. */
export function faultOf(world: World, address: unknown): string | undefined {
  const index = /uploads\/(\d+)/.exec(String(address))?.[1];
  const file = world.uploads?.[Number(index)];
  const fault = /data-fault="(\w+)"/.exec(file?.content.toString('utf8', 0, 400) ?? '')?.[1];
  return fault && SAYS[fault];
}

export const routes: Routes = {
  'GET /phone/identity-pictures/:of': ({ params }) => pictures[params.of]?.() ?? [],
};
