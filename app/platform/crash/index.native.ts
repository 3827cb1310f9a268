import { getCrashlytics, setAttributes, setUserId } from '@react-native-firebase/crashlytics';
import type { CrashReports } from './types';

export const crash: CrashReports = {
  setUser(id, attributes) {
    const reports = getCrashlytics();
    void setUserId(reports, id);
    void setAttributes(reports, attributes);
  },
};
