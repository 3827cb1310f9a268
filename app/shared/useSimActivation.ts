import { appBridge } from '@/services/appBridge';
import { withDialogs } from '@/services/withDialogs';
import { fetchConfig } from '@/store/app/operations';
import { readSwitch } from '@/store/app/readConfig';
import { useSwitch } from '@/store/app/selectors';
import { useHeard } from '@/store/known/useKnown';
import { whenKnown } from '@/store/known/whenKnown';

async function open() {
  if (!(await whenKnown(fetchConfig))) return;
  if (readSwitch('activateSIMOff')) withDialogs(({ dialogs }) => dialogs.showDoveFeatureUnavailableDialog());
  else appBridge.NavigatorUtil?.navigate('DoveActivationVerifySimScreen');
}

/** The way to activate a SIM; null once the server has said that there is none. */
export function useSimActivation(): (() => void) | null {
  const isOff = useSwitch('activateSIMOff');
  const isKnown = useHeard('app/getConfig').here;
  return isKnown && isOff ? null : () => void open();
}
