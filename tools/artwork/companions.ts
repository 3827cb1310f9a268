/** Grounds and pictures of the closet, the pet that two friends raise, and the rankings. */
import { MOODS } from './acts';
import { halo, rays } from './cards';
import { at, fade, glow, r1, uid } from './draw';
import { streak, thing } from './icons';
import { pako } from './pako';
import { NIGHT } from './palette';
import { pet, type PetKind } from './pets';
import { eve, ground, motes, ringBits, shaft, soft, sparks, stage, stars, W } from './places';
import type { Scene } from './season';
import { heart } from './shapes';
import { whole } from './step';
import { icon, plate, text } from './ui';
import { cloud, tree } from './world';

const picture = (w: number, h: number, draw: () => string): Scene => ({ w, h, draw });

/** A dressing room with a ring of lamps. Whoever tries something on stands at (195, 402). */
function dressingRoom() {
  const LAMPS = 18;
  const lamps = Array.from({ length: LAMPS }, (_, i) => {
    const turn = (i / LAMPS) * Math.PI * 2;
    const [x, y] = [r1(195 + 138 * Math.cos(turn)), r1(268 + 138 * Math.sin(turn))];
    return `${halo(x, y, 20, 20, '#FFE9A0', 0.9)}<circle cx="${x}" cy="${y}" r="5" fill="#FFFDF0"/>`;
  });
  const curtain = (side: 1 | -1) => {
    const k = uid('cu');
    return `<g transform="translate(${side > 0 ? 0 : W} 0) scale(${side} 1)"><defs>${fade(k, 0, 0, 92, 0, ['#8E1166', '#E33A9E', '#A3187A', '#E85AB0', '#7A0F5E'])}</defs><path d="M0 0H104C100 150 92 250 44 330C30 352 20 360 0 362Z" fill="url(#${k})"/><path d="M44 330C30 352 20 360 0 362V380C30 378 52 360 60 338Z" fill="#FFC93F"/></g>`;
  };
  return `${ground(['#3A1470', '#6A2CB0', '#A84AC8', '#4A2FA8', '#1B1A70'])}${halo(195, 260, 250, 240, '#FFD0F0', 0.75)}<circle cx="195" cy="268" r="138" fill="#2A1268" fill-opacity=".45"/>${rays(195, 110, 420, { count: 16, color: '#FFF3C8', opacity: 0.28 })}<circle cx="195" cy="268" r="138" fill="none" stroke="#FFC93F" stroke-width="9"/><circle cx="195" cy="266" r="138" fill="none" stroke="#FFF0B0" stroke-width="3"/>${lamps.join('')}
    ${curtain(1)}${curtain(-1)}${stage(195, 398, 140, { top: ['#FFFFFF', '#FFB3E3', '#C84AB8'], wall: ['#9A2C9C', '#4A1270'], deep: 16 })}`;
}

const LONG = 1240;
/** The pet's own small moon: it stands at (195, 416), and the page goes on far below. */
function petMoon(sky: string[], land: string[], lit: boolean) {
  const k = uid('pm');
  const ring = (front: boolean) =>
    `<path d="M356 372A174 34 -8 0 ${front ? 1 : 0} 34 418" fill="none" stroke="#FFE9B8" stroke-width="${front ? 9 : 7}" stroke-linecap="round" stroke-opacity="${lit ? 1 : 0.5}"/>`;
  const light = lit
    ? `${halo(195, 330, 260, 220, '#FFF0C8', 0.85)}${rays(195, 330, 380, { count: 18, color: '#FFF8D8', opacity: 0.4 })}${soft(cloud(40, 300, 1.8, 0.6, '#FFC9E8') + cloud(360, 250, 1.7, 0.6, '#FFC9E8'), 3)}`
    : `${halo(195, 330, 200, 160, '#8FA8FF', 0.4)}${soft(cloud(40, 280, 1.8, 0.3, '#8FA0E8') + cloud(360, 240, 1.7, 0.3, '#8FA0E8'), 3)}`;
  return `<defs>${fade(`${k}s`, 0, 0, 0, LONG, sky)}${glow(k, 130, 420, 260, land)}</defs><rect width="${W}" height="${LONG}" fill="url(#${k}s)"/>${stars(26, 5, 200)}${light}${eve(300, sky[0])}
    ${ring(false)}<circle cx="195" cy="640" r="232" fill="url(#${k})"/>${ring(true)}${at(78, 440, tree(0, 0, 1.1, '#FF9BDD', '#D9509E'), 1, -28)}${at(314, 442, tree(0, 0, 1), 1, 28)}
    <defs><linearGradient id="${k}f" x2="0" y2="1"><stop stop-color="${sky[5]}" stop-opacity="0"/><stop offset="1" stop-color="${sky[5]}"/></linearGradient></defs><rect y="560" width="${W}" height="250" fill="url(#${k}f)"/><rect y="809" width="${W}" height="${LONG - 809}" fill="${sky[5]}"/>`;
}

/** The days burn, and the two friends stand in their light. */
const bonfire = () => {
  const k = uid('bf');
  // The number stands in the flame, the words in the dark below the friends.
  const tongue = (size: number, colors: string[], i: number) =>
    `<defs>${fade(`${k}${i}`, 0, -128, 0, 96, colors)}</defs><path transform="scale(${size * 1.42} ${size})" d="M0 -128C26 -88 92 -58 92 14C92 66 50 96 0 96C-50 96 -92 66 -92 14C-92 -26 -66 -42 -60 -78C-42 -66 -30 -54 -26 -36C-12 -58 -8 -96 0 -128Z" fill="url(#${k}${i})"/>`;
  return `${ground(['#3A0F50', '#8E1A5A', '#E2455A', '#FF8F4A', '#8E2460', '#3A1258'])}${halo(195, 140, 210, 170, '#FFB02E', 0.55)}${at(195, 140, tongue(1, ['#FF9A4A', '#F2552E', '#D12A3A'], 0) + at(0, 22, tongue(0.76, ['#FFD15C', '#FFA02E', '#FF7A2E'], 1)) + at(0, 42, tongue(0.5, ['#FFF3B8', '#FFD95C', '#FFB52E'], 2)))}${motes(40, 6, '#FFE07A', [20, 60, 350, 260])}<defs><linearGradient id="${k}d" gradientUnits="userSpaceOnUse" x2="0" y1="470" y2="844"><stop stop-color="#4A1250" stop-opacity="0"/><stop offset=".34" stop-color="#4A1250" stop-opacity=".8"/><stop offset="1" stop-color="#3A1050" stop-opacity=".9"/></linearGradient></defs><rect y="470" width="390" height="374" fill="url(#${k}d)"/>`;
};

/** What a milestone brings: both friends on a stage, and the pet that waits for them. */
function milestone(kind: PetKind) {
  const k = uid('ms');
  return `<clipPath id="${k}c"><rect width="350" height="338" rx="28"/></clipPath><rect y="6" width="350" height="338" rx="28" fill="#6E1226"/><g clip-path="url(#${k}c)"><defs>${fade(k, 0, 0, 0, 338, ['#5A2CC8', '#C84AB8', '#FF9A6A', '#FFD98A'])}</defs><rect width="350" height="338" fill="url(#${k})"/>${rays(175, 190, 330, { count: 20, color: '#FFF8D0', opacity: 0.6 })}${halo(175, 170, 170, 150, '#FFFBE0', 0.9)}${soft(cloud(30, 300, 2, 0.8, '#FFE3C8') + cloud(330, 300, 2.1, 0.8, '#FFE3C8'), 1.5)}${ringBits(26, 5, [0, 10, 350, 170])}
    ${at(-20, 0, stage(195, 282, 156, { top: ['#FFFFFF', '#FFC98A', '#E8608E'], wall: ['#C8407E', '#6E1C70'], deep: 18 }))}${at(92, 290, pako({ ...MOODS.success, front: '', hop: 0, right: [150, -150], turn: 0.3 }), 0.42)}${at(262, 290, pako({ ...MOODS.success, front: '', hop: 0, coat: 'rose', left: [-150, -150], turn: -0.3 }), 0.42)}${at(177, 170, pet(kind, { eyes: 'smile', ears: 1 }), 0.5)}</g><rect x="1" y="1" width="348" height="336" rx="27" fill="none" stroke="#FFF3D0" stroke-opacity=".85" stroke-width="2.5"/>`;
}

/** The egg that two friends keep warm. */
function egg() {
  const k = uid('eg');
  const shell = 'M0 -146C36 -146 58 -92 58 -54C58 -18 34 4 0 4S-58 -18 -58 -54C-58 -92 -36 -146 0 -146Z';
  const spots = [
    [-30, -104, 13, '#FF9BDD'],
    [-2, -122, 7, '#FFE07A'],
    [38, -70, 12, '#8E7DF5'],
    [-44, -66, 9, '#2FC9C0'],
    [4, -84, 8, '#FF9BDD'],
  ].map(([x, y, r, color]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}" fill-opacity=".75"/>`);
  const ring = (color: string, more: string) =>
    `<path d="M92 -46A104 26 -12 0 1 -94 -16" fill="none" stroke="${color}" stroke-width="15" ${more}/>`;
  return at(
    100,
    172,
    `${halo(0, -70, 100, 100, '#FFF3B8', 0.9)}<ellipse cy="4" rx="74" ry="14" fill="${NIGHT}" fill-opacity=".3"/><path d="M92 -46A104 26 -12 0 0 -94 -16" fill="none" stroke="#C2187F" stroke-width="9"/><defs>${glow(k, -22, -100, 130, ['#FFFFFF', '#E6F4FF', '#A9CBFF', '#7A86F0'])}</defs><clipPath id="${k}c"><path d="${shell}"/></clipPath><path d="${shell}" fill="url(#${k})"/><g clip-path="url(#${k}c)">${spots.join('')}</g><path d="M-30 -120A44 60 0 0 1 -12 -136" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round"/><path d="M20 -139L10 -124L24 -116L14 -100L22 -92" fill="none" stroke="#5B6FD8" stroke-width="3.2" stroke-linecap="round" stroke-linejoin="round"/>${ring('#FFF6EB', 'stroke-linecap="round"')}${ring('#EE43B2', 'stroke-dasharray="15 15"')}`,
  );
}

const STONES: [kind: PetKind, days: number, name: string][] = [
  ['tiger', 7, 'Thân thiết'],
  ['buffalo', 30, 'Chăm chỉ'],
  ['cat', 60, 'Bền bỉ'],
  ['dragon', 100, 'Tri kỷ'],
];
/** The rewards of a long friendship, to be swiped along. */
function rewards() {
  const k = uid('rw');
  const [w, h] = [812, 201];
  const stones: typeof STONES = [['rabbit', 1, 'Làm quen'], ...STONES];
  return `<defs>${fade(k, 0, 0, w, 0, ['#FF9BDD', '#FFB04A', '#2FC9C0', '#5B8CF5', '#8E7DF5'])}</defs>${plate(0, 0, w, h - 5, { r: 24, face: ['#5A48D8', '#3A2CB0'], edge: '#17104E', drop: 5, rim: 0.5 })}<rect x="40" y="128" width="${w - 80}" height="10" rx="5" fill="url(#${k})"/>${stones
    .map(([kind, days, name], i) => {
      // The third is half in sight before anybody has moved the strip.
      const x = 74 + i * 148;
      return `${halo(x, 78, 66, 54, '#FFF3C8', 0.45)}${at(x, 118, pet(kind, { eyes: i % 2 ? 'open' : 'smile', ears: 0.5 }), 0.4)}<circle cx="${x}" cy="134" r="15" fill="#8E2A10"/><circle cx="${x}" cy="132" r="15" fill="#FF8F3A"/>${icon(x - 10, 121, 20, streak())}${text(x, 166, name, { size: 14, anchor: 'middle' })}${text(x, 183, `${days} ngày`, { size: 12, weight: 500, anchor: 'middle', fill: '#FFE98A' })}`;
    })
    .join('')}${halo(752, 92, 56, 60, '#FFF3C8', 0.6)}${icon(712, 52, 80, thing('trophy'))}`;
}

/** A sunny afternoon for three. */
function threesome() {
  const k = uid('th');
  return `<clipPath id="${k}c"><rect width="350" height="210" rx="12"/></clipPath><g clip-path="url(#${k}c)"><defs>${fade(k, 0, 0, 0, 210, ['#4F8BF5', '#A9E4FF', '#FFF3D6'])}</defs><rect width="350" height="210" fill="url(#${k})"/>${halo(175, 100, 170, 110, '#FFFBE0', 0.9)}${soft(cloud(50, 60, 1.1, 0.95, '#fff') + cloud(310, 50, 1.2, 0.95, '#fff'), 1)}<path d="M-10 210V164Q90 140 190 156T370 150V210Z" fill="#4FCB9E"/>${tree(30, 168, 1.6)}${tree(322, 166, 1.8, '#FF9BDD', '#D9509E')}${at(96, 196, pako({ ...MOODS.happy, turn: 0.3, right: [150, -170] }), 0.3)}${at(256, 196, pako({ ...MOODS.happy, coat: 'rose', turn: -0.3, left: [-150, -170] }), 0.3)}${at(176, 192, pet('cat', { eyes: 'smile', ears: 0.8 }), 0.36)}${icon(160, 62, 34, heart())}</g>`;
}

const PILLARS = {
  1: [['#FFFBE0', '#FFD95C'], ['#FFE07A', '#F5A32A', '#B85F10'], ['#FFF3B8']],
  2: [['#F4FFFE', '#8FE8E0'], ['#7DEAE0', '#1FB0AA', '#0A6478'], ['#D9FFF8']],
  3: [['#EAF2FF', '#9CC4FA'], ['#8FC0FA', '#2F7AE0', '#153C9C'], ['#DDEBFF']],
};
/** A place on the podium: a round pillar with its number. */
function pillar(
  x: number,
  y: number,
  w: number,
  h: number,
  place: keyof typeof PILLARS,
  size = place === 1 ? 50 : 36,
  down = place === 1 ? 62 : 50,
) {
  const k = uid('pi');
  const [top, wall, [edge]] = PILLARS[place];
  const r = w / 2;
  return `<defs>${fade(`${k}w`, x - r, 0, x + r, 0, wall)}${fade(`${k}t`, x - r, y, x + r, y, top)}</defs><path d="M${x - r} ${y}V${y + h}A${r} ${r * 0.24} 0 0 0 ${x + r} ${y + h}V${y}Z" fill="url(#${k}w)"/><ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.24}" fill="${edge}"/><ellipse cx="${x}" cy="${y - 1}" rx="${r - 3}" ry="${r * 0.24 - 2}" fill="url(#${k}t)"/>${text(x, y + down, place, { size, face: 'Grandstander', anchor: 'middle', more: `stroke="${wall[2]}" stroke-width="6" paint-order="stroke" stroke-linejoin="round"` })}`;
}
/** Three pillars in a pool of light; their tops lie 40 and 50 below the first one's, at 18. */
export const podium = (base = '#6E1C80') =>
  `<ellipse cx="195" cy="128" rx="195" ry="30" fill="${base}" fill-opacity=".5"/>${halo(195, 126, 195, 34, '#FFE9B8', 0.7)}${pillar(72, 58, 112, 60, 2)}${pillar(318, 68, 112, 50, 3)}${pillar(195, 18, 128, 108, 1)}`;
/** The same ones as low steps, for short phones: their tops lie 12 and 17 below the first one's, at 18. */
export const lowPodium = (base: string) =>
  `<ellipse cx="195" cy="68" rx="195" ry="24" fill="${base}" fill-opacity=".5"/>${halo(195, 66, 195, 26, '#FFE9B8', 0.7)}${pillar(72, 30, 112, 30, 2, 25, 36)}${pillar(318, 35, 112, 25, 3, 22, 33)}${pillar(195, 18, 128, 46, 1, 38, 51)}`;

const sunset = () =>
  `${ground(['#3A1C9A', '#8A3CC8', '#E8609E', '#FFB06A', '#C84A9A', '#4A1C86'])}${stars(26, 8, 160)}${rays(195, 300, 520, { count: 22, color: '#FFF3B8', opacity: 0.5 })}${halo(195, 290, 220, 190, '#FFF6C8', 0.85)}${soft(cloud(20, 410, 2.2, 0.7, '#FFD0E0') + cloud(376, 410, 2.2, 0.7, '#FFD0E0'), 2)}${eve(330, '#3A1C9A')}`;
/** White names pass over all of it: no light may be brighter than they can bear. */
const track = () =>
  `${ground(['#0B0F5E', '#1F2FB0', '#3F45D8', '#5A38C0', '#2A1F90', '#120F55'])}${stars(16, 14, 110)}${soft(shaft(150, 90, 90, 430, -26, '#D9FBFF', 0.3), 12)}${halo(195, 420, 260, 150, '#8FF0FF', 0.1)}`;

const RACES = {
  firecracker: ['#FFB0A0', '#E2305F', '#7A0F3E'],
  rocket: ['#8FF6FF', '#2C80FF', '#14187E'],
  'sports-medal': ['#FFE07A', '#FF9A2E', '#A84A10'],
};
/** What a race is known by. */
const race = (art: string, colors: string[]) => {
  const k = uid('rb');
  return `<defs>${glow(k, 34, 26, 90, colors)}</defs><circle cx="50" cy="52" r="46" fill="${colors[2]}"/><circle cx="50" cy="48" r="46" fill="url(#${k})"/><circle cx="50" cy="48" r="43" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="2.5"/>${icon(20, 16, 60, thing(art))}`;
};

export const companionPictures: Record<string, Scene> = {
  closetBg: whole(dressingRoom),
  petDetailBg: picture(W, LONG, () =>
    petMoon(
      ['#2A1A8A', '#6A3CC8', '#D86AC0', '#FFB08A', '#6A3CB8', '#3A2498', '#231A78'],
      ['#BFF8E0', '#2FB8A8', '#127A9C', '#1F4FA8'],
      true,
    ),
  ),
  petDetailTiredBg: picture(W, LONG, () =>
    petMoon(
      ['#0E1450', '#1E2A86', '#3A4AA8', '#4A58B4', '#24308F', '#18206C', '#10184A'],
      ['#9DB4E8', '#4A68B8', '#2A4490', '#1A2A70'],
      false,
    ),
  ),
  petCompleteStreakBg: whole(bonfire),
  ...Object.fromEntries(
    STONES.map(([kind, days]) => [`petMilestone${days}`, picture(350, 344, () => milestone(kind))]),
  ),
  petIntroBg2: picture(W, LONG, () => {
    const k = uid('pt');
    return `<defs>${fade(k, 0, 0, 0, LONG, ['#2A1A8A', '#6A3CC8', '#D86AC0', '#A04BC8', '#5A38B8', '#2E1C8E'])}</defs><rect width="${W}" height="${LONG}" fill="url(#${k})"/>${stars(30, 5, 240)}${rays(195, 150, 320, { count: 18, color: '#FFF8D8', opacity: 0.4 })}${soft(cloud(30, 218, 1.6, 0.6, '#FFC9E8') + cloud(364, 200, 1.6, 0.6, '#FFC9E8'), 3)}${sparks(
      [
        [64, 120, 10],
        [330, 150, 9, '#fff'],
      ],
    )}`;
  }),
  petIntroHeader: picture(200, 190, egg),
  petIntroBottomBg: picture(350, 210, threesome),
  petStreakRewardBanner: picture(812, 201, rewards),
  ...Object.fromEntries(
    Object.entries(RACES).map(([art, colors]) => [`race-${art}`, picture(100, 100, () => race(art, colors))]),
  ),
  coinRankBg: whole(sunset),
  hallOfFameBg: picture(W, 160, podium),
  doveRankRaceScreenBg: whole(track),
};
