/** The steps of the festival season: the stories that open and close its three feasts, and features to discover. */
import { COSTUMES, envelope, MOODS, POSES } from './acts';
import { halo, rays } from './cards';
import { at, fade, r1, uid } from './draw';
import { moodMoon, nextMission } from './iceSteps';
import { glyph, thing } from './icons';
import { pako, type Act, type Piece } from './pako';
import { garland, petals, PROPS, sparks } from './places';
import { laid } from './props';
import type { Scene } from './season';
import { heart } from './shapes';
import { BELOW_HEADER, FEET, flakes, place, say, sign, warm, step, type Scenery } from './step';
import { icon } from './ui';
import { WARDROBE } from './wardrobe';

const [X, Y] = FEET;
const { pine, cabin, blossom, lantern, palm, tree } = PROPS;
/** The winter clothes in the red of the feast. */
const RED: Record<string, string> = { '#0F8FA0': '#A5123C', '#4FE0D6': '#FF5A6E', '#0B7A88': '#8A0F34' };
export const SANTA: Piece[] = [
  {
    ...warm[0],
    cloth: ['#FF8A8A', '#E2304E', '#A5123C'],
    head: () => warm[0].head!().replace(/#0F8FA0|#4FE0D6|#0B7A88/g, (c) => RED[c]),
    neck: () =>
      warm[0].neck!()
        .replace('#EE43B2', '#17A98A')
        .replace('#FF9BDD', '#8FF0C8')
        .replace(/#D12A98/g, '#0F8A70'),
  },
];
export const CHRISTMAS: Scenery = {
  sky: ['#101466', '#2A2CA8', '#6A4CD0', '#F0A0C0', '#4A3CB0'],
  light: [195, 440, '#FFE9B8', 250],
  hills: [
    ['#D9E6FF', '#8FA6F0'],
    ['#F4F9FF', '#A9BEF8'],
  ],
  floor: { top: ['#FFFFFF', '#D3DFFF', '#7F93EC'], wall: ['#E2405E', '#7A1244'], ring: '#E2304E' },
  foot: '#1B1A78',
  night: 40,
};
const TET: Scenery = {
  sky: ['#4A1470', '#A82A7E', '#F05A4E', '#FFC46A', '#B8346E'],
  light: [195, 450, '#FFF3B8', 270],
  hills: [
    ['#FFC98A', '#D96A6A'],
    ['#FFE3B0', '#E8886E'],
  ],
  floor: { top: ['#FFF8D8', '#FFC46A', '#F0704E'], wall: ['#D9385E', '#7A1050'], ring: '#E2305F' },
  mist: '#FFE3D0',
  foot: '#4F0F4E',
  night: 0,
};
const LOVE: Scenery = {
  sky: ['#4A1A8E', '#A03CB8', '#F26AA8', '#FFC9C4', '#B84AA8'],
  light: [195, 440, '#FFF0E3', 270],
  hills: [
    ['#FFC4DC', '#D978BC'],
    ['#FFE0EC', '#F09CCB'],
  ],
  floor: { top: ['#FFFFFF', '#FFD0E6', '#F07AB8'], wall: ['#D9409A', '#701A7E'], ring: '#E31D93' },
  mist: '#FFE9F3',
  foot: '#4A1470',
  night: 18,
};
const duo = (left: Act, right: Act, s = 0.48) =>
  `${at(288, Y, pako({ coat: 'rose', turn: -0.35, ...right }), s * 0.96)}${at(114, Y, pako({ turn: 0.35, ...left }), s)}`;
const hearts = (list: [x: number, y: number, size: number, turn?: number][]) =>
  list.map(([x, y, s, turn = 0]) => at(x, y, icon(-s / 2, -s / 2, s, heart()), 1, turn)).join('');

const startChristmas = (
  title: string,
  words: string[],
) => `${place({ ...CHRISTMAS, mid: `${pine(20, 574, 1.4)}${pine(372, 578, 1.5)}${cabin(330, 570, 0.9)}` })}${halo(112, 470, 170, 190, '#FFE9A0', 0.75)}${icon(-22, 318, 272, thing('christmas-tree'))}${at(262, Y, pako({ ...POSES.waving, front: '', wear: SANTA, turn: -0.2 }), 0.52)}${icon(70, 588, 64, thing('wrapped-gift'))}${flakes(5)}
  ${sign([title], [], { y: BELOW_HEADER, edge: '#1F1E86', size: 32 })}${say(160, 318, 194, words, [264, 428], 16)}`;
const startTet = (
  words: string[],
) => `${place({ ...TET, mid: `${blossom(44, 616, 1.9)}${blossom(350, 618, 1.9, ['#FFE3F3', '#FF8AC8', '#D0408E'])}`, far: rays(195, 450, 430, { count: 22, color: '#FFF6D0', opacity: 0.32 }) })}${garland(-30, 176, 420, 176, 5, 1.2, 64)}${at(X, Y, pako({ ...POSES.waving, front: '', lean: 0, turn: 0, wear: COSTUMES.newYear, left: [-110, -150], held: laid(thing('scroll', { shadow: false }), -136, -178, 130, -8) }), 0.64)}${icon(38, 626, 48, thing('tangerine'))}${icon(306, 624, 50, thing('firecracker'))}
  ${say(58, 316, 274, words, [206, 420], 17)}`;
const startValentine = (
  title: string,
  words: string[],
) => `${place({ ...LOVE, mid: `${tree(30, 590, 1.9, '#FF9BDD', '#C2489E')}${tree(366, 592, 1.8, '#FF9BDD', '#C2489E')}` })}${duo({ gaze: [0.9, -0.1], blush: 1, smile: 0.4, brow: -0.4, left: [-150, -150], held: laid(thing('bouquet', { shadow: false }), -160, -196, 140, -20), moon: 'glad' }, { eyes: 'smile', smile: 0.9, turn: 0.3 }, 0.47)}
  ${hearts([
    [296, 446, 42, 8],
    [338, 408, 24, 14],
  ])}${sign([title], [], { y: BELOW_HEADER, edge: '#5A1A8E', size: 32 })}${say(24, 352, 236, words, [116, 478], 16)}`;

export const ablaze = (x: number, y: number, s: number) =>
  `${halo(x, y - 20 * s, 120 * s, 100 * s, '#FFC24A', 0.85)}${[-26, 26].map((t) => at(x, y, '<rect x="-46" y="-9" width="92" height="18" rx="9" fill="#7A3F2E"/><rect x="-46" y="-9" width="92" height="8" rx="4" fill="#B5703A"/>', s, t * 0.7)).join('')}${icon(x - 46 * s, y - 88 * s, 92 * s, thing('fire', { shadow: false }))}`;
/** A cord of coloured lights across the sky. */
export const bulbs = (y: number) => {
  const colors = ['#FFE07A', '#FF8AD6', '#7DF6E8', '#FF9A5A', '#A9C4FF'];
  const hang = (t: number) => [390 * t, y + 64 * 4 * t * (1 - t) * 0.5];
  return `<path d="M-10 ${y - 3}Q195 ${y + 66} 400 ${y - 3}" fill="none" stroke="#1B1A78" stroke-width="2.500"/>${Array.from(
    { length: 9 },
    (_, i) => {
      const [bx, by] = hang((i + 0.5) / 9);
      const color = colors[i % 5];
      return `${halo(r1(bx), r1(by + 12), 24, 24, color, 0.7)}<rect x="${r1(bx - 4)}" y="${r1(by - 2)}" width="8" height="7" rx="2" fill="#FFF6EB"/><path d="M${r1(bx - 6)} ${r1(by + 5)}H${r1(bx + 6)}Q${r1(bx + 8)} ${r1(by + 16)} ${r1(bx)} ${r1(by + 23)}Q${r1(bx - 8)} ${r1(by + 16)} ${r1(bx - 6)} ${r1(by + 5)}Z" fill="${color}"/>`;
    },
  ).join('')}`;
};
const endChristmas = (
  title: string[],
  words: string,
) => `${place({ ...CHRISTMAS, mid: `${pine(24, 574, 1.5)}${pine(366, 576, 1.6)}${cabin(64, 560, 0.8)}` })}${bulbs(306)}${duo({ wear: SANTA, ...MOODS.eating, front: '', turn: 0.2, held: laid(thing('poultry-leg', { shadow: false }), 0, -104, 150, -12), left: [-52, -84], right: [54, -84] }, { wear: SANTA, eyes: 'smile', smile: 1, open: 0.7 })}${ablaze(196, 672, 0.66)}${flakes(8)}
  ${sign(title, [words], { y: BELOW_HEADER - 8, edge: '#1F1E86' })}`;
const FIREWORKS: [x: number, y: number, r: number, color: string][] = [
  [84, 372, 74, '#FFE07A'],
  [300, 352, 78, '#FF8AD6'],
  [196, 420, 56, '#7DF6E8'],
];
const endTet = (
  title: string,
  words: string,
) => `${place({ ...TET, sky: ['#16105E', '#4A1F9A', '#B83A8E', '#FF9A6A', '#6A2A8E'], light: [195, 520, '#FFD98A', 240], foot: '#24105E', night: 40, mid: `${blossom(28, 614, 1.5)}${blossom(364, 616, 1.5, ['#FFE3F3', '#FF8AC8', '#D0408E'])}` })}
  ${FIREWORKS.map(
    ([x, y, r, c], n) =>
      `${halo(x, y, r * 1.2, r * 1.2, c, 0.4)}${Array.from({ length: 14 }, (_, i) => {
        const a = (i / 14) * 6.283 + n;
        return `<path d="M${r1(x + r * 0.3 * Math.cos(a))} ${r1(y + r * 0.3 * Math.sin(a))}L${r1(x + r * 0.82 * Math.cos(a))} ${r1(y + r * 0.82 * Math.sin(a))}" stroke="${c}" stroke-width="4" stroke-linecap="round"/><circle cx="${r1(x + r * Math.cos(a))}" cy="${r1(y + r * Math.sin(a))}" r="3" fill="#fff"/>`;
      }).join('')}`,
  ).join('')}
  ${duo({ wear: COSTUMES.newYear, ...MOODS.success, front: '', hop: 0, turn: 0.1 }, { wear: COSTUMES.newYear, eyes: 'smile', smile: 1, open: 0.6, left: [-120, -170], held: envelope(-142, -210, -10) })}
  ${sign([title], [words], { y: BELOW_HEADER, edge: '#2A1280', size: 31 })}`;
const endValentine =
  () => `${place({ ...LOVE, sky: ['#2A1A86', '#7A3CC0', '#E86AB4', '#FFC9B8', '#8A44B8'], foot: '#2F1478', night: 46, far: `${halo(195, 400, 170, 160, '#FFF6E3', 0.9)}<circle cx="195" cy="412" r="92" fill="#FFF3DC"/><circle cx="166" cy="386" r="14" fill="#FFDDC0" fill-opacity=".8"/><circle cx="232" cy="362" r="9" fill="#FFDDC0" fill-opacity=".8"/><circle cx="226" cy="424" r="7" fill="#FFDDC0" fill-opacity=".8"/>` })}
  ${at(258, Y, pako({ coat: 'rose', turn: -0.3, eyes: 'smile', smile: 1, open: 0.4, lean: -5 }), 0.45)}${at(132, Y, pako({ turn: 0.3, eyes: 'smile', smile: 1, open: 0.5, lean: 5, moon: 'glad' }), 0.47)}${hearts(
    [
      [196, 452, 50],
      [66, 430, 28, -16],
      [330, 412, 32, 14],
    ],
  )}
  ${sign(['Có nhau là vui!'], ['Cảm ơn cậu đã đi cùng tớ tới đây'], { y: BELOW_HEADER, edge: '#2F1A86' })}`;

// Features to discover: the same header on all; the thing itself is the stage's light. ------------------------------

const feature = (scene: string, title: string, words: string, edge: string) =>
  `${scene}${sign([title], [words], { y: BELOW_HEADER, edge })}`;
function videoPackage() {
  const k = uid('vp');
  const phone = at(
    236,
    434,
    `<rect x="-66" y="-124" width="132" height="252" rx="24" fill="#14187E"/><rect x="-66" y="-130" width="132" height="252" rx="24" fill="#5A48E0"/><defs>${fade(k, 0, -120, 0, 120, ['#FF9BDD', '#8A4FE8', '#2C80FF'])}<clipPath id="${k}c"><rect x="-58" y="-122" width="116" height="236" rx="17"/></clipPath></defs><g clip-path="url(#${k}c)"><rect x="-58" y="-122" width="116" height="236" fill="url(#${k})"/>${halo(0, 20, 90, 90, '#FFF3D8', 0.7)}${at(-4, 106, pako({ ...MOODS.success, front: '', coat: 'rose', hop: 8 }), 0.25)}</g><circle cy="-34" r="27" fill="#fff" fill-opacity=".95"/><path d="M-8 -47L15 -34L-8 -21Z" fill="#E31D93" stroke="#E31D93" stroke-width="5" stroke-linejoin="round"/>`,
    1,
    7,
  );
  return feature(
    `${place({ sky: ['#14125E', '#2F2AA8', '#7A3CD8', '#F06AC4', '#4A2AA8'], light: [230, 420, '#FFD0F0', 240], floor: { top: ['#FFFFFF', '#D9C4FF', '#8A6CF0'], wall: ['#6A4CE0', '#24147E'], ring: '#47DCD1' }, mist: '#F0D0FF', foot: '#1B1268', far: rays(230, 420, 430, { count: 20, color: '#FFE3F8', opacity: 0.3 }) })}${phone}${at(124, Y, pako({ wear: WARDROBE.beach, smile: 1, open: 0.6, left: [-176, -236], right: [170, -130], lean: -4, moon: 'glad' }), 0.5)}${hearts(
      [
        [332, 330, 40, 12],
        [348, 402, 26, -10],
        [330, 280, 20, -14],
      ],
    )}${icon(78, 340, 48, glyph('music-notes', '#FFE98A'))}`,
    'Lướt hoài hổng hết!',
    'Gói data riêng cho mê xem video ngắn',
    '#1F1478',
  );
}
const dressTet = () =>
  feature(
    `${place({ ...TET, far: rays(195, 450, 430, { count: 22, color: '#FFF6D0', opacity: 0.32 }), mid: `${blossom(34, 616, 1.7)}${blossom(356, 618, 1.7, ['#FFE3F3', '#FF8AC8', '#D0408E'])}` })}${at(X, Y, pako({ ...MOODS.happy, lean: 0, front: '', wear: WARDROBE.lion, left: [-170, -210], right: [172, -212] }), 0.64)}${sparks(
      [
        [70, 420, 13],
        [324, 410, 15],
        [336, 520, 8, '#fff'],
      ],
    )}`,
    'Diện đồ đón Tết',
    'Chọn cho Pako một bộ thật rực rỡ',
    '#5A0F5E',
  );
const NOTES: [name: string, x: number, y: number, size: number][] = [
  ['music-notes', 66, 380, 58],
  ['music-note', 300, 350, 48],
  ['music-notes', 330, 440, 36],
];
const musicTet = () =>
  feature(
    `${place({ ...TET, sky: ['#2A1280', '#7A2CA8', '#E8508E', '#FFB46A', '#7A2A9A'], foot: '#2F1070', mid: `${blossom(34, 616, 1.7)}` })}${at(X, Y, pako({ ...MOODS.happy, front: '', wear: COSTUMES.newYear, right: [120, -150], held: laid(thing('studio-microphone', { shadow: false }), 132, -196, 130, 14) }), 0.64)}${NOTES.map(([n, x, y, s], i) => icon(x - s / 2, y, s, glyph(n, i ? '#FFFFFF' : '#FFE98A'))).join('')}`,
    'Nhạc xuân lên!',
    'Bật một bài cho cả nhà cùng nhún',
    '#34107A',
  );

const KEEPSAKES: [name: string, x: number, y: number, size: number, turn: number][] = [
  ['spiral-calendar', 66, 396, 84, -10],
  ['camera-with-flash', 318, 380, 78, 12],
  ['trophy', 196, 352, 72, 0],
];
const recap = () =>
  feature(
    `${place({ sky: ['#14125E', '#3A2AA8', '#8A4CD8', '#FFB0A0', '#4A2AA8'], light: [195, 440, '#FFE9C8', 250], floor: { top: ['#FFFFFF', '#FFD9A8', '#E8789A'], wall: ['#B83C8E', '#3A147E'], ring: '#FFE07A' }, mist: '#FFE0F0', foot: '#1B1268', night: 44 })}${KEEPSAKES.map(([name, x, y, size, turn]) => at(x, y, icon(-size / 2, -size / 2, size, thing(name)), 1, turn)).join('')}${at(X, Y, pako({ ...MOODS.success, front: '', hop: 10, wear: COSTUMES.explorer }), 0.56)}`,
    'Một năm có gì?',
    'Xem lại những điều đẹp nhất của cậu',
    '#24107A',
  );
const moodTet = () =>
  feature(
    `${place({ ...TET, mid: `${blossom(34, 616, 1.7)}${blossom(356, 618, 1.7, ['#FFE3F3', '#FF8AC8', '#D0408E'])}` })}${[
      [54, 430],
      [138, 350],
      [252, 350],
      [336, 430],
    ]
      .map(([x, y], i) => moodMoon(x, y, 37, i))
      .join(
        '',
      )}${at(X, Y, pako({ wear: COSTUMES.newYear, gaze: [0.2, -0.7], nod: -0.3, smile: 0.8, open: 0.4, moon: 'glad', right: [60, -100] }), 0.56)}`,
    'Đầu năm vui hông?',
    'Kể Pako nghe tâm trạng ngày Tết nha',
    '#5A0F5E',
  );
/** An open book from behind, as its reader holds it: 160 across, around its middle. */
const book =
  '<path d="M-74 -52Q-36 -64 0 -46Q36 -64 74 -52V-30H-74Z" fill="#FFF6EB"/><path d="M-80 -46Q-38 -54 -5 -38V56Q-38 40 -80 48Z" fill="#4F6BF0"/><path d="M80 -46Q38 -54 5 -38V56Q38 40 80 48Z" fill="#3A4ED1"/><path d="M-5 -38Q0 -35 5 -38V56Q0 59 -5 56Z" fill="#24309A"/><path d="M-70 -37Q-40 -42 -16 -33" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="5" stroke-linecap="round"/>';
const learn = () =>
  `${place({ ...LOVE, mid: `${tree(30, 590, 1.9, '#FF9BDD', '#C2489E')}${tree(366, 592, 1.8, '#FF9BDD', '#C2489E')}` })}${duo({ left: [-84, -66], right: [84, -66], held: at(0, -72, `${book}${at(42, 6, icon(-22, -22, 44, heart()))}`), smile: 0.9, gaze: [0.2, 0.8], nod: 0.1 }, { eyes: 'smile', smile: 1, open: 0.5 }, 0.47)}${hearts(
    [
      [196, 398, 74, 6],
      [316, 366, 38, 14],
      [76, 376, 34, -12],
    ],
  )}
  ${sign(['Học đôi mới vui!'], ['Cùng người ấy giải một bài', 'thật ngọt ngào nhé'], { y: BELOW_HEADER, edge: '#5A1A8E' })}`;

/** The way on, in the season's own light. */
const festivalTrail = () =>
  nextMission({
    sky: ['#2A1070', '#7A2490', '#E8566E', '#FFC07A', '#8A2A86'],
    floor: TET.floor,
    foot: '#3A0F52',
    mist: '#FFE3D0',
    edge: '#3A1070',
    terrace: { top: ['#FFF3C8', '#FFB06A'], wall: ['#E0607A', '#6A1A62'], rim: '#FFF6E0' },
    props:
      blossom(226, 392, 0.75) +
      blossom(350, 394, 0.8, ['#FFE3F3', '#FF8AC8', '#D0408E']) +
      lantern(58, 330, 1.3) +
      lantern(104, 300, 1),
    wear: COSTUMES.newYear,
    air: petals(7, [0, 300, 56, 360]),
  });
const cultureTrail = () =>
  nextMission({
    sky: ['#0B4A7E', '#1F8FA8', '#8FE0C0', '#FFF3B8', '#2F9C9C'],
    floor: { top: ['#FFFFE0', '#B8E88A', '#3FA88A'], wall: ['#2F9A7C', '#0B4A5E'], ring: '#EE43B2' },
    foot: '#0B3F5E',
    mist: '#F4FFE0',
    edge: '#0B4A6E',
    terrace: { top: ['#F4FFB8', '#8FD87A'], wall: ['#3FA87A', '#0F5A68'], rim: '#FBFFD8' },
    props: palm(228, 390, 0.85) + tree(350, 392, 0.85),
    wear: COSTUMES.country,
    air: '',
  });

/** The pictures that the festival season sends for its steps, by their names in its theme; a story has several pages. */
export const festivalSteps: Record<string, Scene> = {
  imgStartChristmasBg1: step(() => startChristmas('Tuyết rơi rùi!', ['Cậu thấy cây thông', 'to đùng chưa?'])),
  imgStartChristmasBg2: step(() => startChristmas('Giáng sinh tới rùi!', ['Đi gom quà', 'cùng tớ hông?'])),
  imgStartTetBg1: step(() => startTet(['Nghe mùi bánh chưng', 'thơm nức mũi chưa?'])),
  imgStartTetBg2: step(() => startTet(['Tết sát bên rùi! Cậu biết', 'bao nhiêu phong tục Tết nè?'])),
  imgStartValentineBg1: step(() =>
    startValentine('Tim ai đập to thế?', ['Hoa này tớ hái', 'để tặng một người…']),
  ),
  imgStartValentineBg2: step(() =>
    startValentine('Nói hay hông nói?', ['Làm sao để nói…', 'tớ quý cậu nhiều lắm?']),
  ),
  imgChristmasEndBg1: step(() =>
    endChristmas(['Giáng sinh', 'ấm ghê!'], 'Hẹn năm sau lại nướng gà chung nha'),
  ),
  imgChristmasEndBg2: step(() => endChristmas(['Phía trước', 'là Tết đó!'], 'Cậu đi với tớ tiếp nha')),
  endTetBg1: step(() => endTet('Chúc mừng năm mới!', 'Vạn sự như ý, tỷ sự như mơ')),
  endTetBg2: step(() => endTet('Lì xì đầy túi!', 'Giờ mình đi tìm người thương nhé')),
  endValentineBg: step(endValentine),
  registerTiktokDoveBg: step(videoPackage),
  recap2024Bg: step(recap),
  dressTetBg: step(dressTet),
  nctTetBg: step(musicTet),
  checkmoodTetBg: step(moodTet),
  openSkolaraValentineBg: step(learn),
  'nextMissionBg-festival': step(festivalTrail),
  'nextMissionBg-culture': step(cultureTrail),
};
