/*
 * Renders a search field whose text belongs to the parent: each keystroke goes out through
 * `onChangeText` and is seen only once it comes back as `value`. The component itself holds just
 * the frame's colour, which changes on focus and on the search key. A clear button appears while
 * there is text.
 */
import { useState, type Ref } from 'react';
import {
  Image,
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  value?: string;
  txtPlaceHolder?: string;
  heightInput?: number;
  onChangeText: (text: string) => void;
  /** The keyboard's own search key. */
  onSearch: NonNullable<TextInputProps['onSubmitEditing']>;
  onFocus: () => void;
  /** After the clear button has emptied the field. */
  onClearData: () => void;
  refInput?: Ref<TextInput>;
  style?: StyleProp<ViewStyle>;
}

/** The search field of the classic presentation. */
export default function SearchInput(props: Props) {
  // The empty default keeps the input controlled when no value is given, and keeps the clear
  // button hidden then.
  const { value = '', txtPlaceHolder, heightInput = 40 } = props;
  const { colors, icons } = useAppTheme();
  const [borderColor, setBorderColor] = useState(colors.border);
  return (
    <View style={[styles.frame, { height: heightInput, borderColor }, props.style]}>
      <Image source={icons.icSearch} resizeMode="contain" style={styles.search} />
      <TextInput
        ref={props.refInput}
        accessibilityLabel={txtPlaceHolder ?? 'Tìm kiếm'}
        returnKeyType="search"
        placeholder={txtPlaceHolder}
        placeholderTextColor={colors.placeholder}
        value={value}
        style={[styles.input, { color: colors.primaryText }]}
        onChangeText={props.onChangeText}
        onFocus={() => {
          // The parent hears of the focus first; the frame then takes the primary colour.
          props.onFocus();
          setBorderColor(colors.primary);
        }}
        onSubmitEditing={(event) => {
          // The search key passes the native event on unchanged and returns the frame to its
          // resting colour.
          props.onSearch(event);
          setBorderColor(colors.border);
        }}
      />
      {value !== '' && (
        <PictureButton
          label="Xoá chữ đã nhập"
          icon={icons.icClearButton}
          iconStyle={styles.clearIcon}
          resizeMode="contain"
          hitSlop={10}
          style={styles.clear}
          onPress={() => {
            // The text is not held here, so emptying the field means asking the parent to do it.
            // That comes first, so `onClearData` runs after the parent has been told of the empty
            // text.
            props.onChangeText('');
            props.onClearData();
          }}
        />
      )}
    </View>
  );
}

/**
 * In a browser, `minWidth: 0` lets the input become narrower than its natural width, so the clear
 * button keeps its room, and the zero outline drops the focus ring, as the frame's colour already
 * shows the focus.
 */
const styles = StyleSheet.create({
  frame: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 12 },
  search: { width: 15, height: 15, marginHorizontal: 14 },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingVertical: 0,
    fontSize: 14,
    fontFamily: Font.regular,
    fontWeight: '400',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { marginHorizontal: 10 },
  clearIcon: { width: 20, height: 20 },
});
