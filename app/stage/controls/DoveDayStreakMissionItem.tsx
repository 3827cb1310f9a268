/*
 * Shows a streak as a card with the title and a clock chip on the left and the rewards on the
 * right. The three possible rewards are first gathered into a list with their icons, then the
 * empty ones are dropped and the rest are drawn in the same way. A further kind of reward needs a
 * prop and an entry in that list.
 */
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  title: string;
  streakTitle: string;
  /**
   * Left out when 0, empty or missing, as are `box` and `zorbit`. The text "0" is truthy and would
   * show as "+0".
   */
  coin?: string | number;
  box?: string | number;
  zorbit?: string | number;
  style?: StyleProp<ViewStyle>;
}

/** A row of days in a row, and what they bring. */
export default function DoveDayStreakMissionItem(props: Props) {
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const text = Styles.Text.primary(themeName);
  const chip = { backgroundColor: colors.background };
  // With coin 10, box 0 and zorbit "5", the list keeps two entries, drawn as "+10" and "+5" in
  // this order.
  const rewards = [
    { value: props.coin, icon: icons.icMascotSuccess },
    { value: props.box, icon: icons.icMascotLove },
    { value: props.zorbit, icon: icons.icMascotFailed },
  ].filter(({ value }) => value);
  // The icon doubles as the React key, so the three rewards need different icons.
  return (
    <TouchableOpacity style={[styles.card, { backgroundColor: colors.backgroundPrimary }, props.style]}>
      <View>
        <Text style={Styles.Text.title(themeName)}>{props.title}</Text>
        <View style={[styles.streak, chip]}>
          <Image source={icons.icClock} style={[styles.icon, styles.clock]} />
          <Text style={text}>{props.streakTitle}</Text>
        </View>
      </View>
      <View style={[styles.rewards, chip]}>
        {rewards.map(({ value, icon }) => (
          <View key={icon} style={styles.reward}>
            <Image source={icon} resizeMode="contain" style={styles.icon} />
            <Text style={text}>{`+${value}`}</Text>
          </View>
        ))}
      </View>
    </TouchableOpacity>
  );
}

/**
 * The clock is absolute and sticks out 6 points on the left of its chip, so the streak text is
 * centred without regard to it.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 12,
    borderRadius: 20,
  },
  streak: { marginTop: 4, borderRadius: 12, paddingVertical: 4, alignItems: 'center' },
  clock: { position: 'absolute', left: -6, top: 2 },
  rewards: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    borderRadius: 20,
    padding: 8,
    gap: 8,
  },
  reward: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 20, height: 20 },
});
