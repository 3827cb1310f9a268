import { useEffect, useReducer, useRef, useState, type ComponentProps, type ComponentType } from 'react';
import { onNewLine } from '@/platform/network/onNewLine';
import { screen as display } from '@/platform/screen';
import Boundary from '@/shared/components/layout/Boundary';
import { withPictures } from '@/theme/withPictures';
import { loadOnce } from '@/utils/loadOnce';
import type { RouteName, ScreenProps } from './params';
import type { Route } from './routes';
import { ScreenFailed, ScreenLoading } from './ScreenStates';
import { useUnderWay } from './underWay';

/** Nobody pays or calls where the code for it hasn't come. */
function ScreenMissing(props: ComponentProps<typeof ScreenFailed>) {
  useUnderWay(false);
  return <ScreenFailed {...props} />;
}

/** The component of one route: brings the screen's module when it is first opened, or ahead of that. */
export function makeScreen<N extends RouteName>(route: Route<N>) {
  const screen = loadOnce(route.early ? route.load : withPictures(route.load));

  function Screen(props: ScreenProps<N>) {
    const [, redraw] = useReducer((n: number) => n + 1, 0);
    const [failed, setFailed] = useState(false);
    const tries = useRef(0);
    // As it was drawn: the code may come before the effects run, and has to be shown then, too.
    const isHere = Boolean(screen.module);
    useEffect(() => {
      if (isHere || failed) return;
      let here = true;
      screen.load().then(
        () => here && redraw(),
        () => here && setFailed(true),
      );
      return () => {
        here = false;
      };
    }, [isHere, failed]);
    const { navigation } = props;
    useEffect(() => {
      if (!isHere) return;
      // The login of a newcomer opens the first start's pictures at once: they are what should come into view. Moves
      // begin with the next frame, and the screen has asked for its own before this.
      const frame = requestAnimationFrame(() => navigation.isFocused() && display.uncover());
      return () => cancelAnimationFrame(frame);
    }, [isHere, navigation]);
    useEffect(() => {
      // What the line didn't bring comes with the line.
      return failed ? onNewLine(() => setFailed(false)) : undefined;
    }, [failed]);
    const wayBack = () => (navigation.canGoBack() ? () => navigation.goBack() : undefined);
    if (failed) return <ScreenMissing onRetry={() => setFailed(false)} onBack={wayBack()} />;
    /** What a second try can't draw either may lie in what the servers have said. */
    const tryAgain = async (draw: () => void) => {
      if (tries.current++ > 0) {
        const anew = await import('@/store/known/loadAnew').catch(() => null);
        anew?.loadAnew();
      }
      draw();
    };
    const Loaded: ComponentType<ScreenProps<N>> | undefined = screen.module?.default;
    return Loaded ? (
      <Boundary instead={(retry) => <ScreenFailed onRetry={() => void tryAgain(retry)} onBack={wayBack()} />}>
        <Loaded {...props} />
      </Boundary>
    ) : (
      <ScreenLoading />
    );
  }
  return { Screen, load: screen.load };
}
