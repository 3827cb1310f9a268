import type { ReactElement } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { ImageAddress } from '@/platform/cachedImage/types';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { CARD_SHADOW } from './BalanceCard';

interface Props {
  title?: string;
  description?: string | ReactElement | (() => ReactElement | null);
  /** As it is to be read. */
  price?: string;
  /** Days. */
  efficiency?: string | number;
  selectTitle?: string;
  thumbnail?: ImageAddress;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  selectTitleStyle?: StyleProp<TextStyle>;
  thumbStyle?: StyleProp<ImageStyle>;
}

const given = (value: unknown) => value !== undefined && value !== null && value !== '';

/** A small card for a package or a service. */
export default function CardView(props: Props) {
  const { title, description, price, efficiency, selectTitle, thumbnail, onPress } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  // A button that is off would be read as something that can't be had.
  const Frame = typeof onPress === 'function' ? TouchableOpacity : View;
  return (
    <Frame
      accessible
      {...(onPress && { accessibilityRole: 'button', onPress: () => onPress() })}
      style={[styles.card, CARD_SHADOW, props.style]}
    >
      <View style={styles.texts}>
        <Text style={[Styles.Text.title(themeName), styles.title, props.titleStyle]}>{title}</Text>
        {typeof description === 'string'
          ? description !== '' && (
              <Text
                style={[Styles.Text.primary(themeName), { color: colors.primary }, props.descriptionStyle]}
              >
                {description}
              </Text>
            )
          : typeof description === 'function'
            ? description()
            : description}
        {given(price) && given(efficiency) && (
          <View style={styles.line}>
            <Text style={[Styles.Text.titlePackage(themeName), styles.price]}>{price}</Text>
            <View style={[styles.rule, { backgroundColor: colors.secondaryText }]} />
            <Text style={[Styles.Text.title(themeName), styles.days]}>{`${efficiency} ngày`}</Text>
          </View>
        )}
      </View>
      <View style={styles.foot}>
        <View style={styles.action}>
          {given(selectTitle) && (
            <Text style={[Styles.Text.primary(themeName), props.selectTitleStyle]}>{selectTitle}</Text>
          )}
          <Image source={icons.icArrowRight} resizeMode="contain" style={styles.arrow} />
        </View>
        <CachedImage source={thumbnail} contentFit="contain" style={[styles.thumb, props.thumbStyle]} />
      </View>
    </Frame>
  );
}

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between', padding: 12, borderRadius: 12, backgroundColor: 'white' },
  texts: { gap: 8 },
  title: { fontSize: 16, lineHeight: 24 },
  line: { flexDirection: 'row', alignItems: 'center' },
  price: { fontSize: 24 },
  rule: { width: 1, height: 20, marginHorizontal: 5 },
  days: { alignSelf: 'flex-end', fontSize: 16, marginBottom: 3 },
  foot: { flexDirection: 'row', alignItems: 'flex-end', marginTop: 8 },
  action: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', marginRight: 12 },
  arrow: { width: 18, height: 18 },
  thumb: { width: 50, height: 50, transform: [{ rotate: '-22.63deg' }] },
});
