import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import type { SubscriberProfile } from '@/services/api/AccountApi';
import AppText from '@/shared/components/text/AppText';
import { IS_SHORT, ROOM, SIDE } from '../parts/layout';
import { shownBalance, EyeButton, Until } from './Balance';

interface Props {
  accounts: SubscriberProfile[];
  hidden: boolean;
  onToggle: () => void;
}

/** What the brand has given on top. The next account looks in at the edge. */
function PromotionAccounts({ accounts, hidden, onToggle }: Props) {
  const width = Const.fullScreenWidth - (accounts.length > 1 ? 54 : 40);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.list}
      style={styles.scroll}
    >
      {accounts.map(({ balance, expireDate }, i) => (
        <View key={i} style={[styles.card, { width }]}>
          <View style={styles.left}>
            <AppText color="#FFFFFF">Tài khoản khuyến mãi</AppText>
            <Until date={expireDate} color="#DDE4FF" />
          </View>
          <AppText kind="titleS18" color="#FFFFFF">
            {shownBalance(balance, hidden)}
          </AppText>
          <EyeButton hidden={hidden} color="#FFFFFF" onPress={onToggle} />
        </View>
      ))}
    </ScrollView>
  );
}

export default memo(PromotionAccounts);

const styles = StyleSheet.create({
  scroll: { marginTop: ROOM },
  list: { paddingHorizontal: SIDE, gap: 10 },
  card: {
    minHeight: IS_SHORT ? 46 : 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: IS_SHORT ? 4 : 12,
    // Of the next card its ground looks in, and no piece of a letter.
    paddingLeft: 22,
    paddingRight: 16,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.22)',
    experimental_backgroundImage: 'linear-gradient(90deg, rgba(14,18,104,0.72), rgba(22,28,128,0.5))',
  },
  left: { flex: 1, gap: IS_SHORT ? 1 : 6 },
});
