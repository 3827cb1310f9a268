import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, Text, View, type TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_SHORT } from '@/constants/Const';
import { useCountdown } from '@/hooks/useCountdown';
import { t } from '@/i18n/i18n';
import { keyboard } from '@/platform/keyboard';
import TopLayer from '@/platform/topLayer';
import PictureButton from '@/shared/components/buttons/PictureButton';
import AboveKeyboard, { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import { useUserId } from '@/store/account/selectors';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { elapsed } from '@/utils/elapsed';
import { isValidNumber } from '@/utils/isValidNumber';
import { once } from '@/utils/once';
import { readableText } from '@/utils/readableText';
import { serverNow } from '@/utils/serverTime';
import DoveNegativeButton from '../buttons/DoveNegativeButton';
import DovePrimaryButton from '../buttons/DovePrimaryButton';
import AppText from '../text/AppText';
import Spoken from '../text/Spoken';
import CloseButton from './CloseButton';
import type { DoveGlobalOTPDialogRef } from './overlayRefs';
import PinBoxes from './PinBoxes';
import type { OtpDialogParams } from './types';
import { useOverlay } from './useOverlay';
import { useScreenBelow } from './useScreenBelow';

const CLEARS = ['confirmDialog', 'scaleToast', 'alert', 'indicator'] as const;
/** So soon (ms), a second press means the first. */
const IMPATIENCE = 1500;

const inSeconds = (seconds: unknown) => serverNow() + Number(seconds) * 1000;
let openings = 0;
const FAILED = 'Chưa kiểm tra được mã. Bạn thử lại nhé.';

/** Asks for the code that the server has just sent by message. The caller checks it; its error stays in the dialog. */
export default function DoveOtpDialog({ dialogRef }: { dialogRef: typeof DoveGlobalOTPDialogRef }) {
  const [params, setParams] = useState<OtpDialogParams | null>(null);
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  /** The code that is being checked. */
  const [checking, setChecking] = useState<string | null>(null);
  const [focused, setFocused] = useState(false);
  const input = useRef<TextInput>(null);
  const [deadline, setDeadline] = useState(0);
  const left = useCountdown(deadline);
  const { colors, icons } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const themeName = useThemeName();
  /** Counts the openings: a result belongs to its own. */
  const opening = useRef(0);
  /** What stands in the boxes now: only its own refusal may come under them. */
  const typed = useRef(code);
  typed.current = code;
  const resends = useRef(0);
  const resentAt = useRef(-Infinity);

  const hidden = useRef<() => void>(undefined);
  const tellHidden = () => {
    hidden.current?.();
    hidden.current = undefined;
  };
  const onOpened = () => {
    input.current?.focus();
    params?.onOpen?.();
  };
  const overlay = useOverlay(dialogRef, 'otpDialog', CLEARS, onOpened, tellHidden);
  const { visible, open, close } = overlay;
  const shown = useRef(visible);
  shown.current = visible;
  const latest = useRef(params);

  useEffect(() => {
    dialogRef.current = {
      show(next) {
        if (!next) return false;
        const before = latest.current;
        latest.current = next;
        setParams(next);
        if (!next.title) return shown.current;
        hidden.current?.();
        hidden.current = next.onHidden;
        opening.current = ++openings;
        setCode('');
        setError('');
        setChecking(null);
        const restarts = !shown.current || before?.timeout !== next.timeout;
        if (isValidNumber(next.timeout) && restarts) setDeadline(inSeconds(next.timeout));
        open();
        return true;
      },
      hide: () => {
        opening.current = ++openings;
        keyboard.dismiss();
        close();
      },
      update: setCode,
    };
    return () => {
      dialogRef.current = null;
    };
  }, [dialogRef, open, close]);

  // A code belongs to whoever was asked for it. Once they are out, or in, this must not hide what they are told.
  const user = useUserId();
  const asked = useRef(user);
  useEffect(() => {
    if (asked.current !== user && shown.current) dialogRef.current?.hide();
    asked.current = user;
  }, [user, dialogRef]);

  const dismiss = useCallback(() => {
    const onDimiss = latest.current?.onDimiss;
    opening.current = ++openings;
    keyboard.dismiss();
    close(() => onDimiss?.());
  }, [close]);
  // What became of a code that has left is told wherever the user is.
  useScreenBelow(visible && checking === null, dismiss);

  const length = params?.pinCount ?? 4;

  const submit = async (whole: string) => {
    if (!params) return;
    const mine = opening.current;
    const round = resends.current;
    keyboard.dismiss();
    setError('');
    setChecking(whole);
    // A right code waits for no answer to the wrong one before it.
    const result = await once(`code ${mine} ${round} ${whole}`, async () => {
      try {
        return (await params.onConfirm(whole)) ?? {};
      } catch {
        return { error: FAILED };
      }
    });
    // Another code has taken its place, or another dialog.
    if (!result || mine !== opening.current) return;
    if (!result.error) {
      opening.current = ++openings;
      close();
      return;
    }
    if (round !== resends.current || typed.current !== whole) return;
    setChecking(null);
    setError(readableText(result.error));
    // Ready for another try: the next digit replaces the refused code.
    input.current?.focus();
  };

  const resend = async () => {
    // Of two messages at once nobody knows which code counts.
    if (elapsed() - resentAt.current < IMPATIENCE) return;
    resentAt.current = elapsed();
    const mine = opening.current;
    const newest = ++resends.current;
    if (isValidNumber(params?.timeout)) setDeadline(inSeconds(params?.timeout));
    setError('');
    setCode('');
    setChecking(null);
    input.current?.focus();
    const failure = (await params?.onResendPress?.())?.error;
    // No message has left: the next press counts at once.
    if (failure) resentAt.current = -Infinity;
    if (failure && mine === opening.current && newest === resends.current) setError(readableText(failure));
  };

  const text = Styles.Text.primary(themeName);
  const errorColor = params?.errorColor ?? colors.error;
  const placeholder = params?.timeoutRemindPlaceholder;

  return (
    <TopLayer aria-label={params?.title} visible={visible} onBack={dismiss}>
      <AboveKeyboard style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
        <Animated.View accessibilityViewIsModal style={[styles.card, overlay.cardStyle]}>
          <Text
            accessibilityRole="header"
            style={[Styles.Text.title(themeName), styles.title, params?.titleStyle]}
          >
            {params?.title}
          </Text>
          <AppText center style={[styles.message, params?.messageStyle]}>
            {params?.message}
          </AppText>
          <View style={styles.code}>
            <PinBoxes
              inputRef={input}
              length={length}
              code={code}
              focused={focused}
              errorColor={error ? errorColor : null}
              highlightColor={params?.highlightColor ?? colors.primary}
              onFocusChange={setFocused}
              onChange={(next) => {
                setCode(next);
                if (next.length === length && next !== code) void submit(next);
              }}
            />
            {error ? <Spoken style={[styles.error, { color: errorColor }]}>{error}</Spoken> : null}
            {isValidNumber(params?.timeout) && placeholder ? (
              <Text style={[text, styles.countdown]}>{placeholder.replace('{{timeout}}', String(left))}</Text>
            ) : null}
            {params?.resendMessage ? (
              <View style={styles.resend}>
                <Text style={[text, { color: colors.primary }]}>{params.resendMessage}</Text>
                <PictureButton
                  label="Gửi lại mã"
                  icon={params.resendIcon ?? icons.icReload}
                  iconStyle={[styles.resendIcon, { tintColor: colors.primary }]}
                  activeOpacity={0.5}
                  hitSlop={15}
                  onPress={() => void resend()}
                />
              </View>
            ) : null}
          </View>
          <View style={styles.confirm}>
            <DovePrimaryButton
              title={params?.confirmTitle}
              width={Const.fullScreenWidth - 72}
              disabled={code.length !== length || checking === code}
              busy={checking === code}
              onPress={() => void submit(code)}
            />
          </View>
          <GivesWay onShort>
            <View style={styles.closeRow}>
              <DoveNegativeButton
                title={params?.closeTitle ?? t('Close')}
                width={Const.fullScreenWidth - 80}
                onPress={dismiss}
              />
            </View>
          </GivesWay>
          <CloseButton onPress={dismiss} />
        </Animated.View>
      </AboveKeyboard>
    </TopLayer>
  );
}

/** The whole of it stands above the keyboard, with a refusal under the code. */
const AIR = IS_SHORT ? 14 : 24;

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.3)' },
  card: {
    marginHorizontal: 20,
    paddingTop: IS_SHORT ? 20 : 36,
    paddingBottom: AIR,
    borderRadius: 12,
    alignItems: 'center',
    backgroundColor: Colors.white,
  },
  title: { textAlign: 'center', marginHorizontal: 48 },
  message: { marginTop: IS_SHORT ? 8 : 16, paddingHorizontal: 16, lineHeight: 20 },
  code: { width: '100%', paddingHorizontal: 1, alignItems: 'center' },
  error: { width: '100%', paddingHorizontal: 20, textAlign: 'center' },
  countdown: { marginTop: 4 },
  resend: {
    marginTop: IS_SHORT ? 8 : 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  resendIcon: { width: 14, height: 14 },
  confirm: { marginTop: AIR, paddingHorizontal: 16, justifyContent: 'center' },
  closeRow: { marginTop: 12 },
});
