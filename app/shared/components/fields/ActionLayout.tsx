import type { ComponentType, ReactElement, ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import type { ScannerModalProps } from '../dialog/scannerCard';
import Spoken from '../text/Spoken';
import { Label, takeContact, useScanner, type CustomTextInputProps } from './labelledInput';

interface Props extends CustomTextInputProps {
  Scanner: ComponentType<ScannerModalProps>;
  qrIcon: ReactElement;
  contactIcon: ReactElement;
  /** Of the button beside the field. */
  buttonStyle?: StyleProp<ViewStyle>;
  /** Between the field and its button. */
  gap?: number;
  /** The field. */
  children: ReactNode;
}

/** A labelled field with a button beside it that scans a code or picks a contact. */
export default function ActionLayout({ Scanner, children, ...props }: Props) {
  const { type, editable = true, message } = props;
  const { colors } = useAppTheme();
  const [scanning, setScanning] = useScanner();
  const button = (label: string, icon: ReactElement, disabled: boolean, onPress: () => void) => (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      style={[styles.button, props.buttonStyle, disabled && styles.off]}
      onPress={onPress}
    >
      {icon}
    </TouchableOpacity>
  );
  return (
    <View style={[styles.column, props.styles]}>
      {scanning && (
        <Scanner
          isVisible
          zoom={props.zoom}
          onSuccess={(result) => {
            props.onActionDone?.(result);
            setScanning(false);
          }}
          onCloseModal={() => setScanning(false)}
        />
      )}
      <Label title={props.title} titleStyles={props.titleStyles} gap={12} />
      <View style={[styles.row, { gap: props.gap }]}>
        {children}
        {type === 'QRCode' && button('Quét mã QR', props.qrIcon, false, () => setScanning(true))}
        {type === 'contact' &&
          button('Chọn từ danh bạ', props.contactIcon, !editable, () => takeContact(props))}
      </View>
      {message ? <Spoken style={[styles.message, { color: colors.error }]}>{message}</Spoken> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'stretch' },
  button: { width: 50, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.5 },
  message: {
    width: '100%',
    marginTop: 10,
    marginBottom: 5,
    fontFamily: Font.regular,
    fontSize: 12,
    fontStyle: 'italic',
    textAlign: 'center',
  },
});
