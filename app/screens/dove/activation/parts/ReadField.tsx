import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Label } from '@/shared/components/fields/labelledInput';
import AppText from '@/shared/components/text/AppText';
import { FIXED_GROUND } from '@/theme/plate';

interface Props {
  title: string;
  value?: string;
  placeholder?: string;
  icon?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
}

/** What the card says: nobody types here, and long words get a second line. */
export default function ReadField({ title, value = '', placeholder, icon, style }: Props) {
  return (
    <View accessible accessibilityLabel={`${title}: ${value}`} style={style}>
      <Label title={title} gap={8} />
      <View style={styles.box}>
        <AppText kind="primaryH20" color={value ? undefined : 'secondaryText'} style={styles.value}>
          {value || placeholder}
        </AppText>
        {icon && <Image source={icon} resizeMode="contain" style={styles.icon} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    minHeight: 45,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: FIXED_GROUND,
  },
  value: { flex: 1 },
  icon: { width: 20, height: 20 },
});
