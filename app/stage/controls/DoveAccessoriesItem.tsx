/*
 * Shows a picture centred in a pressable box of the caller's size and frames it while focused. The
 * press and the selected state go through `ItemTouch`.
 */
import { Image, StyleSheet, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';
import ItemTouch from './ItemTouch';

interface Props {
  icon: ImageSourcePropType;
  width: number;
  height: number;
  focused?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export default function DoveAccessoriesItem(props: Props) {
  // The picture gets half of each side: a box of 80 by 60 holds one of 40 by 30.
  const { icon, width, height, focused = false } = props;
  const { primary, backgroundPrimary } = useAppTheme().colors;
  // Later styles win, so `props.style` can override the size, the background and the focus border.
  return (
    <ItemTouch
      selected={focused}
      style={[
        styles.box,
        { width, height, backgroundColor: backgroundPrimary },
        focused && { borderWidth: 2, borderColor: primary },
        props.style,
      ]}
      onPress={props.onPress}
    >
      <Image source={icon} resizeMode="contain" style={{ width: width / 2, height: height / 2 }} />
    </ItemTouch>
  );
}

const styles = StyleSheet.create({
  box: { padding: 20, alignItems: 'center', justifyContent: 'center' },
});
