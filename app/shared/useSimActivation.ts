import { appBridge } from '@/services/appBridge';
import { useSwitch } from '@/store/app/selectors';

const open = () => appBridge.NavigatorUtil?.navigate('DoveActivationVerifySimScreen');

/** The way to activate a SIM; null until the configuration offers it. */
export const useSimActivation = (): (() => void) | null => (useSwitch('activateSIMOff') ? null : open);
