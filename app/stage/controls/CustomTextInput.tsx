/*
 * Builds a labelled input from shared parts and adds the box around it. The hook turns the props
 * into the input element, the eye, the border colour and the clear flag, and `type` then picks one
 * of two layouts to hold them.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import ActionLayout from '@/shared/components/fields/ActionLayout';
import {
  FieldEnd,
  PlainLayout,
  PrefixIcon,
  useLabelledInput,
  type CustomTextInputProps,
} from '@/shared/components/fields/labelledInput';

/**
 * The dynamic import keeps the scanner's module out of the static imports above.
 */
const CodeScannerModal = lazyPart(() => import('./CodeScannerModal'));

/** The labelled text field of the classic presentation: one box whose border always shows. */
export default function CustomTextInput(props: CustomTextInputProps) {
  const { type, editable = true, backgroundColor = 'transparent' } = props;
  const { colors, icons } = useAppTheme();
  const { input, eye, borderColor, canClear } = useLabelledInput(props);
  // A field that can't be edited takes the theme's disabled colour, even when the caller passes a
  // background.
  const box = [styles.box, { borderColor, backgroundColor: editable ? backgroundColor : colors.disable }];
  if (!type || type === 'password')
    return (
      <PlainLayout {...props}>
        <View style={[box, props.styles]}>
          <PrefixIcon {...props} />
          {input}
          <FieldEnd {...props} canClear={canClear} />
          {eye}
        </View>
      </PlainLayout>
    );
  // Any other type gets an action layout with the scanner and its icons. `suffixIcon` is set to
  // undefined after the spread, so it replaces the caller's.
  return (
    <ActionLayout
      {...props}
      Scanner={CodeScannerModal}
      qrIcon={<Image source={icons.icQrCode} />}
      contactIcon={<Image source={icons.icContact} />}
    >
      <View style={[box, styles.wide]}>
        {input}
        <FieldEnd {...props} suffixIcon={undefined} canClear={canClear} />
      </View>
    </ActionLayout>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 12, paddingRight: 10 },
  wide: { flex: 1 },
});
