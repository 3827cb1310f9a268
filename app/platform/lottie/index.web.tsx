import player, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { LottieProps } from './types';

const FIT = { contain: 'xMidYMid meet', cover: 'xMidYMid slice', center: 'xMidYMid meet' };

/** Plays only while it can be seen: a hidden screen's animation costs nothing. */
function playWhileSeen(animation: AnimationItem, element: Element) {
  let inView = true;
  const update = () => {
    if (inView && !document.hidden) animation.play();
    else animation.pause();
  };
  const observer = new IntersectionObserver(([entry]) => {
    inView = entry.isIntersecting;
    update();
  });
  observer.observe(element);
  document.addEventListener('visibilitychange', update);
  return () => {
    observer.disconnect();
    document.removeEventListener('visibilitychange', update);
  };
}

export default function Lottie(props: LottieProps) {
  const { source, autoPlay = false, loop = true, speed = 1, resizeMode = 'contain', style } = props;
  const place = useRef<HTMLDivElement>(null);
  const playing = useRef<AnimationItem>(null);
  const finished = useRef(props.onAnimationFinish);
  finished.current = props.onAnimationFinish;

  useEffect(() => {
    const element = place.current;
    if (!element) return;
    const animation = player.loadAnimation({
      container: element,
      renderer: 'svg',
      autoplay: autoPlay,
      loop,
      // The player writes into the document that it is given.
      animationData: structuredClone(source),
      rendererSettings: { preserveAspectRatio: FIT[resizeMode], progressiveLoad: true },
    });
    // Whole frames of the document are enough; in between it would draw at the screen's own rate.
    animation.setSubframe(false);
    animation.addEventListener('complete', () => finished.current?.());
    playing.current = animation;
    const stop = autoPlay ? playWhileSeen(animation, element) : () => {};
    return () => {
      stop();
      animation.destroy();
      playing.current = null;
    };
  }, [source, autoPlay, loop, resizeMode]);

  useEffect(() => playing.current?.setSpeed(speed), [speed, source, autoPlay, loop, resizeMode]);

  return (
    <View style={[{ overflow: 'hidden' }, style]}>
      <div ref={place} style={{ width: '100%', height: '100%' }} />
    </View>
  );
}
