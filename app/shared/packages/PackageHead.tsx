import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Const, IS_ROOMY, IS_SHORT } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import type { Package } from '@/services/api/PackageApi';
import { getColorDivider, inkOf } from './packageLines';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { wordsOf } from '@/theme/wordsOf';
import { UNKNOWN } from '@/utils/balanceText';
import { priceText } from '@/utils/priceText';

interface Props {
  pack: Package | null;
  /** As the catalogue lists it: what its card has just said stands there before the rest has come. */
  listed?: Package;
  /** What it costs in stars, when it is had for them. */
  stars?: { star?: number | string };
  /** Nothing else is offered below: the picture may take its room. */
  isAlone?: boolean;
}

function Fact({
  icon,
  text,
  note,
  ink,
  leads = false,
}: {
  icon: ImageSourcePropType;
  text: string;
  note?: string;
  ink?: string;
  /** What decides: larger, and in the package's colour. */
  leads?: boolean;
}) {
  // Written out to its last digit a price needs a line of its own.
  const isAlone = leads && text.length > 6;
  return (
    <View style={[styles.fact, leads && styles.leading, isAlone && styles.alone]}>
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      <View style={styles.texts}>
        {leads ? (
          <AppText kind="titleS24" numberOfLines={1} style={[styles.price, { color: ink }]}>
            {text}
          </AppText>
        ) : (
          <AppText kind="title">{text}</AppText>
        )}
        {note ? (
          <AppText kind="primaryS12" style={{ color: ink }}>
            {note}
          </AppText>
        ) : null}
      </View>
    </View>
  );
}

/** The package's name on its own colour, and what counts at a glance. */
export default function PackageHead({ pack, listed, stars, isAlone = false }: Props) {
  const picture = isAlone ? LARGE : PICTURE;
  const { colors, icons } = useAppTheme();
  const known = pack ?? listed;
  const facts: Partial<Package> = known ?? {};
  const ink = inkOf(facts, colors.primary);
  return (
    <View style={[styles.card, { backgroundColor: getColorDivider(ink, 0) }]}>
      <View style={[styles.band, { backgroundColor: ink, minHeight: picture.height + 16 }]}>
        {/* White words need some depth under them, whatever colour the package has. */}
        <LinearGradient colors={DEPTH} start={LEFT} end={RIGHT} style={StyleSheet.absoluteFill} />
        <View style={[styles.rings, { width: picture.width }]}>
          <View style={[styles.ring, styles.outer]} />
          <View style={[styles.ring, styles.inner]} />
        </View>
        <View style={styles.name}>
          <AppText kind="titleS24" color="#FFFFFF" style={{ fontSize: sizeOf(facts.code) }}>
            {facts.code}
          </AppText>
        </View>
        <CachedImage source={facts.backgroundWeb} contentFit="contain" style={picture} />
      </View>
      <View style={styles.facts}>
        <Fact
          leads
          icon={icons.icPriceTag}
          text={known ? priceText(known.price) : UNKNOWN}
          ink={wordsOf(ink)}
        />
        {known && (
          <Fact
            icon={icons.icClockPackage}
            text={known.efficiency_text ?? ''}
            note={stars ? undefined : (known.promotionContent ?? undefined)}
            ink={wordsOf(ink)}
          />
        )}
        {stars ? (
          <Fact icon={icons.ic_qozstar_star} text={String(stars.star ?? '')} />
        ) : Number(facts.point) > 0 ? (
          <Fact icon={icons.icPoint} text={`+${facts.point}`} />
        ) : null}
      </View>
    </View>
  );
}

/** A code is one word: a long one is written smaller, since it can't go on in a second line. */
const sizeOf = (code = '') =>
  Math.min(IS_SHORT ? 30 : 36, Math.floor(ROOM / (0.64 * Math.max(1, code.length))));
const IS_NARROW = Const.fullScreenWidth < 400;
/** The package's own thing: it is what one sees first. */
const PICTURE = { width: 128, height: 100 };
const LARGE = IS_ROOMY ? { width: 176, height: 148 } : PICTURE;
const ROOM = Const.fullScreenWidth - 2 * (20 + 18) - PICTURE.width - 6;

const DEPTH = ['rgba(16,24,107,0.32)', 'rgba(16,24,107,0)'] as const;
const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };

const styles = StyleSheet.create({
  card: { borderRadius: 20, overflow: 'hidden' },
  band: {
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 18,
    paddingVertical: 6,
  },
  // The picture stands in the middle of a planet's rings.
  rings: {
    position: 'absolute',
    right: 18,
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  ring: {
    position: 'absolute',
    borderRadius: 200,
    borderColor: 'rgba(255,255,255,0.13)',
    transform: [{ rotate: '-14deg' }, { scaleY: 0.42 }],
  },
  outer: { width: 300, height: 300, borderWidth: 12 },
  inner: { width: 196, height: 196, borderWidth: 9 },
  name: { flexShrink: 1 },
  facts: {
    minHeight: 60,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 12,
  },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 5, flexShrink: 1 },
  leading: { flexShrink: 0 },
  alone: { width: '100%' },
  price: { fontSize: IS_NARROW ? 22 : 24, lineHeight: 30 },
  texts: { flexShrink: 1 },
  icon: { width: 24, height: 24 },
});
