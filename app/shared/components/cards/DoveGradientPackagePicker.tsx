import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { priceText } from '@/utils/priceText';
import AppText from '../text/AppText';
import PackageFace from './PackageFace';
import { GRADIENT_CARD as H } from './packageHeights';
import { DataAmount, gradientOf, pointsOf, PromotionLines, PromotionStrip } from './packageParts';
import type { PackagePickerProps } from './packagePickerProps';
import { readPackageAssets } from './readPackageAssets';

type Props = Pick<PackagePickerProps, 'package' | 'onPress' | 'disabled' | 'style'>;

/** A package in the colours of its own gradient, with its price in a box. */
function DoveGradientPackagePicker({ package: offer, onPress, disabled, style }: Props) {
  const { colors, icons } = useAppTheme();
  const { textColor = '#FFFFFF' } = readPackageAssets(offer.assets);
  const gradient = gradientOf(offer, colors.primaryBtnGradient);
  const ink = { color: textColor };
  const points = pointsOf(offer);
  return (
    <PackageFace
      package={offer}
      disabled={disabled}
      style={[styles.card, style]}
      faceStyle={styles.face}
      onPress={onPress}
    >
      <View style={styles.head}>
        <View style={styles.names}>
          <AppText kind="title" numberOfLines={1} style={[styles.title, ink]}>
            {offer.title}
          </AppText>
          <AppText style={[styles.code, ink]}>{offer.code}</AppText>
        </View>
        {points > 0 && (
          <View style={[styles.points, { backgroundColor: colors.background }]}>
            <AppText kind="title" color="primary">{`+ ${formatCurrencyK(points, true, true)}`}</AppText>
            <Image aria-label="Zorbit" source={icons.icZorbit} resizeMode="contain" style={styles.zorbit} />
          </View>
        )}
      </View>
      <View style={styles.divider}>
        <View style={styles.line} />
      </View>
      <View style={styles.body}>
        <View style={styles.left}>
          {offer.data ? (
            <View style={styles.data}>
              <DataAmount data={offer.data} style={ink} />
            </View>
          ) : null}
          <PromotionStrip offer={offer} style={ink} tint={textColor} content={ink} />
          <PromotionLines offer={offer} height={H.PKG_PICKER_HEIGHT_3} style={ink} value={ink} />
        </View>
        <LinearGradient
          colors={gradient.colors}
          start={gradient.start}
          end={gradient.end}
          style={styles.price}
        >
          <AppText kind="titleS20" style={ink}>
            {priceText(offer.price, true)}
          </AppText>
          <View style={styles.rule}>
            <View style={styles.line} />
          </View>
          <AppText center style={ink}>
            {offer.efficiency_text}
          </AppText>
        </LinearGradient>
      </View>
    </PackageFace>
  );
}

export default memo(DoveGradientPackagePicker);

const styles = StyleSheet.create({
  card: hardEdge('rgba(8,14,92,0.35)'),
  face: { borderWidth: 1, borderColor: '#FFFFFF4D' },
  head: {
    height: H.PKG_PICKER_HEADER_HEIGHT,
    paddingHorizontal: 16,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  names: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-between' },
  title: { lineHeight: 20 },
  code: { lineHeight: 16 },
  points: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginLeft: 20,
    padding: 4,
    paddingLeft: 10,
    borderRadius: 100,
  },
  zorbit: { width: 20, height: 20 },
  divider: { height: H.PKG_PICKER_HEIGHT_1, paddingHorizontal: 16 },
  line: { height: 2, borderRadius: 2, backgroundColor: '#FFFFFF30' },
  // In a row of cards all are as high as the tallest.
  body: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  left: { flex: 1, paddingVertical: H.BODY_SPACE / 2 },
  data: { height: H.PKG_PICKER_HEIGHT_2, justifyContent: 'center' },
  price: {
    width: 80,
    height: H.PKG_PICKER_HEIGHT_4,
    marginVertical: H.BODY_SPACE / 2,
    marginLeft: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: '#FFFFFFB3',
    alignItems: 'center',
    justifyContent: 'center',
  },
  rule: { alignSelf: 'stretch', marginVertical: 12, paddingHorizontal: 12 },
});
