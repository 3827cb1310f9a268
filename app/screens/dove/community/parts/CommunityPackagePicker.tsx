import { Image, StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import PackageFace from '@/shared/components/cards/PackageFace';
import type { PackagePickerProps } from '@/shared/components/cards/packagePickerProps';
import { readPackageAssets } from '@/shared/components/cards/readPackageAssets';
import AppText from '@/shared/components/text/AppText';
import { hardEdge } from '@/theme/hardEdge';
import { isUrl } from '@/utils/isUrl';
import PackagePrice from './PackagePrice';
import PackageReward from './PackageReward';

/** A package on top of another one, with what it earns in the contest. */
export default function CommunityPackagePicker({
  package: offer,
  onPress,
  disabled,
  style,
}: Pick<PackagePickerProps, 'package' | 'onPress' | 'disabled' | 'style'>) {
  const { textColor = '#000000' } = readPackageAssets(offer.assets);
  const ink = { color: textColor };
  const lines = Array.isArray(offer.promotionAddtional) ? offer.promotionAddtional : [];
  const { communityReward: reward } = offer;
  return (
    <PackageFace
      package={offer}
      disabled={disabled}
      style={[styles.card, style]}
      faceStyle={styles.face}
      onPress={onPress && (() => requestAnimationFrame(onPress))}
    >
      <View style={styles.head}>
        <CachedImage source={offer.backgroundWeb} contentFit="contain" style={styles.icon} />
        <AppText kind="titleS16" numberOfLines={1} style={[styles.code, ink]}>
          {offer.code}
        </AppText>
        <PackagePrice offer={offer} ink={ink} />
      </View>
      <View style={[styles.rule, { backgroundColor: textColor }]} />
      <View style={styles.lines}>
        {lines.map((line, i) => (
          <View key={i} style={styles.line}>
            <AppText kind="titleS20" style={ink}>
              {`${line?.key ?? ''} `.toUpperCase()}
            </AppText>
            {isUrl(line?.value) ? (
              <Image
                source={{ uri: String(line?.value).trim() }}
                resizeMode="contain"
                style={[styles.picture, { tintColor: textColor }]}
              />
            ) : (
              <AppText numberOfLines={1} style={[styles.small, styles.shrinks, ink]}>
                {line?.value}
              </AppText>
            )}
          </View>
        ))}
      </View>
      {reward ? (
        <PackageReward reward={reward} points={`${reward.point ?? 0} điểm`} ink={textColor} gold />
      ) : (
        <View style={styles.none} />
      )}
    </PackageFace>
  );
}

const styles = StyleSheet.create({
  card: hardEdge('rgba(8,14,92,0.35)'),
  face: { paddingVertical: 12, paddingHorizontal: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 24, height: 24, borderRadius: 5, transform: [{ scale: 1.3 }] },
  code: { flexGrow: 1, flexShrink: 1 },
  small: { fontSize: 12 },
  rule: { height: 2, borderRadius: 20, marginTop: 8, opacity: 0.2 },
  lines: { flexGrow: 1, paddingVertical: 8 },
  // After a long key the value begins a line of its own: beside it, nothing but dots would be left.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  picture: { width: 14, height: 14, marginLeft: 4 },
  shrinks: { flexShrink: 1 },
  none: { height: 45 },
});
