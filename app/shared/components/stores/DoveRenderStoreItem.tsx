import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native';
import type { StoreInfo } from '@/store/subscriber/SubscriberSlice';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { wholeWords } from '@/utils/wholeWords';
import AppText from '../text/AppText';
import StoreMap from './StoreMap';

interface Props {
  item: Partial<StoreInfo>;
  onPress?: () => void;
  disabled?: boolean;
  /** The chosen shop shows where it is. */
  showMap?: boolean;
}

/** A shop of the operator, or a machine that sells: where it is, whom to call, when it is open. */
export default function DoveRenderStoreItem({ item, onPress, disabled = false, showMap = false }: Props) {
  const { colors, icons } = useAppTheme();
  const fact = (icon: ImageSourcePropType, text: unknown) => (
    <View style={styles.fact}>
      <Image source={icon} style={[styles.icon, { tintColor: colors.secondary1 }]} />
      <AppText kind="primaryH20" style={styles.text}>
        {wholeWords(String(text ?? ''))}
      </AppText>
    </View>
  );
  return (
    <View style={[plate(colors, { chosen: showMap }), styles.card]}>
      {showMap && (
        <View style={styles.map}>
          <StoreMap store={item} />
        </View>
      )}
      <TouchableOpacity
        accessibilityRole={disabled ? undefined : 'radio'}
        aria-checked={disabled ? undefined : showMap}
        disabled={disabled}
        style={styles.facts}
        onPress={onPress}
      >
        <AppText kind="titleS14" color="primaryShadow" style={styles.name}>
          {item.name}
        </AppText>
        {fact(icons.icLocation, item.address)}
        {item.phone ? fact(icons.icPhoneCall, padStartPhoneNumber(item.phone)) : null}
        {item.activeTime ? fact(icons.icClock, `Giờ làm việc: ${item.activeTime}`) : null}
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 14 },
  map: { borderTopLeftRadius: 12, borderTopRightRadius: 12, overflow: 'hidden' },
  facts: { padding: 14, gap: 6 },
  name: { fontSize: 15, lineHeight: 22 },
  fact: { flexDirection: 'row', gap: 8 },
  icon: { width: 20, height: 20 },
  text: { flex: 1 },
});
