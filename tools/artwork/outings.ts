/** Where partners invite to: the events of the tickets, and the kinds of small apps. The app writes beside them, never on them. */
import { MOODS, POSES } from './acts';
import { halo, object, rays, rings } from './cards';
import { at, fade, uid } from './draw';
import type { Act } from './pako';
import { pako } from './pako';
import { garland, PROPS, soft } from './places';
import type { Scene } from './season';
import { WARDROBE } from './wardrobe';
import { cloud } from './world';

/**
 * Size of the event scenes alone; kind and app carry their own widths and heights. The places of
 * stage, crowd and cast are plain numbers chosen for 390 by 244, so a new size here stretches the
 * sky but moves nothing else.
 */
const [W, H] = [390, 244];

/** The round heads of everybody else; a sheet covers the last 20 below them. */
const crowd = (front: string, back: string) =>
  [12, 64, 116, 170, 224, 278, 332, 382]
    .map((x, i) => {
      // The height cycles through 222, 228 and 234. With a radius of 22 the lowest points fall at
      // 244, 250 and 256, so no head ends above the bottom edge at 244 and no gap shows under the
      // row.
      const y = 222 + (i % 3) * 6;
      // Sixteen across and sixteen up puts the ear's centre about 22.6 from the middle of the
      // head, just past its radius of 22, so roughly half of the ear sticks out.
      const ear = (side: number) => `<circle cx="${x + side * 16}" cy="${y - 16}" r="8"/>`;
      // The fill sits on the group, so head and ears merge into one silhouette. Odd places take
      // the front colour, even ones the back colour. Neighbours stand at least 50 apart and reach
      // 24 to each side with their ears, so they never overlap.
      return `<g fill="${i % 2 ? front : back}"><circle cx="${x}" cy="${y}" r="22"/>${ear(-1)}${ear(1)}</g>`;
    })
    .join('');

/**
 * The wall is the same ellipse 7 lower and is painted first, which leaves a rim of it below the
 * top. The top spans 178 to 222 in height, and casts put their feet near 204 to stand on it.
 */
const stage = (top: string, wall: string) =>
  `<ellipse cx="195" cy="207" rx="160" ry="22" fill="${wall}"/><ellipse cx="195" cy="200" rx="160" ry="22" fill="${top}"/>`;

/**
 * The scenery and the cast come as functions because building a Pako asks for fresh ids; that work
 * waits until the scene is drawn. The pair in heads is front colour, then back colour, the order
 * crowd expects.
 */
const event = (sky: string[], behind: () => string, cast: () => string, heads: [string, string]): Scene => ({
  w: W,
  h: H,
  draw() {
    // The rect finds its gradient by id, so pictures set into the same page need different ids, or
    // one could show the sky of another.
    const k = uid('ev');
    // Later markup covers earlier. The stage belongs in behind, so that the cast stands on it, and
    // the crowd comes last: its heads begin at 200 to 212 and overlap the stage's front edge.
    return `<defs>${fade(k, 0, 0, 0, H, sky)}</defs><rect width="${W}" height="${H}" fill="url(#${k})"/>${behind()}${cast()}${crowd(...heads)}`;
  },
});

/** A card that one kind of small apps stands under: who uses them, and with what. */
const kind = (
  colors: string[],
  who: Act,
  what: [name: string, x: number, y: number, size: number][],
): Scene => ({
  w: 350,
  h: 150,
  draw() {
    const k = uid('ki');
    // Values in who win over the defaults before it, since it is spread last: the hop of 6 in
    // apps-fun lifts Pako about 2 units here, at scale 0.36, while the shadow at 136 stays.
    // Objects are painted before Pako, so he covers them where they meet.
    return `<defs>${fade(k, 0, 0, 350, 150, colors)}</defs><rect width="350" height="150" fill="url(#${k})"/>${rings(175, 104, { size: 90, grow: 54, opacity: 0.3 })}${halo(175, 84, 140, 74, '#FFFFFF', 0.55)}<ellipse cx="175" cy="136" rx="92" ry="9" fill="#14187E" fill-opacity=".2"/>${what.map(([name, x, y, size]) => object(name, x, y, size)).join('')}${at(175, 136, pako({ front: '', lean: 0, level: 5, ...who }), 0.36)}`;
  },
});

/** What an app is about, with Pako beside it. */
const app = (colors: string[], what: string, who: Act = MOODS.happy): Scene => ({
  w: 350,
  h: 168,
  draw() {
    const k = uid('ap');
    // Pako stands left of the middle and turns 0.35 to the right, towards the object, unless who
    // brings its own turn. One shadow, from 68 to 288, lies under the pair.
    return `<defs>${fade(k, 0, 0, 350, 168, colors)}</defs><rect width="350" height="168" fill="url(#${k})"/>${rings(175, 118, { size: 90, grow: 54, opacity: 0.3 })}${halo(175, 86, 150, 78, '#FFFFFF', 0.55)}<ellipse cx="178" cy="143" rx="110" ry="9" fill="#14187E" fill-opacity=".2"/>${object(what, 184, 44, 94)}${at(126, 143, pako({ front: '', lean: 0, level: 5, turn: 0.35, ...who }), 0.3)}`;
  },
});
/**
 * Each palette runs from light to dark along the card's diagonal, starting at the top left. Only
 * the app cards read these constants; the apps- cards below repeat four of the palettes as
 * literals, so a changed colour has to be changed there too.
 */
const VIOLET = ['#E3A8FF', '#B352F5', '#6A2CC9'];
const GOLD = ['#FFE9A0', '#F5A623', '#C9660F'];
const GREEN = ['#A8F0C0', '#2FA868', '#14695A'];
const BLUE = ['#A8D6FF', '#3A86F5', '#2440B8'];
const PINK = ['#FFB0DC', '#EE43A8', '#A01878'];
const RED = ['#FFC0A8', '#E8503A', '#A01848'];
const NIGHT = ['#7A8AF0', '#3A45C0', '#1A1F80'];

/**
 * Loading the module builds no markup for these scenes; each entry holds its size and a draw
 * function. In the events, the empty front follows the spread mood or pose and so clears whatever
 * that put over the figure. Keys are plain strings, so the type check does not catch a mistyped
 * name.
 */
export const outingPictures: Record<string, Scene> = {
  'app-wheel': app(VIOLET, 'ferris-wheel', MOODS.success),
  'app-dice': app(GOLD, 'game-die'),
  'app-brain': app(GREEN, 'brain', { ...MOODS.happy, wear: WARDROBE.student }),
  'app-english': app(BLUE, 'open-book', { ...MOODS.happy, wear: WARDROBE.headset }),
  'app-clothes': app(PINK, 't-shirt', POSES.waving),
  'app-bus': app(GOLD, 'bus', { ...POSES.waving, wear: WARDROBE.explorer }),
  'app-bill': app(BLUE, 'receipt'),
  'app-box': app(PINK, 'wrapped-gift', MOODS.success),
  'app-sled': app(BLUE, 'sled', { ...POSES.waving, wear: WARDROBE.winter }),
  'app-knife': app(VIOLET, 'bullseye'),
  'app-planet': app(NIGHT, 'ringed-planet', { ...MOODS.happy, wear: WARDROBE.astronaut }),
  'app-spring': app(RED, 'red-envelope', { ...MOODS.happy, wear: WARDROBE.lion }),
  'app-music': app(VIOLET, 'headphone', { ...MOODS.happy, eyes: 'smile' }),

  'event-concert': event(
    ['#14187E', '#4A2AB0', '#B93BD0', '#FF7FA8'],
    () =>
      `${rays(52, -20, 330, { count: 18, color: '#9BE8FF', opacity: 0.42 })}${rays(338, -20, 330, { count: 18, color: '#FFB0E4', opacity: 0.42 })}${halo(195, 150, 165, 92, '#FFF3C8', 0.8)}${stage('#7A5CF0', '#3A1C96')}`,
    () =>
      `${at(140, 203, pako({ ...MOODS.success, front: '', hop: 8 }), 0.29)}${at(256, 204, pako({ ...MOODS.happy, front: '', coat: 'rose', turn: -0.25 }), 0.27)}${object('microphone', 180, 128, 36)}${object('guitar', 286, 138, 52)}`,
    ['#2A1C86', '#35239E'],
  ),
  'event-fair': event(
    ['#3A1C96', '#C13FB4', '#FF8FB0', '#FFD9A0'],
    () =>
      `${soft(cloud(40, 120, 1, 0.7, '#FFD9EC') + cloud(350, 104, 1, 0.7, '#FFD9EC'), 2)}${halo(195, 140, 170, 96, '#FFF3C8', 0.8)}${object('ferris-wheel', 18, 92, 104)}${object('circus-tent', 262, 84, 112)}${stage('#FFB86A', '#B8456A')}`,
    () =>
      `${at(148, 204, pako({ ...POSES.waving, front: '', wear: WARDROBE.country }), 0.29)}${at(244, 204, pako({ ...MOODS.happy, front: '', coat: 'rose', turn: -0.3 }), 0.27)}${object('balloon', 182, 84, 46)}`,
    ['#7A2A8E', '#8E35A0'],
  ),
  'event-market': event(
    ['#14187E', '#3A2A9E', '#8A3A9E', '#F0945A'],
    () =>
      `${halo(195, 150, 175, 96, '#FFD98A', 0.75)}${PROPS.house(20, 196, 46, 2, '#FFC98A', '#C9605E', { roof: '#B5164F', awning: '#47DCD1' })}${PROPS.house(322, 196, 46, 2, '#FFB08A', '#B8567A', { roof: '#8E1166', awning: '#FFD25C' })}${garland(-10, 66, 400, 66, 7, 0.9, 44)}${stage('#D9785E', '#7A2458')}`,
    () =>
      `${at(150, 204, pako({ ...MOODS.happy, front: '', wear: WARDROBE.lion }), 0.29)}${at(246, 204, pako({ ...POSES.waving, front: '', coat: 'rose', turn: -0.3 }), 0.27)}`,
    ['#3A1A6E', '#4A2280'],
  ),

  'apps-fun': kind(['#E3A8FF', '#B352F5', '#6A2CC9'], { ...MOODS.success, hop: 6 }, [
    ['ferris-wheel', 34, 30, 92],
    ['video-game', 244, 52, 76],
  ]),
  'apps-study': kind(['#A8F0C0', '#2FA868', '#14695A'], { ...MOODS.happy, wear: WARDROBE.student }, [
    ['books', 40, 52, 80],
    ['globe-showing-asia-australia', 240, 46, 78],
  ]),
  'apps-shop': kind(['#FFB0DC', '#EE43A8', '#A01878'], { ...POSES.waving }, [
    ['shopping-bags', 38, 50, 82],
    ['wrapped-gift', 246, 54, 74],
  ]),
  'apps-tools': kind(['#A8D6FF', '#3A86F5', '#2440B8'], { ...POSES.waving, wear: WARDROBE.explorer }, [
    ['bus', 34, 56, 82],
    ['compass', 248, 54, 72],
  ]),
};
