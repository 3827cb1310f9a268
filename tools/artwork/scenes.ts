/** Whole screens' grounds: the planet of the login, and what a season puts behind and into the home. */
import { COSTUMES, MOODS, POSES } from './acts';
import { companionPictures } from './companions';
import { facePictures } from './faces';
import { outingPictures } from './outings';
import { paperPictures } from './papers';
import { at, fade, glow, svg, uid } from './draw';
import { checkinSteps } from './checkinSteps';
import { contestScenes } from './contestScenes';
import { festivalSteps } from './festivalSteps';
import { iceSteps } from './iceSteps';
import { thing, tool } from './icons';
import { invitationPictures } from './invitations';
import { momentPictures } from './moments';
import { pako, type Act } from './pako';
import { C, brightened } from './palette';
import { quizSteps } from './quizSteps';
import { seasonPictures, type Scene } from './season';
import { seasonMaps } from './seasonMaps';
import { banner, icon, plate, text } from './ui';
import { house, palm, SEASON, seasonBackground, terrace, tree } from './world';

/**
 * Width of a full screen. `planetScene` and `homeGround` also write 390 into their shapes, so
 * those have to change along with it.
 */
const W = 390;

/**
 * The remainders scatter the stars the same way on every run, so the picture stays stable. With a
 * height of 300, star 4 lands at x 18 (408 less 390) and y 228. Every fourth star is larger and
 * every third brighter.
 */
const stars = (count: number, height: number) =>
  Array.from(
    { length: count },
    (_, i) =>
      `<circle cx="${(i * 97 + 20) % W}" cy="${(i * 53 + 16) % height}" r="${i % 4 ? 1 : 1.8}" fill="#fff" opacity="${i % 3 ? 0.5 : 0.9}"/>`,
  ).join('');

/** What tells one of Pako's planets from another. */
export interface Planet {
  /**
   * Runs from the top of the screen to its bottom.
   */
  sky: string[];
  /** Light on the top left, then the ground, its shade and its dark side. */
  ground: string[];
  /**
   * The outer colour of the light behind the planet. It is fully transparent there, so it only
   * tints the fade.
   */
  glow: string;
  /**
   * Two colours, read by position: the wide arc, then the thin one.
   */
  rings: string[];
  /** What stands on it. */
  on: () => string;
}

/** A thing on the planet, `angle` degrees to the right of its top, upright there. */
export function standing(angle: number, size: number, body: string) {
  // Math.sin and Math.cos take radians.
  const a = (angle * Math.PI) / 180;
  // The centre (195, 560) and radius 235 are those of the circle in `planetScene` and must change
  // with it. Angle 0 gives (195, 325), the very top; 30 gives about (312.5, 356.5). The body
  // reaches 5 units below that point, so that no gap shows on the curved ground, and the same
  // angle tilts it to stand straight out from the planet.
  return at(
    195 + 235 * Math.sin(a),
    560 - 235 * Math.cos(a),
    icon(-size / 2, 5 - size, size, body),
    1,
    angle,
  );
}

export const HARBOUR: Planet = {
  sky: ['#14187E', '#3043A0', '#6A4FE0', '#4A3BC4', '#2B2F96', '#1B2A7A'],
  ground: ['#9BF3E4', '#35C7B5', '#1580A0', '#1B4FA8'],
  glow: '#FF8AD6',
  rings: ['#FFE9B8', '#F59CD9'],
  // Placed by hand, not through `standing`: the feet lie about 7 to 14 units inside the planet's
  // edge, and each tilt follows the slope, negative on the left and positive on the right.
  on: () =>
    `${at(52, 392, house(-12, 0, 17, 3, '#FF9C86', '#D9607A', { awning: '#47DCD1' }) + house(10, -3, 17, 4, '#FFE2B0', '#E9AE86', { roof: '#7A6CF0' }), 1, -30)}${at(92, 364, tree(0, 0, 1), 1, -22)}${at(312, 372, house(-8, 0, 18, 3, '#C9B0FF', '#8A6BE0', { awning: '#FFC93F' }), 1, 22)}${at(284, 350, palm(0, 0, 1), 1, 12)}${at(346, 398, tree(0, 0, 0.9), 1, 34)}`,
};

/** Pako on top of his planet; the lower half stays calm for a form. The app lets lanterns drift around it. */
export function planetScene(act: Act | null = POSES.waving, name = true, planet = HARBOUR) {
  // The suffixes p, s and f set the planet, the light and the veil apart from the sky, which uses
  // the bare id.
  const k = uid('ls');
  // Painted from back to front: the arcs come before the planet and so pass behind it. The veil
  // starts at y 380 and is solid from 38 percent of its height, about y 556, which hides the lower
  // planet and calms the ground for a form. Pako's place at y 346 is above it. An `act` of null
  // leaves him out, while undefined brings the waving default; `name` false drops the title.
  return `<defs>${fade(k, 0, 0, 0, 844, planet.sky)}${glow(`${k}p`, 130, 330, 330, planet.ground)}<radialGradient id="${k}s"><stop stop-color="#FFB8E6" stop-opacity=".85"/><stop offset="1" stop-color="${planet.glow}" stop-opacity="0"/></radialGradient>
    <linearGradient id="${k}f" x2="0" y2="1"><stop stop-color="#2B2F96" stop-opacity="0"/><stop offset=".38" stop-color="#2B2F96"/><stop offset="1" stop-color="#1B2A7A"/></linearGradient></defs>
    <rect width="390" height="844" fill="url(#${k})"/>${stars(26, 300)}<ellipse cx="195" cy="270" rx="260" ry="190" fill="url(#${k}s)" opacity=".75"/>
    <path d="M392 262A250 60 -12 0 0 -2 356" fill="none" stroke="${planet.rings[0]}" stroke-width="9"/><path d="M392 280A250 60 -12 0 0 -2 374" fill="none" stroke="${planet.rings[1]}" stroke-width="4"/>
    <circle cx="195" cy="560" r="235" fill="url(#${k}p)"/><g fill="none" stroke="#fff" stroke-width="8" opacity=".12"><path d="M-10 440Q195 360 400 440M-20 500Q195 420 410 500"/></g>
    ${planet.on()}
    ${act ? at(195, 346, pako(act), 0.6) : ''}
    <rect y="380" width="390" height="464" fill="url(#${k}f)"/>
    ${name ? text(195, 102, 'Velkor', { size: 44, face: 'Grandstander', anchor: 'middle', more: 'letter-spacing="1"' }) : ''}`;
}

/** Units of sky above the season's scene, for screens that are wide for their height. */
export const SKY = 60;
/**
 * Counted from y 0, without the extra sky: the scrolling pictures are 1760 + 60 = 1820 high.
 */
export const SCENE_HEIGHT = 1760;

/** The same place after sunset. */
const EVENING = {
  ...SEASON,
  sky: ['#0C1150', '#1E2A8C', '#4A3BC4', '#9A5CD8', '#FFB0C8'],
  far: ['#5B5FC8', '#9A8BE8'],
  near: ['#434BB0', '#7A78D8'],
  top: ['#8FD9A0', '#2F9C94'],
  wall: ['#1F8A88', '#14406E'],
  water: ['#FFC8E0', '#6C9CE8'],
  ground: ['#3A5CC8', '#2446AE', '#1E2F94', '#18246E', '#121A58'],
};

/** The season behind the whole home: the stage at its top, quiet water below. Drawn from -SKY to SCENE_HEIGHT. */
function homeGround(season = SEASON) {
  // The deep water's colours are fixed, so day and evening share them; only what lies above y 843
  // follows `season`.
  const k = uid('hg');
  // The pieces overlap to avoid hairlines: the sky strip reaches 2 units into the scene, and the
  // water starts at 843, one above its gradient. The strip takes the season's first sky colour to
  // carry on its upper edge. The waves' ends move down by 52 a step but their control points by
  // 56, so the curves deepen further down.
  return `<defs>${fade(k, 0, 844, 0, SCENE_HEIGHT, ['#161F6C', '#1B2A86', '#2446AE', '#1B2A86'])}</defs>
    <rect y="${-SKY}" width="390" height="${SKY + 2}" fill="${season.sky[0]}"/>${seasonBackground(season)}<rect y="843" width="390" height="${SCENE_HEIGHT - 843}" fill="url(#${k})"/>
    <g fill="none" stroke="#fff" stroke-width="2" opacity=".06">${Array.from({ length: 18 }, (_, i) => `<path d="M-10 ${830 + i * 52}Q195 ${890 + i * 56} 400 ${830 + i * 52}"/>`).join('')}</g>`;
}

/** A season card, w by h, as the app lays its own controls on it. */
function card(w: number, h: number, title: string, face: string[], more: string, titleY = 32) {
  // Shared by the face's gradient and, with "c" added, by the clip.
  const k = uid('ca');
  // Rings around a point near the top right, tied to `w` so that they keep their place on any
  // width. Their half widths are 90, 134 and 178.
  const rings = [0, 1, 2]
    .map(
      (i) =>
        `<ellipse cx="${w - 50}" cy="20" rx="${90 + i * 44}" ry="${34 + i * 20}" transform="rotate(-14 ${w - 50} 20)" fill="none" stroke="#fff" stroke-width="8" opacity=".07"/>`,
    )
    .join('');
  // The face is 4 shorter than `h`, and a copy of it 4 lower shows as the bottom edge, so both
  // together fill `h` exactly. `more` is clipped to the face, so a figure may reach past the
  // border without spilling over. The title is drawn last and stays readable above it.
  return `<defs>${fade(k, 0, 0, w, h, face)}<clipPath id="${k}c"><rect width="${w}" height="${h - 4}" rx="20"/></clipPath></defs><rect y="4" width="${w}" height="${h - 4}" rx="20" fill="${C.tabIconActiveBg}"/><rect width="${w}" height="${h - 4}" rx="20" fill="url(#${k})"/>
    <g clip-path="url(#${k}c)">${rings}${more}</g><rect x=".75" y=".75" width="${w - 1.5}" height="${h - 5.5}" rx="19.5" fill="none" stroke="#fff" stroke-opacity=".3" stroke-width="1.5"/>${text(16, titleY, title, { size: 17, face: 'Grandstander' })}`;
}

/** A greeting's picture: Pako before a ring of light, on the ground of its page. */
const hello = (act: Act): Scene => ({
  w: W,
  h: 420,
  draw: () => {
    // Taken inside `draw`, so each drawing asks for its own id, though three greetings share this
    // code.
    const k = uid('he');
    return `<defs><radialGradient id="${k}"><stop stop-color="#FFF3B8" stop-opacity=".8"/><stop offset="1" stop-color="#FFD25C" stop-opacity="0"/></radialGradient></defs>
      <ellipse cx="195" cy="220" rx="190" ry="180" fill="url(#${k})"/>${at(190, 376, pako(act), 0.72)}`;
  },
});

/**
 * Later entries win: if two of the spread tables hold the same name, the lower one counts, and the
 * scenes written out below override them all.
 */
export const seasonScenes: Record<string, Scene> = {
  ...seasonPictures,
  ...invitationPictures,
  ...contestScenes,
  ...momentPictures,
  ...iceSteps,
  ...festivalSteps,
  ...quizSteps,
  ...checkinSteps,
  ...seasonMaps,
  ...companionPictures,
  ...paperPictures,
  ...outingPictures,
  ...facePictures,
  scrollableBg: { w: W, h: SCENE_HEIGHT + SKY, y: -SKY, draw: () => homeGround() },
  scrollableBgNight: { w: W, h: SCENE_HEIGHT + SKY, y: -SKY, draw: () => homeGround(EVENING) },
  imgJourneyMissionHomeBg: {
    w: 350,
    h: 209,
    draw: () =>
      card(
        350,
        209,
        'Hành trình của Pako',
        ['#1F74D6', '#3E5FE4', '#7136EF'],
        `${terrace(310, 94, 74, 15, { steps: 3, drop: 9 })}${house(286, 70, 15, 3, '#FF9C86', '#D9607A')}${palm(324, 74, 0.7)}`,
        25,
      ),
  },
  journeyMissionBannerBtn: {
    w: 326,
    h: 119.5,
    // Has its own plate instead of `card`, as it carries no title. The arrow is centred on the
    // white disc at (302, 96).
    draw: () =>
      `${plate(0, 4, 326, 115, { r: 18, face: ['#F05CB6', '#CC2188', '#B80F76'], edge: '#8E1166', drop: 4, rim: 0.5 })}${at(66, 112, pako({ ...POSES.waving, wear: COSTUMES.explorer, front: '' }), 0.3)}<circle cx="302" cy="96" r="12" fill="#fff"/><path d="M299 90.500L305 96L299 101.500" fill="none" stroke="#E31D93" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`,
  },
  imgCheckinMissionHomeBg: {
    w: 350,
    h: 293,
    draw: () =>
      card(
        350,
        293,
        'Điểm danh mỗi ngày',
        ['#5B3FE0', '#3A4ED1', '#2A3BB0'],
        at(302, 75, pako({ ...MOODS.happy, level: 5 }), 0.19),
        45,
      ),
  },
  imgDailyMissionBg: {
    w: 350,
    h: 248.6,
    draw: () => card(350, 248.6, 'Nhiệm vụ hôm nay', ['#1F74D6', '#3565DC', '#454CF0'], '', 37),
  },
  seasonIcon: { w: 96, h: 96, draw: () => at(48, 84, pako({ bust: true, eyes: 'smile' }), 0.24) },
  homeLoginBanner: { w: W, h: 844, draw: () => planetScene(null, false) },
  welcome1: hello(POSES.waving),
  welcome2: hello(MOODS.eating),
  welcome3: hello({ ...MOODS.success, hop: 20 }),
  banner1: { w: 350, h: 128, draw: banner },
  banner2: {
    w: 350,
    h: 128,
    draw: () => {
      const k = uid('b2');
      // The four rings grow outward and fade, with opacities from 0.16 down to 0.07. Everything,
      // the text included, sits in the clipped group, so nothing crosses the rounded corners.
      return `<defs>${fade(k, 0, 0, 350, 128, ['#0B7F8B', '#2471EA', '#7136EF'])}<clipPath id="${k}c"><rect width="350" height="128" rx="14"/></clipPath></defs><g clip-path="url(#${k}c)"><rect width="350" height="128" fill="url(#${k})"/>${[0, 1, 2, 3].map((i) => `<ellipse cx="272" cy="92" rx="${96 + i * 46}" ry="${30 + i * 20}" transform="rotate(-14 272 92)" fill="none" stroke="#fff" stroke-width="9" opacity="${0.16 - i * 0.03}"/>`).join('')}
        ${at(270, 126, pako({ ...POSES.calling }), 0.3)}${text(18, 40, 'Data thả ga', { size: 22, face: 'Grandstander' })}${text(18, 62, '5GB mỗi ngày, gọi bạn bè 0đ', { size: 12.5, weight: 500 })}${icon(18, 76, 40, tool('wifi-high', { line: '#FFFFFF', tone: '#EE43B2' }))}${icon(64, 76, 40, tool('phone-call', { line: '#FFFFFF', tone: '#EE43B2' }))}</g>`;
    },
  },
  floatButton: { w: 96, h: 96, draw: () => thing('wrapped-gift') },
  CHAT_FRIEND: { w: 106, h: 180, draw: () => at(53, 128, pako({ ...POSES.calling, front: '' }), 0.21) },
  DECISION_MAKER: {
    w: 106,
    h: 180,
    draw: () => icon(18, 62, 70, thing('crystal-ball', { paint: brightened })),
  },
  CHECK_MOOD: { w: 106, h: 180, draw: () => at(53, 128, pako({ ...MOODS.happy, coat: 'rose' }), 0.21) },
};

/**
 * Gives null for an unknown name. The own-key check keeps names such as "toString" from finding
 * something inherited.
 */
export const sceneSvg = (name: string): { source: string; width: number } | null => {
  const scene = Object.hasOwn(seasonScenes, name) ? seasonScenes[name] : null;
  if (!scene) return null;
  const { w, h, y = 0, draw } = scene;
  // The view box starts at `y`, 0 unless the scene sets it. For `scrollableBg` it is "0 -60 390
  // 1820", which brings the sky drawn above zero into view.
  return { source: svg(w, h, draw(), `0 ${y} ${w} ${h}`), width: w };
};
