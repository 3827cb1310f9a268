/** Calls: the other one is a planet in a striped ring, and my side of the line a small world with Pako on it. */
import { MOODS, POSES } from '../../acts';
import { rays, scene } from '../../cards';
import { at, fade, glow, r1, uid } from '../../draw';
import { pako, type Act } from '../../pako';
import { NIGHT } from '../../palette';
import { byKey } from '../../recipe';
import { house, palm, tree } from '../../world';

/** Half of the ring around a picture of 150: behind it, or before it and below the mouth. */
function halfRing(front: boolean) {
  const k = uid('ri');
  const [rx, ry, width] = [116, 30, front ? 17 : 11];
  const d = `M${-rx} 0A${rx} ${ry} 0 0 ${front ? 0 : 1} ${rx} 0`;
  const line = (more: string) => `<path d="${d}" fill="none" ${more}/>`;
  const shade = line(`transform="translate(0 7)" stroke="${NIGHT}" stroke-opacity=".28" stroke-width="17"`);
  return at(
    140,
    75,
    `<defs>${fade(k, -rx, 0, rx, 0, ['#FF8AD6', '#EA3CA4', '#BC1A7E'])}</defs>${front ? shade : ''}${line(`stroke="url(#${k})" stroke-width="${width}" stroke-linecap="round"`)}${line(`stroke="#FFF6EB" stroke-width="${width}" stroke-dasharray="22 26" stroke-dashoffset="-13"`)}${line(`stroke="#FFFFFF" stroke-opacity=".35" stroke-width="${r1(width * 0.26)}" transform="translate(0 ${r1(-width * 0.26)})"`)}`,
    1,
    -14,
  );
}

/** Its upper edge is the top of Pako's head; whoever shows it lets it end at the screen's foot. */
function home(colors: string[], shade: string, act: Act) {
  const [k, d] = [uid('ho'), uid('du')];
  const orbit = (i: number) =>
    `<ellipse cx="195" cy="${428 + i * 34}" rx="${320 - i * 10}" ry="${240 - i * 12}"/>`;
  return `<defs>${glow(k, 150, 150, 420, colors)}<linearGradient id="${d}" x2="0" y2="1"><stop stop-color="${shade}" stop-opacity="0"/><stop offset=".55" stop-color="${shade}" stop-opacity=".55"/><stop offset="1" stop-color="${shade}" stop-opacity=".55"/></linearGradient></defs>
    <ellipse cx="195" cy="406" rx="330" ry="254" fill="#FFFFFF" fill-opacity=".5"/><ellipse cx="195" cy="409" rx="331" ry="254" fill="url(#${k})"/><g fill="none" stroke="#FFFFFF" stroke-width="2.5" stroke-opacity=".13">${[0, 1, 2].map(orbit).join('')}</g>
    ${house(46, 186, 17, 3, '#FF9C86', '#D9607A', { awning: '#47DCD1' })}${tree(84, 180, 0.8)}${palm(310, 176, 0.9)}${house(330, 192, 17, 2, '#FFE2B0', '#E9AE86', { roof: '#7A6CF0' })}${at(195, 172, pako(act), 0.4)}
    <path d="M-10 230Q195 130 400 230V404H-10Z" fill="url(#${d})"/>`;
}

export const recipes = byKey('BaseImages', {
  imgCallRingBack: scene(280, 150, () => halfRing(false)),
  imgCallRingFront: scene(280, 150, () => halfRing(true)),
  imgCallBeams: scene(660, 660, () => rays(330, 330, 330, { count: 18, color: '#FFD9F0', opacity: 0.2 }), {
    density: 1,
  }),
  imgCallNight: scene(390, 404, () =>
    home(['#4FD3C6', '#1E8FB0', '#1B3F9E', '#161F6C'], '#10186B', {
      ...POSES.calling,
      level: 5,
      gaze: [0, -0.8],
    }),
  ),
  imgCallDawn: scene(390, 404, () =>
    home(['#8FE0A8', '#2F9AA8', '#4A3BB0', '#2A1C76'], '#2A1268', {
      ...MOODS.happy,
      moon: 'call',
      level: 5,
      tail: { tilt: -11 },
    }),
  ),
});
