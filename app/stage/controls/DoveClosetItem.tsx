/*
 * Shows a garment as a picture tile with a price below it and an optional badge at the corner.
 * `focused` and `locked` are independent: the first recolours the tile and the price, the second
 * lays a dark veil with a lock over the tile. Presses go to the caller through `ItemTouch` in
 * either state.
 */
import {
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import Amount from './Amount';
import ItemTouch from './ItemTouch';

interface Props {
  icon: ImageSourcePropType;
  title?: string;
  /** The price; in Zorbit when there is none in coins. */
  coin?: string | number;
  /**
   * Used when `coin` is null or undefined. A `coin` of 0 still counts as a price and hides this
   * one.
   */
  zorbit?: string | number;
  focused?: boolean;
  /**
   * Changes the look and nothing else. `onPress` stays connected, so the caller decides what a
   * press on a locked piece does.
   */
  locked?: boolean;
  badge?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A piece of clothing with its price. */
export default function DoveClosetItem(props: Props) {
  const { icon, title, coin, zorbit, focused = false, locked = false, badge } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  // The veil comes after the picture and the title and so covers both. The price lies outside the
  // tile and stays clear of it.
  return (
    <ItemTouch label={title} selected={focused} style={props.style} onPress={props.onPress}>
      <View
        style={[
          styles.tile,
          focused && {
            borderWidth: 1,
            borderColor: colors.primary,
            backgroundColor: colors.backgroundPrimary,
          },
        ]}
      >
        <Image source={icon} resizeMode="contain" style={styles.picture} />
        {title ? <Text style={[Styles.Text.primary(themeName), styles.title]}>{title}</Text> : null}
        {locked && (
          <View style={styles.veil}>
            <Image source={icons.icLock} style={styles.lock} />
          </View>
        )}
      </View>
      <Amount
        value={coin ?? zorbit}
        light={focused}
        style={[styles.price, focused && { backgroundColor: colors.primary }]}
      />
      {badge ? (
        <View style={[styles.badge, { backgroundColor: colors.primary }]}>
          <Text style={[Styles.Text.primary(themeName), styles.badgeText]}>{badge}</Text>
        </View>
      ) : null}
    </ItemTouch>
  );
}

/**
 * `height: undefined` drops the height a bundled image brings along, so `aspectRatio` can make the
 * picture square. The veil's alpha of hex 50 is 80 of 255, about 31 percent black. The badge
 * reaches past the corner by negative offsets, so a parent that clips its children would cut it.
 */
const styles = StyleSheet.create({
  tile: { borderRadius: 12, justifyContent: 'center' },
  picture: { width: '100%', height: undefined, aspectRatio: 1 },
  title: { position: 'absolute', left: 0, right: 0, bottom: 8, textAlign: 'center' },
  veil: {
    position: 'absolute',
    inset: 0,
    borderRadius: 12,
    backgroundColor: '#00000050',
    alignItems: 'center',
    justifyContent: 'center',
  },
  lock: { width: 50, height: 50, tintColor: Colors.black },
  price: { marginTop: 12 },
  badge: { position: 'absolute', top: -4, right: -12, zIndex: 1, borderRadius: 12, padding: 6 },
  badgeText: { fontSize: 10, color: Colors.white },
});
