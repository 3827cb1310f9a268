import { useEffect, useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { rootNavigation } from '@/navigation/rootNavigation';
import { device } from '@/platform/device';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import { updateScreenTracking } from '@/store/calls/WebsocketSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { withPictures } from '@/theme/withPictures';

const ZuroVazModal = lazyPart(withPictures(() => import('@/shared/components/music/ZuroVazModal')));

const TAB_BAR = 80;
const IDLE = 54;

/** The music lies just above the tab bar, unless it `hasTab`. The open panel counts as a screen of its own. */
export default function DockedMusic({ hasTab }: { hasTab: boolean }) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const displayState = useAppSelector(({ nct }) => nct.displayState);
  const before = useRef(displayState);
  useEffect(() => {
    if (before.current === displayState) return;
    before.current = displayState;
    const { name, params } = rootNavigation.getCurrentRoute() ?? {};
    dispatch(updateScreenTracking(displayState === 'modal' ? { name: 'ZuroVAZ' } : { name, params }));
  }, [dispatch, displayState]);

  if (displayState === 'hidden' || hasTab) return null;
  const raised = TAB_BAR + (device.os === 'android' ? 12 + bottom : bottom) + 4;
  return (
    <ZuroVazModal
      idleHeight={IDLE}
      idleWidth={Const.fullScreenWidth - 16}
      idleStyle={{ position: 'absolute', left: 8, bottom: raised, borderRadius: 12 }}
    />
  );
}
