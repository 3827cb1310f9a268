import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Toast } from '@/services/Toast';
import ButtonNoBorder from '../controls/ButtonNoBorder';
import CashPicker from '@/shared/components/buttons/CashPicker';
import CircleButton from '../controls/CircleButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import SocialAuthButton from '../controls/SocialAuthButton';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import SearchInput from '../controls/SearchInput';
import Selector from '../controls/Selector';
import DovePaymentMethorRow from '@/shared/components/rows/DovePaymentMethorRow';
import FeeDetailRow from '@/shared/components/rows/FeeDetailRow';
import FeeRow from '@/shared/components/rows/FeeRow';
import PackageRow from '../controls/PackageRow';
import PaymentMethodRow from '@/shared/components/rows/PaymentMethodRow';
import RecentContact from '@/shared/components/rows/RecentContact';
import SimRow from '../controls/SimRow';
import StepLineComponent from '../controls/StepLineComponent';
import TextSpaceRow from '../controls/TextSpaceRow';
import ToggleRow from '../controls/ToggleRow';
import { useAppTheme } from '@/theme/useAppTheme';

const nothing = () => {};
const LONG = 'Số 12, ngõ 68, đường Xuân Thủy, phường Dịch Vọng Hậu, quận Cầu Giấy, Hà Nội';

function Payment() {
  const [method, setMethod] = useState('VNPAY');
  const [agreed, setAgreed] = useState(false);
  const [amount, setAmount] = useState('50.000 đ');
  const { icons, images } = useAppTheme();
  return (
    <>
      <View style={styles.wrap}>
        {['10.000 đ', '50.000 đ', '100.000 đ'].map((title) => (
          <CashPicker
            key={title}
            title={title}
            subtitle="Tặng 5K"
            checked={title === amount}
            onPress={() => setAmount(title)}
          />
        ))}
        <CashPicker title="500.000 đ" subtitle="Hết lượt" disabled />
      </View>
      <PaymentMethodRow
        title="VNPAY QR"
        subtitle="Tiết kiệm 7K phí vận chuyển"
        leftIcon={images.img_bank_5}
        checked={method === 'VNPAY'}
        onPress={() => setMethod('VNPAY')}
      />
      <PaymentMethodRow
        title="Ví MoMo"
        leftIcon={images.img_bank_5}
        checked={method === 'MOMO'}
        onPress={() => setMethod('MOMO')}
      />
      <PaymentMethodRow title="Thanh toán khi nhận SIM" subtitle="Tạm ngưng" disabled />
      <CheckBoxText
        text="Tôi đồng ý với các điều khoản và điều kiện của Velkor, và đã kiểm tra thông tin thanh toán"
        checked={agreed}
        onValueChange={setAgreed}
      />
      <CheckBoxText text="Tất cả mục đích" halfChecked onValueChange={nothing} />
      <CheckBoxText text="Không đổi được" checked disabled />
      <DovePrimaryButton
        accessibilityLabel="Đăng nhập bằng vân tay"
        bgColor="white"
        shadowColor="#99C9F1"
        delta={3}
        height={52}
        borderRadius={12}
        onPress={() => setAgreed(!agreed)}
      >
        <DovePaymentMethorRow
          title="Đăng nhập bằng vân tay"
          iconLeft={icons.icFingerprint}
          switchs
          value={agreed}
          style={styles.inButton}
        />
      </DovePrimaryButton>
      <DovePaymentMethorRow
        title="Thẻ quốc tế"
        subtitle="Visa, Mastercard, JCB"
        textRight="20K"
        right
        checked
        onPress={nothing}
      />
    </>
  );
}

function Classic() {
  const [on, setOn] = useState(true);
  const [query, setQuery] = useState('');
  const { icons } = useAppTheme();
  return (
    <>
      <ToggleRow title="Nhận thông báo khuyến mãi" leftIcon={icons.icBell} value={on} onPress={setOn} />
      <PackageRow
        title="Velkor Vibe"
        efficiency="30 ngày"
        promotion="Tặng 1 tháng"
        data="5GB/Ngày"
        titleFree="Miễn phí"
        price={90000}
        isShowButton
        conColor="#E31D93"
        onClickButton={nothing}
      />
      <SimRow
        phone="0912345678"
        price="50K"
        btnTitle="Lấy số"
        isShowButton
        onClickRow={nothing}
        onClickButton={nothing}
      />
      <StepLineComponent stepNo={1} totalStep={5} />
      <View style={styles.wrap}>
        {['google', 'facebook', 'apple'].map((type) => (
          <SocialAuthButton key={type} type={type} />
        ))}
        <CircleButton icon={icons.icPhone} size={50} backgroundColor="#E1F8FF" text="Gọi" />
      </View>
      <ButtonNoBorder title="Bỏ qua" onPress={nothing} />
      <ButtonNoBorder title="Chưa bấm được" disabled onPress={nothing} />
      <SearchInput
        value={query}
        txtPlaceHolder="Tìm gói cước"
        onChangeText={setQuery}
        onSearch={() => Toast.show(query)}
        onFocus={nothing}
        onClearData={nothing}
      />
      <Selector hint="Chọn thành phố" data={['Hà Nội', 'Đà Nẵng', 'Huế', 'Cần Thơ']} />
    </>
  );
}

/** Rows, and the small controls that stand among them. */
export default function RowStates() {
  const { icons } = useAppTheme();
  return (
    <View style={styles.column}>
      <FeeRow leftIcon={icons.icData} title="Data" subtitle="120.000 đ" onPress={nothing} />
      <FeeRow leftIcon={icons.icPhone} title="Cuộc gọi" subtitle="0 đ" locked hideRightIcon />
      <FeeDetailRow
        leftIcon={icons.icPhone}
        leftTitle="Gọi 0912 345 678 lúc đang chuyển vùng quốc tế"
        leftSubtitle="21/12/2026 09:41"
        rightTitle="1.500 đ"
        rightSubtitle="2 phút"
      />
      <FeeDetailRow leftTitle="Không có gì thêm" rightTitle="0 đ" />
      <TextSpaceRow
        leftText="Mã đơn hàng"
        rightText="VK2612210001"
        rightIcon={icons.icCopy}
        onPress={nothing}
      />
      <TextSpaceRow leftText="Địa chỉ" rightText={LONG} />
      <Payment />
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {['Mẹ', 'Bảo Ngọc', 'Nguyễn Hoàng Khánh Phương Thảo', undefined].map((name) => (
          <RecentContact key={String(name)} name={name} />
        ))}
      </ScrollView>
      <Classic />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  inButton: { width: '100%', paddingHorizontal: 14 },
});
