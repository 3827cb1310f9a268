import { Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { signRoom } from '@/platform/signRoom';
import type { BaseColors } from '@/theme/BaseColors';
import type { DoveBaseColors } from '@/theme/DoveBaseColors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

type Colors = typeof BaseColors & typeof DoveBaseColors;
/** Names of single colours; gradients have none. */
type ColorName = { [K in keyof Colors]: Colors[K] extends string ? K : never }[keyof Colors];

export interface AppTextProps extends TextProps {
  /** One of the text styles; 14 regular unless given. */
  kind?: keyof typeof Styles.Text;
  /** A colour of the theme by its name, or a fixed one. */
  color?: ColorName | `#${string}`;
  center?: boolean;
  /** Lines about equally long, as those in the middle always are. */
  even?: boolean;
}

/** Lines in the middle are about equally long: a last word alone looks forgotten. */
const EVEN = { textWrap: 'balance' } as TextStyle;
const CENTER: TextStyle = { textAlign: 'center' };

/** Words on the screen, in one of the app's text styles. */
export default function AppText({ kind = 'primary', color, center, even, style, ...more }: AppTextProps) {
  const colors: Record<string, unknown> = useAppTheme().colors;
  const themeName = useThemeName();
  // In browsers a single line would break all the same.
  const breaks = more.numberOfLines !== 1;
  const look = [
    Styles.Text[kind](themeName),
    color && { color: color.startsWith('#') ? color : (colors[color] as string) },
    center && CENTER,
    (center || even) && breaks && EVEN,
    style,
  ] as StyleProp<TextStyle>;
  return (
    <Text
      textBreakStrategy={center || even ? 'balanced' : undefined}
      {...more}
      style={signRoom(look, Boolean(more.numberOfLines))}
    />
  );
}
