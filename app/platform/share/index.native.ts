import { Share } from 'react-native';
import type { ShareFacility } from './types';

export const share: ShareFacility = {
  async text({ message, title }) {
    const result = await Share.share({ message, title }, { dialogTitle: title, subject: title });
    return { shared: result.action === Share.sharedAction, app: result.activityType ?? undefined };
  },
};
