import player, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { LottieProps } from './types';

const FIT = { contain: 'xMidYMid meet', cover: 'xMidYMid slice', center: 'xMidYMid meet' };

interface Play {
  loop: boolean;
  /** Read anew for each frame. */
  speed: () => number;
  onEnd: () => void;
}

/**
 * Shows the document's frames at its own rate. The player's loop would wake the page for every frame of the
 * screen, also while nothing in the picture moves.
 */
function play(animation: AnimationItem, { loop, speed, onEnd }: Play) {
  const rate = animation.frameRate;
  const { totalFrames } = animation;
  let frame = 0;
  let last = performance.now();
  const show = () => {
    const now = performance.now();
    frame += ((now - last) / 1000) * rate * speed();
    last = now;
    if (frame >= totalFrames && !loop) {
      clearInterval(timer);
      animation.goToAndStop(totalFrames - 1, true);
      onEnd();
      return;
    }
    frame %= totalFrames;
    animation.goToAndStop(Math.floor(frame), true);
  };
  let timer = setInterval(show, 1000 / rate);
  return {
    pause: () => clearInterval(timer),
    resume() {
      clearInterval(timer);
      last = performance.now();
      timer = setInterval(show, 1000 / rate);
    },
  };
}

/** Plays only while it can be seen: a hidden screen's animation costs nothing. */
function playWhileSeen(animation: AnimationItem, element: Element, options: Play) {
  const running = play(animation, options);
  let inView = true;
  const update = () => (inView && !document.hidden ? running.resume() : running.pause());
  const observer = new IntersectionObserver(([entry]) => {
    inView = entry.isIntersecting;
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

export default function Lottie(props: LottieProps) {
  const { source, autoPlay = false, loop = true, resizeMode = 'contain', style } = props;
  const place = useRef<HTMLDivElement>(null);
  const latest = useRef(props);
  latest.current = props;

  useEffect(() => {
    const element = place.current;
    if (!element) return;
    const animation = player.loadAnimation({
      container: element,
      renderer: 'svg',
      autoplay: false,
      loop: false,
      // The player writes into the document that it is given.
      animationData: structuredClone(source),
      rendererSettings: { preserveAspectRatio: FIT[resizeMode], progressiveLoad: true },
    });
    const stop = autoPlay
      ? playWhileSeen(animation, element, {
          loop,
          speed: () => latest.current.speed ?? 1,
          onEnd: () => latest.current.onAnimationFinish?.(),
        })
      : () => {};
    return () => {
      stop();
      animation.destroy();
    };
  }, [source, autoPlay, loop, resizeMode]);

  return (
    <View style={[{ overflow: 'hidden' }, style]}>
      <div ref={place} style={{ width: '100%', height: '100%' }} />
    </View>
  );
}
