/*
 * Shows a mission as a card with a title, a progress bar with its count, and a picture beside the
 * reward. The bar component takes its width as a number, so the view around it is measured and the
 * result is kept in state. The first render therefore passes 0, and the layout that follows brings
 * the real width.
 */
import { useState } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import DoveBarProgress from '@/shared/components/progress/DoveBarProgress';
import ItemTouch from './ItemTouch';

/**
 * Progress goes to the bar as it is, and rightSubTitle is shown as given; neither is derived from
 * the other, so the caller keeps them in step.
 */
interface Props {
  title: string;
  /** 0 to 1. */
  progress: number;
  /** The count behind the bar, such as "3/4". */
  rightSubTitle?: string;
  icon: ImageSourcePropType;
  coin: string | number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A mission that is done in several steps. */
export default function DoveStreakMissionItem(props: Props) {
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  // Follows later layouts too: when the count grows from "9/10" to "10/10", the bar has less room
  // and is measured again.
  const [width, setWidth] = useState(0);
  const text = Styles.Text.primary(themeName);
  return (
    <ItemTouch label={props.title} style={[styles.card, props.style]} onPress={props.onPress}>
      <Text style={Styles.Text.title(themeName)}>{props.title}</Text>
      <View style={styles.row}>
        <View style={styles.bar} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
          <DoveBarProgress
            width={width}
            progress={props.progress}
            unfilledColor={colors.border}
            style={styles.clipped}
          />
        </View>
        <Text style={text}>{props.rightSubTitle}</Text>
      </View>
      <View style={styles.row}>
        <Image source={props.icon} resizeMode="contain" style={styles.picture} />
        <View style={[styles.reward, { backgroundColor: colors.backgroundPrimary }]}>
          <Image source={icons.icPoint} style={styles.icon} />
          <Text style={text}>{props.coin}</Text>
        </View>
      </View>
    </ItemTouch>
  );
}

/**
 * The flex on bar takes its width from the row and not from the bar inside, so passing the
 * measured width back down does not change the measurement.
 */
const styles = StyleSheet.create({
  card: { padding: 12, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  bar: { flex: 1 },
  clipped: { overflow: 'hidden' },
  picture: { width: 70, height: 70, flexShrink: 1 },
  reward: { flexDirection: 'row', alignItems: 'center', gap: 2, padding: 12, borderRadius: 20 },
  icon: { width: 20, height: 20 },
});
