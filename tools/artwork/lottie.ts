/**
 * Turns drawings into a Lottie document: every key pose is drawn as SVG, and whatever differs between the poses (an
 * outline, a turn, an opacity, a colour) becomes a track that moves from one to the next. All poses must have the same parts.
 */
import { Resvg } from '@resvg/resvg-js';
import { r1, svg } from './draw';

/**
 * Poses must be given in order of time, as the last one sets the length of the film.
 */
export interface Pose {
  /** Seconds from the start. */
  time: number;
  markup: string;
}
export interface FilmOptions {
  /** What of the drawing is shown: x, y, width, height. */
  box: [number, number, number, number];
  name: string;
  /** Frames a second. */
  rate?: number;
}

const RATE = 16;
/**
 * Handles of the curve between two keys: the movement starts slowly and comes to rest slowly.
 */
const EASE = { i: { x: [0.6], y: [1] }, o: { x: [0.4], y: [0] } };

interface Tag {
  name: string;
  attributes: Record<string, string>;
  children: Tag[];
}
/**
 * In the order of SVG's `matrix(a b c d e f)`: x becomes a·x + c·y + e, and y becomes b·x + d·y +
 * f.
 */
type Matrix = [number, number, number, number, number, number];
type Json = Record<string, unknown>;

const IDENTITY: Matrix = [1, 0, 0, 1, 0, 0];
/**
 * The product applies the second matrix first, so a parent goes on the left and its child on the
 * right. Doubling times a shift by 5 gives a shift of 10.
 */
const times = ([a, b, c, d, e, f]: Matrix, [g, h, i, j, k, l]: Matrix): Matrix => [
  a * g + c * h,
  b * g + d * h,
  a * i + c * j,
  b * i + d * j,
  a * k + c * l + e,
  b * k + d * l + f,
];
const numbers = (text: string) => text.match(/-?[\d.]+(?:e-?\d+)?/g)?.map(Number) ?? [];
/**
 * Takes the six numbers as they stand, so the transform must already be written as a matrix;
 * `translate(5 6)` would yield just two. `read` supplies that form.
 */
const matrixOf = (tag: Tag): Matrix =>
  tag.attributes.transform ? (numbers(tag.attributes.transform) as Matrix) : IDENTITY;

/** The drawing in its plainest form: groups and absolute paths, as the renderer itself reads it. */
function read(markup: string, [x, y, w, h]: FilmOptions['box']): Tag {
  const text = new Resvg(svg(w, h, markup, `${x} ${y} ${w} ${h}`), {
    font: { loadSystemFonts: false },
  }).toString();
  const root: Tag = { name: 'root', attributes: {}, children: [] };
  const open = [root];
  // A small reader for the renderer's regular output, not for any XML: it matches tags with
  // double-quoted attributes and passes over text. `open` holds the chain of unclosed tags, and a
  // new tag goes to the last of them unless it closes itself.
  for (const [, end, name, rest, alone] of text.matchAll(
    /<(\/?)([\w-]+)((?:\s+[\w:-]+="[^"]*")*)\s*(\/?)>/g,
  )) {
    if (end) open.pop();
    else {
      const attributes = Object.fromEntries(
        [...rest.matchAll(/([\w:-]+)="([^"]*)"/g)].map(([, key, value]) => [key, value]),
      );
      const tag = { name, attributes, children: [] };
      open.at(-1)?.children.push(tag);
      if (!alone) open.push(tag);
    }
  }
  return root.children[0];
}

/**
 * Vertices `v` with their incoming tangents `i` and outgoing tangents `o`, all three equally long,
 * and `c` for a closed outline. Tangents are relative to their vertex, so [0, 0] means a straight
 * side.
 */
interface Outline {
  v: number[][];
  i: number[][];
  o: number[][];
  c: boolean;
}

/** Path data as vertices with their tangents, moved by a matrix; one outline for each part of the path. */
function outlines(d: string, [a, b, c, e, f, g]: Matrix = IDENTITY): Outline[] {
  // The path data already uses the name d, so the matrix letters skip it: the shift is f and g
  // here.
  const move = ([x, y]: number[]) => [r1(a * x + c * y + f), r1(b * x + e * y + g)];
  const all: Outline[] = [];
  let last = [0, 0];
  const add = (point: number[]) => {
    const path = all.at(-1)!;
    path.v.push(point);
    path.i.push([0, 0]);
    path.o.push([0, 0]);
  };
  const minus = (p: number[], q: number[]) => [r1(p[0] - q[0]), r1(p[1] - q[1])];
  // Relies on absolute commands of these five kinds, with each segment under its own letter;
  // `read` prepares the paths that way.
  for (const [, command, rest] of d.matchAll(/([MLCQZ])([^MLCQZ]*)/g)) {
    const n = numbers(rest);
    if (command === 'Z') {
      const path = all.at(-1)!;
      path.c = true;
      // A curve that ends where it began gives its last tangent to the first vertex.
      const end = path.v.at(-1)!;
      // Without this, a closed shape would keep two vertices in the same place. The tolerance of
      // 0.15 allows for rounded coordinates.
      if (path.v.length > 1 && Math.hypot(end[0] - path.v[0][0], end[1] - path.v[0][1]) < 0.15) {
        path.i[0] = path.i.at(-1)!;
        for (const list of [path.v, path.i, path.o]) list.pop();
      }
      continue;
    }
    const target = n.slice(-2);
    const point = move(target);
    if (command === 'M') all.push({ v: [], i: [], o: [], c: false });
    if (command === 'M' || command === 'L') add(point);
    else {
      // A quadratic curve becomes a cubic one: each handle lies two thirds of the way from its end
      // to the single control point. From 0 to 30 with the control at 15, the handles are at 10
      // and 20. This uses unmoved coordinates, which is why `last` keeps the raw target.
      const [first, second] =
        command === 'C'
          ? [n.slice(0, 2), n.slice(2, 4)]
          : [last, target].map((end) => end.map((value, k) => value + (2 / 3) * (n[k] - value)));
      const path = all.at(-1)!;
      path.o[path.o.length - 1] = minus(move(first), path.v.at(-1)!);
      add(point);
      path.i[path.i.length - 1] = minus(move(second), point);
    }
    last = target;
  }
  return all;
}

/** A value that stands still, or one key per pose. Poses that repeat the one before and after add none. */
function track(values: unknown[], keys: number[]): Json {
  const texts = values.map((value) => JSON.stringify(value));
  if (texts.every((text) => text === texts[0])) return { a: 0, k: values[0] };
  const wrap = (value: unknown) => (Array.isArray(value) ? value : [value]);
  // The first and last pose stay, as one neighbour is missing there. Of the values 5, 5, 5, 8 the
  // second is dropped; the third must stay, or the change to 8 would begin too early.
  const kept = values.map((_, i) => i).filter((i) => texts[i] !== texts[i - 1] || texts[i] !== texts[i + 1]);
  return {
    a: 1,
    k: kept.map((i, at) => ({
      t: keys[i],
      s: typeof values[i] === 'object' && !Array.isArray(values[i]) ? [values[i]] : wrap(values[i]),
      ...(at < kept.length - 1 && EASE),
    })),
  };
}

/**
 * Expects the form #RRGGBB and gives shares of 1: #FF8000 becomes 1, 0.502, 0.
 */
const colour = (text: string) => [1, 3, 5].map((i) => +(parseInt(text.slice(i, i + 2), 16) / 255).toFixed(3));

/**
 * Walks the trees of all poses in step. The first pose decides the structure and the kind of each
 * paint, and the values of all poses together become tracks. Every `tags` array holds the same
 * part once per pose, in the order of `keys`.
 */
class Film {
  private definitions: Map<string, Tag>[];

  constructor(
    private roots: Tag[],
    private keys: number[],
  ) {
    // One table for each pose, because the same gradient or clip may have a different id in
    // another pose.
    this.definitions = roots.map((root) => {
      const defs = root.children.find(({ name }) => name === 'defs')?.children ?? [];
      return new Map(defs.map((tag) => [tag.attributes.id, tag]));
    });
  }

  private track = (values: unknown[]) => track(values, this.keys);
  private reference = (text: string, pose: number) =>
    this.definitions[pose].get(/url\(#(.*)\)/.exec(text)?.[1] ?? '');

  private transform(tags: Tag[], more: Json = {}): Json {
    const parts = tags.map((tag) => {
      // Splits the matrix into shift, turn and scale. [0, 2, -3, 0, 5, 6] has width 2 and
      // determinant 6, which gives a turn of 90 degrees, a scale of 200 and 300 percent and the
      // position 5, 6. A mirrored part gets a negative height. Skew is not carried over, and the
      // first column must not be zero.
      const [a, b, c, d, e, f] = matrixOf(tag);
      const width = Math.hypot(a, b);
      return {
        p: [r1(e), r1(f)],
        r: r1((Math.atan2(b, a) * 180) / Math.PI),
        s: [r1(width * 100), r1(((a * d - b * c) / width) * 100)],
        o: r1(Number(tag.attributes.opacity ?? 1) * 100),
      };
    });
    const moves = Object.fromEntries(
      (['p', 'r', 's', 'o'] as const).map((key) => [key, this.track(parts.map((part) => part[key]))]),
    );
    return { ty: 'tr', a: { a: 0, k: [0, 0] }, sk: { a: 0, k: 0 }, sa: { a: 0, k: 0 }, ...moves, ...more };
  }

  /** The paint of a fill or a stroke. */
  private paint(tags: Tag[], kind: 'fill' | 'stroke', boxes: number[][]): Json | null {
    const text = tags[0].attributes[kind];
    if (!text || text === 'none') return null;
    const o = this.track(tags.map((tag) => r1(Number(tag.attributes[`${kind}-opacity`] ?? 1) * 100)));
    const line =
      kind === 'stroke'
        ? {
            w: this.track(tags.map((tag) => Number(tag.attributes['stroke-width'] ?? 1))),
            lc: tags[0].attributes['stroke-linecap'] === 'round' ? 2 : 1,
            lj: tags[0].attributes['stroke-linejoin'] === 'round' ? 2 : 1,
            ml: 4,
          }
        : { r: 1 };
    if (!text.startsWith('url')) {
      const c = this.track(tags.map((tag) => [...colour(tag.attributes[kind]), 1]));
      return { ty: kind === 'fill' ? 'fl' : 'st', c, o, ...line };
    }
    const ends = tags.map((tag, pose) => {
      const { name, attributes: at } = this.reference(tag.attributes[kind], pose)!;
      // Without `gradientUnits` the coordinates are shares of the shape's box; otherwise they are
      // absolute, and a box of [0, 0, 1, 1] leaves them as they are. In a box at (10, 20) of 40 by
      // 60, the point (0.5, 0) becomes (30, 20).
      const [x, y, w, h] = at.gradientUnits ? [0, 0, 1, 1] : boxes[pose];
      const m = at.gradientTransform ? (numbers(at.gradientTransform) as Matrix) : IDENTITY;
      const point = (px: string, py: string, dx = 0) => {
        const [u, v] = [Number(px) + dx, Number(py)];
        return [r1(x + w * (m[0] * u + m[2] * v + m[4])), r1(y + h * (m[1] * u + m[3] * v + m[5]))];
      };
      return name === 'linearGradient'
        ? [point(at.x1, at.y1), point(at.x2, at.y2)]
        : [point(at.cx, at.cy), point(at.cx, at.cy, Number(at.r))];
    });
    const stops = tags.map((tag, pose) => {
      const list = this.reference(tag.attributes[kind], pose)!.children.map(({ attributes: at }) => ({
        at: Number(at.offset),
        colour: colour(at['stop-color']),
        alpha: Number(at['stop-opacity'] ?? 1),
      }));
      // Lottie wants one flat list: offset, red, green and blue for each stop, then pairs of
      // offset and alpha. The pairs are left out when all stops are opaque.
      const alphas = list.some(({ alpha }) => alpha < 1) ? list.flatMap((one) => [one.at, one.alpha]) : [];
      return [...list.flatMap((one) => [one.at, ...one.colour]), ...alphas];
    });
    const gradient = this.reference(text, 0)!;
    return {
      ty: kind === 'fill' ? 'gf' : 'gs',
      t: gradient.name === 'linearGradient' ? 1 : 2,
      s: this.track(ends.map(([start]) => start)),
      e: this.track(ends.map(([, end]) => end)),
      g: { p: gradient.children.length, k: this.track(stops) },
      h: { a: 0, k: 0 },
      a: { a: 0, k: 0 },
      o,
      ...line,
    };
  }

  private path(tags: Tag[]): Json[] {
    const isOval = (['fill', 'stroke'] as const).some((kind) => {
      const paint = this.reference(tags[0].attributes[kind] ?? '', 0);
      return paint?.name === 'radialGradient' && !paint.attributes.gradientUnits;
    });
    // A round gradient that follows an oval shape: the shape is made as high as it is wide, and pressed flat again.
    const raw = tags.map((tag) => outlines(tag.attributes.d));
    const boxOf = (paths: Outline[]) => {
      const points = paths.flatMap(({ v }) => v);
      const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)];
      const [x, y] = [Math.min(...xs), Math.min(...ys)];
      // A straight horizontal or vertical line has a box without height or width; the 1 avoids
      // dividing by zero when shares are taken.
      return [x, y, Math.max(...xs) - x || 1, Math.max(...ys) - y || 1];
    };
    const [, , w, h] = boxOf(raw[0]);
    // Taken from the first pose and used for all. An oval 80 wide and 20 high gives 0.25: its
    // outline is drawn four times as high, and the group's scale of 25 percent brings it back.
    const press = isOval ? h / w : 1;
    const drawn = tags.map((tag) => outlines(tag.attributes.d, [1, 0, 0, 1 / press, 0, 0]));
    const boxes = drawn.map(boxOf);
    const shapes = drawn[0].map((_, i) => ({
      ty: 'sh',
      ks: this.track(drawn.map((paths) => paths[i])),
    }));
    // Lottie paints the earlier entry on top, so the stroke comes first to lie over the fill, as
    // in SVG.
    const paints = [this.paint(tags, 'stroke', boxes), this.paint(tags, 'fill', boxes)].filter(Boolean);
    const s = { a: 0, k: [100, r1(press * 1000) / 10] };
    return [
      { ty: 'gr', it: [...shapes, ...paints, this.transform([{ ...tags[0], attributes: {} }], { s })] },
    ];
  }

  /** The film's layers, the last one drawn first. A clipped part is a layer with a mask of its own. */
  layers(box: FilmOptions['box'], end: number): Json[] {
    const layers: Json[] = [];
    /** Groups around the present part, outermost first: each layer repeats them. */
    const around: Tag[][] = [];
    let masks: Json[] = [];
    let items: Json[] | null = null;

    // Wraps from the innermost group outwards, so each transform applies to all that it encloses.
    const nested = (inner: Json[]) =>
      around.reduceRight((content, tags) => [{ ty: 'gr', it: [...content, this.transform(tags)] }], inner);
    // Ends the present layer, if it holds anything. The shift by the box's corner brings the
    // visible section to the origin, and the shapes are reversed because the first in the list
    // lies on top.
    const close = () => {
      if (items?.length) {
        layers.push({
          ty: 4,
          ks: {
            o: { a: 0, k: 100 },
            r: { a: 0, k: 0 },
            p: { a: 0, k: [-box[0], -box[1], 0] },
            a: { a: 0, k: [0, 0, 0] },
            s: { a: 0, k: [100, 100, 100] },
          },
          ...(masks.length && { hasMask: true, masksProperties: masks }),
          shapes: items.reverse(),
          ip: 0,
          op: end,
          st: 0,
          sr: 1,
          bm: 0,
          ind: layers.length + 1,
        });
      }
      items = null;
    };
    const maskOf = (tags: Tag[]): Json[] => {
      // Masks belong to the layer and stand outside its groups, so the groups' movements are
      // worked into the mask's outline for each pose. `walk` must have put the clipped group
      // itself on `around` before.
      const matrices = tags.map((_, pose) =>
        around.reduce((matrix, level) => times(matrix, matrixOf(level[pose])), IDENTITY),
      );
      const clips = tags.map((tag, pose) => this.reference(tag.attributes['clip-path'], pose)!);
      const paths = clips.map((clip) => flat(clip));
      return paths[0].flatMap(({ tag }, i) => {
        const drawn = paths.map((list, pose) =>
          outlines(list[i].tag.attributes.d, times(matrices[pose], list[i].matrix)),
        );
        return outlines(tag.attributes.d).map((_, k) => ({
          mode: masks.length ? 'i' : 'a',
          inv: false,
          pt: this.track(drawn.map((list) => list[k])),
          o: { a: 0, k: 100 },
          x: { a: 0, k: 0 },
        }));
      });
    };

    const walk = (tags: Tag[]) => {
      const [first] = tags;
      // Tracks pair parts by their position in the tree, so a missing or additional part would
      // join unrelated shapes.
      if (tags.some(({ name, children }) => name !== first.name || children.length !== first.children.length))
        throw new Error(`Two poses differ in their parts near <${first.name}>`);
      if (first.name === 'path') (items ??= []).push(...nested(this.path(tags)));
      if (first.name !== 'g') return;
      const clipped = Boolean(first.attributes['clip-path']);
      const before = masks;
      // Groups that change nothing are passed over, which keeps the nesting shallow.
      const plain = !clipped && !first.attributes.opacity && tags.every((tag) => !tag.attributes.transform);
      if (!plain) around.push(tags);
      if (clipped) {
        // Whatever was collected so far is finished under the old masks before the new ones are
        // set. After the children the order is the same: close first, then restore, or the clipped
        // parts would lose their mask.
        close();
        masks = [...masks, ...maskOf(tags)];
      }
      first.children.forEach((_, i) => walk(tags.map((tag) => tag.children[i])));
      if (clipped) {
        close();
        masks = before;
      }
      if (!plain) around.pop();
    };
    this.roots[0].children.forEach((child, i) => {
      if (child.name !== 'defs') walk(this.roots.map((root) => root.children[i]));
    });
    close();
    return layers.reverse();
  }
}

/** Every path below a tag, with the matrix that moves it. */
function flat(tag: Tag, matrix: Matrix = IDENTITY): { tag: Tag; matrix: Matrix }[] {
  const moved = times(matrix, matrixOf(tag));
  return tag.name === 'path' ? [{ tag, matrix: moved }] : tag.children.flatMap((child) => flat(child, moved));
}

/** The document of a film whose last pose is its first again, unless it plays only once. */
export function lottie(poses: Pose[], { box, name, rate = RATE }: FilmOptions) {
  // Times become whole frames: 1.5 seconds at 16 frames a second is frame 24.
  const keys = poses.map(({ time }) => Math.round(time * rate));
  const end = keys.at(-1)!;
  const film = new Film(
    poses.map(({ markup }) => read(markup, box)),
    keys,
  );
  const layers = film.layers(box, end);
  // Playback stops just before frame `op`, where the last pose lies. In a loop its repeat of the
  // first pose is therefore not shown twice.
  return {
    v: '5.12.2',
    fr: rate,
    ip: 0,
    op: end,
    w: box[2],
    h: box[3],
    nm: name,
    ddd: 0,
    assets: [],
    layers,
  };
}
