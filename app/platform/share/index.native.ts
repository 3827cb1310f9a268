import { Share } from 'react-native';
import type { ShareFacility } from './types';

export const share: ShareFacility = {
  async text({ message, title, chooser = title, exclude }) {
    const options = { dialogTitle: chooser, subject: title, excludedActivityTypes: exclude };
    const result = await Share.share({ message, title }, options);
    return { shared: result.action === Share.sharedAction, app: result.activityType ?? undefined };
  },
};
