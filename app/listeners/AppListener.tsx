import { useForcedPresentation } from './useForcedPresentation';
import { useForegroundRefresh } from './useForegroundRefresh';
import { useLanguage } from './useLanguage';
import { usePushTokens } from './usePushTokens';
import { useStartUp } from './useStartUp';

/** Keeps configuration, language, push tokens and presentation in step while the app runs. */
export default function AppListener() {
  const started = useStartUp();
  useForegroundRefresh(started);
  usePushTokens(started);
  useLanguage();
  useForcedPresentation(started);
  return null;
}
