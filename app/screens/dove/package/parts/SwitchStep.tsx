import type { ReactNode } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useSaid } from '@/shared/components/text/useSaid';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';

/** What a step's circle shows. A waiting one is pale. */
export type Mark = 'waiting' | 'number' | 'busy' | 'done' | 'failed';

interface Props {
  number: number;
  mark: Mark;
  title: string;
  failed: boolean;
  /** A line leads on to the next step, which this button takes. */
  next?: string;
  children: ReactNode;
}

export const Bold = ({ children }: { children: ReactNode }) => (
  <AppText style={styles.bold}>{children}</AppText>
);

/** One step of several on a line: its circle, its title and what it does. */
export default function SwitchStep({ number, mark, title, failed, next, children }: Props) {
  const { colors, icons } = useAppTheme();
  const ink = failed ? colors.darkRed : colors.primary;
  const isWaiting = mark === 'waiting';
  // Who can't see it hears how it ended, and what is still to be pressed.
  const goesOn = mark === 'done' && next ? `. Tiếp theo: ${next}` : '';
  useSaid(mark === 'done' || mark === 'failed' ? title + goesOn : '');
  return (
    <View style={styles.step}>
      <View style={styles.line}>
        <View
          style={[
            styles.circle,
            { borderColor: ink, backgroundColor: isWaiting ? colors.background : ink },
            !isWaiting && { boxShadow: `0 0 0 3px ${colors.primary_100}` },
          ]}
        >
          {mark === 'busy' ? (
            <ActivityIndicator size="small" color="white" accessibilityLabel="Đang thực hiện" />
          ) : mark === 'done' || mark === 'failed' ? (
            <Image
              source={mark === 'done' ? icons.icTick : icons.icClose}
              resizeMode="contain"
              style={styles.sign}
            />
          ) : (
            <AppText kind="titleS14" style={{ color: isWaiting ? colors.primary : 'white' }}>
              {number}
            </AppText>
          )}
        </View>
        {next !== undefined && <View style={[styles.rule, { backgroundColor: colors.primary }]} />}
      </View>
      <View style={[styles.texts, next !== undefined && styles.apart]}>
        <AppText kind="title" style={{ color: ink }}>
          {title}
        </AppText>
        <AppText kind="primaryH20" style={failed && { color: ink }}>
          {children}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 14 },
  line: { width: 32, alignItems: 'center' },
  circle: {
    width: 28,
    height: 28,
    margin: 2,
    borderRadius: 14,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sign: { width: 20, height: 20, tintColor: 'white' },
  rule: { flex: 1, width: 1.5 },
  texts: { flex: 1, gap: 4, paddingTop: 5 },
  apart: { paddingBottom: 20 },
  bold: { fontFamily: Font.semiBold, color: 'inherit' as never },
});
