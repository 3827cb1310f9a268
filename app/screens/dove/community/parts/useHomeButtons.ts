import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useCommunityNotifcation, useCommunityRules } from '@/store/community/selectors';
import type { RoundButton } from './RoundButtons';

/** What every home of the contest has at its edge: the inbox and the rules. */
export function useHomeButtons(): RoundButton[] {
  const unread = useCommunityNotifcation();
  const rules = useCommunityRules();
  return [
    {
      icon: 'icVIZ2025icNotification',
      label: 'Thông báo',
      count: unread,
      onPress: () => NavigatorUtil.navigate('CommunityNotificationListScreen'),
    },
    {
      icon: 'icVIZ2025icRules',
      label: 'Thể lệ',
      onPress: () => rules?.deepLink && NavigatorUtil.gotoDeepLink(rules.deepLink),
    },
  ];
}
