import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import CachedImage from '@/platform/cachedImage';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import type { LoyaltyGift } from '@/store/loyalty/LoyaltySlice';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { wholeAmount } from '@/utils/wholeAmount';

interface Props {
  gift: Partial<LoyaltyGift> | null | undefined;
  /** Below the name. */
  state?: ReactNode;
  /** Below the numbers. */
  stock?: ReactNode;
  /** How long it can be used, and whether that is soon over. */
  until?: string | null;
  isExpiring?: boolean;
}

const ORANGE = '#B35900';

/** A gift's name, value and price, and who it comes from. */
export default function GiftFacts({ gift, state, stock, until, isExpiring = false }: Props) {
  const { colors, icons } = useAppTheme();
  const { brand, brandImage, category, price, views, quantity, point } = gift ?? {};
  return (
    <>
      <AppText accessibilityRole="header" kind="titleS20" style={styles.title}>
        {gift?.title}
      </AppText>
      {state}
      <AppText kind="titleS14" color="doveSignboardTitle">
        {`${t('Price')}: ${formatCurrency(wholeAmount(price))}`}
      </AppText>
      <View style={styles.ends}>
        <AppText color="secondaryText">{`${t('Views')}: ${formatCurrency(views, true)}`}</AppText>
        <AppText color="secondaryText">
          {t('In stocks', { quantity: formatCurrency(quantity, true) })}
        </AppText>
      </View>
      {stock}
      <View style={styles.price}>
        <Image
          accessible
          aria-label="Zorbit"
          source={icons.icPoint}
          resizeMode="contain"
          style={styles.icon}
        />
        <AppText kind="titleS24" color="primary">
          {formatCurrency(wholeAmount(point), true)}
        </AppText>
        {category ? (
          <View style={[styles.chip, { backgroundColor: colors.secondary_02_50 }]}>
            <AppText color="tabIconActiveBg" numberOfLines={1}>
              {category.title}
            </AppText>
          </View>
        ) : null}
        {until ? (
          <View style={styles.until}>
            <Image
              source={icons.icClock}
              resizeMode="contain"
              style={[styles.icon, { tintColor: isExpiring ? ORANGE : colors.secondaryText }]}
            />
            <AppText color={isExpiring ? ORANGE : 'secondaryText'} style={styles.shrinks}>
              {until}
            </AppText>
          </View>
        ) : null}
      </View>
      {brand ? (
        <>
          <SectionTitle>{t('Brand preferential')}</SectionTitle>
          <View style={[plate(colors), styles.brand]}>
            <CachedImage
              source={brandImage || brand.image || brand.banner || icons.icListEmpty}
              contentFit="contain"
              style={styles.brandPicture}
            />
            <AppText kind="titleS14" center numberOfLines={2}>
              {brand.title}
            </AppText>
          </View>
        </>
      ) : null}
      <Partner />
    </>
  );
}

/** Who has the vouchers from the brands. */
function Partner() {
  const { colors, images } = useAppTheme();
  return (
    <>
      <SectionTitle>{t('Brought to you by')}</SectionTitle>
      <View style={[plate(colors), styles.partner]}>
        <Image
          accessible
          accessibilityLabel="UrBox"
          source={images.imgLogoUrbox}
          resizeMode="contain"
          style={styles.logo}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: { lineHeight: 28, marginBottom: 6 },
  ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 4, marginTop: 4 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, marginTop: 14 },
  icon: { width: 20, height: 20 },
  chip: { maxWidth: '100%', paddingHorizontal: 12, paddingVertical: 5, borderRadius: 14 },
  until: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1 },
  shrinks: { flexShrink: 1 },
  brand: { width: 150, minHeight: 140, padding: 8, gap: 8, alignItems: 'center' },
  brandPicture: { width: '100%', aspectRatio: 1.5, borderRadius: 8 },
  partner: { width: 150, height: 75, padding: 8 },
  logo: { width: '100%', height: '100%' },
});
