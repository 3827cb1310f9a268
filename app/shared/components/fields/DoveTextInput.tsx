import {
  StyleSheet,
  TextInput,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { ClearButton, FieldError, FieldTitle, useField, type FieldProps } from './field';

interface Props extends FieldProps {
  /** Used only without `onTextChange`. */
  onChangeText?: (text: string) => void;
  titleStyle?: StyleProp<TextStyle>;
  isNumber?: boolean;
  showClearButton?: boolean;
  onClear?: () => void;
  rightIcon?: ImageSourcePropType;
  rightLabel?: string;
  onRightIconPress?: () => void;
}

/** The general text field: a label, the field with its clear button, and the caller's error under it. */
export default function DoveTextInput(props: Props) {
  const { text, isNumber = false, showClearButton = true } = props;
  const { colors } = useAppTheme();
  const { input, focused, borderColor } = useField({
    ...props,
    onTextChange: props.onTextChange ?? props.onChangeText,
    borderHighlightColor: props.borderHighlightColor ?? colors.primary,
  });

  return (
    <View style={props.style}>
      <FieldTitle title={props.title} style={props.titleStyle} />
      <View
        style={[
          styles.box,
          Styles.Layout.shadow,
          { backgroundColor: colors.background, borderWidth: focused ? 1 : 0, borderColor },
          !focused && styles.unfocused,
        ]}
      >
        <TextInput keyboardType={isNumber ? 'number-pad' : 'default'} {...input} />
        <ClearButton shown={Boolean(showClearButton && focused && text)} onClear={props.onClear} />
        {props.rightIcon && (
          <PictureButton
            label={props.rightLabel ?? ''}
            icon={props.rightIcon}
            iconStyle={styles.icon}
            resizeMode="contain"
            onPress={() => props.onRightIconPress?.()}
          />
        )}
      </View>
      <FieldError message={props.errorMessage} color={props.errorMessageColor} style={props.errorStyle} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', borderRadius: 16, minHeight: 48, paddingHorizontal: 16 },
  // Keeps the text in its place when the border comes.
  unfocused: { paddingHorizontal: 17, paddingVertical: 1 },
  icon: { width: 30, height: 30 },
});
