/** The steps of the ice season: one composition, many errands, each at its own hour between night and morning. */
import { COSTUMES, envelope, MOODS, POSES } from './acts';
import { halo, rays } from './cards';
import { at, fade, glow, r1, uid } from './draw';
import { coin, thing } from './icons';
import { node } from './map';
import { pako, type Act, type Piece } from './pako';
import { CREAM, moonlit } from './palette';
import { garland, motes, PROPS, scatter, soft, sparks } from './places';
import { laid } from './props';
import type { Scene } from './season';
import { phone, star } from './shapes';
import { BELOW_HEADER, FEET, flakes, king, place, say, sign, warm, step, type Scenery } from './step';
import { icon, text } from './ui';
import { WARDROBE } from './wardrobe';
import { cloud, terrace } from './world';

/**
 * Most pictures stand Pako on this one point, some with a small offset such as X - 14 or Y - 12.
 * Things drawn for his hands are placed by eye around it, so moving the point means looking at
 * every picture again.
 */
const [X, Y] = FEET;
const { pine, crystal, cabin, blossom } = PROPS;
/**
 * The ground of the season. Pictures that want another ring spread it and override that one field,
 * as in `{ ...ICE, ring: '#EE43B2' }`, so this object itself stays as it is. A change to top or
 * wall shows in each picture that spreads it.
 */
const ICE = { top: ['#FFFFFF', '#C4DCFF', '#6F93EC'], wall: ['#5A83E8', '#2238A0'], ring: '#4FB8F5' };
/**
 * The spring counterpart of ICE with the same three fields, so that it fits the same place in
 * `place()`. It goes together with MEADOW when clothes are hung out in spring.
 */
const LAWN = { top: ['#FFFFF0', '#B8F0B0', '#4FB89A'], wall: ['#2F9A9A', '#0B4A6E'], ring: '#FFD15C' };
const MEADOW = [
  ['#C8F0C0', '#5FB59A'],
  ['#E9FFC8', '#8FD89A'],
];
/**
 * Two pairs of colours, one pair for each hill, in the same shape as MEADOW. Several pictures
 * share this very array, so treat it as read-only: a change made for one would tint the others.
 */
const SNOW = [
  ['#DCEBFF', '#8FB0F5'],
  ['#F4FAFF', '#A9C4FA'],
];

/** Get dressed: the clothes hang like moons from the ring. */
const dressUp = (title: string, words: string, spring = false) => {
  // Left, middle and right globe, in this order; each list must have three outfits, because three
  // globes are drawn below whatever the season.
  const [one, two, three] = spring
    ? [WARDROBE.beach, COSTUMES.country, COSTUMES.explorer]
    : [WARDROBE.astronaut, WARDROBE.lion, warm];
  // The prefix for the ids of one drawing. Gradients and clips are found by id across the whole
  // document, so two pictures on one page would otherwise borrow each other's. The bow is kept as
  // a string because it is stroked three times along the same line.
  const k = uid('du'),
    bow = 'M-20 322C70 262 320 262 410 322';
  // One outfit in a ball of glass, hung on a thread. Everything is measured from the radius: with
  // r = 47 Pako is drawn at 47 / 205, about 0.23, and starts 38.5 below the centre, and the clip
  // cuts off what sticks out of the ball. The index i goes into the ids of gradient and clip, so
  // each globe needs its own number; with a repeated one a globe would show the colours or the cut
  // of another.
  const globe = (x: number, y: number, r: number, wear: Piece[], i: number) =>
    `<path d="M${x} ${y - r - 24}V${y - r}" stroke="#FFE9A0" stroke-width="2.500"/>${halo(x, y, r * 1.7, r * 1.7, '#FFF3D8', 0.75)}<defs>${glow(k + i, x - r * 0.4, y - r * 0.5, r * 1.7, ['#F4FBFF', '#A9D0FF', '#5C7CE8'])}<clipPath id="${k}c${i}"><circle cx="${x}" cy="${y}" r="${r}"/></clipPath></defs><circle cx="${x}" cy="${y + 4}" r="${r}" fill="#2A2E9A"/><circle cx="${x}" cy="${y}" r="${r}" fill="url(#${k}${i})"/><g clip-path="url(#${k}c${i})">${at(x, y + r * 0.82, pako({ wear, eyes: 'smile', smile: 1, open: 0.5 }), r / 205)}</g><path d="M${r1(x - r * 0.78)} ${r1(y - r * 0.2)}A${r * 0.8} ${r * 0.8} 0 0 1 ${r1(x - r * 0.2)} ${r1(y - r * 0.78)}" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round"/><circle cx="${x}" cy="${y}" r="${r - 1}" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="2"/><rect x="${x - 7}" y="${y - r - 7}" width="14" height="9" rx="3" fill="#FFC93F"/>`;
  // Both seasons keep the light at the same spot and size, so bow, globes and Pako can be laid
  // over either ground without moving. The colours and what grows at the sides are what differs.
  const ground = spring
    ? place({
        sky: ['#0B4A8E', '#1F8AC0', '#7FE0D4', '#FFF3B8', '#3F9AC0'],
        light: [195, 470, '#FFFBE0', 260],
        hills: MEADOW,
        floor: LAWN,
        mist: '#F4FFE6',
        foot: '#0B4A6E',
        mid: `${blossom(34, 572, 1.1)}${blossom(362, 576, 1.2, ['#FFD9F0', '#FF8AC8', '#D0408E'])}`,
      })
    : place({
        sky: ['#241C86', '#4B41C4', '#9A7CF0', '#FFC4E4', '#8E7DF5'],
        light: [195, 470, '#FFF0F8', 260],
        hills: SNOW,
        floor: ICE,
        foot: '#231C80',
        mid: `${pine(28, 566, 1.2)}${pine(366, 570, 1.3)}${cabin(330, 556, 0.8)}`,
      });
  return `${ground}
    <path d="${bow}" fill="none" stroke="#231C80" stroke-opacity=".5" stroke-width="17" transform="translate(0 5)"/><path d="${bow}" fill="none" stroke="${CREAM}" stroke-width="15"/><path d="${bow}" fill="none" stroke="#EE43B2" stroke-width="15" stroke-dasharray="22 22"/>
    ${globe(72, 382, 47, one, 0)}${globe(195, 352, 40, two, 1)}${globe(318, 382, 47, three, 2)}${at(X, Y, pako({ ...(spring && { wear: WARDROBE.lion }), gaze: [0, -1], nod: -0.6, open: 0.5, smile: 1, left: [-152, -214], right: [154, -216], moon: 'glad', ears: 0.5 }), 0.58)}${spring ? motes(20, 5, '#FFFBD6', [10, 430, 370, 300]) : flakes(7)}
    ${sign([title], [words], { y: BELOW_HEADER, edge: spring ? '#0B3F7E' : '#2A1F8E' })}`;
};

/** Down the mountain: the stage becomes a slope, everything leans with the ride. */
function horryDown(hard = false) {
  // The name of the gradient that fills the slope, new for each call so that the easy and the hard
  // ride can stand on one page.
  const k = uid('hd');
  // Drawn around its own origin, not at its place in the picture. That way sledge and rider can
  // share one group below and tilt as one. The dark copy of the runner comes first, 7 lower, and
  // gives it thickness.
  const sledge = `<path d="M-150 26H120C160 26 176 4 168 -18" fill="none" stroke="#8A0F44" stroke-width="15" stroke-linecap="round" transform="translate(0 7)"/><path d="M-150 26H120C160 26 176 4 168 -18" fill="none" stroke="#FF5A7E" stroke-width="13" stroke-linecap="round"/><path d="M-100 24V-4M-10 24V-4M84 24V-4" stroke="#C98736" stroke-width="12"/><rect x="-146" y="-20" width="270" height="24" rx="12" fill="#B5703A"/><rect x="-146" y="-25" width="270" height="22" rx="11" fill="#FFCB7A"/><path d="M-130 -18H60" stroke="#fff" stroke-opacity=".8" stroke-width="5" stroke-linecap="round"/>`;
  // Snow thrown up behind the sledge. The points come from an upright box, and adding (x - 20) *
  // 0.24 shears them along the hill: at x = 20 a flake stays where it is, at x = 120 it sinks by
  // 24. The speed lines fall by 0.26 of their width, nearly the same slope, so change both
  // together.
  const spray = scatter(
    34,
    6,
    (x, y, t) =>
      `<circle cx="${x}" cy="${r1(y + (x - 20) * 0.24)}" r="${r1(1.5 + t * 5)}" fill="#fff" fill-opacity="${r1(0.5 + t * 0.5)}"/>`,
    [4, 572, 120, 46],
  );
  // Steeper, he holds on tight.
  const ride: Act = hard
    ? { brow: -0.8, open: 0.6, wide: 0.6, ears: -0.6, lean: -12, left: [-96, -72], right: [104, -66] }
    : { open: 0.95, smile: 1, left: [-176, -250], right: [178, -246] };
  // The floor is null because the slope painted right after takes its place. `ride` is spread
  // last, so its values win over the happy mood: in the hard ride lean becomes -12 instead of 0.
  // The empty front removes what the mood would float beside him. Sledge and rider turn together
  // by 15, or 21 when it is steeper, and the spray is laid over them twice, plain and softened.
  return `${place({ sky: hard ? ['#0A0F4E', '#1E1A86', '#5A3CC8', '#C08AF0', '#4A48C0'] : ['#0F1C78', '#1D4FC0', '#3F98EC', '#BFEBFF', '#5C8FF0'], light: [312, 330, hard ? '#E9D6FF' : '#F2FDFF', 210], hills: SNOW, floor: null, mist: '', foot: '#14318E', mid: `${pine(336, 560, 0.9)}${pine(370, 574, 1.2)}` })}
    <defs>${fade(k, 0, 540, 90, 800, ['#FFFFFF', '#CFE3FF', '#7FA4F2', '#3A5CC8'])}</defs><path d="M-10 560C90 574 240 632 400 716V880H-10Z" fill="url(#${k})"/><path d="M-10 600C100 616 240 672 400 760M-10 634C90 650 200 694 320 760" fill="none" stroke="#5C86E8" stroke-opacity=".5" stroke-width="5" stroke-linecap="round"/>
    ${pine(40, 574, 1.5)}${crystal(348, 706, 1.1, 8)}${hard ? crystal(300, 706, 1.1) + crystal(34, 684, 1.2) : ''}
    <g stroke="#fff" stroke-linecap="round" stroke-width="5" stroke-opacity=".75">${[
      [8, 412, 66],
      [20, 452, 50],
      [2, 496, 60],
    ]
      .map(([x, y, w]) => `<path d="M${x} ${y}L${x + w} ${y + w * 0.26}"/>`)
      .join('')}</g>
    ${at(204, 620, `${at(0, -18, pako({ ...MOODS.happy, lean: 0, eyes: 'open', wear: warm, turn: 0.4, gaze: [0.8, 0.2], front: '', ...ride }), 0.62)}${at(0, 0, sledge, 0.8)}`, 1, hard ? 21 : 15)}${spray}${soft(spray, 3)}${flakes(11)}
    ${hard ? sign(['Đêm xuống rùi!'], ['Lần này dốc hơn, đá cũng nhiều hơn'], { edge: '#15125E' }) : sign(['Trượt thật nhanh!'], ['Né cây, né đá, lao một mạch', 'xuống chân núi tuyết nhé!'], { edge: '#0F2A8E' })}`;
}

/**
 * The origin is where blade and grip meet: the blade goes up into negative y, the grip goes down
 * to 44. An unturned dagger therefore points up, and one turned by 180 points down. Both the stuck
 * knives and the one in his hand rely on this.
 */
const dagger = (x: number, y: number, s: number, turn: number) =>
  at(
    x,
    y,
    `<path d="M-9 0L-9 -54Q0 -84 9 -54V0Z" fill="#7F9DE8"/><path d="M-9 0L-9 -54Q-5 -70 0 -74V0Z" fill="#F4FBFF"/><rect x="-17" y="-3" width="34" height="10" rx="5" fill="#FFC93F"/><rect x="-8" y="6" width="16" height="38" rx="8" fill="#B61A78"/><rect x="-8" y="6" width="8" height="38" rx="4" fill="#FF8AD6"/>`,
    s,
    turn,
  );
/** Hit the turning moon of ice, never a knife that is already there. */
function knifeSmash(hard = false) {
  // Light, rays, knives and the ice moon all take their place from cx and cy. The dotted line of
  // the throw, the knife in his hand and his pose have fixed numbers instead, so a moved moon
  // needs these adjusted by hand.
  const k = uid('ks'),
    cx = 195,
    cy = 350,
    r = 64;
  // Full of knives it needs more room above his head.
  const aside = `<g transform="translate(${cx} ${cy - 8}) scale(.87) translate(${-cx} ${-cy})">`;
  // Angles in degrees, clockwise from the top of the moon. The hard list has seven knives against
  // four, which is what its sign promises: three more.
  const stuck = (hard ? [164, 200, 232, 268, 318, 352, 38] : [200, 252, 318, 38])
    .map((a) => {
      // Math.sin and Math.cos want radians, while `a` stays in degrees because the turn of the
      // dagger needs it so.
      const t = (a * Math.PI) / 180;
      // The hilt lies 80 from the centre, and a + 180 turns the point inwards. For a = 200 that is
      // x = 195 - 27.4 = 167.6 and y = 350 + 75.2 = 425.2, below and a little left, with the blade
      // aiming up at the middle.
      return dagger(cx + (r + 16) * Math.sin(t), cy - (r + 16) * Math.cos(t), 0.74, a + 180);
    })
    .join('');
  // The second time he swings it from below.
  const aim: Act = hard
    ? { lean: -6, turn: -0.25, gaze: [-0.4, -1], left: [-168, -196], held: dagger(-178, -236, 1.35, -20) }
    : { turn: 0.2, gaze: [0.3, -1], right: [158, -220], held: dagger(166, -262, 1.35, 24) };
  // The stuck knives come before the moon, so its disc hides their points and they seem to be in
  // the ice. Either `aside` or a plain group is opened, and the one closing tag after the apple
  // serves both; keep them paired. The white arcs lie outside that group and do not shrink with
  // it. Their circle of radius 124 is about 779 round, and a dash of 96 with a gap of 293.5 makes
  // 389.5, half of it, hence two arcs facing each other.
  return `${place({
    sky: hard
      ? ['#0F0A46', '#2A1880', '#6A2C9E', '#C05A9A', '#3A2490']
      : ['#2A0F62', '#5A1F9E', '#B0409C', '#FF9A7A', '#6A3CB0'],
    night: hard ? 50 : 16,
    light: [cx, cy, '#FFE3B0', 250],
    hills: [
      ['#B9A4F0', '#6F5AC8'],
      ['#E3D6FF', '#8E7DE0'],
    ],
    floor: { top: ['#FFF0FA', '#D3B8FF', '#7A5CE0'], wall: ['#6A48D0', '#2C1A7E'], ring: '#FF8AD6' },
    mist: '#F3DDFF',
    foot: '#2A1268',
    far: rays(cx, cy, 340, { count: 18, color: '#FFF0D0', opacity: 0.42 }),
  })}
    ${hard ? aside : '<g>'}${stuck}<defs>${glow(k, cx - 24, cy - 26, 104, ['#FFFFFF', '#A6ECFF', '#3E8FF0', '#2446AE'])}</defs><circle cx="${cx}" cy="${cy + 6}" r="${r}" fill="#1B2A86"/><circle cx="${cx}" cy="${cy}" r="${r}" fill="url(#${k})"/>${[50, 34, 18].map((q, i) => `<circle cx="${cx}" cy="${cy}" r="${q}" fill="none" stroke="#fff" stroke-opacity="${0.5 + i * 0.15}" stroke-width="${i === 2 ? 5 : 3}" ${i === 1 ? 'stroke-dasharray="12 9" stroke-linecap="round"' : ''}/>`).join('')}<path d="M${cx - 53} ${cy - 14}A55 55 0 0 1 ${cx - 14} ${cy - 53}" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/>${icon(cx + 44, cy - 74, 40, thing('red-apple', { shadow: false }))}</g>
    <circle cx="${cx}" cy="${cy}" r="124" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="4.500" stroke-linecap="round" stroke-dasharray="96 293.500" transform="rotate(-38 ${cx} ${cy})"/>
    <path d="${hard ? 'M108 510L154 438' : 'M266 506L232 440'}" stroke="#FFE98A" stroke-width="4.500" stroke-dasharray="2 12" stroke-linecap="round"/>${at(X - 8, Y, pako({ wear: COSTUMES.explorer, brow: 0.35, smile: 0.9, nod: -0.5, ...aim }), 0.55)}
    ${sign([hard ? 'Thêm ba con dao!' : 'Phi trúng là vỡ!'], [hard ? 'Trăng băng quay nhanh hơn rồi đó' : 'Đừng chạm vào dao đã cắm nhé!'], { edge: '#3A1170' })}`;
}

/** A planet, with or without its ring and its word. */
export const ballOf = (x: number, y: number, r: number, colors: string[], ring: string, words = '') => {
  // A new id for each planet: several stand in one picture, and with a shared id they would all
  // take the colours of the first.
  const k = uid('pn');
  // The ring is drawn as two arcs between the same two ends: the upper one before the ball, so
  // that the ball hides it, the lower one after it, so that it passes in front, even of the word.
  // An empty ring or word leaves its part out. `colors` needs three entries, since the third also
  // outlines the word. Sizes follow r: at 37 the letters are 44.4 high.
  return at(
    x,
    y,
    `<defs>${glow(k, -r * 0.4, -r * 0.45, r * 1.8, colors)}</defs>${ring ? `<path d="M${r * 1.6} ${-r * 0.5}A${r * 1.7} ${r * 0.46} -17 0 0 ${-r * 1.6} ${r * 0.5}" fill="none" stroke="${ring}" stroke-width="${r * 0.16}" stroke-linecap="round"/>` : ''}<circle r="${r}" fill="url(#${k})"/>${words ? text(0, r * 0.42, words, { size: r * 1.2, face: 'Grandstander', anchor: 'middle', more: `stroke="${colors[2]}" stroke-width="${r * 0.16}" paint-order="stroke" stroke-linejoin="round"` }) : ''}<path d="M${-r * 0.76} ${-r * 0.2}A${r * 0.8} ${r * 0.8} 0 0 1 ${-r * 0.2} ${-r * 0.76}" fill="none" stroke="#fff" stroke-opacity=".85" stroke-width="${r * 0.1}" stroke-linecap="round"/>${ring ? `<path d="M${r * 1.6} ${-r * 0.5}A${r * 1.7} ${r * 0.46} -17 0 1 ${-r * 1.6} ${r * 0.5}" fill="none" stroke="${ring}" stroke-width="${r * 0.16}" stroke-linecap="round"/>` : ''}`,
  );
};
/** Questions among the stars: nobody stands here, Pako floats. */
function spaceQoz(hard = false) {
  const sky = hard
    ? ['#1A0A4E', '#4A1688', '#A02CB0', '#F06A9A', '#4A1478']
    : ['#0A0F4E', '#1E1A86', '#4A2CB8', '#8E4AD0', '#2A1A80'];
  /** Farther out the planets rush by. */
  const rush = hard
    ? [
        [20, 286, 74],
        [268, 268, 66],
        [300, 412, 60],
        [14, 446, 46],
      ]
        .map(([x, y, w]) => `<path d="M${x} ${y + w * 0.42}L${x + w} ${y}"/>`)
        .join('')
    : '';
  // Farther out he flies head first.
  const flight: Act = hard
    ? { lean: 24, gaze: [0.8, -0.6], turn: 0.4, open: 0.9, smile: 1, left: [-172, -96], right: [196, -250] }
    : { lean: -9, gaze: [-0.7, -0.8], open: 0.5, smile: 0.9, left: [-186, -190], right: [182, -236] };
  // He floats 46 above his usual place. The first ellipse with a cy of 3 is cut out of his markup,
  // and a soft one is laid on the ground below him instead. The cut is a match on text: if
  // `pako()` writes that ellipse differently, nothing fails, it simply stays. In the easy picture
  // `rush` is empty and its group draws nothing.
  return `${place({ sky, light: [195, 470, hard ? '#FFD0E8' : '#C9B8FF', 250], hills: [], floor: { top: ['#F0E8FF', '#A48CF5', '#5540C8'], wall: ['#5A44D0', '#1E1470'], ring: '#7DF6E8' }, mist: '', foot: '#0F0F52', night: 90 })}${motes(40, 5, '#FFFFFF', [0, 240, 390, 420])}<g stroke="#fff" stroke-opacity=".55" stroke-width="4" stroke-linecap="round">${rush}</g>
    ${ballOf(72, 338, 37, ['#FFE9C8', '#FF9A5A', '#B93A3A'], '#FFE9B8', '?')}${ballOf(322, 320, 31, ['#D6FFF4', '#2FC9B8', '#0A6A82'], '', '?')}${ballOf(332, 498, 25, ['#FFD0F0', '#EE43B2', '#8E1166'], '#FFF6EB', '?')}${ballOf(48, 520, 16, ['#E3E8FF', '#8E9BEB', '#4A4DB0'], '')}
    ${soft(`<ellipse cx="${X}" cy="${Y}" rx="70" ry="14" fill="#1E1470" fill-opacity=".5"/>`, 3)}${at(X, Y - 46, pako({ wear: WARDROBE.astronaut, nod: -0.3, moon: 'call', ears: 0.4, ...flight }).replace(/<ellipse cy="3"[^>]*\/>/, ''), 0.64)}${sparks(
      [
        [112, 422, 10],
        [286, 408, 12, '#7DF6E8'],
        [96, 610, 7, '#fff'],
      ],
    )}
    ${sign([hard ? 'Bay xa hơn nữa!' : 'Hỏi xoáy ngân hà'], ['Mỗi hành tinh giấu một câu hỏi,', 'trả lời đúng để bay tiếp!'], { edge: '#1B1470' })}`;
}

/** A truck for the garden: the thing to buy is larger than its buyer, who rides with the trees. */
function buyTruck() {
  // Pako and the nearer pine are painted before the truck, which then covers their lower parts, so
  // they seem to stand in its bed. Hop and front are reset so that the success mood neither lifts
  // him out nor floats things around him. The truck's own shadow is off; the flat ellipse below it
  // does that work.
  return `${place({ sky: ['#143A9E', '#2F7FE0', '#7FD0F8', '#FFF0D0', '#5CA4EC'], light: [230, 470, '#FFF8D8', 240], hills: SNOW, floor: { ...ICE, ring: '#FF9A3A' }, foot: '#153A96', night: 8, mid: `${cabin(44, 562, 1.05)}${pine(366, 572, 1.3)}` })}
    ${pine(324, 572, 1.7)}${at(262, 590, pako({ ...MOODS.success, hop: 0, front: '', wear: warm }), 0.39)}<ellipse cx="195" cy="658" rx="136" ry="11" fill="#1B2A86" fill-opacity=".4"/>${icon(32, 376, 330, thing('pickup-truck', { shadow: false }))}
    ${sparks([
      [70, 440, 12],
      [118, 402, 8, '#fff'],
    ])}${flakes(4)}
    ${sign(['Tậu xe chở cây!'], ['Ghé Kho đồ rước một chiếc xe tải', 'để Pako đi trồng rừng nhé!'], { edge: '#123A8E' })}`;
}

/** Spring reaches the ice: first light, first blossoms. */
function dzuXuan() {
  // The two envelopes are drawn as one held thing, each next to a hand: the right hand at [168,
  // -206] has its envelope at [176, -248]. Move a hand and its envelope must follow. Of the
  // falling petals, those with i = 0, 3, 6 and so on are pink, the others yellow.
  return `${place({
    sky: ['#5A1470', '#B02A7E', '#F2644E', '#FFC46A', '#C23A6E'],
    light: [195, 440, '#FFF3B8', 260],
    hills: [
      ['#FFD9C4', '#E08AA8'],
      ['#FFF3E8', '#F0A9B8'],
    ],
    floor: { top: ['#FFFDF0', '#FFD08A', '#F0785A'], wall: ['#D9486A', '#7A1458'], ring: '#E2305F' },
    mist: '#FFE9E3',
    foot: '#5A1050',
    night: 0,
    mid: `${blossom(38, 612, 1.75)}${blossom(352, 616, 1.8, ['#FFE3F3', '#FF8AC8', '#D0408E'])}`,
    far: rays(195, 480, 430, { count: 22, color: '#FFF6D0', opacity: 0.34 }),
  })}${garland(-30, 236, 420, 236, 5, 1.15, 76)}
    ${scatter(22, 9, (x, y, t, i) => at(x, y, `<path d="M0 -5C4 -3 4 3 0 6C-4 3 -4 -3 0 -5Z" fill="${i % 3 ? '#FFE07A' : '#FFC4E4'}"/>`, 0.8 + t * 0.9, t * 360), [0, 300, 390, 360])}${at(X, Y, pako({ ...MOODS.happy, lean: 0, wear: COSTUMES.newYear, right: [168, -206], left: [-150, -150], held: envelope(176, -248, 12) + envelope(-160, -190, -14), front: '' }), 0.64)}
    ${sign(['Dzu xuân thui!'], ['Hứng lì xì, tránh pháo nổ nhé!'], { edge: '#6E0F4E' })}`;
}

/** The moods as moons around Pako: the same four faces as in the check-in. */
const FACES: [Act, string[]][] = [
  [{ eyes: 'smile', smile: 1, open: 0.7 }, ['#FFF6C8', '#FFD15C', '#E8860F']],
  [{ brow: -1, smile: -0.9, gaze: [0, 0.4], ears: -1 }, ['#E3F4FF', '#7FC4FF', '#2B6AD0']],
  [{ brow: 1, smile: -0.8, cheek: 0.7, blush: 0.95 }, ['#FFD0C4', '#FF7A6A', '#B8163F']],
  [{ lid: 0.45, smile: 0, gaze: [0.9, 0] }, ['#EDE6FF', '#B49CF5', '#5A44C8']],
];
/**
 * The index i chooses face and colours from FACES and must be 0 to 3; beyond that there is no
 * entry to take apart and the call throws. It is a parameter, not a name, so the order in FACES
 * counts for whoever calls this.
 */
export const moodMoon = (x: number, y: number, r: number, i: number) => {
  const k = uid('mm'),
    [act, colors] = FACES[i];
  // The first colour makes the halo, the last one the rim that shows 4 below. The bust starts just
  // under the lower edge, 37.7 below the centre for r = 37, and the clip trims it to the disc, so
  // the face seems to fill the moon. The thin white ring comes last to cover the cut.
  return `${halo(x, y, r * 1.6, r * 1.6, colors[0], 0.7)}<defs>${glow(k, x - r * 0.4, y - r * 0.5, r * 1.8, colors)}<clipPath id="${k}c"><circle cx="${x}" cy="${y}" r="${r}"/></clipPath></defs><circle cx="${x}" cy="${y + 4}" r="${r}" fill="${colors[2]}"/><circle cx="${x}" cy="${y}" r="${r}" fill="url(#${k})"/><g clip-path="url(#${k}c)">${at(x, y + r * 1.02, pako({ bust: true, ...act }), r / 205)}</g><circle cx="${x}" cy="${y}" r="${r - 1}" fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="2"/>`;
};
/**
 * Position and face are matched by index, so this list may not be longer than FACES. The moons
 * mirror each other around x = 195: 54 with 336, and 138 with 252.
 */
function checkMood2() {
  return `${place({ sky: ['#2A1A86', '#6A44C8', '#C07AE0', '#FFD0E4', '#8A6AE0'], light: [195, 460, '#FFF6FB', 250], hills: SNOW, floor: { ...ICE, ring: '#EE43B2' }, foot: '#2A1F86', mid: `${pine(24, 566, 1.25)}${pine(368, 570, 1.3)}` })}
    ${[
      [54, 420],
      [138, 336],
      [252, 336],
      [336, 420],
    ]
      .map(([x, y], i) => moodMoon(x, y, 37, i))
      .join(
        '',
      )}${at(X, Y, pako({ wear: warm, gaze: [0.2, -0.7], nod: -0.3, smile: 0.8, open: 0.4, moon: 'glad', right: [60, -100] }), 0.58)}${flakes(9)}
    ${sign(['Giờ thì sao rùi?'], ['Kể Pako nghe tâm trạng lúc này nha'], { edge: '#2F1F86' })}`;
}

/** Hungry: the bowl steams in front, the eyes say the rest. */
function feedPako() {
  // The bowl belongs to `held`, with its shadow first, so it moves and scales with Pako rather
  // than with the scene. His hands are set unevenly around it, and his gaze and nod go down
  // towards it. The dumpling and the rice ball are separate icons, painted after him.
  return `${place({
    sky: ['#3A1C7E', '#8A3A9E', '#F0785A', '#FFD08A', '#A8408A'],
    light: [195, 480, '#FFF0B8', 250],
    hills: [
      ['#FFDCC8', '#D98AB0'],
      ['#FFF0E3', '#E8A0B4'],
    ],
    floor: { top: ['#FFF8E3', '#FFC98A', '#E8785E'], wall: ['#C9506E', '#6A1A62'], ring: '#FFFFFF' },
    mist: '#FFE6DC',
    foot: '#4A1458',
    night: 14,
    mid: `${cabin(60, 566, 1.15)}${pine(16, 578, 1.2)}${pine(366, 574, 1.25)}`,
  })}
    ${at(X, Y - 12, pako({ brow: -0.5, gaze: [0, 0.9], nod: 0.35, open: 0.55, smile: 0.7, ears: 0.1, left: [-74, -34], right: [90, -96], tail: { y: -86 }, wear: warm, held: `<ellipse cy="44" rx="66" ry="10" fill="#6A1A62" fill-opacity=".4"/>${laid(thing('steaming-bowl', { shadow: false }), 0, -38, 232)}` }), 0.7)}${icon(36, 604, 62, thing('dumpling'))}${icon(292, 604, 62, thing('rice-ball'))}
    ${sign(['Bụng réo ọt ọt…'], ['Nấu cho Pako món gì nóng hổi đi!'], { edge: '#4A1470', y: BELOW_HEADER })}`;
}

/** The farewell in three pictures: night, blue hour, sunrise. Only the last has a button. */
function farewell(n: 1 | 2 | 3) {
  // One entry for each picture, taken with n - 1; the type of n keeps that within the three. From
  // night to sunrise the stars thin out from 60 to 10 while the last number of the light grows
  // from 210 to 290.
  const hours: Pick<Scenery, 'sky' | 'light' | 'night'>[] = [
    {
      sky: ['#0A1258', '#1B2A8E', '#3A5CD0', '#7FA4F2', '#26379E'],
      light: [195, 460, '#BFE0FF', 210],
      night: 60,
    },
    {
      sky: ['#1B1E7E', '#3F4FC8', '#8A8CF0', '#F7C4E8', '#5A5CD0'],
      light: [195, 480, '#FFE3F4', 230],
      night: 30,
    },
    {
      sky: ['#3A2CA0', '#8A5CE0', '#FF9AB0', '#FFE0A0', '#8E5AD0'],
      light: [195, 450, '#FFFBD8', 290],
      night: 10,
    },
  ];
  // Two lines for the bubble, chosen at once by n - 1. The bubble has a fixed width of 240, so
  // longer words need a look at the result.
  const words = [
    ['Mùa băng trôi qua', 'nhanh ghê, Pako nhỉ?'],
    ['Tặng cậu giọt nước này.', 'Nhớ ta thì soi vào nhé!'],
    ['Hẹn gặp lại ở', 'hành tinh tiếp theo!'],
  ][n - 1];
  // The gift of the second picture. Its x of 188 is the middle between Pako at 108 and the king at
  // 268. It is built on each call, but placed only when n is 2.
  const drop = at(
    188,
    566,
    `${halo(0, 0, 66, 66, '#E6FFFF', 0.95)}<path d="M0 -30C14 -9 20 2 20 12A20 20 0 0 1 -20 12C-20 2 -14 -9 0 -30Z" fill="#2FB3DC"/><path d="M0 -30C14 -9 20 2 20 12A20 20 0 0 1 12 28C12 8 4 -8 0 -30Z" fill="#1F7FD0"/><circle cx="-7" cy="10" r="5" fill="#fff"/>`,
  );
  // In the second picture the hands meet at the drop: Pako's reaches 108 + 176 * 0.45 = 187, the
  // king's 268 - 176 * 0.44 = 191. Changing a scale or a place pulls them apart. Later spreads
  // win, so each hour overrides just the parts of the pose it names. The rays of the sunrise share
  // the centre of its light, 195 and 450, while the first two pictures show a planet instead.
  return `${place({ ...hours[n - 1], hills: SNOW, floor: ICE, foot: '#2A1F86', rx: 186, far: n === 3 ? rays(195, 450, 520, { count: 22, color: '#FFFBE0', opacity: 0.42 }) : ballOf(n === 1 ? 286 : 112, 214, 44, n === 1 ? ['#F2FCFF', '#A9DCFF', '#4A7FE0'] : ['#FFF0F8', '#F7B4E0', '#9A6AE0'], '#FFE9B8'), mid: `${pine(20, 566, 1.3)}${crystal(62, 572, 1.2)}${crystal(336, 570, 1.3, 6)}${pine(376, 574, 1.2)}` })}
    ${at(268, Y - 4, king({ turn: -0.35, ...(n === 2 ? { left: [-176, -170] } : {}), ...(n === 3 ? { left: [-168, -232], open: 0.6, smile: 1 } : {}) }), 0.44)}${at(108, Y + 2, pako({ wear: warm, turn: 0.4, gaze: [0.9, -0.1], smile: 0.9, ...(n === 1 ? {} : n === 2 ? { open: 0.5, right: [176, -170], moon: 'glad' } : { eyes: 'smile', open: 0.7, smile: 1, left: [-176, -236], moon: 'glad' }) }), 0.45)}${n === 2 ? drop : ''}${flakes(14)}
    ${say(75, 334, 240, words, [258, 448], 17)}${n === 3 ? sign(['Hết mùa băng rùi!'], [], { edge: '#2F2390', y: 190 }) : ''}`;
}
/** Where the next mission waits, and who sets out for it. */
interface Trail {
  sky: string[];
  floor: Scenery['floor'];
  foot: string;
  /**
   * Used for the scenery and again for the two clouds under the far terrace, so that it melts into
   * the same haze.
   */
  mist: string;
  /**
   * The colour for the edge of the sign, not of the terrace.
   */
  edge: string;
  /** The far terrace, and what stands on it. */
  terrace: Pick<NonNullable<Parameters<typeof terrace>[4]>, 'top' | 'wall' | 'rim'>;
  /**
   * Ready markup in the coordinates of the whole picture, painted right after the terrace. Place
   * things around its centre at 286, 404, as the ice does with pines at 228 and 350, or they hang
   * in the air.
   */
  props: string;
  wear: Piece[];
  /**
   * Ready markup painted after Pako, so it falls in front of him, but before the sparks and the
   * sign.
   */
  air: string;
}
/**
 * The composition stays fixed here and a Trail brings colours, things and clothes. Its terrace is
 * spread after steps, drop and shrink, yet its type admits just top, wall and rim, so a look
 * cannot change the shape.
 */
export const nextMission = (look: Trail) => {
  // Runs from beside Pako's feet up to the far terrace, ending under the glowing stop. Dashes of 1
  // with round ends at a width of 7 come out as dots.
  const trail = 'M250 566C340 540 360 470 312 420';
  // The text inside the stop is swapped for a star by matching its markup. The pattern runs from
  // the first opening text tag to the last closing one and does not cross line breaks, so `node()`
  // has to keep that text on one line; without a match the star would silently be missing. The
  // inner replace on `/^/` just puts the opening group in front of the star, and the closing tag
  // is added after it.
  return `${place({ sky: look.sky, light: [286, 350, '#FFE3F6', 190], hills: [], floor: look.floor, foot: look.foot, night: 34, mist: look.mist })}${soft(cloud(250, 452, 1.5, 0.7, look.mist) + cloud(322, 456, 1.7, 0.7, look.mist), 7)}${terrace(286, 404, 92, 19, { steps: 3, drop: 12, shrink: 0.16, ...look.terrace })}${look.props}
    ${halo(286, 344, 84, 84, '#FF9BDD', 0.95)}${at(286, 344, node('current', 0).replace(/<text.*<\/text>/, star().replace(/^/, '<g transform="translate(-19 -20) scale(.4)">') + '</g>'), 0.95)}<path d="${trail}" fill="none" stroke="#fff" stroke-width="7" stroke-dasharray="1 15" stroke-linecap="round"/>
    ${at(160, Y, pako({ wear: look.wear, turn: 0.5, gaze: [0.9, -0.8], nod: -0.3, open: 0.7, smile: 1, right: [176, -250], moon: 'glad', ears: 0.6 }), 0.6)}${look.air}${sparks(
      [
        [356, 300, 12],
        [222, 306, 9, '#fff'],
      ],
    )}${sign(['Chặng mới mở rùi!'], ['Nghỉ xíu thôi, mình đi tiếp nha?'], { edge: look.edge, y: BELOW_HEADER })}`;
};
/**
 * A function and not a constant, so that pines and flakes are drawn when the picture is asked for,
 * not when the module loads.
 */
const iceTrail = (): Trail => ({
  sky: ['#101A78', '#2246B8', '#4F8FEA', '#C9EAFF', '#3A6AD0'],
  floor: { ...ICE, ring: '#EE43B2' },
  foot: '#14287E',
  mist: '#EAF4FF',
  edge: '#12207E',
  terrace: { top: ['#FFFFFF', '#A9C8FA'], wall: ['#6C97EE', '#1B2A96'], rim: '#F4FAFF' },
  props: pine(228, 386, 0.7) + pine(350, 392, 0.85),
  wear: warm,
  air: flakes(12),
});

/** A garden under the snow: the tools are as large as the one who will use them. */
const buyGardener = () =>
  `${place({ sky: ['#0F4A8E', '#1FA0B8', '#8FE8D0', '#FFF3C8', '#2FA0A8'], light: [195, 440, '#FFFBD8', 250], hills: SNOW, floor: { ...ICE, ring: '#17B9B0' }, foot: '#0F3F7E', night: 8, mid: `${pine(24, 568, 1.2)}${pine(364, 572, 1.3)}${cabin(326, 560, 0.85)}` })}${at(X - 14, Y, pako({ wear: WARDROBE.country, smile: 1, open: 0.5, gaze: [0.7, -0.3], right: [168, -150], moon: 'glad' }), 0.6)}${icon(258, 540, 112, thing('potted-plant'))}${icon(18, 588, 76, thing('tulip'))}${sparks(
    [
      [66, 430, 12],
      [330, 470, 9, '#fff'],
    ],
  )}
    ${sign(['Vườn cần chủ rùi!'], ['Sắm cho Pako bộ đồ làm vườn', 'để trồng hạt mầm nước nhé'], { edge: '#0B4A7E' })}`;

/** Top up, or pay with coins. */
const topUpDay: Scenery = {
  sky: ['#143A9E', '#2F7FE0', '#7FD0F8', '#FFF0C8', '#5CA4EC'],
  light: [195, 450, '#FFF8D0', 250],
  hills: SNOW,
  floor: { ...ICE, ring: '#FFB52E' },
  foot: '#153A96',
  night: 8,
};
/**
 * The same day, trees, cabin and grip on the phone as in `topUp`; brows, gaze, moon and the
 * phone's screen turn it sad. Keep the shared numbers equal, so that the two pictures read as
 * before and after.
 */
const lost = () =>
  `${place({ ...topUpDay, far: soft(cloud(92, 196, 1.5, 0.95) + cloud(306, 236, 1.1, 0.9), 1), mid: `${pine(22, 570, 1.4)}${pine(370, 574, 1.5)}${cabin(328, 562, 0.85)}` })}${at(X, Y, pako({ wear: warm, brow: -0.7, smile: -0.2, gaze: [0, 0.8], nod: 0.3, left: [-48, -64], right: [50, -64], held: laid(phone('moonlight'), 0, -70, 116, -4), moon: 'blue' }), 0.62)}${flakes(4)}${say(70, 262, 250, ['Alo? Alo? Ơ, điện thoại', 'hết tiền mất tiêu rùi...'], [208, 372], 16)}`;
/**
 * Each coin is shifted by half its size before it is placed, so it turns around its own middle:
 * the one of 44 at 66, 400 covers 44 to 88 across before its turn of -12.
 */
const topUp = () =>
  `${place({ ...topUpDay, mid: `${pine(22, 570, 1.4)}${pine(370, 574, 1.5)}${cabin(328, 562, 0.85)}` })}${[
    [66, 400, 44, -12],
    [322, 376, 52, 10],
    [340, 470, 30, 6],
    [48, 480, 28, -8],
  ]
    .map(([x, y, size, turn]) => at(x, y, icon(-size / 2, -size / 2, size, coin()), 1, turn))
    .join(
      '',
    )}${at(X, Y, pako({ wear: warm, eyes: 'smile', smile: 1, open: 0.7, left: [-48, -64], right: [50, -64], held: laid(phone('violet'), 0, -70, 116, -4), moon: 'glad' }), 0.66)}${flakes(4)}
    ${sign(['Nạp đầy, đi tiếp!'], ['Nạp tiền cho SIM, hoặc dùng xu', 'để qua chặng này luôn nhé'], { edge: '#123A8E' })}`;

/** Friends on the orbit around Pako; before the call their places are moonlight. */
const FRIENDS: [angle: number, r: number, sky: string[], act: Act][] = [
  [-152, 30, ['#FFE3A8', '#FF9B6A'], { coat: 'rose', ears: 0.3 }],
  [-112, 26, ['#D3FBF3', '#2FC9C0'], { wear: WARDROBE.beach }],
  [-68, 30, ['#D9CBFF', '#7A6CF0'], { coat: 'rose', wear: COSTUMES.explorer }],
  [-26, 26, ['#A9E4FF', '#4F87FF'], { wear: COSTUMES.newYear }],
];
/**
 * The angles are negative because y grows downwards, which puts the friends on the upper half of
 * the ellipse. The first, at -152, lands at x = 195 - 139.5 = 55.5 and y = 428 - 54.5 = 373.5.
 * Before the call each six-digit colour of a face goes through `moonlit`; short ones such as #fff
 * do not match and stay. The friend's own act is spread last and may override the smile.
 */
const orbit = (here: boolean) =>
  `<ellipse cx="195" cy="428" rx="158" ry="116" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="3" stroke-dasharray="2 11" stroke-linecap="round"/>${FRIENDS.map(
    ([angle, r, sky, act], i) => {
      const k = uid('fr');
      const a = (angle * Math.PI) / 180;
      const [x, y] = [r1(195 + 158 * Math.cos(a)), r1(428 + 116 * Math.sin(a))];
      const face = pako({ bust: true, eyes: i % 2 ? 'open' : 'smile', smile: 1, open: 0.4, ...act });
      const lit = here ? face : face.replace(/#[\dA-F]{6}/gi, moonlit);
      const inside = `<g clip-path="url(#${k}c)">${at(x, y + r * 1.22, lit, r / 196)}</g>`;
      return `${halo(x, y, r * 1.7, r * 1.7, '#FFF3D8', here ? 0.7 : 0.3)}<defs>${fade(k, 0, y - r, 0, y + r, here ? sky : ['#A7B4F2', '#5E6FC9'])}<clipPath id="${k}c"><circle cx="${x}" cy="${y}" r="${r}"/></clipPath></defs><circle cx="${x}" cy="${y}" r="${r}" fill="url(#${k})"/>${inside}<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="#fff" stroke-width="2.500"/>`;
    },
  ).join('')}`;
/**
 * One flag switches friends, pose and sign together, so they cannot disagree. Turn and lean are
 * set to 0 over the waving pose, and the megaphone at -172, -190 is placed to suit the left hand
 * at -140, -160. Pako comes after the orbit and therefore stands in front of it.
 */
const share = (here: boolean) =>
  `${place({ sky: ['#1B1278', '#4A2CC0', '#A04CD8', '#FFA0C8', '#5A2CA8'], light: [195, 470, '#FFE3F4', 260], floor: { top: ['#FFFFFF', '#E3CFFF', '#9A7CF5'], wall: ['#7A5CE8', '#2A1480'], ring: '#FFC93F' }, mist: '#FFE0F3', foot: '#24126E', night: 40 })}${orbit(here)}
    ${at(X, Y, here ? pako({ ...POSES.waving, front: '', wear: COSTUMES.explorer, turn: 0, lean: 0, left: [-140, -160], held: laid(thing('megaphone', { shadow: false }), -172, -190, 160, 8) }) : pako({ wear: COSTUMES.explorer, gaze: [0, -1], nod: -0.4, brow: -0.5, smile: 0.3, ears: -0.2 }), 0.56)}${here ? sign(['Rủ cả hội lên tàu!'], ['Chia sẻ app cho bạn bè 2 lần', 'là xong nhiệm vụ'], { edge: '#22106E' }) : sign(['Tàu còn chỗ nè!'], ['Đi một mình buồn lắm,', 'rủ thêm bạn cho vui nha'], { edge: '#22106E' })}`;

/** The pictures that the ice season sends for its steps, by their names in its theme. */
export const iceSteps: Record<string, Scene> = {
  dressUpBg: step(() => dressUp('Mặc gì cho ấm?', 'Chọn cho Pako một bộ thật xinh nhé!')),
  dressUp2Bg: step(() => dressUp('Đổi gió chút nha!', 'Thêm một bộ mới cho Pako khoe với bạn', true)),
  horryDown1Bg: step(() => horryDown()),
  horryDown2Bg: step(() => horryDown(true)),
  knifeSmash1Bg: step(() => knifeSmash()),
  knifeSmash2Bg: step(() => knifeSmash(true)),
  spaceQoz1Bg: step(() => spaceQoz()),
  spaceQoz2Bg: step(() => spaceQoz(true)),
  dzuXuan1Bg: step(dzuXuan),
  checkMood2Bg: step(checkMood2),
  buyTruckBg: step(buyTruck),
  buyGardenerBg: step(buyGardener),
  feedPakoBg: step(feedPako),
  topUpJourney1Bg1: step(lost),
  topUpJourney1Bg2: step(topUp),
  shareDoveBg1: step(() => share(false)),
  shareDoveBg2: step(() => share(true)),
  nextMissionBg: step(() => nextMission(iceTrail())),
  seasonSaoThuyLastBg1: step(() => farewell(1)),
  seasonSaoThuyLastBg2: step(() => farewell(2)),
  seasonSaoThuyLastBg3: step(() => farewell(3)),
};
