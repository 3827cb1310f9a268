import { useEffect, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { onDrawn } from '../beat.web';
import { Look } from './Look';
import { placeAt, RATE, type DriftingProps, type DriftingThing } from './types';

/** Mostly a film is drawn anyway; without one, this is how long things wait, in ms. */
const LONGEST = 400;

/** How long a new canvas may take until it shows its first picture, in ms. */
const APPEARS = 100;

/** What all of them together may ever cover. */
function areaOf(things: DriftingThing[]) {
  const sides = (from: (thing: DriftingThing) => [start: number, end: number]) => {
    const all = things.map(from);
    return [Math.min(...all.map(([start]) => start)), Math.max(...all.map(([, end]) => end))];
  };
  const [left, right] = sides(({ left: at, width, reach: [x] }) => [
    at - Math.abs(x),
    at + width + Math.abs(x),
  ]);
  const [top, bottom] = sides(({ top: at, height, reach: [, y] }) => [
    at + Math.min(0, 2 * y),
    at + height + Math.max(0, 2 * y),
  ]);
  return { left, top, width: right - left, height: bottom - top };
}

/** A canvas that changes without the page being drawn, where the browser has that. */
function contextOf(canvas: HTMLCanvasElement) {
  if (window.OffscreenCanvas && new OffscreenCanvas(1, 1).getContext('2d'))
    return canvas.transferControlToOffscreen().getContext('2d');
  return canvas.getContext('2d');
}

/** Draws all things on one canvas: as parts of the page they would have it drawn anew whenever they move. */
function painter(canvas: HTMLCanvasElement) {
  const context = contextOf(canvas);
  // None is left for this page: things rest.
  if (!context) return null;
  let drawn: DriftingThing[] | undefined;
  let area = { left: 0, top: 0, width: 0, height: 0 };
  const fit = () => {
    const { left, top, width, height } = area;
    canvas.style.cssText = `position:absolute;left:${left}px;top:${top}px;width:${width}px;height:${height}px`;
    context.canvas.width = Math.ceil(width * devicePixelRatio);
    context.canvas.height = Math.ceil(height * devicePixelRatio);
  };
  return (things: DriftingThing[], pictures: Map<DriftingThing, HTMLImageElement>, seconds: number) => {
    if (things !== drawn) {
      drawn = things;
      area = areaOf(things);
      fit();
    }
    // A phone takes a canvas away when it needs it, and all that was set with it. Not every browser can say so.
    if ((context as Partial<typeof context>).isContextLost?.()) return false;
    const scale = devicePixelRatio;
    context.setTransform(scale, 0, 0, scale, -area.left * scale, -area.top * scale);
    context.imageSmoothingQuality = 'medium';
    context.clearRect(area.left, area.top, area.width, area.height);
    things.forEach((thing) => {
      const { left, top, width, height, reach, period, look } = thing;
      const [right, down] = placeAt(seconds / period);
      const picture = pictures.get(thing);
      if (!picture) context.fillStyle = String(look);
      const place = [left + right * reach[0], top + down * reach[1], width, height] as const;
      if (picture) context.drawImage(picture, ...place);
      else context.fillRect(...place);
    });
    return true;
  };
}

/** The pictures of the things that have one; undefined until all are here. */
function picturesOf(things: DriftingThing[], drawn: HTMLElement) {
  const pictures = new Map<DriftingThing, HTMLImageElement>();
  for (const [i, thing] of things.entries()) {
    if (typeof thing.look === 'string') continue;
    const picture = drawn.children[i]?.querySelector('img');
    if (!picture?.complete || !picture.naturalWidth) return undefined;
    pictures.set(thing, picture);
  }
  return pictures;
}

export default function Drifting({ things, moving }: DriftingProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const still = useRef<View>(null);
  /** Who rests goes on from where it was. */
  const seconds = useRef(0);
  const paint = useRef<ReturnType<typeof painter>>(undefined);

  useEffect(() => {
    const element = still.current as unknown as HTMLElement | null;
    if (!moving || !element) return undefined;
    let last = performance.now();
    const move = (pause: number) => {
      const now = performance.now();
      if (document.hidden || now - last < pause) return;
      const pictures = picturesOf(things, element);
      if (!pictures) return;
      seconds.current += Math.min(now - last, LONGEST) / 1000;
      last = now;
      if (paint.current === undefined) paint.current = painter(canvas.current!);
      const isDrawn = paint.current?.(things, pictures, seconds.current);
      setTimeout(() => (element.style.display = isDrawn ? 'none' : ''), APPEARS);
    };
    const leave = onDrawn(() => move(1000 / RATE));
    const clock = setInterval(() => move(LONGEST - 20), LONGEST);
    return () => {
      leave();
      clearInterval(clock);
    };
  }, [things, moving]);

  const looks = useMemo(
    () =>
      things.map(({ look, left, top, width, height }) => (
        <View key={`${left} ${top}`} style={{ position: 'absolute', left, top, width, height }}>
          <Look look={look} />
        </View>
      )),
    [things],
  );
  return (
    <>
      <canvas ref={canvas} width={0} height={0} />
      <View ref={still}>{looks}</View>
    </>
  );
}
