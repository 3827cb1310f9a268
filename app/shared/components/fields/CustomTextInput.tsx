import { lazy, Suspense } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Font } from '@/theme/Font';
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

const CodeScannerModal = lazy(() => import('../dialog/CodeScannerModal'));

/** The labelled text field of the classic presentation: one box whose border always shows. */
export default function CustomTextInput(props: CustomTextInputProps) {
  const { type, title, message, editable = true, backgroundColor = 'transparent' } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const [scanning, setScanning] = useScanner();
  const { input, eye, borderColor, canClear } = useLabelledInput(props);
  const hasAction = Boolean(type) && type !== 'password';
  const box = [
    styles.box,
    { borderColor, backgroundColor: editable ? backgroundColor : colors.disable },
    props.styles,
  ];

  if (!hasAction)
    return (
      <View style={[styles.column, { width: props.widthInput ?? '100%' }]}>
        {title ? <Label title={title} titleStyles={props.titleStyles} star={props.require} gap={8} /> : null}
        <View style={box}>
          <PrefixIcon {...props} />
          {input}
          <FieldEnd {...props} canClear={canClear} />
          {eye}
        </View>
        {message ? (
          <Text accessibilityRole="alert" style={[Styles.Text.error(themeName), styles.message]}>
            {message}
          </Text>
        ) : null}
      </View>
    );

  return (
    <View style={[styles.column, props.styles]}>
      {scanning && (
        <Suspense fallback={null}>
          <CodeScannerModal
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
      <Label title={title} titleStyles={props.titleStyles} gap={12} />
      <View style={styles.row}>
        <View style={[box, styles.wide]}>
          {input}
          <FieldEnd {...props} suffixIcon={undefined} canClear={canClear} />
        </View>
        {type === 'QRCode' && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Quét mã QR"
            style={styles.action}
            onPress={() => setScanning(true)}
          >
            <Image source={icons.icQrCode} />
          </TouchableOpacity>
        )}
        {type === 'contact' && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Chọn từ danh bạ"
            disabled={!editable}
            style={styles.action}
            onPress={() => takeContact(props)}
          >
            <Image source={icons.icContact} />
          </TouchableOpacity>
        )}
      </View>
      {message ? (
        <Text accessibilityRole="alert" style={[styles.actionMessage, { color: colors.error }]}>
          {message}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 12, paddingRight: 10 },
  wide: { flex: 1 },
  message: { width: '100%', marginTop: 6, fontSize: 10, lineHeight: 14 },
  action: { width: 50, alignItems: 'center', justifyContent: 'center' },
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
