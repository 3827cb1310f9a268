import type { AnimationItem } from 'lottie-web/build/player/lottie_light';
import { changedArea } from './changedArea';

/** What the pictures of one film may take, in bytes. One that needs more stays a drawing. */
const LIMIT = 32e6;

/** How long a new canvas may take until it shows its first picture, in ms. */
const APPEARS = 100;

/** Pictures can't load what such shapes need. */
const NEEDS_MORE = /<(image|text|foreignObject)\b/;

interface Picture {
  bitmap: ImageBitmap;
  x: number;
  y: number;
}

/** What making a picture takes on a slow phone, in ms. */
const WORK = 25;

/** Waits until nothing has to be drawn for a while; false if too much moves. The moment after a frame is a short one. */
const idleMoment = (tries = 4) =>
  new Promise<boolean>((done) => {
    if (!('requestIdleCallback' in window)) return void setTimeout(done, 100, true);
    requestIdleCallback((moment) => {
      if (moment.timeRemaining() > WORK) done(true);
      else done(tries > 1 && idleMoment(tries - 1));
    });
  });

/**
 * Drawing a film's shapes anew for each of its frames is most of what a resting screen costs. So a film that goes on
 * for a while is turned into pictures, one in each idle moment, and then shown from them on a canvas that changes
 * without the page being drawn.
 */
export class ReadyPictures {
  private pictures = new Map<number, Picture>();
  /** For each frame the one since which nothing has moved. */
  private since: number[];
  private width = 0;
  private height = 0;
  /** Where the canvas begins: it covers no more than the film ever fills. */
  private left = 0;
  private top = 0;
  private first?: Uint32Array;
  private drawing?: Element;
  private canvas?: HTMLCanvasElement;
  private context?: OffscreenCanvasRenderingContext2D;
  private shown?: Picture;
  private busy = false;
  /** Grows when what is being made is no longer wanted. */
  private run = 0;
  private possible = 'transferControlToOffscreen' in HTMLCanvasElement.prototype;

  constructor(
    private animation: AnimationItem,
    private element: HTMLElement,
    moves: boolean[],
  ) {
    let last = 0;
    this.since = moves.map((moving, frame) => (last = moving ? frame : last));
  }

  /**
   * Shows a frame; false while there aren't all pictures yet. `anew` also draws what should still be there: a browser may
   * have emptied the canvas while nobody saw it.
   */
  show(frame: number, anew = false): boolean {
    if (!this.context) return false;
    // A phone takes a page's graphics away when it needs them. Not every browser can say so.
    const isLost = (this.context as Partial<OffscreenCanvasRenderingContext2D>).isContextLost?.();
    if (isLost || !this.fits()) {
      this.drop();
      return false;
    }
    const [first, picture] = [0, this.since[frame]].map((one) => this.pictures.get(one)!);
    if (picture === this.shown && !anew) return true;
    this.shown = picture;
    this.context.setTransform(1, 0, 0, 1, -this.left, -this.top);
    this.context.clearRect(0, 0, this.width, this.height);
    this.context.drawImage(first.bitmap, first.x, first.y);
    if (picture !== first) {
      const { bitmap, x, y } = picture;
      this.context.clearRect(x, y, bitmap.width, bitmap.height);
      this.context.drawImage(bitmap, x, y);
    }
    return true;
  }

  /** Makes the next picture that is missing while the drawing shows the frame `current()`. */
  async makeNext(current: () => number) {
    if (this.busy || !this.possible || this.canvas) return;
    this.busy = true;
    const run = this.run;
    try {
      const idle = await idleMoment();
      if (!idle || run !== this.run || !this.element.isConnected) return;
      if (!this.fits()) this.start();
      const next = this.since.find((frame) => !this.pictures.has(frame));
      if (next === undefined) this.finish(current());
      else await this.make(next, current());
    } catch {
      this.giveUp();
    } finally {
      this.busy = false;
    }
  }

  drop() {
    this.run++;
    new Set(this.pictures.values()).forEach(({ bitmap }) => bitmap.close());
    this.pictures.clear();
    if (this.canvas) {
      this.canvas.remove();
      this.element.append(this.drawing!);
    }
    this.canvas = this.context = this.shown = this.first = undefined;
    this.width = this.height = 0;
  }

  private size() {
    const { clientWidth, clientHeight } = this.element;
    return [clientWidth, clientHeight].map((length) => Math.round(length * devicePixelRatio));
  }

  private fits() {
    const [width, height] = this.size();
    return width === this.width && height === this.height;
  }

  private start() {
    this.drop();
    [this.width, this.height] = this.size();
    this.drawing = this.element.firstElementChild!;
  }

  private giveUp() {
    this.drop();
    this.possible = false;
  }

  private async make(frame: number, current: number) {
    const { width, height, run } = this;
    if (!width || !height) return;
    // Nothing is drawn in between: nobody sees the other frame.
    this.animation.goToAndStop(frame, true);
    const drawing = this.drawing!.cloneNode(true) as Element;
    this.animation.goToAndStop(current, true);
    drawing.removeAttribute('style');
    drawing.setAttribute('width', String(width));
    drawing.setAttribute('height', String(height));
    const shapes = new XMLSerializer().serializeToString(drawing);
    if (NEEDS_MORE.test(shapes)) return this.giveUp();

    const image = new Image(width, height);
    image.src = `data:image/svg+xml,${encodeURIComponent(shapes)}`;
    await image.decode();
    const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!;
    context.drawImage(image, 0, 0, width, height);
    const pixels = new Uint32Array(context.getImageData(0, 0, width, height).data.buffer);
    const before = this.first ?? new Uint32Array(pixels.length);
    const area =
      changedArea(before, pixels, width) ?? (frame ? undefined : { x: 0, y: 0, width: 1, height: 1 });
    const bitmap = area && (await createImageBitmap(context.canvas, area.x, area.y, area.width, area.height));
    if (run !== this.run) return bitmap?.close();

    this.first ??= pixels;
    this.pictures.set(frame, bitmap ? { bitmap, x: area.x, y: area.y } : this.pictures.get(0)!);
    const bytes = [...new Set(this.pictures.values())].reduce(
      (sum, { bitmap: one }) => sum + one.width * one.height * 4,
      0,
    );
    if (bytes > LIMIT) this.giveUp();
  }

  private finish(frame: number) {
    this.first = undefined;
    const canvas = document.createElement('canvas');
    const pictures = [...this.pictures.values()];
    this.left = Math.min(...pictures.map(({ x }) => x));
    this.top = Math.min(...pictures.map(({ y }) => y));
    canvas.width = Math.max(...pictures.map(({ x, bitmap }) => x + bitmap.width)) - this.left;
    canvas.height = Math.max(...pictures.map(({ y, bitmap }) => y + bitmap.height)) - this.top;
    const [left, top, width, height] = [this.left, this.top, canvas.width, canvas.height].map(
      (pixels) => `${pixels / devicePixelRatio}px`,
    );
    Object.assign(canvas.style, { position: 'absolute', left, top, width, height });
    const context = canvas.transferControlToOffscreen().getContext('2d');
    // None is left for this page: the film stays a drawing.
    if (!context) return this.giveUp();
    this.element.append(canvas);
    this.canvas = canvas;
    this.context = context;
    this.show(frame);
    // Until then the drawing below shows the same.
    setTimeout(() => this.canvas === canvas && this.drawing?.remove(), APPEARS);
  }
}
