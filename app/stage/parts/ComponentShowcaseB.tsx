import { useState } from 'react';
import { Button, StyleSheet, Text, View } from 'react-native';
import { Const } from '@/constants/Const';
import { settings } from '@/constants/settings';
import { usePickGif } from '@/hooks/usePickGif';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { device } from '@/platform/device';
import { socialSignIn } from '@/platform/socialSignIn';
import CashPicker from '@/shared/components/buttons/CashPicker';
import SocialAuthButton from '../controls/SocialAuthButton';
import BalanceCard from '@/shared/components/cards/BalanceCard';
import CardView from '@/shared/components/cards/CardView';
import CheckoutComponent from '@/shared/components/cards/CheckoutComponent';
import * as classic from '@/shared/components/dialog/classicDialogs';
import { dialogPicture } from '@/shared/components/dialog/dialogs';
import PatternBackgroundContainer from '../controls/PatternBackgroundContainer';
import TabBar from '@/shared/components/lists/TabBar';
import FeeDetailRow from '@/shared/components/rows/FeeDetailRow';
import FeeRow from '@/shared/components/rows/FeeRow';
import PaymentMethodRow from '@/shared/components/rows/PaymentMethodRow';
import TextSpaceRow from '../controls/TextSpaceRow';
import ToggleRow from '../controls/ToggleRow';
import { useAppTheme } from '@/theme/useAppTheme';

const nothing = () => {};
const CODE = '202612';

const showOtp = (colors: { primary: string; error: string }) =>
  setTimeout(() =>
    classic.showOTPDialog({
      title: 'This is a dialog title',
      closeTitle: 'Quay lại',
      message: `And this is dialog message\n${CODE}`,
      timeout: 10,
      confirmTitle: 'Confirm',
      primaryColor: colors.primary,
      errorColor: colors.error,
      countdownText: 'This OTP will expire in {{timeout}}s',
      resendText: 'Did not receive?',
      resendTitle: 'Resend',
      onConfirm: async (code: string) => (code === CODE ? {} : { error: 'Wrong otp' }),
    } as never),
  );

/** As the demo has them: by title, without the code that the checkout reads. */
const SIM_PACKAGES: { title: string; price: number }[] = [
  { title: 'VK60', price: 600000 },
  { title: 'VK50', price: 500000 },
];
const card = { title: 'Tiêu đề/Tên dịch vụ', description: '50.000đ', selectTitle: 'Đăng ký' };
const providers = [
  ['google', 'GOOGLE'],
  ['facebook', 'FACEBOOK'],
  ['apple', 'APPLE'],
] as const;
const sign = (work: Promise<unknown>) => void work.then(console.log, console.log);

function Dialogs() {
  const { colors, icons } = useAppTheme();
  return (
    <>
      <Button
        title="Show confirm dialog"
        onPress={() =>
          classic.showNotificationDialog({
            title: t('title_payment_success'),
            message: dialogPicture(icons.icPaymentSuccessMascot, t('message_payment_success')),
            confirmText: t('Back to home'),
          })
        }
      />
      <Button
        title="Show notification dialog"
        onPress={() =>
          classic.showNotificationDialog({
            title: 'This is a dialog title',
            message: 'And this is dialog message',
            confirmText: 'Agree',
          })
        }
      />
      <Button title="Show otp dialog" onPress={() => showOtp(colors)} />
    </>
  );
}

function Tabs() {
  const { colors } = useAppTheme();
  return (
    <TabBar
      initialIndex={1}
      style={styles.tabs}
      sceneContainerStyle={styles.scene}
      activeColor={colors.primaryText}
      inactiveColor={colors.primaryText}
      routes={[
        {
          key: 'dialog',
          title: 'Dialog',
          render: (
            <View style={styles.centred}>
              <Text>First page</Text>
              <Button title="Click me" onPress={nothing} />
            </View>
          ),
        },
        { key: 'second', title: 'Second', render: <Text>Second page</Text> },
        { key: 'third', title: 'Third', render: <Text>Third page</Text> },
      ]}
    />
  );
}

function Rows() {
  const { icons } = useAppTheme();
  const [on, setOn] = useState(false);
  return (
    <>
      <Text>Fee detail row</Text>
      <FeeDetailRow
        leftIcon={icons.icFaceId}
        leftTitle="Tên gói cước"
        leftSubtitle="23:23:30"
        rightTitle="XX.000d"
        rightSubtitle="0,0MB"
        onPress={nothing}
      />
      <Text>TextSpaceRow</Text>
      <TextSpaceRow leftText="Số tiền nạp" rightText="50.000d" />
      <TextSpaceRow leftText="Hỗ trợ" rightIcon={icons.icEye} style={styles.edge} />
      <TextSpaceRow
        leftText="Mã giới thiệu"
        rightText="VK2026123"
        rightIcon={icons.icQrCode}
        style={[styles.edge, styles.round]}
        onPress={nothing}
        rightIconPress={nothing}
      />
      <Text>FeeRow</Text>
      <FeeRow leftIcon={icons.icFaceId} title="Cước data" subtitle="100.000d" onPress={nothing} />
      <FeeRow leftIcon={icons.icFaceId} title="Cước data" style={styles.next} onPress={nothing} />
      <FeeRow
        leftIcon={icons.icFaceId}
        title="Cước cuộc gọi"
        subtitle="100.000d"
        locked
        style={styles.next}
        onPress={nothing}
      />
      <Text>CardView</Text>
      {[1, 2].map((full) => (
        <View key={full} style={styles.cards}>
          {Array.from({ length: full }, (_, i) => (
            <CardView
              key={i}
              {...card}
              thumbnail={icons.icHappyMascot}
              style={styles.card}
              onPress={nothing}
            />
          ))}
          <CardView title="Title only" style={styles.card} />
        </View>
      ))}
      <Text>CashPicker</Text>
      <View style={styles.cash}>
        <CashPicker title="10.000d" subtitle="Hoàn 3k" style={styles.share} onPress={nothing} />
        <CashPicker title="100.000d" checked style={styles.share} onPress={nothing} />
        <CashPicker title="100.000d" checked disabled style={styles.share} onPress={nothing} />
      </View>
      <Text>PaymentMethodRow</Text>
      <PaymentMethodRow title="MOMO" checked onPress={nothing} />
      <PaymentMethodRow
        title="VNPAY"
        leftIcon={icons.icCardSim}
        checked
        disabled
        style={styles.row}
        onPress={nothing}
      />
      <Text>ToggleRow</Text>
      <ToggleRow title="Thông báo" leftIcon={icons.icContact} value={on} onPress={() => setOn(!on)} />
    </>
  );
}

function Payment() {
  const [hidden, setHidden] = useState(true);
  const url = `https://${settings.sites.payment}/momo-demo?t=VmVsa29yRGVtb1BheW1lbnQyMDI2`;
  return (
    <>
      <Text>CheckoutComponent</Text>
      <CheckoutComponent sim={{ msisdn: '0912345678', msisdnFee: 50000 }} packages={SIM_PACKAGES} />
      <Button
        title="Go to webview payment"
        onPress={() => NavigatorUtil.gotoPaymentWebview({ paymentMethod: 'MOMO', url })}
      />
      <Button
        title="Go to order result"
        onPress={() => NavigatorUtil.gotoOrderResult({ orderCode: '2026122301' })}
      />
      <Text>BalanceCard</Text>
      <BalanceCard
        title={t('Main balance')}
        amount={10000000}
        hidden={hidden}
        onToggleHidePress={() => setHidden(!hidden)}
      />
      <Text>Response Dialog</Text>
      <Button
        title="Open Response dialog"
        onPress={() => classic.showResponseDialog({ title: 'Test', titleStyle: { color: 'red' } } as never)}
      />
    </>
  );
}

/** The sticker dialog is prepared here, and nothing opens it. */
export default function ComponentShowcaseB() {
  usePickGif();
  return (
    <PatternBackgroundContainer style={styles.page}>
      <Text>Component</Text>
      <Dialogs />
      <Text>Tab bar</Text>
      <Tabs />
      <Rows />
      <Payment />
      <Text>Social Authentication</Text>
      <View style={styles.social}>
        {providers
          .filter(([type]) => type !== 'apple' || device.os === 'ios')
          .map(([type, provider]) => (
            <SocialAuthButton key={type} type={type} onPress={() => sign(socialSignIn.signIn(provider))} />
          ))}
      </View>
      <Button title="Logout Google" onPress={() => sign(socialSignIn.signOut('GOOGLE'))} />
      <Button title="Logout FB" onPress={() => sign(socialSignIn.signOut('FACEBOOK'))} />
      <Button title="Logout Apple" onPress={() => sign(socialSignIn.signOut('APPLE'))} />
    </PatternBackgroundContainer>
  );
}

const edge = { borderWidth: 0.5, borderColor: 'grey' };
const styles = StyleSheet.create({
  page: { marginVertical: Const.space_12 },
  tabs: { height: 300 },
  scene: { borderRadius: 15 },
  centred: { alignItems: 'center' },
  edge,
  round: { borderRadius: 12, marginTop: 8 },
  next: { marginTop: 4 },
  row: { marginTop: 8 },
  cards: { flexDirection: 'row', gap: 8, marginTop: 8 },
  card: { flex: 1, ...edge },
  cash: { flexDirection: 'row', gap: 8, height: 50 },
  share: { flex: 1 },
  social: { flexDirection: 'row', justifyContent: 'space-evenly' },
});
