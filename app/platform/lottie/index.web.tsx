import player, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { drawn } from '../beat.web';
import { movingFrames } from './movingFrames';
import { ReadyPictures } from './readyPictures.web';
import type { LottieProps } from './types';

const FIT = { contain: 'xMidYMid meet', cover: 'xMidYMid slice', center: 'xMidYMid meet' };

/** Films that one place keeps ready: building one costs as much as playing it for a second. */
const KEPT = 3;
/** So many of them, those shown last, keep their pictures too: an idle mascot goes back and forth between two. */
const KEPT_PICTURES = 2;

/** How long a film has played before pictures are made of it, in ms: many are gone sooner. */
const STAYS = 4000;

interface Film {
  animation: AnimationItem;
  element: HTMLElement;
  moves: boolean[];
  pictures: ReadyPictures;
  /** For how long it has been seen, in ms. */
  played: number;
}

interface Play {
  loop: boolean;
  /** Read anew for each frame. */
  speed: () => number;
  onEnd: () => void;
}

/** How long the film may rest before it looks at the clock and its speed again, in ms. */
const REST = 500;

/**
 * Shows the document's frames at its own rate, from the first one on. The player's loop would wake the page for
 * every frame of the screen, also while nothing in the picture moves: this one rests until something does.
 */
function play(film: Film, { loop, speed, onEnd }: Play) {
  const { animation, moves, pictures } = film;
  // A film that doesn't name its rate stands still.
  const rate = animation.frameRate || 0;
  const count = moves.length;
  let frame = 0;
  let last = performance.now();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const show = (anew: boolean) => {
    const now = performance.now();
    // Journeys give the page a clock that begins anew.
    const passed = Math.max(0, now - last);
    frame += (passed / 1000) * rate * speed();
    film.played += passed;
    last = now;
    if (frame >= count && !loop) {
      animation.goToAndStop(count - 1, true);
      onEnd();
      return;
    }
    frame %= count;
    const current = Math.floor(frame);
    if (!pictures.show(current, anew)) {
      animation.goToAndStop(current, true);
      if (loop && film.played > STAYS) void pictures.makeNext(() => Math.floor(frame));
    }
    let next = current + 1;
    while (next < count && !moves[next]) next++;
    timer = setTimeout(show, Math.min(REST, Math.ceil(((next - frame) * 1000) / (rate * speed()))), false);
    // Last: what breaks there doesn't stop the film.
    drawn();
  };
  return {
    pause: () => clearTimeout(timer),
    resume() {
      clearTimeout(timer);
      // It has ended, and that was told.
      if (frame >= count && !loop) return;
      last = performance.now();
      show(true);
    },
  };
}

/** Plays only while it can be seen: a hidden screen's animation costs nothing. */
function playWhileSeen(film: Film, element: Element, options: Play) {
  const running = play(film, options);
  running.resume();
  let inView = true;
  const update = () => (inView && !document.hidden ? running.resume() : running.pause());
  const observer = new IntersectionObserver((changes) => {
    // A busy page hears of several at once, oldest first.
    inView = changes.at(-1)!.isIntersecting;
    update();
  });
  observer.observe(element);
  document.addEventListener('visibilitychange', update);
  return () => {
    running.pause();
    observer.disconnect();
    document.removeEventListener('visibilitychange', update);
  };
}

function build(source: object, element: HTMLElement, resizeMode: keyof typeof FIT): Film {
  const animation = player.loadAnimation({
    container: element,
    renderer: 'svg',
    autoplay: false,
    loop: false,
    // The player writes into the document that it is given.
    animationData: structuredClone(source),
    rendererSettings: { preserveAspectRatio: FIT[resizeMode], progressiveLoad: true },
  });
  const moves = movingFrames(source);
  return { animation, element, moves, pictures: new ReadyPictures(animation, element, moves), played: 0 };
}

/** Films come from servers: one that can't be played leaves its place empty, and the screen as it is. */
function tryToBuild(source: object, place: HTMLElement, resizeMode: keyof typeof FIT): Film | null {
  const element = document.createElement('div');
  element.style.cssText = 'position:relative;width:100%;height:100%';
  place.append(element);
  try {
    return build(source, element, resizeMode);
  } catch (error) {
    console.warn('[lottie]', error);
    element.remove();
    return null;
  }
}

function drop({ animation, element, pictures }: Film) {
  pictures.drop();
  animation.destroy();
  element.remove();
}

export default function Lottie(props: LottieProps) {
  const { source, autoPlay = false, loop = true, resizeMode = 'contain', style } = props;
  const place = useRef<HTMLDivElement>(null);
  const [films] = useState(() => new Map<object, Film>());
  const latest = useRef(props);
  latest.current = props;

  useEffect(() => {
    const element = place.current;
    if (!element) return;
    const film = films.get(source) ?? tryToBuild(source, element, resizeMode);
    if (!film) return;
    // The one that was shown last is dropped last.
    films.delete(source);
    films.set(source, film);
    for (const [oldest, one] of films) {
      if (films.size <= KEPT) break;
      films.delete(oldest);
      drop(one);
    }
    [...films.values()].slice(0, -KEPT_PICTURES).forEach(({ pictures }) => pictures.drop());
    element.append(film.element);
    const rests = loop && matchMedia('(prefers-reduced-motion: reduce)').matches;
    const stop =
      autoPlay && !rests
        ? playWhileSeen(film, element, {
            loop,
            speed: () => latest.current.speed ?? 1,
            onEnd: () => latest.current.onAnimationFinish?.(),
          })
        : () => {};
    return () => {
      stop();
      // Out of the page it costs nothing: one that is only hidden still makes every drawing dearer.
      film.element.remove();
    };
  }, [films, source, autoPlay, loop, resizeMode]);

  useEffect(
    () => () => {
      films.forEach(drop);
      films.clear();
    },
    [films, resizeMode],
  );

  return (
    <View style={[{ overflow: 'hidden' }, style]}>
      <div ref={place} style={{ width: '100%', height: '100%' }} />
    </View>
  );
}
