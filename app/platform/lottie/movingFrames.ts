interface Keyframe {
  t: number;
  /** The value from here on, or from here to the next one. */
  s?: unknown;
  /** Older documents name where it ends. */
  e?: unknown;
  /** The way there may be a curve. */
  to?: number[];
  /** Holds the value until the next one. */
  h?: number;
}
interface Film {
  op: number;
  ip: number;
  assets?: { layers?: unknown }[];
  layers?: { ip: number; op: number }[];
}

const isKeyframes = (value: unknown): value is Keyframe[] =>
  Array.isArray(value) && value.length > 0 && typeof (value[0] as Keyframe | null)?.t === 'number';

const same = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/**
 * For each frame of a vector animation whether it may look other than the one before it. Films within a film have
 * a clock of their own: there, every frame counts as moving.
 */
export function movingFrames(source: object): boolean[] {
  const film = source as Film;
  const count = Math.max(1, Math.ceil(film.op - film.ip));
  const nested = film.assets?.some(({ layers }) => layers);
  const moves = Array.from({ length: count }, () => Boolean(nested));
  if (nested) return moves;

  /** Something changes after `from`, at the latest at `to`. */
  const mark = (from: number, to: number) => {
    const last = Math.min(count - 1, Math.ceil(to - film.ip));
    for (let i = Math.max(0, Math.floor(from - film.ip) + 1); i <= last; i++) moves[i] = true;
  };
  const visit = (value: unknown) => {
    if (!value || typeof value !== 'object') return;
    if (isKeyframes(value)) {
      for (const [i, { t, s, e, to, h }] of value.slice(0, -1).entries()) {
        const next = value[i + 1];
        if (h === 1) mark(next.t - 1, next.t);
        else if (to?.some(Boolean) || !same(s, e ?? next.s)) mark(t, next.t);
      }
    } else for (const one of Object.values(value)) visit(one);
  };
  for (const layer of film.layers ?? []) {
    mark(layer.ip - 1, layer.ip);
    mark(layer.op - 1, layer.op);
    visit(layer);
  }
  // The film begins anew here.
  moves[0] = true;
  return moves;
}
