import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { device } from '@/platform/device';
import { screen } from '@/platform/screen';
import { BiometricsUtil } from '@/services/BiometricsUtil';
import { initApp } from '@/store/app/operations';
import { AppActions } from '@/store/app/AppSlice';
import { useAppDispatch } from '@/store/hooks';
import { appLogger } from '@/utils/appLogger';
import { elapsed } from '@/utils/elapsed';

const hideSplash = () => {
  appLogger.info('[AppListener] [SplashScreen] log.info: Hiding now...');
  screen.hideSplash();
  const took = elapsed() - globalThis.APP_START_TIME;
  appLogger.info(`[AppListener] [SplashScreen] log.info: Total time: ${took} ms`);
  appLogger.info(`[AppListener] [SplashScreen] log.info: Total time: ${(took / 1000).toFixed(2)} seconds`);
};

/** What happens once, when the app has started; true from then on. */
export function useStartUp() {
  const dispatch = useAppDispatch();
  const [started, setStarted] = useState(false);

  useEffect(() => {
    appLogger.info('[AppListener] [INIT] Testing log.info - App initialization starting...');
    void dispatch(initApp());
    const states = AppState.addEventListener('change', (state) => {
      dispatch(AppActions.updateAppState(state));
    });
    dispatch(AppActions.updateAppState('active'));
    BiometricsUtil.isBiometricstSensorAvailable().then(
      (type) => dispatch(AppActions.setBiometryType(type ?? '')),
      () => {},
    );
    const splash = setTimeout(hideSplash, device.os === 'android' ? 500 : 300);
    setStarted(true);
    return () => {
      states.remove();
      clearTimeout(splash);
    };
  }, [dispatch]);

  return started;
}
