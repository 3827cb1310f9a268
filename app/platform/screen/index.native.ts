import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import * as ScreenOrientation from 'expo-screen-orientation';
import * as SplashScreen from 'expo-splash-screen';
import type { ScreenFacility } from './types';

const quietly = (work: Promise<unknown>) => void work.catch(() => {});
const TAG = 'app';

export const screen: ScreenFacility = {
  keepAwake() {
    quietly(activateKeepAwakeAsync(TAG));
    return () => quietly(deactivateKeepAwake(TAG));
  },
  lock(orientation) {
    const { PORTRAIT_UP, LANDSCAPE } = ScreenOrientation.OrientationLock;
    quietly(ScreenOrientation.lockAsync(orientation === 'portrait' ? PORTRAIT_UP : LANDSCAPE));
  },
  unlock: () => quietly(ScreenOrientation.unlockAsync()),
  hideSplash: () => quietly(SplashScreen.hideAsync()),
  uncover() {},
};

quietly(SplashScreen.preventAutoHideAsync());
