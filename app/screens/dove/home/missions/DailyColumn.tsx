import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';
import { CARD } from '../parts/layout';

interface Props {
  emotion?: string;
  /** The day's number in the streak, from 0. */
  index: number;
  isToday?: boolean;
  /** Nobody knows yet which day is today. */
  isOpen?: boolean;
}

const FACES = {
  Happy: 'icHappyThumb',
  Sad: 'icSadThumb',
  Angry: 'icAngryThumb',
  Duroz: 'icDurozThumb',
} as const;

/** One day of the streak with the mood of that day. */
function DailyColumn({ emotion, index, isToday = false, isOpen = false }: Props) {
  const { colors, icons } = useAppTheme();
  const face = FACES[emotion as keyof typeof FACES] ?? 'icNoEmotionThumb';
  return (
    <View style={styles.column}>
      <Text style={[styles.label, isToday && !isOpen && { color: colors.primaryBright }]}>
        {isOpen ? UNKNOWN : isToday ? t('Today') : `${t('Day')} ${index + 1}`}
      </Text>
      <Image source={icons[face]} resizeMode="contain" style={styles.face} />
    </View>
  );
}

export default memo(DailyColumn);

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', gap: 8 },
  // "Hôm nay" is a little wider than its day.
  label: {
    marginHorizontal: -8,
    color: Colors.white,
    fontSize: CARD < 340 ? 9.5 : 11,
    lineHeight: 14,
    fontFamily: Font.medium,
  },
  face: { width: 25, height: 35 },
});
