import { memo } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { priceText } from '@/utils/priceText';
import ButtonFullBgr from '../buttons/ButtonFullBgr';
import AppText from '../text/AppText';
import PackageCard from './PackageCard';
import { HEADER_CARD as H, linesOf } from './packageHeights';
import { DataAmount, packageWords, pointsOf, PromotionLines, PromotionStrip } from './packageParts';
import type { PackagePickerProps } from './packagePickerProps';

const WHITE = '#FFFFFF';

function Action(props: PackagePickerProps) {
  const { colors } = useAppTheme();
  const { action, selected = false, actionDisabled = false } = props;
  if (action === 'button') {
    return (
      <ButtonFullBgr
        title={props.actionText ?? ''}
        width="auto"
        height={32}
        disabled={actionDisabled}
        style={styles.button}
        onPress={() => props.onActionPress?.()}
      />
    );
  }
  if (action !== 'radio') return null;
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={`Chọn ${props.package.title ?? props.package.code ?? ''}`}
      aria-checked={selected}
      disabled={actionDisabled}
      hitSlop={10}
      style={[
        styles.ring,
        { borderColor: colors.primary, backgroundColor: selected ? 'transparent' : colors.background },
      ]}
      onPress={() => props.onActionPress?.()}
    >
      <View style={[styles.dot, selected && { backgroundColor: colors.secondary1 }]} />
    </TouchableOpacity>
  );
}

/** A package under a head in its own colour, which fills the whole card once it is chosen. */
function DoveNewPackagePicker(props: PackagePickerProps) {
  const { package: offer, onPress, disabled, selected = false, style } = props;
  const { colors, icons } = useAppTheme();
  const own = offer.contentColor ?? colors.primary;
  const words = selected ? { color: WHITE } : {};
  const accent = { color: selected ? WHITE : own };
  const points = pointsOf(offer);
  const star = offer.qozStarConfig as { star?: string | number } | null | undefined;
  return (
    <PackageCard
      package={offer}
      disabled={disabled}
      selected={selected}
      label={props.action || star ? packageWords(offer) : undefined}
      style={[styles.card, style]}
      onPress={onPress}
    >
      <View style={styles.frame}>
        <Image source={icons.icPattern2} style={[styles.pattern, { tintColor: own }]} />
      </View>
      <View style={styles.head}>
        <View style={styles.name}>
          <CachedImage source={offer.backgroundWeb} contentFit="contain" style={styles.picture} />
          <AppText kind="title" numberOfLines={1} style={[styles.shrinks, { color: own }]}>
            {offer.title}
          </AppText>
        </View>
        {!star && <Action {...props} />}
      </View>
      <View style={[styles.panel, { backgroundColor: selected ? own : WHITE }]}>
        <View style={styles.facts}>
          {typeof offer.data === 'string' && <DataAmount data={offer.data} style={words} />}
          <View style={[styles.price, star && styles.unseen]}>
            <AppText kind="titleS24" style={words}>
              {priceText(offer.price, true)}
            </AppText>
            <AppText style={[styles.small, words]}>|</AppText>
            <AppText style={[styles.small, words]}>{offer.efficiency_text}</AppText>
          </View>
        </View>
        {points > 0 && (
          <View style={styles.points}>
            <Image aria-label="Zorbit" source={icons.icZorbit} style={styles.zorbit} />
            <AppText kind="titleS14" style={words}>{`+${offer.point}`}</AppText>
          </View>
        )}
        <PromotionStrip offer={offer} style={words} tint={accent.color} content={accent} />
        {linesOf(offer) > 0 && (
          <View style={styles.lines}>
            <PromotionLines
              offer={offer}
              height={H.PKG_PICKER_HEIGHT_3}
              style={words}
              value={{ ...accent, marginLeft: 4 }}
            />
          </View>
        )}
        {star && (
          <View style={styles.exchange}>
            <View style={styles.star}>
              <AppText kind="title" style={styles.starValue}>
                {star.star}
              </AppText>
              <Image source={icons.ic_qozstar_star} style={styles.starIcon} />
            </View>
            <ButtonFullBgr
              title="Đổi"
              disabled={props.actionDisabled}
              width={50}
              height={35}
              bgrColor={colors.primary}
              onPress={() => props.onActionPress?.()}
            />
          </View>
        )}
      </View>
    </PackageCard>
  );
}

export default memo(DoveNewPackagePicker);

const styles = StyleSheet.create({
  card: { borderRadius: 10 },
  frame: { position: 'absolute', inset: 0, borderRadius: 10, overflow: 'hidden', pointerEvents: 'none' },
  pattern: {
    position: 'absolute',
    top: 0,
    right: 30,
    width: 78,
    height: 105,
    opacity: 0.15,
    transform: [{ translateY: -20 }, { rotate: '87.34deg' }, { scaleX: -1 }],
  },
  // Its picture stands on the panel, and isn't cut by it.
  head: {
    zIndex: 1,
    height: H.PKG_PICKER_HEADER_HEIGHT,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  picture: { width: 40, height: H.PKG_PICKER_HEADER_HEIGHT, transform: [{ translateY: 10 }] },
  shrinks: { flexShrink: 1 },
  button: { paddingHorizontal: 16 },
  ring: { width: 20, height: 20, marginLeft: 4, padding: 3, borderWidth: 2, borderRadius: 10 },
  dot: { flex: 1, borderRadius: 10 },
  panel: { borderRadius: 12, paddingHorizontal: 16, paddingBottom: H.PKG_PICKER_HEIGHT_5 },
  facts: { height: H.PKG_PICKER_HEIGHT_1, flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  price: { flexDirection: 'row', alignItems: 'baseline', gap: 4, marginLeft: 'auto' },
  small: { fontSize: 12 },
  unseen: { opacity: 0 },
  points: { height: H.PKG_PICKER_HEIGHT_7, flexDirection: 'row', alignItems: 'center', gap: 4 },
  zorbit: { width: 24, height: 24, borderRadius: 12 },
  lines: { paddingBottom: H.PKG_PICKER_HEIGHT_4 },
  exchange: {
    height: H.PKG_PICKER_HEIGHT_6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  star: { flexDirection: 'row', alignItems: 'center' },
  starValue: { lineHeight: 20 },
  starIcon: { width: 20, height: 20, marginLeft: 2 },
});
