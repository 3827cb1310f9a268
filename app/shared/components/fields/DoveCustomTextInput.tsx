import { Image, StyleSheet, Text, View, type ImageStyle, type StyleProp } from 'react-native';
import { FIXED_GROUND, flat, plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { lazyPart } from '../layout/lazyPart';
import ActionLayout from './ActionLayout';
import {
  FieldEnd,
  PlainLayout,
  PrefixIcon,
  useLabelledInput,
  type CustomTextInputProps,
} from './labelledInput';

const DoveCodeScannerModal = lazyPart(() => import('../dialog/DoveCodeScannerModal'));

interface Props extends CustomTextInputProps {
  /** Stands before the typed text and can't be changed. */
  prefixText?: string;
  prefixTextColor?: string;
  suffixIconStyle?: StyleProp<ImageStyle>;
  /** Colours of the edge below the field. */
  focusBgColor?: string;
  blurBgColor?: string;
  onFocus?: () => void;
  onBlur?: () => void;
}

/**
 * The labelled text field of the gamified presentation: plain, for a password or a date, or with a button beside it
 * that scans a code or picks a contact.
 */
export default function DoveCustomTextInput(props: Props) {
  const { type } = props;
  return type && type !== 'password' ? <ActionInput {...props} /> : <PlainInput {...props} />;
}

/** The plate under the text: it lights up with the focus and lies flat while the text can't be changed. */
function useFrame(props: Props, focused: boolean, borderColor: string) {
  const { editable = true, borColor, focusBgColor, blurBgColor } = props;
  const { colors } = useAppTheme();
  if (!editable) return [styles.box, flat, { backgroundColor: FIXED_GROUND }];
  const look = focused
    ? { chosen: true, rim: borderColor, edge: props.message ? borderColor : focusBgColor }
    : { rim: borColor, edge: borColor ?? blurBgColor ?? colors.secondaryShadow };
  return [plate(colors, look), styles.box];
}

function PlainInput(props: Props) {
  const { heightInput = 40, prefixText, backgroundColor } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const { input, eye, focused, borderColor, canClear } = useLabelledInput({
    ...props,
    textStyle: [prefixText ? styles.afterText : null, props.textStyle],
  });
  const ground = useFrame(props, focused, borderColor);
  const own = backgroundColor && backgroundColor !== 'transparent' ? { backgroundColor } : null;
  return (
    <PlainLayout {...props} gap={9}>
      <View style={[ground, own, props.styles]}>
        <PrefixIcon {...props} />
        {prefixText ? (
          <Text
            style={[
              Styles.Text.disableEdit(themeName),
              styles.prefixText,
              { lineHeight: heightInput, color: props.prefixTextColor ?? colors.primaryText },
            ]}
          >
            {prefixText}
          </Text>
        ) : null}
        {input}
        <FieldEnd {...props} canClear={canClear} />
        {eye}
      </View>
    </PlainLayout>
  );
}

function ActionInput(given: Props) {
  // The message says nothing about this field's border, and its edge has no colours of its own.
  const props = { ...given, message: '', focusBgColor: undefined, blurBgColor: undefined };
  const { colors, icons } = useAppTheme();
  const { input, focused, borderColor, canClear } = useLabelledInput(props);
  const ground = useFrame(props, focused, borderColor);
  return (
    <ActionLayout
      {...given}
      Scanner={DoveCodeScannerModal}
      qrIcon={<Image source={icons.icQrCodes} resizeMode="contain" style={styles.qrCode} />}
      contactIcon={<Image source={icons.icContacts} resizeMode="contain" style={styles.contact} />}
      buttonStyle={plate(colors, { edge: colors.secondaryShadow })}
      gap={12}
    >
      <View style={[ground, styles.wide]}>
        {input}
        <FieldEnd {...props} suffixIcon={undefined} canClear={canClear} />
      </View>
    </ActionLayout>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 12,
    paddingVertical: 2.5,
    paddingRight: 8,
  },
  wide: { flex: 1 },
  afterText: { paddingLeft: 0 },
  prefixText: { paddingLeft: 12 },
  qrCode: { width: 28, height: 28 },
  contact: { width: 27, height: 32 },
});
