import { useEffect } from 'react';
import { letMouseDrag } from '@/platform/mouseDrag';
import GlobalIndicatorComponent from '@/shared/components/loading/GlobalIndicatorComponent';
import DialogHosts from '@/shared/components/dialog/DialogHosts';
import { ScaleToastRef } from '@/shared/components/dialog/overlayRefs';
import ScaleToast from '@/shared/components/dialog/ScaleToast';
import Boundary from '@/shared/components/layout/Boundary';
import WebViewGlobalOverlayComponent from '@/shared/components/miniApps/WebViewGlobalOverlayComponent';
import { GlobalPopupRef } from '@/shared/components/popup/GlobalPopupRef';
import PopupBanner from '@/shared/components/popup/PopupBanner';
import { useNct, useSwitch } from '@/store/app/selectors';
import { useAppSelector } from '@/store/hooks';
import AppListener from './AppListener';
import PakoAIListener from './assistant/PakoAIListener';
import AuthListener from './AuthListener';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import CleverTap from './CleverTap';
import DoveListener from './DoveListener';
import ExpoUpdateListener from './ExpoUpdateListener';
import DeeplinkListener from './links/DeeplinkListener';
import PopupBannerListener from './popups/PopupBannerListener';
import { NotificationStarter } from './push/NotificationStarter';
import WebsocketListener from './socket/WebsocketListener';

/** The player and its library come only where there is music. */
const NctListener = lazyPart(() => import('./music/NctListener'));

letMouseDrag();

/**
 * Every overlay and listener of the whole app, side by side, each behind a boundary of its own. The hosts come first:
 * listeners may need them.
 */
export default function GlobalAccessComponent() {
  const hasMusic = useNct();
  const assistant = [useSwitch('pakoEnable'), useSwitch('newPakoAI')];
  const dialogOpen = useAppSelector((state) => state.modal.forceClose.scaleToast);
  // The question for the permission needs the dialogs.
  useEffect(() => NotificationStarter.start_notification(), []);
  return (
    <>
      {[
        <ScaleToast key="toast" toastRef={ScaleToastRef} />,
        <GlobalIndicatorComponent key="indicator" />,
        <PopupBanner key="popup" popupRef={GlobalPopupRef} forceClose={dialogOpen} />,
        <AppListener key="app" />,
        <AuthListener key="auth" />,
        <DeeplinkListener key="links" />,
        <WebsocketListener key="socket" />,
        <DialogHosts key="dialogs" />,
        <CleverTap key="analytics" />,
        <PopupBannerListener key="popups" />,
        hasMusic && <NctListener key="music" />,
        assistant.every(Boolean) && <PakoAIListener key="assistant" />,
        <DoveListener key="game" />,
        <ExpoUpdateListener key="updates" />,
        <WebViewGlobalOverlayComponent key="cover" />,
      ].map((part) => part && <Boundary key={part.key}>{part}</Boundary>)}
    </>
  );
}
