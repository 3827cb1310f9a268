import { Fragment, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import NightCard from '@/shared/components/layout/NightCard';
import AppText from '@/shared/components/text/AppText';
import type { S2SReward } from '@/store/dove/socialRecords';
import type { IconName } from '@/theme/AppTheme';
import { LINE, NOTE, paleButton } from '@/theme/night';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { priceText } from '@/utils/priceText';
import { boxesIn, validityOf } from '../referral';

interface Props {
  offer: S2SReward;
  /** White, as on the home; else one of the night. */
  light?: boolean;
  /** Of the button. */
  title: string;
  onPress: () => void;
}

/** A package for a friend, and what its link earns. */
export default function OfferCard({ offer, light, title, onPress }: Props) {
  const { colors, icons } = useAppTheme();
  const { Package: pack, airTime, promotions, coin, zorbit } = offer;
  const ink = light ? 'primaryText' : '#FFFFFF';
  const soft = light ? 'secondaryText' : NOTE;
  const line = { backgroundColor: light ? '#DCEBFA' : LINE };
  const boxes = boxesIn(promotions);

  const gift = (icon: IconName, amount: string | number) => (
    <View style={styles.gift}>
      <Image source={icons[icon]} resizeMode="contain" style={styles.large} />
      <AppText kind="titleS14" color={ink}>
        {amount}
      </AppText>
    </View>
  );
  const currency = (icon: IconName, amount: number | undefined) =>
    amount ? (
      <View style={styles.currency}>
        <Image source={icons[icon]} resizeMode="contain" style={styles.small} />
        <AppText kind="titleS14" color={ink}>
          {formatCurrency(amount, true)}
        </AppText>
      </View>
    ) : null;
  const groups: [string, ReactNode][] = [
    ['money', airTime ? gift('icCash', formatCurrency(airTime, true)) : null],
    ['boxes', boxes === null ? null : gift('icDoveBox', boxes)],
    [
      'currencies',
      zorbit || coin ? (
        <View style={styles.currencies}>
          {currency('icZorbit', zorbit)}
          {currency('icCoin', coin)}
        </View>
      ) : null,
    ],
  ];
  const shown = groups.filter(([, group]) => group);

  return (
    <NightCard {...(light ? LIGHT : VIOLET)} style={styles.card}>
      <View style={styles.head}>
        <View style={styles.pack}>
          <AppText color={soft} numberOfLines={1}>
            {pack?.code}
          </AppText>
          <AppText kind="titleS20" color={light ? 'doveSignboardTitle' : '#FFFFFF'} numberOfLines={2}>
            {pack?.data}
          </AppText>
        </View>
        {pack && (
          <View style={styles.price}>
            <AppText color={soft}>{validityOf(pack)}</AppText>
            <View style={[styles.rule, styles.hair, line]} />
            <AppText kind="titleS20" color={ink}>
              {priceText(pack.price)}
            </AppText>
          </View>
        )}
      </View>
      <View style={[styles.rule, line]} />
      <AppText color={ink}>Quà bạn nhận được</AppText>
      <View style={styles.gifts}>
        {shown.map(([name, group], index) => (
          <Fragment key={name}>
            {index > 0 && <View style={[styles.parting, line]} />}
            {group}
          </Fragment>
        ))}
      </View>
      {light ? (
        <DovePrimaryButton
          title={title}
          height={32}
          bgColor="#FFF3FB"
          borderColor={colors.activeBtnBorder}
          shadowColor="transparent"
          showInsetShadow={false}
          titleStyle={{ color: colors.primaryShadow }}
          onPress={onPress}
        />
      ) : (
        <DovePrimaryButton {...paleButton} title={title} height={32} onPress={onPress} />
      )}
    </NightCard>
  );
}

const LIGHT = { colors: ['#FFFFFF', '#FFFFFF'], edge: '#16207E' } as const;
const VIOLET = { colors: ['#5A48D8', '#3A2BA8'], edge: '#1B1270' } as const;

const styles = StyleSheet.create({
  card: { padding: 16, gap: 10 },
  head: { flexDirection: 'row', gap: 12 },
  pack: { flex: 1, gap: 2 },
  price: { alignItems: 'center', minWidth: 76 },
  rule: { height: 1 },
  hair: { alignSelf: 'stretch', marginVertical: 3 },
  gifts: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  gift: { flex: 1, alignItems: 'center', gap: 4 },
  large: { width: 30, height: 30 },
  currencies: { flex: 1, alignItems: 'center', gap: 8 },
  currency: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  small: { width: 16, height: 16 },
  parting: { width: 1, height: 44 },
});
