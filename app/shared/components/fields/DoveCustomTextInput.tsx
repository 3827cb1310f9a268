import { lazy, Suspense } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ImageStyle,
  type StyleProp,
} from 'react-native';
import { Font } from '@/theme/Font';
import { FIXED_GROUND, flat, plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import {
  FieldEnd,
  Label,
  PrefixIcon,
  takeContact,
  useLabelledInput,
  useScanner,
  type CustomTextInputProps,
} from './labelledInput';

const DoveCodeScannerModal = lazy(() => import('../dialog/DoveCodeScannerModal'));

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
  if (!editable) return [frame.box, flat, { backgroundColor: FIXED_GROUND }];
  const look = focused
    ? { chosen: true, rim: borderColor, edge: props.message ? borderColor : focusBgColor }
    : { rim: borColor, edge: borColor ?? blurBgColor ?? colors.secondaryShadow };
  return [plate(colors, look), frame.box];
}

function PlainInput(props: Props) {
  const { title, message, widthInput = '100%', heightInput = 40, prefixText, backgroundColor } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const { input, eye, focused, borderColor, canClear } = useLabelledInput({
    ...props,
    textStyle: [prefixText ? frame.afterText : null, props.textStyle],
  });
  const ground = useFrame(props, focused, borderColor);
  return (
    <View style={[frame.column, { width: widthInput }]}>
      {title ? <Label title={title} titleStyles={props.titleStyles} star={props.require} gap={8} /> : null}
      <View
        style={[
          ground,
          backgroundColor && backgroundColor !== 'transparent' ? { backgroundColor } : null,
          props.styles,
        ]}
      >
        <PrefixIcon {...props} />
        {prefixText ? (
          <Text
            style={[
              Styles.Text.disableEdit(themeName),
              frame.prefixText,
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
      {message ? (
        <Text accessibilityRole="alert" style={[Styles.Text.error(themeName), frame.message]}>
          {message}
        </Text>
      ) : null}
    </View>
  );
}

function ActionInput(props: Props) {
  const { type, editable = true, message } = props;
  const { colors, icons } = useAppTheme();
  const [scanning, setScanning] = useScanner();
  // The message says nothing about this field's border.
  const { input, focused, borderColor, canClear } = useLabelledInput({ ...props, message: '' });
  const ground = useFrame(
    { ...props, message: '', focusBgColor: undefined, blurBgColor: undefined },
    focused,
    borderColor,
  );
  return (
    <View style={[frame.column, props.styles]}>
      {scanning && (
        <Suspense fallback={null}>
          <DoveCodeScannerModal
            isVisible
            zoom={props.zoom}
            onSuccess={(result) => {
              props.onActionDone?.(result);
              setScanning(false);
            }}
            onCloseModal={() => setScanning(false)}
          />
        </Suspense>
      )}
      <Label title={props.title} titleStyles={props.titleStyles} gap={12} />
      <View style={frame.row}>
        <View style={[ground, frame.wide]}>
          {input}
          <FieldEnd {...props} suffixIcon={undefined} canClear={canClear} />
        </View>
        {type === 'QRCode' && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Quét mã QR"
            style={[plate(colors, { edge: colors.secondaryShadow }), frame.action]}
            onPress={() => setScanning(true)}
          >
            <Image source={icons.icQrCodes} resizeMode="contain" style={frame.qrCode} />
          </TouchableOpacity>
        )}
        {type === 'contact' && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Chọn từ danh bạ"
            disabled={!editable}
            style={[plate(colors, { edge: colors.secondaryShadow }), frame.action, !editable && frame.off]}
            onPress={() => takeContact(props)}
          >
            <Image source={icons.icContacts} resizeMode="contain" style={frame.contact} />
          </TouchableOpacity>
        )}
      </View>
      {message ? (
        <Text accessibilityRole="alert" style={[frame.actionMessage, { color: colors.error }]}>
          {message}
        </Text>
      ) : null}
    </View>
  );
}

const frame = StyleSheet.create({
  column: { justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'stretch', gap: 12 },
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
  message: { width: '100%', marginTop: 9, fontSize: 10, lineHeight: 14 },
  action: { width: 50, alignItems: 'center', justifyContent: 'center' },
  qrCode: { width: 28, height: 28 },
  contact: { width: 27, height: 32 },
  off: { opacity: 0.5 },
  actionMessage: {
    width: '100%',
    marginTop: 10,
    marginBottom: 5,
    fontFamily: Font.regular,
    fontSize: 12,
    fontStyle: 'italic',
    textAlign: 'center',
  },
});
