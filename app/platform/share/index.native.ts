import { Platform, Share } from 'react-native';
import type { ShareFacility } from './types';

export const share: ShareFacility = {
  async text({ message, title, chooser = title, url, exclude }) {
    const options = { dialogTitle: chooser, subject: title, excludedActivityTypes: exclude };
    const content =
      Platform.OS === 'ios' && url
        ? { message, title, url }
        : { message: url ? `${message}\n${url}` : message, title };
    const result = await Share.share(content, options);
    return { shared: result.action === Share.sharedAction, app: result.activityType ?? undefined };
  },
};
