import { Linking } from 'react-native';
import type { OpenOtherApp } from './types';

/** The phone answers only for the schemes that the build declares. */
export const openOtherApp: OpenOtherApp = async (address) => {
  try {
    if (!(await Linking.canOpenURL(address))) return false;
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
};
