import { getCrashlytics, setAttributes, setUserId } from '@react-native-firebase/crashlytics';
import type { CrashReports } from './types';

export const crash: CrashReports = {
  setUser(id, attributes) {
    try {
      const reports = getCrashlytics();
      void setUserId(reports, id);
      void setAttributes(reports, attributes);
    } catch (error) {
      // A build without the service's own settings reports nowhere.
      console.warn('[crash]', error);
    }
  },
};
