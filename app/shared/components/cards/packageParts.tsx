import { Image, StyleSheet, View, type TextStyle } from 'react-native';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { isUrl } from '@/utils/isUrl';
import { isValidNumber } from '@/utils/isValidNumber';
import { priceText } from '@/utils/priceText';
import AppText from '../text/AppText';
import { readPackageAssets } from './readPackageAssets';

/** What the cards of a package share: each lays them out in colours of its own. */

export const promotionIconsOf = ({ promotionIcons }: PackageRecord) =>
  promotionIcons ? String(promotionIcons).split(',').filter(Boolean) : [];

/** The Zorbit that come with a package; 0 for none. */
export const pointsOf = ({ point }: PackageRecord) => (isValidNumber(point) ? Math.max(0, Number(point)) : 0);

/** All that a card tells, for one that holds a button: that is read by itself. */
export const packageWords = (offer: PackageRecord) =>
  [
    offer.title,
    offer.data,
    priceText(offer.price, true),
    offer.efficiency_text,
    pointsOf(offer) > 0 && `+${offer.point} Zorbit`,
    offer.promotionText,
    offer.promotionContent,
    ...(offer.promotionAddtional || []).map((line) =>
      [line?.key, !isUrl(line?.value) && line?.value].filter(Boolean).join(' '),
    ),
  ]
    .filter(Boolean)
    .join(', ');

export interface CardGradient {
  colors: [string, string, ...string[]];
  locations?: [number, number, ...number[]];
  start: { x: number; y: number };
  end: { x: number; y: number };
}

/** The gradient that a package asks for, else the theme's from left to right. */
export function gradientOf(offer: PackageRecord, [first, second]: string[]): CardGradient {
  const look = readPackageAssets(offer.assets);
  const colors = look.colors && look.colors.length > 1 ? look.colors : [first, second];
  return {
    colors: colors as CardGradient['colors'],
    locations:
      look.locations?.length === colors.length ? (look.locations as CardGradient['locations']) : undefined,
    start: look.start ?? { x: 0, y: 0 },
    end: look.end ?? { x: 1, y: 0 },
  };
}

/** Of an amount in words, "Không giới hạn": as large as a figure it would push out what stands below it. */
const IN_WORDS = 8;

/** "5GB/Ngày": the amount large, the period small. */
export function DataAmount({ data, style }: { data: string; style: TextStyle }) {
  const [amount, ...rest] = String(data).split('/');
  const period = rest.join('/');
  return (
    <View style={styles.data}>
      <AppText kind={amount.trim().length > IN_WORDS ? 'titleS16' : 'titleS24'} style={style}>
        {amount.trim()}
      </AppText>
      {period ? (
        <>
          <AppText style={[styles.small, style]}>|</AppText>
          <AppText style={[styles.small, style]}>{period.trim().toLowerCase()}</AppText>
        </>
      ) : null}
    </View>
  );
}

interface StripProps {
  offer: PackageRecord;
  style: TextStyle;
  tint: string;
  content: TextStyle;
}

/** What is free with a package, and what it gives on top. Nothing without the first. */
export function PromotionStrip({ offer, style, tint, content }: StripProps) {
  const icons = promotionIconsOf(offer);
  if (!offer.promotionText && !icons.length) return null;
  return (
    <View style={styles.strip}>
      <View style={styles.group}>
        <AppText style={[styles.small, styles.wraps, style]}>{offer.promotionText}</AppText>
        {icons.map((uri, i) => (
          <Image key={i} source={{ uri }} resizeMode="contain" style={[styles.sign, { tintColor: tint }]} />
        ))}
      </View>
      <AppText
        kind="title"
        numberOfLines={1}
        style={[styles.small, styles.whole, content, Boolean(offer.qozStarConfig) && styles.unseen]}
      >
        {offer.promotionContent}
      </AppText>
    </View>
  );
}

interface LinesProps {
  offer: PackageRecord;
  height: number;
  style: TextStyle;
  /** Of the values and their pictures. */
  value: TextStyle & { color: string };
}

/** Further lines of a package: a word and its value, which may be a picture. */
export function PromotionLines({ offer, height, style, value }: LinesProps) {
  const lines = Array.isArray(offer.promotionAddtional) ? offer.promotionAddtional : [];
  return lines.map((line, i) => (
    <View key={i} style={[styles.line, { height }]}>
      <AppText kind="primaryS12" style={[styles.key, style]}>{`${line?.key ?? ''} `}</AppText>
      {isUrl(line?.value) ? (
        <Image
          source={{ uri: String(line?.value).trim() }}
          resizeMode="contain"
          style={[styles.picture, { tintColor: value.color }]}
        />
      ) : (
        <AppText kind="primaryS12" numberOfLines={1} style={[styles.shrinks, value]}>
          {line?.value}
        </AppText>
      )}
    </View>
  ));
}

const styles = StyleSheet.create({
  data: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  // On a narrow card what is given on top stands below what is free: neither is cut off.
  strip: {
    minHeight: 28,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    columnGap: 6,
    rowGap: 2,
  },
  // On a narrow card the words take two lines, so that no picture is cut off.
  group: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  wraps: { flexShrink: 1, lineHeight: 14 },
  small: { fontSize: 12 },
  whole: { flexShrink: 0, maxWidth: '100%', lineHeight: 17 },
  sign: { width: 16, height: 16 },
  unseen: { opacity: 0 },
  line: { flexDirection: 'row', alignItems: 'center' },
  key: { flexShrink: 0 },
  picture: { width: 14, height: 14, marginLeft: 4 },
  shrinks: { flexShrink: 1 },
});
