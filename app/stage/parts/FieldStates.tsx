/*
 * Shows text inputs in their various states: required, read-only, password, calendar, contact,
 * card code, captcha and one-time code. The inputs that can be edited are controlled, so the text
 * lives in state here and each one needs both its value and its change callback. Groups with logic
 * of their own are small components, which keeps their state apart and means that typing in one
 * does not render the rest. The main component holds the remaining values.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/services/Toast';
import CustomTextInput from '../controls/CustomTextInput';
import DoveCaptchaInput from '@/shared/components/fields/DoveCaptchaInput';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import OtpInput from '@/shared/components/fields/OtpInput';
import { useAppTheme } from '@/theme/useAppTheme';
import { isValidPhone } from '@/utils/isValidPhone';

const nothing = () => {};
/**
 * A value meant to be wider than the input. It is passed without a change callback, so the text in
 * state never replaces it.
 */
const LONG = 'Nguyễn Hoàng Khánh Phương Thảo, thôn Đông Thượng, xã Vĩnh Quỳnh';

/**
 * Joins two ways of filling in one number, typing it or choosing a contact, both of which end in
 * the same phone state and therefore go through the same check.
 */
function Contact() {
  const [phone, setPhone] = useState('');
  const [name, setName] = useState('');
  const { colors } = useAppTheme();
  // An empty field does not count as wrong, so no error shows before the first character. After
  // that, any text that isValidPhone turns down sets both the border colour and the message, from
  // this one flag.
  const wrong = phone !== '' && !isValidPhone(phone);
  return (
    <>
      <DoveCustomTextInput
        type="contact"
        title="Bạn muốn nạp tiền vào số"
        placeholder="Nhập số điện thoại"
        isNumber
        value={phone}
        borColor={wrong ? colors.error : undefined}
        message={wrong ? 'Số điện thoại không hợp lệ' : ''}
        onChangeText={setPhone}
        onClear={() => setPhone('')}
        onActionDone={(contact) => {
          // A contact may come without a number or a name. Falling back to '' keeps the input
          // controlled and clears an earlier number, where undefined would not fit the string
          // state.
          setPhone(contact.number ?? '');
          // With no name the state becomes '', and the line below the input disappears.
          setName(contact.name ?? '');
        }}
      />
      {name ? <Text>{`Liên hệ: ${name}`}</Text> : null}
    </>
  );
}

/**
 * Typing and scanning write the same state. The default in the callback covers a result without
 * data, which empties the field.
 */
function CardCode() {
  const [code, setCode] = useState('');
  return (
    <DoveCustomTextInput
      type="QRCode"
      title="Điền thông tin thẻ cào"
      placeholder="Nhập mã thẻ cào"
      value={code}
      onChangeText={setCode}
      onClear={() => setCode('')}
      onActionDone={({ data = '' }) => setCode(data)}
    />
  );
}

function Captcha() {
  // Starts as false, so the text below says the code is not right yet even before anything has
  // been entered. Later values come straight from the captcha input.
  const [right, setRight] = useState(false);
  return (
    <>
      <DoveCaptchaInput
        title="Mã xác nhận"
        placeholder="Nhập mã xác nhận"
        onCaptchaDone={setRight}
        onFailed={() => Toast.show('Chưa tải được mã xác nhận')}
      />
      <Text>{right ? 'Mã đúng rồi' : 'Mã chưa đúng'}</Text>
    </>
  );
}

/** The labelled inputs in their states, the captcha and the boxes for a code. */
export default function FieldStates() {
  const { icons } = useAppTheme();
  const [text, setText] = useState('');
  // Starts with six characters, fewer than the eight that the message asks for. The message is a
  // fixed prop, so it stays whatever is typed.
  const [secret, setSecret] = useState('123456');
  // Shared by two different calendar inputs, so a date picked in either one appears in both.
  const [date, setDate] = useState('');
  // Begins with two of the four digits, to show the boxes partly filled. The second code input
  // gets no value from here and only shows its error text.
  const [code, setCode] = useState('12');
  return (
    <View style={styles.column}>
      <DoveCustomTextInput
        title="Họ và tên"
        require
        placeholder="Nhập họ và tên"
        value={text}
        onChangeText={setText}
        onClear={() => setText('')}
      />
      <DoveCustomTextInput title="Địa chỉ" value={LONG} prefixIcon={icons.icSearch} />
      <DoveCustomTextInput title="Số thuê bao" value="0912 345 678" editable={false} />
      <DoveCustomTextInput
        title="Mật khẩu"
        type="password"
        value={secret}
        message="Mật khẩu cần ít nhất 8 ký tự"
        onChangeText={setSecret}
        onClear={() => setSecret('')}
      />
      <DoveCustomTextInput
        title="Ngày sinh"
        placeholder="DD/MM/YYYY"
        value={date}
        editable
        hiddenClear
        useCalendar
        suffixIcon={icons.icCalendar}
        onSuffixIconPress={nothing}
        onSelectedDate={setDate}
      />
      <DoveCustomTextInput title="Số liên lạc" prefixText="+84 " isNumber value="912345678" />
      <Contact />
      <CardCode />
      <Captcha />
      <CustomTextInput
        title="Từ ngày"
        placeholder="Chọn ngày"
        value={date}
        useCalendar
        suffixIcon={icons.icCalendar}
        onSuffixIconPress={nothing}
        onSelectedDate={setDate}
      />
      <CustomTextInput type="contact" title="Người nhận" message="Chưa có người nhận" />
      <OtpInput pinCount={4} code={code} onCodeChange={setCode} />
      <OtpInput errorMessage="Mã OTP không chính xác" />
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 16 } });
