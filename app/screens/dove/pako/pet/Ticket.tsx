import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';

interface Props {
  /** Undefined until it is known. */
  count: number | undefined;
  large?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** How many tickets there are to wake a tired pet. */
export default function Ticket({ count, large = false, style }: Props) {
  const { images } = useAppTheme();
  const width = large ? 92 : 56;
  const badge = large ? 28 : 22;
  return (
    <View
      accessible
      accessibilityLabel={count === undefined ? 'Ticket hồi sức' : `${count} ticket hồi sức`}
      style={[{ width, height: (width * 60) / 72 }, style]}
    >
      <Image source={images.imgDovePetTicket} resizeMode="contain" style={styles.fill} />
      <View style={[styles.badge, { width: badge, height: badge }]}>
        <Image source={images.imgDovePetTicketBadgeBg} style={[StyleSheet.absoluteFill, styles.fill]} />
        <AppText color="#FFFFFF" kind="titleS14" style={!large && styles.small}>
          {count ?? UNKNOWN}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  badge: { position: 'absolute', top: -6, right: -6, alignItems: 'center', justifyContent: 'center' },
  small: { fontSize: 11 },
});
