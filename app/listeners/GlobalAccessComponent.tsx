import { letMouseDrag } from '@/platform/mouseDrag';
import GlobalIndicatorComponent from '@/shared/components/loading/GlobalIndicatorComponent';
import DialogHosts from '@/shared/components/dialog/DialogHosts';
import { ScaleToastRef } from '@/shared/components/dialog/overlayRefs';
import ScaleToast from '@/shared/components/dialog/ScaleToast';
import Boundary from '@/shared/components/layout/Boundary';
import { useDoveVersion } from '@/store/app/selectors';
import AppListener from './AppListener';
import AuthListener from './AuthListener';
import CleverTap from './CleverTap';
import DoveListener from './DoveListener';

letMouseDrag();

/**
 * Every overlay and listener of the whole app, side by side, each behind a boundary of its own. The hosts come first:
 * listeners may need them.
 */
export default function GlobalAccessComponent() {
  const gamified = useDoveVersion();
  return (
    <>
      {[
        <ScaleToast key="toast" toastRef={ScaleToastRef} />,
        <GlobalIndicatorComponent key="indicator" />,
        <AppListener key="app" />,
        <AuthListener key="auth" />,
        <DialogHosts key="dialogs" />,
        <CleverTap key="analytics" />,
        gamified && <DoveListener key="game" />,
      ].map((part) => part && <Boundary key={part.key}>{part}</Boundary>)}
    </>
  );
}
