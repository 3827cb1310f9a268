import { getCrashlytics, setUserId } from '@react-native-firebase/crashlytics';
import type { CrashReports } from './types';

export const crash: CrashReports = {
  setUser(id) {
    try {
      void setUserId(getCrashlytics(), id);
    } catch (error) {
      // A build without the service's own settings reports nowhere.
      console.warn('[crash]', error);
    }
  },
};
