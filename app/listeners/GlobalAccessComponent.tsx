import GlobalIndicatorComponent from '@/shared/components/common/GlobalIndicatorComponent';
import DialogHosts from '@/shared/components/dove/dialog/DialogHosts';
import { ScaleToastRef } from '@/shared/components/dove/dialog/overlayRefs';
import ScaleToast from '@/shared/components/dove/dialog/ScaleToast';
import { useDoveVersion } from '@/store/selectors/app';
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
