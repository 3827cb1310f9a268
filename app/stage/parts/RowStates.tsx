/*
 * Shows rows for fees, payment methods, packages, SIMs and contacts, with the small controls that
 * go with them, in states such as locked, disabled, half checked and overlong. Nearly everything
 * is fixed sample data with handlers that do nothing. The exception is the payment group, where a
 * single flag links a checkbox, a button and the switch inside that button. The main component
 * only stacks the groups and the single rows in a column with even gaps.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import ButtonNoBorder from '../controls/ButtonNoBorder';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import DovePaymentMethorRow from '@/shared/components/rows/DovePaymentMethorRow';
import FeeDetailRow from '@/shared/components/rows/FeeDetailRow';
import FeeRow from '@/shared/components/rows/FeeRow';
import PackageRow from '../controls/PackageRow';
import PaymentMethodRow from '@/shared/components/rows/PaymentMethodRow';
import RecentContact from '@/shared/components/rows/RecentContact';
import SimRow from '../controls/SimRow';
import TextSpaceRow from '../controls/TextSpaceRow';
import { useAppTheme } from '@/theme/useAppTheme';

const nothing = () => {};
/**
 * Long enough to need more than one line on a phone, to show how the row divides its width between
 * a short label and a long value.
 */
const LONG = 'Số 12, ngõ 68, đường Xuân Thủy, phường Dịch Vọng Hậu, quận Cầu Giấy, Hà Nội';

function Payment() {
  // One flag read in two places: the checkbox with the terms and the switch inside the fingerprint
  // button. Ticking the box moves the switch, and pressing the button changes the box. The row
  // inside the button has no handler of its own, so the change comes from the button around it.
  // The other two checkboxes have fixed values and do not follow this flag.
  const [agreed, setAgreed] = useState(false);
  // The images supply the bank logo and the icons the fingerprint. The second payment row gets no
  // icon at all, which shows its layout without one.
  const { icons, images } = useAppTheme();
  return (
    <>
      <PaymentMethodRow
        title="VNPAY QR"
        subtitle="Tiết kiệm 7K phí vận chuyển"
        leftIcon={images.img_bank_5}
        onPress={nothing}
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

/**
 * Holds no state: the package row and the SIM row both show their button, and the last button is
 * disabled, so its handler is there only to fill the prop.
 */
function Classic() {
  return (
    <>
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
      <ButtonNoBorder title="Chưa bấm được" disabled onPress={nothing} />
    </>
  );
}

/** States of rows, and of the small controls among them, that the showcase pages leave out. */
export default function RowStates() {
  // The contact list further down ends with an undefined name, to show the row for a contact
  // without one. String(name) turns it into the key 'undefined', so each entry still has a key of
  // its own as long as no name occurs twice.
  const { icons } = useAppTheme();
  return (
    <View style={styles.column}>
      <FeeRow leftIcon={icons.icPhone} title="Cuộc gọi" subtitle="0 đ" locked hideRightIcon />
      <FeeDetailRow
        leftIcon={icons.icPhone}
        leftTitle="Gọi 0912 345 678 lúc đang chuyển vùng quốc tế"
        leftSubtitle="21/12/2026 09:41"
        rightTitle="1.500 đ"
        rightSubtitle="2 phút"
      />
      <FeeDetailRow leftTitle="Không có gì thêm" rightTitle="0 đ" />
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

/**
 * inButton stretches the row across the whole button, so that its icon and switch sit near the two
 * edges with 14 of padding, instead of shrinking to the content.
 */
const styles = StyleSheet.create({
  column: { gap: 16 },
  inButton: { width: '100%', paddingHorizontal: 14 },
});
