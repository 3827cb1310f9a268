/**
 * What a season hands to the screens by name: grounds, banners, signs, portraits and comic pages. The home's own pictures
 * stand in scenes.ts. Sizes in points.
 */
import { COSTUMES, MOODS, POSES, spark } from './acts';
import {
  card,
  figureAt,
  halo,
  letters,
  object,
  paper,
  planet,
  rays,
  ribbon,
  rings,
  sky,
  speech,
  stars,
} from './cards';
import { at, fade, glow, uid } from './draw';
import { badge, sign, sim, thing, voucher, zorbit } from './icons';
import { brightened, moonlit } from './palette';
import { REST, type Act } from './pako';
import { KINDS, pet, type PetAct, type PetKind } from './pets';
import { CROWN, HEADSET } from './props';
import { disc, heart } from './shapes';
import { stage } from './places';
import { icon, passport, plate, text } from './ui';
import { WARDROBE } from './wardrobe';
import { cloud, house, palm, skyLantern, terrace, tree } from './world';

/**
 * A picture is its size plus a function that writes the markup to fill that size. The size stands
 * outside the function so that it can be read without drawing, which is why handbook works out its
 * height before it returns. The helpers below leave `y` unset.
 */
export interface Scene {
  w: number;
  h: number;
  /** Moves the view down the drawing. */
  y?: number;
  /**
   * Runs the drawing on demand. Ids for gradients, masks and clips are asked from uid inside this
   * call, not when the table of pictures is built, and a running position such as the one in
   * handbook starts anew, so a second call lays things out as the first did.
   */
  draw: () => string;
}

/**
 * Width of a whole screen. Grounds, heads, handbooks and comic pages take it from here, but the
 * cuts in PANELS and the hills of handbook are written out for 390 and do not follow a change.
 */
const W = 390;
/**
 * Height of a whole screen, used by full and by the backdrop of a comic page. The lowest comic
 * frame ends at 836, which leaves 8 points of margin; another height needs new cuts in PANELS.
 */
const H = 844;
/**
 * The default width of both banner and right. A banner of another width has to pass it to both, as
 * the two of 370 do, or the figure leaves its halo: at 370 the halo is centred on 288 and the
 * figure on 296, the same 8 points apart as at 350.
 */
const BANNER = 350;
/**
 * Wraps a drawing without running it, at the size of a whole screen. Comic pages go through it
 * too, so they share the size of the grounds.
 */
const full = (draw: () => string): Scene => ({ w: W, h: H, draw });
/**
 * The same for a picture of its own size. Width and height are not handed on to the drawing, so a
 * card inside has to repeat them, as topUpOffer does with 200 by 72.
 */
const thingOf = (w: number, h: number, draw: () => string): Scene => ({ w, h, draw });

/**
 * Five colours for sky, in the order in which it receives them. The heads of screens pass four, so
 * the count is not fixed. Two grounds and the handbook about packages share this list, and a
 * change shows in all three.
 */
const BLUE = ['#14187E', '#2A57C4', '#386DDF', '#3A4ED1', '#24308F'];
/**
 * Used by the handbook about downloading the app. Its second and fourth colours are equal, so the
 * middle one is framed by the same violet on both sides.
 */
const ROSE = ['#3B1F9E', '#9248E5', '#E553A9', '#9248E5', '#4B38B8'];
/**
 * Used by the handbook about the SIM, whose ink is a dark tone of the same hue.
 */
const TEAL = ['#10407E', '#1580A0', '#2FB5A8', '#1F7AA8', '#24308F'];

/** The season's town far below. */
export const town = (y = 770) =>
  `${cloud(60, y - 96, 0.9, 0.22)}${cloud(330, y - 118, 1, 0.22)}${terrace(20, y, 110, 22, { steps: 3, drop: 11, wet: [1] })}${terrace(372, y + 10, 120, 24, { steps: 4, drop: 11, wet: [2] })}${house(6, y - 22, 18, 3, '#FF9C86', '#D9607A', { awning: '#47DCD1' })}${house(28, y - 21, 17, 2, '#FFE2B0', '#E9AE86', { roof: '#7A6CF0' })}${tree(66, y - 16, 1)}${house(340, y - 24, 19, 3, '#C9B0FF', '#8A6BE0', { awning: '#FFC93F' })}${palm(318, y - 20, 0.8)}${tree(376, y - 20, 1)}`;
/** White words lie on every part of it, so planet and town stand in the mist. */
/**
 * Titles stand in the head, and a small star below or beside a letter reads as an accent: there are none. Below that
 * they are faint, since words scroll over them.
 */
const lowStars = () =>
  `<g opacity=".5">${at(0, 90, stars(W, H - 90, 36))}</g>${at(W * 0.72, 0, stars(W * 0.28, 72, 6))}`;
/**
 * The sky gets a count of 0 because lowStars places the stars itself: 36 at half strength from y =
 * 90 down, and six in a strip 72 high that begins at x = 280.8, clear of a title on the left.
 * Planet and town share one group at 0.26, so they dim together. `more` comes last and at full
 * strength; it is a finished string, made when quiet is called and not when the picture is drawn.
 */
const quiet = (colors: string[], more = '') =>
  full(
    () =>
      `${sky(W, H, colors, { ring: [320, 130], count: 0 })}${lowStars()}<g opacity=".26">${planet(62, 176, 30)}${town()}</g>${more}`,
  );
/** A ground that fills the head of a screen and runs out into what follows. */
const head = (h: number, colors: string[], more: () => string): Scene => ({
  w: W,
  h,
  // What `more` returns is added after the masked group closes, so lanterns, houses and trees keep
  // their full strength even where the sky behind them has already faded.
  draw: () => {
    // One id serves both definitions: the gradient takes it as it is and the mask adds an `m`.
    // They need names of their own because an id counts for the whole document in which the markup
    // ends up.
    const k = uid('hd');
    // The mask is white down to 72 percent of the height and then runs out to nothing, which lets
    // the sky fade while its colours stay untouched. For a head of 430 the fade begins at about
    // 310 and ends at 430; for one of 470 it begins at about 338. The sky's own count is 0 again,
    // and 14 stars are asked for over the upper 60 percent, which keeps them above the fade.
    return `<defs><linearGradient id="${k}" x2="0" y2="1"><stop offset=".72" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><mask id="${k}m"><rect width="${W}" height="${h}" fill="url(#${k})"/></mask></defs><g mask="url(#${k}m)">${sky(W, h, colors, { ring: [310, 90], count: 0 })}${stars(W, h * 0.6, 14, 250)}</g>${more()}`;
  },
});

/** `ink` writes a banner's line where white would fade on its face. */
type Look = [face: string[], edge: string, ink?: string];
/**
 * Has no ink, so banner writes the line at weight 500 and leaves the fill to text. Its edge is
 * also read by position, as `SUNSET[1]`, for the button to the gifts, so the order of the entries
 * matters.
 */
const SUNSET: Look = [['#8B3DF0', '#E31D93', '#FF8A4C'], '#6A1270'];
/**
 * Shared by the one-day data ticket and the banner of its page, which ties the two together by
 * colour.
 */
const LAGOON: Look = [['#0B7F8B', '#2471EA', '#7136EF'], '#1B2A7A'];
/**
 * The one look here with an ink: its bright yellow start would swallow a white line, so banner
 * writes the line in dark plum and at weight 600. Offers, tickets and data banners take just face
 * and edge from a look, so the ink would have no effect there.
 */
const GOLDEN: Look = [['#FFC93F', '#FF8F3A', '#E31D93'], '#8E1166', '#5A1248'];
/**
 * Shared by the three-day ticket and its banner, and by the smallest sum to top up.
 */
const VIOLETS: Look = [['#8A4FEA', '#7A3FE0', '#4B22A8'], '#2E1470'];
/**
 * Used by the banner of the store and by the sum of 200K.
 */
const DAWN: Look = [['#0F6FD6', '#3F5FF0', '#9A3DF0'], '#2B2C8C'];

/** A banner with two lines on the left and its picture on the right. */
export const banner = (
  title: string,
  line: string,
  [face, edge, ink]: Look,
  art: () => string,
  h = 120,
  w = BANNER,
): Scene => ({
  w,
  h,
  // Halo and words hang on shares of the height, so one layout serves several heights: at 120 the
  // title sits on 50.4 and the line on 77.4, at 82 on about 34.4 and 61.4. The title shrinks with
  // its number of characters: 12 would allow 27.5 and are held at 25, while 15 give 22. The line
  // below keeps its 12.5 whatever its length, so a long one has to be checked by eye against the
  // picture. The art lies under the words.
  draw: () =>
    card(
      w,
      h,
      `${halo(w - 82, h * 0.56, 88, h * 0.56)}${art()}${letters(18, h * 0.42, title, { size: Math.min(25, 330 / title.length), anchor: 'start' })}${text(20, h * 0.42 + 27, line, { size: 12.5, weight: ink ? 600 : 500, fill: ink })}`,
      { face, edge, r: 18 },
    ),
});
/** Of the store's banners. */
const LOW = 82;
/**
 * Puts a figure 74 from the right edge and 8 above the bottom, so on a card of 350 by 120 it is
 * placed at 276, 112. Width and height must be those of the card around it; the low banners pass
 * 82 and get 74. The act is spread last and may therefore override the empty `front`.
 */
const right = (act: Act, size = 116, w = BANNER, h = 120) =>
  figureAt(w - 74, h - 8, size, { front: '', ...act });

/** A sum to top up, and the Zorbit that it earns. */
const topUpOffer = (sum: string, zorbits: string, [face, edge]: Look, act: Act, size = 62) =>
  thingOf(200, 72, () =>
    card(
      200,
      72,
      `${halo(156, 42, 54, 40)}${figureAt(156, 67, size, { front: '', ...act })}${icon(100, 7, 22, zorbit())}${text(14, 18.5, 'Nạp', { size: 13, weight: 500 })}${letters(14, 40, sum, { size: 21, anchor: 'start' })}${text(14, 60, `+${zorbits} Zorbit`, { size: 13, weight: 600 })}`,
      { face, edge, r: 14 },
    ),
  );

/** A data voucher: as a ticket in a row, and large on its own page. The ticket's foot is left to its last day. */
const dataTicket = (figure: string, unit: string, days: string, [face, edge]: Look, thing: string) =>
  thingOf(162, 100, () =>
    card(
      162,
      100,
      `${object(thing, 118, 8, 38)}${letters(12, 46, figure, { size: 42, anchor: 'start' })}${letters(figure === '1' ? 37 : 18 + figure.length * 25, 46, unit, { size: 20, anchor: 'start' })}${text(15, 67, days, { size: 12.5, weight: 600 })}`,
      { face, edge, r: 16 },
    ),
  );
/**
 * The large text has two sizes, chosen by its number of characters: "1GB" has 3 and is set at 54,
 * "30 phút" has 7 and drops to 40 so that it stays clear of the figure. Up to 4 characters count
 * as short. The height of 140 is passed to right as well, since its default of 120 would lift the
 * figure by 20.
 */
const dataBanner = (gives: string, days: string, [face, edge]: Look) =>
  thingOf(BANNER, 140, () =>
    card(
      BANNER,
      140,
      `${halo(BANNER - 82, 78, 88, 78)}${right(MOODS.happy, 124, BANNER, 140)}${letters(20, 76, gives, { size: gives.length > 4 ? 40 : 54, anchor: 'start' })}${text(18, 108, `dùng trong ${days}`, { size: 15, weight: 500 })}`,
      { face, edge, r: 18 },
    ),
  );

/** A board of wood on its post, 112 by 133. */
export const board = (words: string[], size = 13.5) => {
  // The gradient of the wood needs an id per drawing, because this board is also drawn by the
  // season's maps and several may stand on one screen.
  const k = uid('si');
  // The post comes first and stays upright, while the board over its top is turned with its words
  // around one point. The darker panel 5 points lower shows as the board's thickness. Lines are
  // spaced by `size + 3.5`, and the block moves up by 6 for each line after the first: two lines
  // at 13.5 sit on 40 and 57, one alone on 46. That shift does not grow with `size`, so large type
  // over many lines would drift downwards. An empty list leaves the board blank.
  return `<defs>${fade(k, 0, 10, 0, 84, ['#FFC77A', '#E8913A', '#C4702A'])}</defs><rect x="48" y="70" width="16" height="60" rx="5" fill="#A85A22"/><rect x="50" y="70" width="5" height="58" rx="2.500" fill="#D98A44"/><g transform="rotate(-2.5 56 46)"><rect x="4" y="13" width="104" height="74" rx="14" fill="#8A4310"/><rect x="4" y="8" width="104" height="74" rx="14" fill="url(#${k})"/><rect x="10" y="14" width="92" height="62" rx="9" fill="#FFF6EB"/>${words.map((one, i) => text(56, 46 + i * (size + 3.5) - (words.length - 1) * 6, one, { size, anchor: 'middle', face: 'Grandstander', fill: '#C2187F' })).join('')}</g>`;
};
/**
 * Gives the board its frame of 112 by 133. The season's sign passes an empty list and gets a bare
 * board.
 */
const signboard = (words: string[]) => thingOf(112, 133, () => board(words));

/** A round portrait for a place in the ranking. */
const portrait = (colors: string[], act: Act) =>
  thingOf(120, 120, () => {
    // Names the glow, and with a `c` added the round clip, so that the portraits of a ranking can
    // share a screen without taking each other's colours.
    const k = uid('po');
    // The outer circle of 60 shows as a rim of 4 around the inner one of 56. It is filled with the
    // third colour, so the list needs at least three. The bust is placed at 122, below the lower
    // edge of the picture, and the clip cuts it round. The act comes last and can override the
    // bust and the smile; an empty act leaves the plain figure.
    return `<defs>${glow(k, 40, 34, 104, colors)}<clipPath id="${k}c"><circle cx="60" cy="60" r="56"/></clipPath></defs><circle cx="60" cy="60" r="60" fill="${colors[2]}"/><circle cx="60" cy="60" r="56" fill="url(#${k})"/><g clip-path="url(#${k}c)">${figureAt(60, 122, 128, { bust: true, smile: 1, ...act })}</g>`;
  });

/** A long page that explains one way to invite friends: what is given, the two on their stage, and the steps. */
const handbook = (
  title: [string, string],
  gift: string | (() => string),
  colors: string[],
  ink: string,
  notes: [string, string, string[]][],
): Scene => {
  // The first note begins here, 24 below the baseline of the second title line at 380. Both the
  // height and the drawing start from this value.
  const top = 404;
  // Adds up the notes before anything is drawn. A note with n lines takes 62 + 20n: its paper of
  // 50 + 20n and a gap of 12. The drawing below moves on by the same sum, so the two must be
  // changed together. Four notes of two lines take 408 and end at 812, which makes the page 960
  // high; three end at 710 and make it 858.
  const end = top + notes.reduce((sum, [, , lines]) => sum + 62 + lines.length * 20, 0);
  // Tall phones are filled, too.
  const h = Math.max(end + 148, 850);
  // A ridge across the page, filled down to its foot. A larger `rise` lifts it: 26 gives the pale
  // ridge behind the houses, -14 the lower and denser one drawn after houses, trees and lanterns.
  // It is measured from the foot of the page, so the landscape moves down when notes are added.
  const hill = (rise: number, opacity: number) =>
    `<path d="M0 ${h}V${h - 46 - rise}Q96 ${h - 96 - rise} 200 ${h - 54 - rise}T390 ${h - 70 - rise}V${h}Z" fill="${ink}" fill-opacity="${opacity}"/>`;
  // The height was settled above, from the notes, and is passed on to the sky and the hills so
  // that they reach the foot of the page.
  return {
    w: W,
    h,
    // Layers go from back to front: sky, far ridge, houses and trees, near ridge, light, stage,
    // the two figures, the gift, the titles and last the notes.
    draw: () => {
      // The top of the next note, moved on while the notes are mapped. It is declared inside the
      // drawing because a second call would otherwise begin where the first one stopped.
      let y = top;
      // A gift given as a string is the name of an object; a function is called here and its
      // markup goes into an icon of the same place and size, 80 wide and centred on 195. The notes
      // depend on their order, since each moves `y` for the one after it. A first note of two
      // lines starts at 404 and is 90 high, its picture of 48 is centred at 425, and the second
      // note starts at 506. Number and String narrow the mixed rows of the houses for the type
      // checker.
      return `${sky(W, h, colors, { ring: [320, 120], count: 0 })}${hill(26, 0.3)}${[
        [60, 3, '#FFE2B0', '#E9AE86', '#EE43B2'],
        [84, 2, '#D9E6FF', '#A9BDF0', '#F59A2E'],
        [286, 2, '#FFD6EA', '#E59AC4', '#7A62E8'],
        [310, 3, '#FFE2B0', '#E9AE86', '#E8506E'],
      ]
        .map(([x, floors, front, side, roof]) =>
          house(Number(x), h - 62, 21, Number(floors), String(front), String(side), { roof: String(roof) }),
        )
        .join(
          '',
        )}${tree(34, h - 58, 1)}${tree(352, h - 58, 1.1)}${tree(258, h - 56, 0.8)}${skyLantern(150, h - 96, 0.9)}${skyLantern(206, h - 122, 0.6)}${skyLantern(232, h - 84, 0.75)}${hill(-14, 0.75)}${rays(195, 190, 460, { count: 22, opacity: 0.14 })}${halo(195, 190, 190, 140, '#FFFFFF', 0.55)}${halo(195, 132, 60, 54, '#FFFFFF', 0.85)}${stage(195, 272, 150, { deep: 14 })}${figureAt(112, 280, 132, { ...POSES.waving, front: '', turn: 0.3 })}${figureAt(278, 280, 128, { ...MOODS.happy, coat: 'rose', front: '', turn: -0.3 })}${typeof gift === 'string' ? object(gift, 155, 92, 80) : icon(155, 92, 80, gift())}${letters(195, 350, title[0], { size: 24, edge: ink })}${letters(195, 380, title[1], { size: 24, edge: ink })}${notes
        .map(([art, name, lines], i) => {
          const high = 50 + lines.length * 20;
          const block = `${paper(20, y, 350, high, { r: 18 })}${object(art, 34, y + high / 2 - 24, 48)}${text(98, y + 29, name, { size: 16, fill: '#C2187F' })}${lines.map((words, n) => text(98, y + 51 + n * 20, words, { size: 14, weight: 500, fill: '#2C1148' })).join('')}<circle cx="348" cy="${y + 22}" r="13" fill="${ink}"/>${text(348, y + 27, i + 1, { size: 14, anchor: 'middle' })}`;
          y += high + 12;
          return block;
        })
        .join('')}`;
    },
  };
};

/** The panels of a comic page, cut on the slant of the ring, and where each one's words and picture begin. */
const PANELS = [
  { cut: 'M8 8H382V264L8 302Z', top: 8, light: [250, 170], words: [22, 94], art: [8, 88, 1.06] },
  { cut: 'M8 317L382 279V562L8 526Z', top: 279, light: [250, 440], words: [22, 332], art: [6, 338, 1.1] },
  { cut: 'M8 541L382 577V836H8Z', top: 541, light: [180, 700], words: [22, 562], art: [-26, 562, 0.94] },
] as const;
/**
 * One moment of a page. It may have one or two lines of words; the optional last entry is a sound
 * or cry in large letters. Its picture is drawn in coordinates of its own, which comic then moves
 * and scales into the frame.
 */
type Panel = [colors: string[], words: [string, string?], art: () => string, shout?: string];

/** A comic page: three moments from edge to edge, the middle one close by, each with what is told or said. */
export const comic = (panels: Panel[]) =>
  full(() => {
    // Joined with the number of the panel, this names three gradients and three clips on one page.
    const k = uid('co');
    // Panels are matched with PANELS by position, so a page holds three at most; a fourth would
    // find no cut and fail. The coloured rectangle starts 40 above `top` and is 340 high, enough
    // to cover the slant of its cut. The picture is clipped, while border, bubble and cry are
    // drawn after the clip and may cross it. The bubble's width is reckoned from the longest line
    // at 8 points a character plus 28: 20 characters make 188. Its height is 20 plus 20 a line, so
    // 60 for two.
    return `<rect width="${W}" height="${H}" fill="#2A1268"/>${panels
      .map(([colors, told, art, shout], i) => {
        const { cut, top, light, words, art: place } = PANELS[i];
        const lines = told.filter((one) => one !== undefined);
        const wide = 28 + Math.max(...lines.map((one) => one.length)) * 8;
        return `<defs>${fade(`${k}${i}`, 0, top, W, top + 280, colors)}<clipPath id="${k}${i}c"><path d="${cut}"/></clipPath></defs><g clip-path="url(#${k}${i}c)"><rect y="${top - 40}" width="${W}" height="340" fill="url(#${k}${i})"/>${rays(light[0], light[1], 360, { count: 18, opacity: 0.16 })}${halo(light[0], light[1], 150, 110, '#FFFFFF', 0.5)}${at(place[0], place[1], art(), place[2])}</g><path d="${cut}" fill="none" stroke="#FFF6EB" stroke-width="6" stroke-linejoin="round"/>${at(words[0], words[1], `<rect y="3" width="${wide}" height="${20 + lines.length * 20}" rx="16" fill="#14187E" opacity=".3"/><rect width="${wide}" height="${20 + lines.length * 20}" rx="16" fill="#FFFFFF"/>${lines.map((line, n) => text(14, 25 + n * 20, line, { size: 14.5, fill: '#2C1148' })).join('')}`)}${shout ? text(352, top + 96, shout, { size: 34, face: 'Grandstander', anchor: 'end', fill: '#FFE07A', more: `transform="rotate(-8 352 ${top + 96})" stroke="#B3134F" stroke-width="9" paint-order="stroke" stroke-linejoin="round"` }) : ''}`;
      })
      .join('')}`;
  });
/**
 * Ground for the figures of a comic. The position is counted inside the panel's picture, not on
 * the page. `size` scales width and height, but not the steps or their drop.
 */
const land = (x: number, y: number, size = 1) =>
  terrace(x, y, 110 * size, 20 * size, { steps: 2, drop: 10, wet: [0] });

/**
 * Sets the two 0.46 of their size to either side of `x`: at 180 and size 100 they are placed at
 * 134 and 226. The one in rose is drawn second and lies on top where they touch.
 */
const friends = (x: number, y: number, size: number) =>
  `${figureAt(x - size * 0.46, y, size, { ...MOODS.happy, front: '' })}${figureAt(x + size * 0.46, y, size, { coat: 'rose', smile: 1, open: 0.6, front: '' })}`;
/**
 * Twelve discs in four rows of three, with every second row moved 8 to the right so that they do
 * not line up. The fourth disc starts at 10, 28; the last starts at 70, 78 and with its 20 ends at
 * 90, 98, inside the picture of 100 by 106. A larger step would push the last column out.
 */
const watermark = () =>
  Array.from({ length: 12 }, (_, i) =>
    icon(
      2 + (i % 3) * 30 + (Math.floor(i / 3) % 2) * 8,
      3 + Math.floor(i / 3) * 25,
      20,
      disc('gold', sign('crown-bold', 48, 48, 54)),
    ),
  ).join('');

/** A costume, a pet or a badge as albums show them. */
const worn = Object.entries(WARDROBE).map(([name, wear]): [string, Scene] => [
  `wear-${name}`,
  thingOf(
    120,
    132,
    () =>
      `${halo(60, 72, 60, 60, '#9CC8FF', 0.75)}${figureAt(60, 127, 100, { wear, smile: 1, open: 0.4, moon: 'glad', tail: { ...REST.tail, rx: 166 } })}`,
  ),
]);
/**
 * The keys end up in the names of the pictures, so renaming a state renames a picture for every
 * pet. An empty act is the pet as it is; a locked one is repainted by moonlit.
 */
const petStates: Record<string, PetAct> = { awake: {}, tired: { tired: true }, locked: { paint: moonlit } };
/**
 * Makes one picture for each pair of kind and state, so a kind added to KINDS gets its three
 * without a change here. The cast is needed because Object.keys gives plain strings.
 */
const pets = (Object.keys(KINDS) as PetKind[]).flatMap((kind) =>
  Object.entries(petStates).map(([state, act]): [string, Scene] => [
    `pet-${kind}-${state}`,
    thingOf(140, 140, () => at(70, 128, pet(kind, act), 0.5)),
  ]),
);
/**
 * The place in this list decides the name, since the first entry becomes `badge1`. New medals
 * belong at the end: one put in between would shift the names of those after it.
 */
const MEDALS: [colors: string[], name: string][] = [
  [['#BFE8FF', '#4F9CF5', '#2446AE'], 'identification-card-fill'],
  [['#FFC1E4', '#EE43B2', '#8E1166'], 'heart-fill'],
  [['#B8FFF4', '#2FC9C0', '#0A7C82'], 'compass-fill'],
  [['#D9B8FF', '#9A5CF0', '#6230C4'], 'signpost-fill'],
  [['#FFE9A8', '#FF9F2E', '#C24A12'], 'star-fill'],
  [['#D6F6FF', '#4FB8F5', '#15308C'], 'snowflake-fill'],
  [['#D9F7A8', '#5FC46A', '#12705A'], 'music-notes-fill'],
  [['#FFD0C4', '#F2385A', '#8A0F34'], 'trophy-fill'],
];
/**
 * The colours go to the badge, while the yellow disc behind the sign is the same on all of them.
 * Disc and sign share the centre 48, 38, above the middle of the picture, and have to move
 * together.
 */
const medals = MEDALS.map(([colors, name], i): [string, Scene] => [
  `badge${i + 1}`,
  thingOf(
    96,
    96,
    () => `${badge(colors)}<circle cx="48" cy="38" r="19" fill="#FFC93F"/>${sign(name, 48, 38, 26)}`,
  ),
]);
/**
 * Colour and label are paired by position, so pink is "Thường ngày" and becomes `closetHeader1`. A
 * further colour needs a further label. `as const` keeps the colours as exact names for ribbon
 * instead of plain strings.
 */
const closetHeaders = (['pink', 'teal', 'orange'] as const).map((pigment, i): [string, Scene] => [
  `closetHeader${i + 1}`,
  thingOf(280, 46, () => ribbon(140, 20, 170, ['Thường ngày', 'Khám phá', 'Lễ hội'][i], pigment, 18)),
]);

/**
 * The generated pictures come first, so an entry written out below would replace one of the same
 * name. Building the table runs no drawing. The key `banner` is a quiet ground and has nothing to
 * do with the function banner, which the entries below it can still call.
 */
export const seasonPictures: Record<string, Scene> = {
  ...Object.fromEntries([...worn, ...pets, ...medals, ...closetHeaders]),

  // Grounds
  banner: quiet(BLUE),
  // A long list runs over it.
  // Without stars: beside words they read as accents.
  listMiniAppBg: full(() => sky(W, H, BLUE, { ring: [320, 130], count: 0 })),
  dovePakoAIScreenBg: full(
    () =>
      `${sky(W, H, ['#9FDCFF', '#FFDCEB', '#FFE9C4', '#DFF3FF'], { ring: [310, 90], count: 0 })}${cloud(40, 142, 0.9, 0.9)}${cloud(350, 150, 1, 0.9)}`,
  ),

  // The head of a screen
  passportBg: head(
    430,
    ['#14187E', '#2340AE', '#2E55C8', '#386DDF'],
    () => skyLantern(52, 34, 0.6) + skyLantern(344, 26, 0.5),
  ),
  // Headings run over all of it: a lantern beside one reads as a bell to tap.
  storeBg: head(430, ['#14187E', '#2C2FA8', '#4B38B8', '#386DDF'], () => ''),
  scrollableMenuScreenBg: head(
    470,
    ['#14187E', '#2A57C4', '#4F9CF5', '#A9D4FF'],
    // What the user is called stands above, on phones with a notch also beside it; the sheet with the rows covers all
    // from y = 167.
    () =>
      `${planet(344, 50, 15)}${cloud(222, 152, 0.6, 0.5)}${terrace(326, 161, 82, 13, { steps: 2, drop: 8 })}${house(296, 158, 18, 2, '#FF9C86', '#D9607A')}${house(318, 161, 18, 1, '#FFE9C0', '#E0A080')}${palm(350, 163, 0.72)}${tree(278, 163, 0.5)}${skyLantern(254, 118, 0.4)}${skyLantern(378, 104, 0.5)}`,
  ),

  // Banners
  // So low that the first package is in sight below them.
  storeBanner: banner(
    'Gói cước mới',
    'Data khủng, gọi thả ga',
    DAWN,
    () => right(POSES.calling, 78, BANNER, LOW),
    LOW,
  ),
  getPassportBanner: banner(
    'Hộ chiếu vũ trụ',
    'Có SIM Velkor là có hộ chiếu',
    SUNSET,
    () => `${right({ ...MOODS.happy, wear: COSTUMES.explorer }, 72, BANNER, LOW)}${icon(218, 8, 32, sim())}`,
    LOW,
  ),
  socialPassportScreenBanner: banner(
    'Có SIM, có quà',
    'Chọn số đẹp, kích hoạt tại nhà',
    GOLDEN,
    () => `${right(MOODS.happy, 112, 370)}${icon(228, 14, 40, sim())}`,
    120,
    370,
  ),
  noAuthPassportScreenBanner: banner(
    'Vào nhà thôi!',
    'Đăng nhập để chăm Pako nhé',
    LAGOON,
    () => right(POSES.waving, 112, 370),
    120,
    370,
  ),
  voucherBanner: banner(
    'Đổi quà liền tay',
    'Zorbit đầy túi, quà đầy tay',
    GOLDEN,
    () => `${icon(226, 10, 52, zorbit())}${icon(266, 36, 74, voucher())}`,
    117,
  ),
  topUpOffer50: topUpOffer('50K', '100', VIOLETS, MOODS.happy),
  topUpOffer100: topUpOffer('100K', '250', SUNSET, POSES.waving),
  topUpOffer200: topUpOffer('200K', '600', DAWN, { ...MOODS.happy, wear: COSTUMES.explorer }),
  topUpOffer500: topUpOffer('500K', '2.000', LAGOON, { ...MOODS.success, wear: CROWN }, 52),
  dataTicket1: dataTicket('1', 'GB', '1 ngày', LAGOON, 'satellite'),
  dataTicket3: dataTicket('3', 'GB', '3 ngày', VIOLETS, 'rocket'),
  callTicket30: dataTicket('30', 'phút', '7 ngày', SUNSET, 'telephone-receiver'),
  dataBanner1: dataBanner('1GB', '1 ngày', LAGOON),
  dataBanner3: dataBanner('3GB', '3 ngày', VIOLETS),
  callBanner30: dataBanner('30 phút', '7 ngày', SUNSET),
  topupZorbitBanner: banner(
    'Nạp là có quà',
    'Thêm Zorbit mỗi lần nạp',
    SUNSET,
    () => `${object('money-bag', 222, 14, 64)}${icon(276, 40, 62, zorbit())}`,
  ),
  myGiftsBannerBtn: thingOf(BANNER, 96, () =>
    card(
      BANNER,
      96,
      `${icon(18, 4, 80, voucher())}${object('wrapped-gift', 82, 32, 52)}${spark(28, 14, 7)}`,
      // The balance and the number of vouchers stand on its right half, in white.
      { face: ['#8B3DF0', '#C9168A', '#B5127E'], edge: SUNSET[1], r: 18 },
    ),
  ),
  listingVoucherZorbitBg: thingOf(BANNER, 128, () =>
    card(BANNER, 128, '', {
      face: ['#9248E5', '#E553A9', '#FF9BDD'],
      edge: '#5A1F9A',
      r: 18,
      ring: [290, 60],
    }),
  ),
  pakoZorbitVoucher: thingOf(
    108,
    152,
    () =>
      `${figureAt(59, 144, 97, { ...MOODS.happy, front: '', right: [176, -240] })}${icon(64, 12, 42, zorbit())}`,
  ),
  emptyFriendBanner: thingOf(
    W,
    180,
    () =>
      `${halo(195, 100, 190, 78, '#C9B0FF', 0.6)}${figureAt(130, 170, 132, { ...POSES.waving, front: '' })}<g opacity=".6">${figureAt(262, 170, 110, { coat: 'rose', smile: 1 })}</g>${object('magnifying-glass-tilted-left', 176, 20, 44)}`,
  ),
  currentPackageBg: thingOf(
    BANNER,
    150,
    () =>
      `${rings(60, 130, { color: '#5B8CF5', size: 70, grow: 40, opacity: 0.22 })}${figureAt(62, 144, 76, { ...MOODS.happy, front: '' })}`,
  ),
  journeyMissionInsideBanner: thingOf(
    BANNER,
    152,
    () =>
      `${terrace(66, 146, 74, 14, { steps: 2, drop: 8 })}${figureAt(74, 136, 86, { ...POSES.waving, front: '', wear: COSTUMES.explorer })}${spark(136, 74, 6)}`,
  ),

  // Signs and marks
  seasonSignBoard: signboard([]),
  comicSignBoard: signboard(['Truyện', 'của Pako']),
  seasonMapsHereBg: thingOf(97, 44, () =>
    at(2, 1, speech(93, 33, [80, 41], ['#8E7DF5', '#725FE8'], '#3B2DAE', 12)),
  ),
  iconCompletedDailyMission: thingOf(48, 48, () =>
    icon(0, 0, 48, disc('teal', sign('check-bold', 48, 48, 52))),
  ),
  chatFriendHint: thingOf(
    164,
    96,
    () =>
      `${at(3, 2, speech(158, 54, [40, 64], ['#FFFFFF', '#EAF4FF'], '#8FB8F0', 16))}${text(82, 25, 'Chọn một người bạn', { size: 12, anchor: 'middle', fill: '#2C1148' })}${text(82, 42, 'rồi trò chuyện nhé!', { size: 12, anchor: 'middle', fill: '#2C1148' })}${figureAt(42, 92, 46, { bust: true, smile: 1, open: 0.5 })}`,
  ),
  checkPassportHint: thingOf(
    164,
    60,
    () =>
      `${plate(2, 2, 160, 54, { r: 18, face: ['#8E7DF5', '#5B4BE0'], edge: '#2B2F96', drop: 4, rim: 0.5 })}${figureAt(26, 53, 48, { bust: true, eyes: 'smile', smile: 1 })}`,
  ),
  premiumItemWatermark: thingOf(100, 106, watermark),
  noPetBg: thingOf(
    296,
    190,
    () =>
      `${halo(148, 108, 144, 76, '#FFFFFF', 0.4)}${object('nest-with-eggs', 150, 70, 96)}${figureAt(100, 168, 130, POSES.thinking)}${text(148, 184, 'Chưa có pet nào ở đây cả', { size: 13, anchor: 'middle' })}`,
  ),

  // Rankings
  defaultTop1Avatar: portrait(['#FFF0B0', '#FFC93F', '#E8860F'], { wear: CROWN, eyes: 'smile' }),
  defaultTop2Avatar: portrait(['#D6E8FF', '#7FA9F5', '#3A4ED1'], { coat: 'rose', wear: HEADSET }),
  defaultTop3Avatar: portrait(['#FFD9B8', '#FF9A5C', '#C24A12'], { wear: COSTUMES.explorer }),
  defaultTop4Avatar: portrait(['#E3D6FF', '#A08BF5', '#5B4BE0'], {}),

  // Passports
  normalPassportBg: thingOf(343, 123, () => passport(false)),
  premiumPassportBg: thingOf(343, 123, () => passport(true)),
  normalPassportStamp: thingOf(72, 72, () => icon(0, 0, 72, badge(['#BFE8FF', '#4F9CF5', '#2446AE']))),
  premiumPassportStamp: thingOf(72, 72, () => icon(0, 0, 72, badge())),

  // Invitations
  s2sHandBookPtmBg: handbook(['Rủ bạn lên SIM,', 'hai đứa cùng vui'], sim, TEAL, '#0A4A5E', [
    ['link', 'Gửi link của bạn', ['Chọn một gói đi kèm rồi chia', 'sẻ link cho người bạn cần SIM.']],
    ['mobile-phone', 'Bạn của bạn chọn số', ['Chọn số đẹp, thanh toán', 'và nhận SIM ngay tại nhà.']],
    ['check-mark-button', 'Kích hoạt SIM', ['SIM kích hoạt xong là phần', 'thưởng tự động về tài khoản.']],
    ['light-bulb', 'Mẹo nhỏ', ['Nhắc bạn kích hoạt sớm', 'để quà tới nhanh hơn nha!']],
  ]),
  s2sHandBookPackageBg: handbook(['Rủ bạn mua gói,', 'data về cả đôi'], 'package', BLUE, '#14307E', [
    [
      'antenna-bars',
      'Chọn gói hợp với bạn ấy',
      ['Hay xem phim, chơi game hay gọi', 'nhiều? Chọn đúng, bạn dễ mê hơn.'],
    ],
    ['link', 'Gửi link gói cước', ['Chạm "Mời mua gói cước này"', 'để chép link rồi gửi qua tin nhắn.']],
    ['wrapped-gift', 'Nhận quà', ['Bạn ấy đăng ký thành công', 'là quà về tay bạn.']],
  ]),
  s2sHandBookDownloadBg: handbook(
    ['Rủ bạn tải App,', 'chơi chung cho đã'],
    () => thing('mobile-phone-with-arrow', { shadow: false, paint: brightened }),
    ROSE,
    '#5A0F6E',
    [
      ['link', 'Gửi link tải app', ['Mở link là tới ngay', 'trang tải Velkor.']],
      [
        'input-numbers',
        'Nhập mã giới thiệu',
        ['Đăng nhập xong, bạn ấy nhập mã', 'ở mục "Người giới thiệu bạn".'],
      ],
      ['wrapped-gift', 'Nhận quà', ['Mỗi người bạn mới', 'là thêm một phần quà.']],
    ],
  ),

  // Comics
  comics1: comic([
    [
      ['#14187E', '#5B4BE0'],
      ['Ngày xưa, giữa trời đêm,', 'có một hành tinh nhỏ xíu...'],
      () => `${planet(250, 120, 46)}${spark(60, 150, 8)}${spark(130, 110, 6, '#FFFFFF')}`,
    ],
    [
      ['#35B4F6', '#A9E4FF'],
      ['Ở đó có Pako, chú vượn cáo', 'mang chiếc đuôi như vành sao.'],
      () => `${land(180, 184)}${figureAt(180, 176, 116, { smile: 1 })}`,
    ],
    [
      ['#FF9BDD', '#8E7DF5'],
      ['Pako ước có thật nhiều bạn', 'để cùng đi khắp vũ trụ.'],
      () => `${land(180, 184)}${figureAt(150, 176, 110, { ...POSES.thinking })}`,
    ],
  ]),
  comics2: comic([
    [
      ['#2A3BB0', '#7136EF'],
      ['Một hôm, có tín hiệu lạ!'],
      () =>
        `${land(180, 186)}${figureAt(150, 176, 116, { ...POSES.calling })}${object('satellite', 262, 60, 66)}`,
      'RENG!',
    ],
    [
      ['#20C4F8', '#3E63E8'],
      ['"Alo, Pako hả?', 'Mình là bạn mới của cậu nè!"'],
      () => `${land(180, 186)}${figureAt(180, 178, 116, { ...MOODS.happy })}`,
    ],
    [
      ['#FFC93F', '#FF8F6A'],
      ['Pako vui quá,', 'nhảy cẫng lên một vòng.'],
      () => `${land(180, 188)}${figureAt(190, 180, 104, { ...MOODS.success, hop: 20 })}`,
    ],
  ]),
  comics3: comic([
    [
      ['#0E8F9C', '#47DCD1'],
      ['Thế là hai bạn gặp nhau.'],
      () => `${land(180, 186)}${friends(180, 178, 100)}`,
    ],
    [
      ['#9248E5', '#FF9BDD'],
      ['Ngày nào cũng trò chuyện,', 'ăn bánh mì và ngắm sao.'],
      () =>
        `${land(180, 188)}${figureAt(128, 180, 98, MOODS.eating)}${figureAt(234, 180, 98, { coat: 'rose', smile: 1, open: 0.4 })}`,
    ],
    [
      ['#14187E', '#386DDF'],
      ['Còn bạn, bạn đi cùng', 'Pako chứ?'],
      () => `${figureAt(180, 196, 118, { ...POSES.waving })}`,
    ],
  ]),
  journeyComics1: comic([
    [
      ['#2446AE', '#6FB6F5'],
      ['Mùa lễ hội đến rồi,', 'Pako soạn hành lý lên đường.'],
      () =>
        `${land(180, 188)}${figureAt(150, 178, 106, { ...POSES.waving, wear: COSTUMES.explorer, front: '' })}${object('luggage', 230, 118, 62)}`,
    ],
    [
      ['#A9D4FF', '#FFFFFF'],
      ['Chặng đầu là xứ tuyết,', 'lạnh mà vui ghê!'],
      () =>
        `${object('snowman', 244, 90, 84)}${figureAt(140, 190, 110, { ...MOODS.happy, wear: COSTUMES.explorer, front: '' })}`,
    ],
    [
      ['#E2305F', '#FFB347'],
      ['Rồi tới mùa xuân, có lì xì', 'và hoa mai vàng rực.'],
      () =>
        `${land(180, 188)}${figureAt(176, 180, 106, { ...MOODS.happy, wear: COSTUMES.newYear, front: '' })}${object('red-envelope', 262, 104, 54)}`,
    ],
  ]),
  journeyComics2: comic([
    [
      ['#C04FD0', '#FF9BDD'],
      ['Cuối đường là hòn đảo', 'của những trái tim.'],
      () =>
        `${land(180, 188)}${icon(224, 70, 84, heart('red'))}${figureAt(130, 180, 104, { ...MOODS.happy, front: '' })}`,
    ],
    [
      ['#5B4BE0', '#20C4F8'],
      ['Mỗi chặng có một nhiệm vụ,', 'xong là có quà.'],
      () => `${land(180, 188)}${object('world-map', 60, 92, 84)}${object('wrapped-gift', 216, 92, 84)}`,
    ],
    [
      ['#FF8F3A', '#E31D93'],
      ['Chạm "Khám phá"', 'để bắt đầu hành trình nhé!'],
      () => `${land(180, 188)}${friends(190, 180, 96)}`,
    ],
  ]),
};
