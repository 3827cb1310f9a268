import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useCommunityConfig, useCommunityNotifcation, useCommunityRules } from '@/store/community/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import ContestGround from '@/screens/dove/community/parts/ContestGround';
import HomeGround from '@/screens/dove/community/parts/HomeGround';
import { inviteToVelkor } from '@/screens/dove/community/parts/inviteToVelkor';
import RoundButtons from '@/screens/dove/community/parts/RoundButtons';
import { useShortRefresh } from '@/screens/dove/community/parts/useShortRefresh';

const BELOW_TITLE = 160;

/** What both homes have in common: the mountain, the title, and the places at the right edge. */
export default function EarlierHome({ onRefresh, children }: { onRefresh: () => void; children: ReactNode }) {
  const { images, colors } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { img_bts2024_home_bg: address, bts2024_home_header_color: color } = useCommunityConfig();
  const rules = useCommunityRules();
  const unread = useCommunityNotifcation();
  const refresh = useShortRefresh(onRefresh);
  const packaged = images.img_bts2024_home_bg;
  return (
    <ContestGround>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<PullToRefresh {...refresh} color={colors.primary} />}
      >
        <HomeGround address={address} packaged={packaged} otherwise={packaged} />
        <DoveHeader
          headerText="Đồng bọn"
          headerTextColor={typeof color === 'string' && color ? color : undefined}
          backgroundColor="transparent"
          isHideLeftIcon
        />
        <RoundButtons
          square
          top={top + 60}
          buttons={[
            {
              icon: 'icDoveNotification',
              label: 'Thông báo',
              count: unread,
              onPress: () => NavigatorUtil.navigate('CommunityNotificationListScreen'),
            },
            {
              icon: 'icDoveList',
              label: 'Thể lệ',
              onPress: () => rules?.deepLink && NavigatorUtil.gotoDeepLink(rules.deepLink),
            },
            { icon: 'icDoveShare', label: 'Chia sẻ', onPress: inviteToVelkor },
          ]}
        />
        <View style={{ height: BELOW_TITLE }} />
        {children}
        <View style={{ height: bottom + 40 }} />
      </ScrollView>
    </ContestGround>
  );
}
