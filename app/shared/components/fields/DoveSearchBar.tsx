import { StyleSheet, TextInput, View, type ImageSourcePropType } from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useAppTheme } from '@/theme/useAppTheme';
import { ClearButton, FieldError, FieldTitle, useField, type FieldProps } from './field';

interface Props extends FieldProps {
  isNumber?: boolean;
  showClearButton?: boolean;
  onClear?: () => void;
  clearIcon?: ImageSourcePropType;
  /** A tap on the search icon. */
  onPress?: () => void;
}

/** A search field on a coloured edge. */
export default function DoveSearchBar(props: Props) {
  const { text, isNumber = false, showClearButton = true } = props;
  const { colors, icons } = useAppTheme();
  const { input, focused, borderColor } = useField({
    ...props,
    defaultborderColor: props.defaultborderColor ?? colors.secondaryShadow,
  });
  return (
    <View style={props.style}>
      <FieldTitle title={props.title} />
      <View style={[styles.edge, { backgroundColor: borderColor }]}>
        <View style={[styles.box, { backgroundColor: colors.background, borderColor }]}>
          <PictureButton label="Tìm kiếm" icon={icons.icSearch} onPress={() => props.onPress?.()} />
          <TextInput keyboardType={isNumber ? 'number-pad' : 'default'} {...input} />
          <ClearButton
            shown={Boolean(showClearButton && focused && text)}
            icon={props.clearIcon}
            onClear={props.onClear}
          />
        </View>
      </View>
      <FieldError message={props.errorMessage} color={props.errorMessageColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { flexDirection: 'row', borderRadius: 12, paddingBottom: 3 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 12,
    borderWidth: 1,
    paddingHorizontal: 12,
  },
});
