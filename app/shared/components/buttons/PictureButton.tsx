import { Image, TouchableOpacity, type ImageProps, type TouchableOpacityProps } from 'react-native';

interface Props extends Omit<TouchableOpacityProps, 'children'> {
  /** What it does, for who can't see it. */
  label: string;
  icon: ImageProps['source'];
  iconStyle?: ImageProps['style'];
  resizeMode?: ImageProps['resizeMode'];
  /** Diameter of a disc with the picture in its middle. `style` colours and places it. */
  disc?: number;
}

const round = (size: number) =>
  ({
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
  }) as const;

/** A button that is nothing but a picture. */
export default function PictureButton({ label, icon, iconStyle, resizeMode, disc, style, ...touch }: Props) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      style={disc ? [round(disc), style] : style}
      {...touch}
    >
      <Image source={icon} resizeMode={resizeMode} style={iconStyle} />
    </TouchableOpacity>
  );
}
