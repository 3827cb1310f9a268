import { Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  reward: PackageRecord['communityReward'];
  /** The points in words. */
  points?: string;
  ink: string;
  /** On a light card the box is gold instead of dark. */
  gold?: boolean;
}

/** What a package earns in the contest, in a corner of its card. */
export default function PackageReward({ reward, points, ink, gold = false }: Props) {
  const { icons } = useAppTheme();
  const color = { color: ink };
  return (
    <View style={[styles.box, gold && styles.gold]}>
      <AppText style={[styles.small, color]}>Phần thưởng</AppText>
      <View style={styles.row}>
        {points ? (
          <AppText kind="titleS14" numberOfLines={1} style={[styles.figures, color]}>
            {points}
          </AppText>
        ) : null}
        <AppText style={[styles.figures, color]}>|</AppText>
        <Image source={icons.bts_2025_ic_turn} style={styles.turn} />
        <AppText kind="titleS14" style={[styles.figures, color]}>
          {reward?.spin}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'flex-start',
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'rgba(233,231,233,0.6)',
    backgroundColor: 'rgba(0,0,0,0.24)',
  },
  gold: { borderColor: '#F6D98A', backgroundColor: '#FFF0C7' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  small: { fontSize: 10, lineHeight: 13 },
  figures: { flexShrink: 0, fontSize: 13, lineHeight: 18 },
  turn: { width: 14, height: 14 },
});
