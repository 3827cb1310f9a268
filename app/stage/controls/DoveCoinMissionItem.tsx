/*
 * Shows a mission as a bordered square picture with the title laid over its top and the reward
 * over its lower edge. Focus is passed on to `ItemTouch` and `Amount`; the border stays the same.
 */
import {
  Image,
  StyleSheet,
  Text,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import Amount from './Amount';
import ItemTouch from './ItemTouch';

interface Props {
  icon: ImageSourcePropType;
  title?: string;
  /**
   * Gets a plus sign in front: 50 becomes "+50", and 0 is still shown, as "+0".
   */
  coin: string | number;
  focused?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A mission with its reward hanging over the lower edge. */
export default function DoveCoinMissionItem(props: Props) {
  // An empty or missing title draws no text, and it also serves as the label for `ItemTouch`.
  const { title } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  return (
    <ItemTouch
      label={title}
      selected={props.focused}
      style={[styles.tile, { borderColor: colors.primary }, props.style]}
      onPress={props.onPress}
    >
      <Image source={props.icon} resizeMode="contain" style={styles.picture} />
      {title ? <Text style={[Styles.Text.primary(themeName), styles.title]}>{title}</Text> : null}
      <Amount
        value={`+${props.coin}`}
        light={props.focused}
        style={[styles.reward, { backgroundColor: colors.backgroundPrimary }]}
      />
    </ItemTouch>
  );
}

/**
 * The reward is absolute with a negative `bottom`, so it adds nothing to the tile's height.
 * Content below needs room for the overhang.
 */
const styles = StyleSheet.create({
  tile: { borderWidth: 2, borderRadius: 12, padding: 12 },
  picture: { width: '100%', height: undefined, aspectRatio: 1 },
  title: { position: 'absolute', top: 8, left: 0, right: 0, textAlign: 'center' },
  reward: { position: 'absolute', bottom: -13 },
});
