import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { additionalPackageList, packageList } from '@/constants/catalogues/packageList';
import { Toast } from '@/services/Toast';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';
import BalanceCard from '@/shared/components/cards/BalanceCard';
import CardView from '@/shared/components/cards/CardView';
import CheckoutComponent from '@/shared/components/cards/CheckoutComponent';
import DoveCardAccount from '../controls/DoveCardAccount';
import DoveCardMyVoucher from '../controls/DoveCardMyVoucher';
import DoveCardTopUpForZorbit from '../controls/DoveCardTopUpForZorbit';
import DoveGradientPackagePicker from '@/shared/components/cards/DoveGradientPackagePicker';
import DoveNewPackagePicker from '@/shared/components/cards/DoveNewPackagePicker';
import DovePackagePicker from '@/shared/components/cards/DovePackagePicker';
import CountdownBanner from '../controls/CountdownBanner';
import CustomAlert, { CustomAlertUtils } from '../controls/CustomAlert';
import ConfirmDialog from '../controls/ConfirmDialog';
import GlobalPickerActionSheet from '../controls/GlobalPickerActionSheet';
import {
  GlobalConfirmDialogRef,
  GlobalCountdownBannerRef,
  GlobalPickerActionSheetRef,
} from '@/shared/components/dialog/overlayRefs';
import ZodiacPicker, { type ZodiacSign } from '@/shared/components/dialog/ZodiacPicker';
import BackgroundGradientLayout from '../controls/BackgroundGradientLayout';
import HeaderHome from '../controls/HeaderHome';
import DoveLoadingBar from '../controls/DoveLoadingBar';
import DoveShimmering from '../controls/DoveShimmering';
import DoveSeasonSignboard from '../controls/DoveSeasonSignboard';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { useHomeGallery } from '@/store/app/selectors';
import { useAppTheme } from '@/theme/useAppTheme';

const nothing = () => {};
const vibe = packageList[0][1] as PackageRecord;
const topping = additionalPackageList[0][0] as PackageRecord;
const look = { colors: ['#7B5AF0', '#4638C9'], textColor: '#FFFFFF', btnBg: 'rgba(255, 255, 255, 0.2)' };

function Balances() {
  const [hidden, setHidden] = useState(false);
  const toggle = () => setHidden(!hidden);
  const { colors } = useAppTheme();
  return (
    <>
      <DoveCardAccount
        title="Tài khoản gốc"
        textDate="31/12/2026"
        balance={245000}
        hiddenBalance={hidden}
        showHideBalanceToggle
        tintColor={colors.primaryDarkBg}
        onToggleHidden={toggle}
      />
      <BalanceCard
        title="Tài khoản chính"
        amount={245000}
        hidden={hidden}
        subtitle="Tài khoản khuyến mãi"
        subAmount="12000"
        shadow
        onToggleHidePress={toggle}
        onPress={nothing}
      />
    </>
  );
}

function Overlays() {
  const [zodiac, setZodiac] = useState(false);
  const [sign, setSign] = useState<ZodiacSign>();
  const [status, setStatus] = useState('');
  const picture = useHomeGallery()?.[0]?.image;
  const confirm = GlobalConfirmDialogRef;
  const openers: [string, () => void][] = [
    ['Hoàng đạo', () => setZodiac(true)],
    ['Alert', () => CustomAlertUtils.showAlert('Thông báo', 'Bạn đã đăng xuất')],
    [
      'Banner',
      () =>
        GlobalCountdownBannerRef.current?.show({
          banner: { image: picture, countdown: 3 },
          onDismiss: () => Toast.show('Đã đóng banner'),
        }),
    ],
    [
      'Hỏi kiểu cũ',
      () =>
        confirm.current?.show({
          title: 'Huỷ gói VK90?',
          message: 'Dung lượng còn lại không được bảo lưu.',
          options: [{ title: 'Huỷ gói' }, { title: 'Để sau', type: 'cancel' }],
        }),
    ],
    [
      'Chọn kiểu cũ',
      () =>
        GlobalPickerActionSheetRef.current?.show({
          headerTitle: 'Chọn ngành nghề',
          data: ['Kỹ sư phần mềm', 'Kỹ sư xây dựng'].map((title, id) => ({ id, title })),
          onSelectItem: ({ title = '' }) => Toast.show(title),
        }),
    ],
    ['Chạy', () => setStatus('start')],
    ['Dừng', () => setStatus('pause')],
    ['Lại từ đầu', () => setStatus('restart')],
  ];
  return (
    <>
      <View style={styles.wrap}>
        {openers.map(([title, open]) => (
          <ButtonFullBgr key={title} title={title} width={110} height={36} onPress={open} />
        ))}
      </View>
      <DoveLoadingBar status={status} duration={5000} fillColor="#E31D93" onLoadDone={() => setStatus('')} />
      <ZodiacPicker
        visible={zodiac}
        title="Bạn thuộc cung nào?"
        chosenZodiac={sign}
        onSelectZodiac={setSign}
        onPressOutside={() => setZodiac(false)}
        onRequestClose={() => setZodiac(false)}
      />
      <CustomAlert forceClose={false} />
      <CountdownBanner bannerRef={GlobalCountdownBannerRef} forceClose={false} />
      <ConfirmDialog dialogRef={confirm} />
      <GlobalPickerActionSheet pickerRef={GlobalPickerActionSheetRef} />
    </>
  );
}

/** States of cards, and the sheets and grounds, that the showcase pages leave out. */
export default function CardStates() {
  const { icons, images } = useAppTheme();
  return (
    <View style={styles.column}>
      <Balances />
      <CheckoutComponent
        showESim
        onESimCheck={nothing}
        sim={{ msisdn: '0792828205', msisdnFee: '50000', roamingFee: 25000, is_eSim: true }}
        packages={[vibe as { code: string }]}
      />
      <View style={styles.row}>
        <DovePackagePicker package={{ ...vibe, point: 100, assets: look }} onPress={nothing} />
        <DovePackagePicker package={topping} onPress={nothing} />
      </View>
      <DoveGradientPackagePicker package={{ ...vibe, point: 100 }} onPress={nothing} />
      <DoveNewPackagePicker package={{ ...vibe, point: 100 }} action="radio" onPress={nothing} />
      <DoveNewPackagePicker package={{ ...vibe, point: 100 }} action="radio" selected onPress={nothing} />
      <DoveNewPackagePicker package={{ ...vibe, qozStarConfig: { star: 1 } }} onPress={nothing} />
      <CardView
        title="Velkor Max"
        description="7GB mỗi ngày, miễn phí gọi nội mạng dưới 10 phút"
        price="120K"
        efficiency={30}
        selectTitle="Đăng ký"
        thumbnail={icons.icPackage}
        onPress={nothing}
      />
      <DoveCardTopUpForZorbit
        zorbitEarn="5K"
        topUpAmount="100K"
        gradient={['#F664CD', '#E31D93']}
        btnBg="rgba(255, 255, 255, 0.25)"
        styleContent={styles.light}
        onPress={nothing}
      />
      <DoveCardMyVoucher
        image={images.img_bank_5}
        title="Giảm 20K bánh mì"
        subTitle="Cho đơn từ 60K"
        dueDate="31/12/2026"
        zorbit={120}
        style={styles.voucher}
        onPress={nothing}
      />
      <View style={styles.board}>
        <DoveSeasonSignboard />
      </View>
      <DoveShimmering style={styles.shimmer}>
        <View style={styles.shimmerGround} />
      </DoveShimmering>
      <BackgroundGradientLayout>
        <HeaderHome />
      </BackgroundGradientLayout>
      <Overlays />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  voucher: { width: '48%' },
  light: { color: 'white' },
  board: { height: 140, borderRadius: 12, backgroundColor: '#4A86E4' },
  shimmer: { overflow: 'hidden', borderRadius: 12 },
  shimmerGround: { height: 44, backgroundColor: '#E1F8FF' },
});
