/**
 * Pako as a skeleton for the skeletal player: a few pictures on one sheet (the atlas) and bones that move them. The moods
 * are whole bodies that replace each other; the waving arm, the tired signs and the breath are moved by bones.
 */
import sharp from 'sharp';
import { BEDTIME, MOODS, POSES } from './acts';
import { pixels, r1, startPicture, svg } from './draw';
import { dressed, meal } from './films';
import { pako, type Act } from './pako';

/**
 * The player fits the space from (-2000, -1900) to (2000, 3100) into its frame and leaves a tenth of it free all around. So
 * large and so low, Pako stands where his films put him.
 */
const SCALE = 10;
const GROUND = -2080;
/** Pixels of the sheet for one unit of the drawing. */
const DENSITY = 1.6;
const BOX = { x: -290, y: -450, w: 580, h: 480 };

const { sleepy, hungry } = MOODS;
const waving: Act = { ...POSES.waving, front: '', lean: 0 };
const bare = (act: Act): Act => ({ ...act, front: '', lean: 0, hop: 0 });

interface Part {
  act: Act;
  /** Draws only these parts of the figure, or all but them. */
  only?: string;
  without?: string;
}
const PARTS: Record<string, Part> = {
  calm: { act: {} },
  blink: { act: { lid: 1 } },
  thinking: { act: { gaze: [0.8, -0.6], turn: 0.2 } },
  waving: { act: waving, without: 'arm-right' },
  arm: { act: waving, only: 'arm-right' },
  hungry: { act: bare(hungry) },
  hungry2: { act: { ...bare(hungry), open: 0.6, gaze: [0.3, -0.9] } },
  eating: { act: meal({ bites: 0 }) },
  eating2: { act: meal({ bites: 1, crumbs: 0.5 }) },
  eating3: { act: meal({ bites: 2, crumbs: 0.5 }) },
  fed: { act: meal({ bites: 3, spark: 1 }, { open: 0.7 }) },
  sleepy: { act: bare(sleepy) },
  nodding: { act: { ...bare(sleepy), lid: 0.95, open: 0.2, nod: 0.5 } },
  sleeping: { act: bare(BEDTIME) },
};

const markup = ({ act, only, without }: Part, look: Act) => {
  startPicture();
  const figure = pako(dressed(act, look));
  const rule = only ? `.${only}{visibility:visible}` : without ? `.${without}{visibility:hidden}` : '';
  return svg(
    BOX.w,
    BOX.h,
    `<style>${rule}</style><g${only ? ' visibility="hidden"' : ''}>${figure}</g>`,
    `${BOX.x} ${BOX.y} ${BOX.w} ${BOX.h}`,
  );
};

interface Region {
  name: string;
  image: Buffer;
  w: number;
  h: number;
  /** Where the picture's middle lies in the drawing. */
  x: number;
  y: number;
}
async function region(name: string, part: Part, look: Act): Promise<Region> {
  const drawn = await (await pixels(markup(part, look), BOX.w * DENSITY)).png().toBuffer();
  const { data, info } = await sharp(drawn)
    .trim({ background: { r: 0, g: 0, b: 0, alpha: 0 }, threshold: 1 })
    .toBuffer({ resolveWithObject: true });
  const middle = (offset: number | undefined, size: number) => ((offset ? -offset : 0) + size / 2) / DENSITY;
  return {
    name,
    image: data,
    w: info.width,
    h: info.height,
    x: BOX.x + middle(info.trimOffsetLeft, info.width),
    y: BOX.y + middle(info.trimOffsetTop, info.height),
  };
}

const GAP = 4;
const COLUMNS = 4;
/** The pictures in rows on one sheet. */
async function sheet(regions: Region[]) {
  const places = new Map<string, [number, number]>();
  let y = GAP;
  let width = 0;
  for (let i = 0; i < regions.length; i += COLUMNS) {
    const row = regions.slice(i, i + COLUMNS);
    let x = GAP;
    for (const one of row) {
      places.set(one.name, [x, y]);
      x += one.w + GAP;
    }
    width = Math.max(width, x);
    y += Math.max(...row.map(({ h }) => h)) + GAP;
  }
  const png = await sharp({
    create: { width, height: y, channels: 4, background: { r: 0, g: 0, b: 0, alpha: 0 } },
  })
    .composite(
      regions.map(({ name, image }) => ({
        input: image,
        left: places.get(name)![0],
        top: places.get(name)![1],
      })),
    )
    .png({ palette: true, colours: 256, effort: 7 })
    .toBuffer();
  return { png, places, width, height: y };
}

/** A value that swings around its rest `n` times within the film. */
const swing = (seconds: number, n: number, write: (wave: number) => object) =>
  Array.from({ length: n * 8 + 1 }, (_, i) => ({
    time: r1((i / (n * 8)) * seconds * 100) / 100,
    ...write(Math.sin((i / 8) * Math.PI * 2)),
  }));
const three = (value: number) => Number(value.toFixed(3));
const breath = (seconds: number, depth: number, n = 1) => ({
  body: {
    scale: swing(seconds, n, (wave) => ({ x: three(1 + depth * wave), y: three(1 - depth * wave) })),
  },
});
const faces = (...list: [time: number, name: string][]) => ({
  face: { attachment: list.map(([time, name]) => ({ time, name })) },
  arm: { attachment: [{ time: 0, name: list[0][1] === 'waving' ? 'arm' : null }] },
});

const IDLE = {
  IDLE_DECISION_MAKING: {
    slots: faces([0, 'calm'], [1.6, 'thinking'], [3.4, 'calm'], [3.9, 'blink'], [4.02, 'calm']),
    bones: breath(4.4, 0.012, 2),
  },
  IDLE_WAVING: {
    slots: faces([0, 'waving']),
    bones: {
      ...breath(2.8, 0.01, 2),
      arm: { rotate: swing(2.8, 4, (wave) => ({ value: three(7 * wave) })) },
    },
  },
};

const ANIMATIONS = {
  ...IDLE,
  // As the first skeletons named them
  'DECISION MAKING': IDLE.IDLE_DECISION_MAKING,
  'IDDLE1 _ WAVING HI': IDLE.IDLE_WAVING,
  EATING: {
    slots: faces([0, 'eating'], [1, 'eating2'], [2, 'eating3'], [3.1, 'fed'], [4.8, 'fed']),
    bones: breath(4.8, 0.016, 8),
  },
  HUNGRY: { slots: faces([0, 'hungry'], [1.4, 'hungry2'], [2.8, 'hungry']), bones: breath(2.8, 0.016) },
  SLEEPY: { slots: faces([0, 'sleepy'], [1.4, 'nodding'], [2.6, 'sleepy']), bones: breath(3, 0.014) },
  SLEEPING: { slots: faces([0, 'sleeping']), bones: breath(3.4, 0.024) },
};

/** The three files of a skeleton: bones and films, the places on the sheet, and the sheet. */
export async function skeleton(name: string, look: Act = {}) {
  const regions: Region[] = [];
  for (const [part, recipe] of Object.entries(PARTS)) regions.push(await region(part, recipe, look));
  const { png, places, width, height } = await sheet(regions);
  // The arm turns at the shoulder.
  const shoulder = { x: 128, y: -116 };
  const attachment = ({ name: part, x, y, w, h }: Region) => {
    const from = part === 'arm' ? shoulder : { x: 0, y: 0 };
    return {
      x: r1((x - from.x) * SCALE),
      y: r1((from.y - y) * SCALE),
      width: r1((w / DENSITY) * SCALE),
      height: r1((h / DENSITY) * SCALE),
    };
  };
  const attachments = regions.map((one) => [one.name, attachment(one)] as const);
  const json = {
    skeleton: {
      hash: name,
      spine: '4.2.00',
      x: -2000,
      y: GROUND,
      width: 4000,
      height: 3600,
      images: '',
      audio: '',
    },
    bones: [
      { name: 'root' },
      { name: 'body', parent: 'root', y: GROUND },
      { name: 'arm', parent: 'body', x: shoulder.x * SCALE, y: -shoulder.y * SCALE },
    ],
    slots: [
      { name: 'face', bone: 'body', attachment: 'calm' },
      { name: 'arm', bone: 'arm' },
    ],
    skins: [
      {
        name: 'default',
        attachments: {
          face: Object.fromEntries(attachments.filter(([part]) => part !== 'arm')),
          arm: Object.fromEntries(attachments.filter(([part]) => part === 'arm')),
        },
      },
    ],
    animations: ANIMATIONS,
  };
  const atlas = [
    `${name}.png`,
    `size: ${width}, ${height}`,
    'filter: Linear, Linear',
    ...regions.flatMap(({ name: part, w, h }) => [
      part,
      `bounds: ${places.get(part)!.join(', ')}, ${w}, ${h}`,
    ]),
    '',
  ].join('\n');
  return { json: JSON.stringify(json), atlas, png };
}
