import type { TextStyle, ViewStyle } from 'react-native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { device } from '@/platform/device';
import { Colors } from './Colors';
import { Font } from './Font';

type Weight = '400' | '500' | '600' | '700';
type TextColor = 'primaryText' | 'secondaryText' | 'primary' | 'error' | 'placeholder' | 'titleOnboarding';

interface Form {
  size?: number;
  face?: 'regular' | 'semiBold' | 'bold';
  weight?: Weight;
  /** On Android the face alone carries the weight unless this is set. */
  everywhere?: boolean;
  lineHeight?: number;
}

/** A capital with two signs (Ấ) stands higher than others. Android cuts off what a line has no room for. */
const roomFor = (lineHeight: number, size = 14) =>
  device.os === 'android' ? Math.max(lineHeight, Math.round(size * 1.35)) : lineHeight;

/** A text style is made anew for each caller, always from the base colours. */
const text =
  (color: TextColor, { size, face, weight, everywhere, lineHeight }: Form) =>
  (themeName?: string): TextStyle => ({
    color: Colors[color](themeName),
    ...(size && { fontSize: size }),
    ...(face && { fontFamily: Font[face] }),
    ...(weight && (everywhere || device.os === 'ios') && { fontWeight: weight }),
    ...(lineHeight && { lineHeight: roomFor(lineHeight, size) }),
  });

const title = (size: number) => text('primaryText', { size, face: 'semiBold', weight: '600' });

const Text = {
  title: title(16),
  titleS14: title(14),
  titleS16: title(16),
  titleS18: title(18),
  titleS20: title(20),
  titleS24: title(24),
  titleNavbar: title(18),
  titleInput: text('primaryText', { size: 16, face: 'semiBold' }),
  titleW500: text('primaryText', { weight: '500', everywhere: true }),
  title16Regular: text('primaryText', { size: 16, face: 'regular', weight: '400' }),
  titlePackage: text('primary', { size: 20, face: 'semiBold', weight: '700' }),
  titleButtonOnboarding: text('titleOnboarding', { size: 20, face: 'semiBold', weight: '700' }),
  dayName: text('secondaryText', { size: 14, face: 'bold', weight: '700' }),
  primary: text('primaryText', { size: 14, face: 'regular', weight: '400' }),
  primaryS12: text('primaryText', { size: 12, face: 'regular', weight: '400' }),
  primaryH20: text('primaryText', {
    size: 14,
    face: 'regular',
    weight: '400',
    everywhere: true,
    lineHeight: 20,
  }),
  disableEdit: text('secondaryText', { size: 14, face: 'regular', weight: '400' }),
  secondary: text('secondaryText', { size: 12, face: 'regular', lineHeight: 14 }),
  secondary18: text('secondaryText', { size: 12, face: 'regular', lineHeight: 18 }),
  secondaryS14: text('secondaryText', { size: 14, face: 'regular' }),
  secondaryService: text('secondaryText', { size: 12, face: 'semiBold' }),
  error: text('error', { size: 14, face: 'regular', lineHeight: 16 }),
  placeholder: text('placeholder', { size: 12, face: 'regular', lineHeight: 14 }),
  placeholderS14: text('placeholder', { size: 14, face: 'regular', lineHeight: 14 }),
};

const softShadow = (android: string): ViewStyle => ({
  elevation: 3.5,
  shadowColor: device.os === 'android' ? android : '#000000',
  shadowOffset: { width: 0, height: 3 },
  shadowOpacity: 0.08,
  shadowRadius: 4.65,
});

const row: ViewStyle = { flexDirection: 'row' };
const column: ViewStyle = { flexDirection: 'column' };
const center: ViewStyle = { alignItems: 'center', justifyContent: 'center' };

const Layout = {
  container: { paddingHorizontal: 16, paddingVertical: 8 } satisfies ViewStyle,
  row,
  rowFlatlist: { ...row, paddingHorizontal: 16, paddingVertical: 8 } satisfies ViewStyle,
  column,
  rowCenter: { ...row, ...center },
  rowCenterVertical: { ...row, alignItems: 'center' } satisfies ViewStyle,
  columnCenter: { ...column, ...center },
  columnCenterHorizontal: { ...column, justifyContent: 'center' } satisfies ViewStyle,
  rowSpaceBtwHorizontal: { ...row, justifyContent: 'space-between' } satisfies ViewStyle,
  shadow: softShadow('#00000080'),
  shadow1: softShadow('#00000040'),
  shadowReverse: {
    elevation: 15,
    shadowColor: '#000000',
    shadowOffset: { width: -12, height: -12 },
    shadowOpacity: 0.04,
    shadowRadius: 4.65,
  } satisfies ViewStyle,
  bgrBorder: {
    flex: 1,
    backgroundColor: '#ffffff',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  } satisfies ViewStyle,
};

const Dove = {
  /** A hard shadow, the same on both platforms. */
  Shadow: (color = '#000000'): ViewStyle => ({
    elevation: 3.5,
    shadowColor: color,
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.9,
    shadowRadius: 0,
  }),
};

export const Styles = { Text, Layout, Dove };

GlobalSettings.Styles = Styles;
