/** The journey map: a cream road like a trail of the ring, round terraces beside it, one node per mission. */
import { at, fade, glow, r1, uid, type Point } from './draw';
import { C, NIGHT } from './palette';
import { spark, POSES } from './acts';
import { cloud, house, palm, skyLantern, terrace, tree } from './world';
import { icon, text } from './ui';
import { thing } from './icons';
import { pako } from './pako';

const NODES = {
  done: { face: ['#A7A4FF', '#5B4BE0'], edge: C.journeyCompletedShadowColor, rim: '#FFE476' },
  current: { face: ['#FF9BDD', '#E31D93'], edge: C.primaryShadow, rim: '#FFFFFF' },
  ahead: { face: ['#A9B9F5', '#6379D6'], edge: '#4258AE', rim: '#E3EAFF' },
  locked: { face: ['#A9B9F5', '#6379D6'], edge: '#4258AE', rim: '#E3EAFF' },
};
export const tick =
  '<path d="M-13 0L-4 10L14 -10" fill="none" stroke="#3A2BB8" stroke-width="11" stroke-linecap="round" stroke-linejoin="round" opacity=".35" transform="translate(0 3)"/><path d="M-13 0L-4 10L14 -10" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>';
export const lock =
  '<path d="M-8 -2V-9A8 8 0 0 1 8 -9V-2" fill="none" stroke="#fff" stroke-width="5"/><rect x="-13" y="-4" width="26" height="20" rx="6" fill="#fff"/><circle cy="5" r="3.2" fill="#4258AE"/>';

/** One node, 64 across, centred on its face. */
export function node(state: keyof typeof NODES, number: number) {
  const k = uid('no'),
    n = NODES[state];
  return `<defs>${glow(k, -10, -14, 48, n.face)}</defs><ellipse cy="12" rx="36" ry="31" fill="${NIGHT}" opacity=".2"/>${state === 'current' ? '<circle r="44" fill="#fff" opacity=".28"/><circle r="38" fill="#fff" opacity=".35"/>' : ''}
    <circle cy="7" r="31" fill="${n.edge}"/><circle r="31" fill="${n.rim}"/><circle r="27" fill="url(#${k})"/><path d="M-19 -9A21 21 0 0 1 -6 -20" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".75"/>
    ${state === 'done' ? tick : state === 'locked' ? lock : text(0, 9, number, { size: 26, face: 'Grandstander', anchor: 'middle' })}`;
}

/** A smooth road through the points. */
export function road(points: Point[], { face = '#FFF3D6', edge = '#E0A65C', dash = '#F59CD9' } = {}) {
  let d = `M${points[0].join(' ')}`;
  for (let i = 0; i < points.length - 1; i++) {
    const [a, b, c, e] = [
      points[i - 1] ?? points[i],
      points[i],
      points[i + 1],
      points[i + 2] ?? points[i + 1],
    ];
    d += `C${[b[0] + (c[0] - a[0]) / 5, b[1] + (c[1] - a[1]) / 5, c[0] - (e[0] - b[0]) / 5, c[1] - (e[1] - b[1]) / 5, ...c].map(r1).join(' ')}`;
  }
  return `<path d="${d}" fill="none" stroke="${NIGHT}" stroke-width="48" stroke-linecap="round" opacity=".16" transform="translate(0 12)"/><path d="${d}" fill="none" stroke="${edge}" stroke-width="42" stroke-linecap="round" transform="translate(0 6)"/>
    <path d="${d}" fill="none" stroke="${face}" stroke-width="42" stroke-linecap="round"/><path d="${d}" fill="none" stroke="${dash}" stroke-width="7" stroke-linecap="round" stroke-dasharray="14 16"/>`;
}

/** A stretch of the map, 390 x 780. */
export function journey() {
  const k = uid('jm');
  const stops: [x: number, y: number, state: keyof typeof NODES, number: number][] = [
    [128, 92, 'done', 1],
    [262, 176, 'done', 2],
    [286, 318, 'done', 3],
    [136, 398, 'current', 4],
    [116, 552, 'ahead', 5],
    [262, 640, 'locked', 6],
  ];
  const side = { steps: 3, drop: 12, shrink: 0.2 };
  return `<defs>${fade(k, 0, 0, 0, 780, ['#7FE3F5', '#3FB4F2', '#3A7DE6', '#3A4ED1'])}</defs><rect width="390" height="780" fill="url(#${k})"/>
    <g fill="none" stroke="#fff" stroke-width="2.5" opacity=".16">${[0, 1, 2, 3, 4, 5, 6].map((i) => `<ellipse cx="${i % 2 ? 330 : 40}" cy="${60 + i * 118}" rx="150" ry="44"/><ellipse cx="${i % 2 ? 330 : 40}" cy="${60 + i * 118}" rx="190" ry="62"/>`).join('')}</g>
    ${terrace(356, 70, 92, 22, { ...side, wet: [1] })}${terrace(8, 226, 104, 24, { ...side, steps: 4, wet: [0, 2] })}${terrace(384, 466, 110, 25, { ...side, steps: 4, wet: [1] })}${terrace(18, 700, 108, 25, { ...side, wet: [1] })}
    ${tree(312, 50, 0.9)}${house(330, 40, 17, 3, '#FF9C86', '#D9607A', { awning: '#47DCD1' })}${house(352, 41, 18, 2, '#FFE2B0', '#E9AE86', { roof: '#7A6CF0' })}
    ${house(4, 184, 18, 2, '#8FE3DA', '#3FA9B8', { awning: '#FF8AD6' })}${palm(34, 186, 0.8)}${tree(66, 214, 0.8)}
    ${at(346, 400, icon(0, 0, 40, thing('red-paper-lantern')))}${tree(318, 446, 0.9)}${house(10, 672, 17, 3, '#C9B0FF', '#8A6BE0', { awning: '#FFC93F' })}${tree(52, 678, 0.9)}${tree(84, 700, 0.75)}
    ${road([[40, -30], ...stops.map(([x, y]): Point => [x, y]), [330, 800]])}
    ${skyLantern(40, 120, 0.9)}${skyLantern(210, 250, 0.8)}${skyLantern(352, 300, 0.9)}${skyLantern(40, 420, 0.8)}${skyLantern(196, 720, 0.9)}
    ${cloud(338, 236, 0.8, 0.9)}${cloud(52, 486, 0.7, 0.9)}${cloud(350, 724, 0.9, 0.9)}
    ${stops.map(([x, y, state, n]) => at(x, y, node(state, n))).join('')}
    ${at(232, 424, pako({ ...POSES.waving, front: '' }), 0.26)}${spark(196, 330, 9)}${spark(70, 360, 7, '#fff')}`;
}
