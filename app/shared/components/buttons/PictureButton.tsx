import { Image, TouchableOpacity, type ImageProps, type TouchableOpacityProps } from 'react-native';

interface Props extends Omit<TouchableOpacityProps, 'children'> {
  /** What it does, for who can't see it. */
  label: string;
  icon: ImageProps['source'];
  iconStyle?: ImageProps['style'];
  resizeMode?: ImageProps['resizeMode'];
}

/** A button that is nothing but a picture. */
export default function PictureButton({ label, icon, iconStyle, resizeMode, ...touch }: Props) {
  return (
    <TouchableOpacity accessibilityRole="button" accessibilityLabel={label} {...touch}>
      <Image source={icon} resizeMode={resizeMode} style={iconStyle} />
    </TouchableOpacity>
  );
}
