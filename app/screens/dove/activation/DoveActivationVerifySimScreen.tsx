import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const, IS_SHORT } from '@/constants/Const';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useUnderWay } from '@/navigation/underWay';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { mayUse } from '@/services/pickPhoto';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import OtpInput, { type OtpInputRef } from '@/shared/components/fields/OtpInput';
import FormPage from '@/shared/components/layout/FormPage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { useActicationSerialSim, useActivationPhone } from '@/store/activation/selectors';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { buildEvent } from '@/utils/buildEvent';
import { isValidPhone } from '@/utils/isValidPhone';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { serverNow } from '@/utils/serverTime';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';
import { bareNumber } from '@/utils/samePhone';
import ActivationSteps from './parts/ActivationSteps';
import DoveQRCodeScannerModal from './parts/DoveQRCodeScannerModal';
import DoveSerialScannerModal from './parts/DoveSerialScannerModal';
import { lastFour, readSimCode } from './parts/simCodes';
import { usePriorNumber } from './parts/usePriorNumber';
import { useSimCheck } from './parts/useSimCheck';

const SERIAL = 4;
const STEP = 'kichhoatsim_step2';

/** The first step of activating a SIM: which one it is, scanned from its card or typed. */
export default function DoveActivationVerifySimScreen({
  route,
}: ScreenProps<'DoveActivationVerifySimScreen'>) {
  const dispatch = useAppDispatch();
  const { icons, images } = useAppTheme();
  const phone = useActivationPhone();
  const serial = useActicationSerialSim();
  useUnderWay(Boolean(phone || serial));
  const later = useLaterMove();
  const [isManual, setManual] = useState(false);
  const [isScanned, setScanned] = useState(false);
  const [scanner, setScanner] = useState<'qr' | 'serial' | null>(null);
  const scroll = useRef<ScrollView>(null);
  const boxes = useRef<OtpInputRef>(null);

  const { prove, sheet } = usePriorNumber({
    which: 'số thuê bao Corvanet của bạn',
    strict: true,
    onProved: (number) => {
      if (number)
        recordCTEvent('SIM_Activated', {
          sim_number: `84${trimPhoneNumber(number)}`,
          package_name: '',
          activated_date: new Date(serverNow()),
          user_id: GlobalSettings.UserId,
        });
      later(() => NavigatorUtil.navigate('DoveActivationVideoCallScreen'));
    },
  });
  const { check, isChecking } = useSimCheck(prove);

  const fill = (nextPhone: string, nextSerial: string) => {
    dispatch(ActivationSubscriberActions.setPhone(nextPhone));
    dispatch(ActivationSubscriberActions.setSerialSim(nextSerial));
  };
  const isOpen = useRef(false);
  // A link may come while the screen is open already, with another SIM. A mere reminder changes nothing.
  const begin = useEffectEvent(() => {
    const { phone: given, serial: whole } = route.params ?? {};
    const isNamed = isValidPhone(given) && whole && whole !== 'null';
    if (isOpen.current && !isNamed) return;
    isOpen.current = true;
    dispatch(ActivationSubscriberActions.setSubscriberInfo(null));
    fill('', '');
    if (!isNamed) return;
    fill(String(given), lastFour(whole));
    setScanned(true);
    setManual(false);
    void buildEvent(STEP);
    void check(String(given), String(whole));
  });
  useEffect(() => begin(), [route.params]);

  const isComplete = isValidPhone(phone) && serial.length === SERIAL;
  const submit = () => {
    void buildEvent(STEP);
    void check(phone, serial);
  };
  const scan = async (kind: 'qr' | 'serial') => {
    if (!(await mayUse('camera'))) return;
    if (kind === 'qr') fill('', '');
    setScanner(kind);
  };

  const hasFields = isManual || isScanned;
  const card = (
    <Image
      source={[images.sim1, images.sim2, images.sim3, images.sim4][Math.min(serial.length, 3)]}
      resizeMode="contain"
      style={styles.whole}
    />
  );
  const entry = (
    <View style={styles.boxes}>
      <OtpInput
        myRef={boxes}
        pinCount={SERIAL}
        height={IS_SHORT ? 56 : undefined}
        code={serial}
        marginHorizontal={0}
        onFocus={() => setTimeout(() => scroll.current?.scrollToEnd(), 500)}
        onCodeChange={(code) => dispatch(ActivationSubscriberActions.setSerialSim(code))}
        onCodeFilled={(code) => isValidPhone(phone) && void check(phone, code)}
      />
    </View>
  );
  const next = (
    <DovePrimaryButton
      delta={4}
      title={t('Next')}
      disabled={hasFields && !isComplete}
      busy={hasFields && isChecking(phone, serial)}
      onPress={hasFields ? submit : () => void scan('qr')}
    />
  );

  return (
    <FormPage
      title={t('Verify SIM')}
      head={<ActivationSteps at={0} />}
      scrollRef={scroll}
      contentStyle={styles.content}
      over={
        <>
          {sheet}
          <DoveSerialScannerModal
            isVisible={scanner === 'serial'}
            onCloseModal={() => setScanner(null)}
            onSuccess={({ data }) => {
              setScanner(null);
              dispatch(ActivationSubscriberActions.setSerialSim(lastFour(data)));
            }}
          />
          <DoveQRCodeScannerModal
            isVisible={scanner === 'qr'}
            onCloseModal={() => setScanner(null)}
            onSuccess={({ data }) => {
              const read = readSimCode(data);
              setScanner(null);
              setScanned(true);
              fill(read.phone, read.serial);
            }}
          />
        </>
      }
      foot={
        <>
          {next}
          {isManual ? (
            <DoveNegativeButton
              delta={4}
              title="Quét mã QR"
              layer1Style={styles.signed}
              onPress={() => setManual(false)}
            >
              <Image source={icons.icQrCodes} resizeMode="contain" style={styles.sign} />
            </DoveNegativeButton>
          ) : (
            !isScanned && (
              <DoveNegativeButton
                delta={4}
                title="Nhập tay"
                layer1Style={styles.signed}
                onPress={() => setManual(true)}
              >
                <Image source={icons.icEditSmall} resizeMode="contain" style={styles.sign} />
              </DoveNegativeButton>
            )
          )}
        </>
      }
    >
      {hasFields ? (
        <>
          <DoveCustomTextInput
            isNumber
            title={isManual ? 'Nhập số thuê bao' : 'Số thuê bao'}
            placeholder="Nhập số thuê bao"
            value={phone}
            onChangeText={(text) => dispatch(ActivationSubscriberActions.setPhone(bareNumber(text)))}
            onClear={() => dispatch(ActivationSubscriberActions.setPhone(''))}
          />
          <SectionTitle>{isManual ? t('enter_serial_sim') : '4 số cuối trên thẻ SIM'}</SectionTitle>
          {/* On a short phone the card's picture would push away the very boxes that it explains. */}
          {IS_SHORT ? null : isManual ? (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel="Nhập serial"
              activeOpacity={1}
              style={styles.card}
              onPress={() => boxes.current?.focusField(Math.min(serial.length, SERIAL - 1))}
            >
              {card}
            </TouchableOpacity>
          ) : (
            <View style={styles.card}>{card}</View>
          )}
          {entry}
          {isManual && (
            <TouchableOpacity
              accessibilityRole="button"
              style={styles.barcode}
              onPress={() => void scan('serial')}
            >
              <Image source={icons.icBarCode} resizeMode="contain" style={styles.icon} />
              <AppText kind="titleS14" color="primaryShadow">
                Hoặc scan mã vạch Serial trên SIM
              </AppText>
            </TouchableOpacity>
          )}
        </>
      ) : (
        <View style={styles.middle}>
          <AppText accessibilityRole="header" kind="titleS16" center style={styles.invitation}>
            Quét mã QR trên thẻ SIM để nhập tự động số thuê bao và serial
          </AppText>
          <View style={styles.scan}>
            <Image source={images.img_sim_scan_qr} resizeMode="contain" style={styles.whole} />
          </View>
        </View>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20 },
  middle: { flex: 1, justifyContent: 'center' },
  invitation: { marginHorizontal: 24, lineHeight: 24 },
  // Both take what the words and buttons leave.
  scan: { flexGrow: 1, flexBasis: 120, maxHeight: 220, marginTop: 20 },
  card: { flexGrow: 1, flexBasis: 130, maxHeight: (Const.fullScreenWidth - 40) / 1.603 },
  whole: { position: 'absolute', width: '100%', height: '100%' },
  boxes: { width: 220, alignSelf: 'center', marginTop: 8 },
  barcode: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 44 },
  icon: { width: 22, height: 22 },
  // The sign stands before the words.
  signed: { flexDirection: 'row-reverse' },
  sign: { width: 20, height: 20 },
});
