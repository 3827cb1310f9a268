import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import PackageFace from '@/shared/components/cards/PackageFace';
import { DataAmount, PromotionStrip } from '@/shared/components/cards/packageParts';
import type { PackagePickerProps } from '@/shared/components/cards/packagePickerProps';
import { readPackageAssets } from '@/shared/components/cards/readPackageAssets';
import AppText from '@/shared/components/text/AppText';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { hardEdge } from '@/theme/hardEdge';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import PackagePrice from './PackagePrice';
import PackageReward from './PackageReward';

const HEIGHT = 160;
/** Stands in for the lines that were cut. */
const DOTS = '.'.repeat(14);
const LINES = 3;

/** Every card is as high, whatever its package holds. */
export const getDoveGradientPickerHeight = (_offer?: PackageRecord) => HEIGHT;

const linesOf = ({ promotionAddtional: rows }: PackageRecord) =>
  (Array.isArray(rows) ? rows : [])
    .map((row) => `•  ${row?.key ?? ''} ${row?.value ?? ''}`)
    .filter((line) => !line.includes(DOTS));

/** A main package with what it earns in the contest. */
function CommunityGradientPackagePicker({
  package: offer,
  onPress,
  disabled,
  style,
}: Pick<PackagePickerProps, 'package' | 'onPress' | 'disabled' | 'style'>) {
  const { textColor = '#FFFFFF' } = readPackageAssets(offer.assets);
  const ink = { color: textColor };
  const { point } = offer.communityReward ?? {};
  const lines = linesOf(offer);
  return (
    <PackageFace
      package={offer}
      disabled={disabled}
      style={[styles.card, style]}
      faceStyle={styles.face}
      onPress={onPress}
    >
      <View style={styles.head}>
        <AppText kind="title" numberOfLines={1} style={[styles.code, ink]}>
          {offer.code}
        </AppText>
        <PackagePrice offer={offer} ink={ink} />
      </View>
      <View style={styles.rule} />
      <View style={styles.body}>
        <View style={styles.left}>
          {offer.data ? <DataAmount data={offer.data} style={ink} /> : null}
          <PackageReward
            reward={offer.communityReward}
            points={Number(point) ? `${formatCurrencyK(point)} điểm` : undefined}
            ink={textColor}
          />
        </View>
        <View style={styles.right}>
          <PromotionStrip offer={offer} style={ink} tint={textColor} content={ink} />
          {lines.map((line, i) => (
            <AppText
              key={i}
              // One alone may take the room of all.
              numberOfLines={Math.floor(LINES / lines.length) || 1}
              style={[styles.line, ink]}
            >
              {line}
            </AppText>
          ))}
        </View>
      </View>
    </PackageFace>
  );
}

export default memo(CommunityGradientPackagePicker);

const styles = StyleSheet.create({
  card: { height: HEIGHT, ...hardEdge('rgba(8,14,92,0.35)') },
  face: { paddingHorizontal: 12, paddingTop: 10, borderWidth: 1, borderColor: '#FFFFFF4D' },
  head: { height: 24, flexDirection: 'row', alignItems: 'center', gap: 8 },
  code: { flex: 1, marginRight: 22, lineHeight: 20 },
  rule: { height: 2, borderRadius: 20, marginTop: 6, backgroundColor: '#FFFFFF30' },
  body: { flexGrow: 1, flexDirection: 'row', gap: 16, paddingVertical: 8 },
  left: { flexShrink: 1, minWidth: 130, justifyContent: 'space-between' },
  right: { flex: 1, minWidth: 150 },
  line: { fontSize: 12, lineHeight: 17 },
});
