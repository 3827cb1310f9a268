import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Const } from '@/constants/Const';
import { useRequest } from '@/hooks/useRequest';
import type { ScreenProps } from '@/navigation/params';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import GiftTabs from '@/shared/vouchers/GiftTabs';
import { useAppTheme } from '@/theme/useAppTheme';
import { TABS } from './parts/myVoucherRules';
import { useMyVouchers } from './parts/useMyVouchers';
import VoucherPage from './parts/VoucherPage';

/** Everything that the user has exchanged or won: gifts of the contest, data vouchers and those of partners. */
export default function DoveMyGiftsScreen({
  route,
}: ScreenProps<'DoveMyGiftsScreen' | 'CommunityMyGiftsScreen'>) {
  const { images } = useAppTheme();
  const loads = useMyVouchers();
  const [open, setOpen] = useState(0);
  useRequest(route.params, () => {
    const tab = Number(route.params?.tab);
    if (TABS[tab]) setOpen(tab);
  });
  return (
    <DoveBackground>
      <Image source={images.img_viz2025_voucher_bgr} resizeMode="cover" style={styles.art} />
      <DoveHeader headerText="Voucher của tôi" backgroundColor="transparent" />
      <DaySheet>
        <GiftTabs
          initialIndex={open}
          onTabChange={setOpen}
          style={styles.tabs}
          routes={TABS.map(([key, title]) => ({
            key,
            title,
            render: <VoucherPage tab={key} loads={loads} />,
          }))}
        />
      </DaySheet>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  art: { position: 'absolute', top: 0, width: Const.fullScreenWidth, height: 180 },
  tabs: { flex: 1, height: 'auto', marginTop: 4 },
});
