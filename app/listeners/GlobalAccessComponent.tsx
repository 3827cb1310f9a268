import GlobalIndicatorComponent from '@/shared/components/loading/GlobalIndicatorComponent';
import DialogHosts from '@/shared/components/dialog/DialogHosts';
import { ScaleToastRef } from '@/shared/components/dialog/overlayRefs';
import ScaleToast from '@/shared/components/dialog/ScaleToast';
import { useDoveVersion } from '@/store/app/selectors';
import AppListener from './AppListener';
import AuthListener from './AuthListener';
import CleverTap from './CleverTap';
import DoveListener from './DoveListener';

/** Every overlay and listener of the whole app, side by side. The hosts come first: listeners may need them. */
export default function GlobalAccessComponent() {
  const gamified = useDoveVersion();
  return (
    <>
      <ScaleToast toastRef={ScaleToastRef} />
      <GlobalIndicatorComponent />
      <AppListener />
      <AuthListener />
      <DialogHosts />
      <CleverTap />
      {gamified && <DoveListener />}
    </>
  );
}
