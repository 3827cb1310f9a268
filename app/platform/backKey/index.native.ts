import { BackHandler } from 'react-native';
import type { OnBackKey } from './types';

export const onBackKey: OnBackKey = (listener) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};
