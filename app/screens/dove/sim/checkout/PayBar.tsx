import { StyleSheet, View } from 'react-native';
import { useCountdown } from '@/hooks/useCountdown';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import MainBar from '@/shared/components/layout/MainBar';
import LazyRing from '@/shared/components/progress/LazyRing';
import AppText from '@/shared/components/text/AppText';
import Spoken from '@/shared/components/text/Spoken';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatToMMss } from '@/utils/formatToMMss';

/** So long the cart's numbers wait for the order (s). */
export const PATIENCE = 600;

interface Props {
  title: string;
  /** Null once there is an order: then time doesn't count any more. */
  deadline: number | null;
  /** Stands in the place of the time. */
  note?: string;
  isExpired: boolean;
  onExpire: () => void;
  disabled: boolean;
  busy: boolean;
  onPress: () => void;
}

/** Time and price stay in view, but for the keyboard: it would push the bar over the fields. */
export default function PayBar(props: Props) {
  const { deadline, isExpired } = props;
  const { colors } = useAppTheme();
  const left = useCountdown(deadline, props.onExpire);
  const isTyping = useKeyboardHeight() > 0;
  if (isTyping) return null;

  return (
    <MainBar>
      {deadline !== null && (
        <View style={styles.time}>
          {isExpired ? (
            <Spoken kind="titleS14" color="error01">
              {t('Lock phone timeout')}
            </Spoken>
          ) : (
            <>
              <View style={styles.clock}>
                <LazyRing
                  size={22}
                  width={3}
                  progress={left / PATIENCE}
                  colors={[colors.primary]}
                  track={colors.primary_100}
                />
                <View style={[styles.hand, styles.minutes, { backgroundColor: colors.secondary1 }]} />
                <View style={[styles.hand, styles.hours, { backgroundColor: colors.secondary1 }]} />
              </View>
              <AppText>
                {`${t('Pay in')} `}
                <AppText kind="titleS14">{formatToMMss(left)}</AppText>
              </AppText>
            </>
          )}
        </View>
      )}
      {props.note ? <AppText center>{props.note}</AppText> : null}
      <DovePrimaryButton
        delta={4}
        height={46}
        title={props.title}
        titleStyle={styles.sum}
        disabled={props.disabled}
        busy={props.busy}
        onPress={props.onPress}
      />
    </MainBar>
  );
}

const styles = StyleSheet.create({
  // Millions and the delivery stand in one line, too.
  sum: { paddingHorizontal: 4 },
  time: { minHeight: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  // Hands tell the ring from the marks of what can be chosen above.
  clock: { width: 22, height: 22 },
  hand: { position: 'absolute', borderRadius: 1 },
  minutes: { left: 10, top: 5, width: 2, height: 7 },
  hours: { left: 10, top: 10, width: 6, height: 2 },
});
