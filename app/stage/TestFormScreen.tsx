import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/services/Toast';
import CashPicker from '@/shared/components/buttons/CashPicker';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import FormPage from '@/shared/components/layout/FormPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import PaymentMethodRow from '@/shared/components/rows/PaymentMethodRow';
import RecentContact from '@/shared/components/rows/RecentContact';
import { useAppTheme } from '@/theme/useAppTheme';
import { plate } from '@/theme/plate';
import { isValidPhone } from '@/utils/isValidPhone';
import ContactField from './parts/ContactField';

const AMOUNTS = ['10.000 đ', '20.000 đ', '50.000 đ', '100.000 đ', '200.000 đ', '500.000 đ'];
const METHODS = ['VNPAY QR', 'Ví MoMo', 'Thẻ ATM nội địa'];

/** An everyday screen made of nothing but shared controls: how such a screen is put together. */
export default function TestFormScreen() {
  const { colors, images } = useAppTheme();
  const [phone, setPhone] = useState('0912345678');
  const [amount, setAmount] = useState(AMOUNTS[2]);
  const [method, setMethod] = useState(METHODS[0]);
  const [agreed, setAgreed] = useState(false);
  const wrong = !isValidPhone(phone);
  return (
    <FormPage
      title="Nạp tiền"
      contentStyle={styles.content}
      foot={
        <>
          <CheckBoxText
            text="Tôi đồng ý với các điều khoản và điều kiện"
            checked={agreed}
            onValueChange={setAgreed}
          />
          <DovePrimaryButton
            title={`Thanh toán ${amount}`}
            delta={4}
            disabled={!agreed || wrong}
            onPress={() => Toast.show('Đây chỉ là màn hình mẫu')}
          />
        </>
      }
    >
      <ContactField
        phone={phone}
        wrong={wrong}
        onChange={setPhone}
        onActionDone={({ number = '' }) => setPhone(number)}
      />
      <SectionTitle>Gần đây</SectionTitle>
      <View style={styles.row}>
        {['Mẹ', 'Bảo Ngọc', 'Tuấn Kiệt'].map((name) => (
          <RecentContact key={name} name={name} />
        ))}
      </View>
      <SectionTitle>Bạn muốn nạp bao nhiêu tiền</SectionTitle>
      <View style={styles.grid}>
        {AMOUNTS.map((one) => (
          <CashPicker
            key={one}
            title={one}
            subtitle="Tặng 5K"
            checked={one === amount}
            style={[plate(colors, { chosen: one === amount }), styles.amount]}
            onPress={() => setAmount(one)}
          />
        ))}
      </View>
      <SectionTitle>Bạn muốn thanh toán qua</SectionTitle>
      <View style={styles.methods}>
        {METHODS.map((one) => (
          <PaymentMethodRow
            key={one}
            title={one}
            leftIcon={images.img_bank_5}
            checked={one === method}
            onPress={() => setMethod(one)}
          />
        ))}
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20 },
  row: { flexDirection: 'row' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  amount: { flexGrow: 1, flexBasis: '28%', minHeight: 60, paddingHorizontal: 2 },
  methods: { gap: 12 },
});
