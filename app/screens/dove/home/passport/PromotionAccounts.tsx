import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import type { SubscriberProfile } from '@/services/api/AccountApi';
import AppText from '@/shared/components/text/AppText';
import { ROOM, SIDE } from '../parts/layout';
import { shownBalance, EyeButton, Until } from './Balance';

/** Name, amount and eye share one line there. */
const IS_NARROW = Const.fullScreenWidth < 380;
const SHADE = ['rgba(12,16,96,0.6)', 'rgba(12,16,96,0.3)'] as const;
const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };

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
        <LinearGradient
          key={i}
          colors={SHADE}
          start={LEFT}
          end={RIGHT}
          style={[styles.card, i > 0 && styles.next, { width }]}
        >
          <View style={styles.left}>
            <AppText color="#FFFFFF" style={IS_NARROW && styles.narrow}>
              Tài khoản khuyến mãi
            </AppText>
            <Until date={expireDate} color="#DDE4FF" />
          </View>
          <AppText kind={IS_NARROW ? 'titleS16' : 'titleS18'} color="#FFFFFF">
            {shownBalance(balance, hidden)}
          </AppText>
          <EyeButton hidden={hidden} color="#FFFFFF" onPress={onToggle} />
        </LinearGradient>
      ))}
    </ScrollView>
  );
}

export default memo(PromotionAccounts);

const styles = StyleSheet.create({
  scroll: { marginTop: ROOM },
  list: { paddingHorizontal: SIDE, gap: 10 },
  card: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    // As far in as the words of the tiles above.
    paddingLeft: 13,
    paddingRight: 14,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.22)',
    overflow: 'hidden',
  },
  // Of the next card its ground looks in, and no piece of a letter.
  next: { paddingLeft: 24 },
  narrow: { fontSize: 13 },
  left: { flex: 1, gap: 6 },
});
