import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DriftingSky from '@/shared/components/layout/DriftingSky';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DoveTextInput from '@/shared/components/fields/DoveTextInput';
import ScreenName from '@/shared/components/text/ScreenName';
import { useAppSelector } from '@/store/hooks';
import { useOnboardingBanners } from '@/store/dove/selectors';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { useInReview } from './parts/isInReview';
import { loginByOtp } from './parts/loginByOtp';
import OnboardingButtons from './parts/OnboardingButtons';
import OtpRow from './parts/OtpRow';
import SocialLogins from './parts/SocialLogins';
import TermsLine from './parts/TermsLine';
import { useFaceAttempt } from './parts/useFaceAttempt';
import { useLoginNumber } from './parts/useLoginNumber';

const recordLogin = () => recordCTEvent('Login', { method: 'phone', status: 'true' });

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
/** The picture is calm ground from here on, and so much room the whole form needs below. */
const CALM = W * 1.08;
const FORM = 410;
/** How far a short phone lacks that room. There the picture rises and the form closes up, so that all is seen. */
const lack = Math.min(1.4, Math.max(0, (CALM + FORM - Const.floor) / 150));
/** The logo stays clear of the clock, or goes: the picture has it between these heights. */
const LOGO = { top: (70 / 390) * W, bottom: (112 / 390) * W };
const RISE =
  lack > 1 ? Math.max(78 * lack, LOGO.bottom) : Math.min(78 * lack, LOGO.top - Const.statusBarHeight - 4);
/** There the label goes, too, and its height to the gaps: the field says the same words. */
const GAP = 14 - 3 * lack;

/** Where everybody without a session begins. After a login the app itself goes home. */
export default function DoveHomeLoginScreen() {
  const { images } = useAppTheme();
  const themeName = useThemeName();
  const { bottom } = useSafeAreaInsets();
  const review = useInReview();
  const number = useLoginNumber();
  const bypassed = useAppSelector(({ dove }) => dove.onboardingBypassed);
  const pages = useOnboardingBanners();
  useFaceAttempt(number.phone);

  useEffect(() => {
    if (!bypassed && pages.length) NavigatorUtil.navigate('DoveOnboardingScreen');
    // Only when the screen mounts: coming back from the carousel must not open it again.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const login = () => {
    if (number.check()) void loginByOtp(number.phone, recordLogin);
  };

  return (
    <DoveBackground
      fromTop
      backgroundImage={images.img_dove_default_homelogin}
      backgroundImageStyle={{ top: -RISE, height: H + RISE }}
    >
      <ScreenName>{review ? 'Login' : t('Login')}</ScreenName>
      <DriftingSky of="planet" top={-RISE} height={H + RISE} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 20 - 8 * lack }]}
      >
        <GivesWay>
          <View style={[styles.calm, lack > 0 && Boolean(number.error) && styles.told]} />
        </GivesWay>
        <View style={styles.form}>
          <DoveTextInput
            {...number.field}
            title={lack > 0 ? undefined : review ? 'Phone number' : t('Phone number')}
            placeholder={review ? 'Phone number' : t('Phone number')}
            titleStyle={styles.label}
            errorMessageColor="#FFFFFF"
            errorStyle={styles.error}
          />
          <OtpRow phone={number.phone} side={44} onOtp={login} />
          <GivesWay>
            <DoveNegativeButton
              delta={4}
              title={review ? 'Discover Velkor universe' : t('Discover Velkor universe')}
              onPress={() => NavigatorUtil.navigate('DoveHomeNavigateScreen')}
            />
            <SocialLogins />
            <OnboardingButtons />
            <Text
              accessibilityRole="link"
              style={[Styles.Text.titleS14(themeName), styles.shop]}
              onPress={() => NavigatorUtil.goToDoveMuaSim()}
            >
              {review ? 'Buy SIM' : t('Buy new SIM')}
            </Text>
            <TermsLine />
          </GivesWay>
        </View>
      </ScrollView>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'flex-end' },
  calm: { height: CALM - 104 * lack },
  // What is wrong with the number takes its room from the picture: the terms stay above the phone's bar.
  told: { height: CALM - 104 * lack - 28 },
  form: { marginHorizontal: 30, gap: GAP },
  // The planet behind it is too light for words.
  error: {
    width: 'auto',
    alignSelf: 'flex-start',
    overflow: 'hidden',
    marginTop: 6,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 12,
    fontStyle: 'normal',
    backgroundColor: '#A50F3C',
  },
  label: { color: Colors.white, fontSize: 14 },
  shop: { color: Colors.white, textAlign: 'center', textDecorationLine: 'underline', paddingVertical: 4 },
});
