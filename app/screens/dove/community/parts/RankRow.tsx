import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { INNER } from './measures';
import { points } from './points';
import { wholeEnd } from './wholeEnd';

interface Props {
  place: number | string;
  picture: ReactElement;
  name?: string | null;
  point: unknown;
  /** That the name may take. */
  lines?: number;
}

function Line({ place, picture, name, point, lines = 1, own = false }: Props & { own?: boolean }) {
  return (
    <View style={styles.row}>
      <AppText kind="titleS16" color="#FFFFFF" center style={[styles.place, own && styles.own]}>
        {place}
      </AppText>
      {picture}
      <AppText
        kind="titleS14"
        color="#FFFFFF"
        numberOfLines={lines}
        style={[styles.name, lines > 1 && styles.small]}
      >
        {lines > 1 ? wholeEnd(name) : name}
      </AppText>
      <AppText kind={own ? 'titleS16' : 'titleS14'} color={own ? '#FFEAA1' : 'bts2024Point'}>
        {points(point)}
      </AppText>
    </View>
  );
}

/** One place of a ranking below the podium. */
export function RankRow({ first, ...row }: Props & { first: boolean }) {
  return (
    <View style={[styles.line, !first && styles.divided]}>
      <Line {...row} />
    </View>
  );
}

interface OwnProps extends Props {
  overlap: number;
  gradient?: unknown;
  height?: number;
}

/** Where the user stands, over the lower edge of the ranking. */
export function OwnRank({ overlap, gradient, height = 56, ...row }: OwnProps) {
  const { colors } = useAppTheme();
  return (
    <DovePrimaryButton
      height={height}
      width={INNER}
      borderRadius={12}
      delta={0}
      hideBanner
      gradient={gradient ?? colors.bts2024MyPositionGradient}
      shadowColor="#0A1F6E"
      accessibilityLabel={[`Hạng của bạn: ${row.place}`, row.name, points(row.point)]
        .filter(Boolean)
        .join(', ')}
      style={{ alignSelf: 'center', marginTop: -overlap }}
    >
      <View style={styles.card}>
        <Line {...row} own />
      </View>
    </DovePrimaryButton>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  line: { flexGrow: 1, justifyContent: 'center' },
  divided: { borderTopWidth: 1, borderTopColor: 'rgba(255,255,255,0.3)' },
  place: { minWidth: 24 },
  own: face('bold'),
  name: { flex: 1 },
  small: { fontSize: 13, lineHeight: 17 },
  card: { width: '100%' },
});
