import { useEffect, useState, type ReactNode, type Ref } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  TextInput,
  TouchableOpacity,
  View,
  type DimensionValue,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import type { CodeScanResult } from '@/platform/codeScanner/types';
import { permissions } from '@/platform/permissions';
import { typedSignRoom } from '@/platform/signRoom';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useAppState } from '@/store/app/selectors';
import { FontSize } from '@/theme/FontSize';
import { Styles } from '@/theme/Styles';
import { noRing } from '@/theme/noRing';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { lazyPart } from '../layout/lazyPart';
import Spoken from '../text/Spoken';
import { ClearButton } from './field';
import { pickContact, type PickedContact } from './pickContact';

const CalendarPickerModal = lazyPart(() => import('../dialog/CalendarPickerModal'));

/** What both labelled inputs take. The caller holds the text and changes it on each report. */
export interface CustomTextInputProps {
  value?: string;
  onChangeText?: (text: string) => void;
  /** "password" hides the text behind an eye; "QRCode" and "contact" put their button beside the field. */
  type?: 'password' | 'QRCode' | 'contact' | (string & {}) | null;
  title?: string;
  /** Marks the label with a star. */
  require?: boolean;
  titleStyles?: StyleProp<TextStyle>;
  placeholder?: string;
  placeholderColor?: string;
  isNumber?: boolean;
  editable?: boolean;
  /** An error or a hint under the field. */
  message?: string;
  widthInput?: DimensionValue;
  heightInput?: number;
  /** A long text gets a second line. */
  multiline?: boolean;
  backgroundColor?: string;
  styles?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  prefixIcon?: ImageSourcePropType;
  onPrefixIconPress?: () => void;
  suffixIcon?: ImageSourcePropType;
  /** Without it the suffix icon can't be pressed, not even for the calendar. */
  onSuffixIconPress?: () => void;
  /** The suffix icon opens a calendar. */
  useCalendar?: boolean;
  /** Gets "DD/MM/YYYY". */
  onSelectedDate?: (date: string) => void;
  hiddenClear?: boolean;
  onClear?: () => void;
  /** Gets what the camera read (`data`) or the contact that was picked (`number`, `name`, `emails`). */
  onActionDone?: (result: Partial<CodeScanResult & PickedContact>) => void;
  /** Why no number came, for who says it in another way. */
  onErrorPhone?: (reason: string) => void;
  /** Of the scanner's camera. */
  zoom?: number;
  /** Colour of the resting border: marks a field that needs attention. */
  borColor?: string;
  refInput?: Ref<TextInput>;
  /** What a screen reader says of a field without label and placeholder. */
  accessibilityLabel?: string;
}

interface More {
  suffixIconStyle?: StyleProp<ImageStyle>;
  onFocus?: () => void;
  onBlur?: () => void;
}

/** The state of a labelled input, and its text field. */
export function useLabelledInput(props: CustomTextInputProps & More) {
  const { value = '', type, title, placeholder, editable = true, heightInput = 40, borColor } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const isPassword = type === 'password';
  const [hidden, setHidden] = useState(isPassword);
  const [focused, setFocused] = useState(false);
  const rest = borColor ?? colors.border;
  const [border, setBorder] = useState({ rest, color: rest });
  if (border.rest !== rest) setBorder({ rest, color: rest });

  const input = (
    <TextInput
      ref={props.refInput}
      accessibilityLabel={props.accessibilityLabel ?? (title || placeholder)}
      keyboardType={props.isNumber ? 'number-pad' : 'default'}
      editable={editable}
      secureTextEntry={isPassword && hidden}
      // Shown, it is still typed as the user has it in mind.
      {...(isPassword && { autoCapitalize: 'none', autoCorrect: false })}
      multiline={props.multiline}
      // An iPhone brings a field into view only if that doesn't scroll by itself.
      scrollEnabled={!props.multiline}
      value={value}
      placeholder={placeholder}
      placeholderTextColor={props.placeholderColor ?? colors.secondaryText}
      selectionColor={colors.primary}
      cursorColor={colors.primary}
      style={[
        editable ? Styles.Text.primary(themeName) : Styles.Text.disableEdit(themeName),
        shared.input,
        props.multiline
          ? [shared.lines, { minHeight: heightInput }]
          : [{ height: heightInput }, typedSignRoom(heightInput)],
        props.textStyle,
      ]}
      onChangeText={props.onChangeText}
      onFocus={() => {
        setBorder({ rest, color: colors.primary });
        setFocused(true);
        props.onFocus?.();
      }}
      onBlur={() => {
        setBorder({ rest, color: rest });
        setFocused(false);
        props.onBlur?.();
      }}
    />
  );

  return {
    input,
    focused,
    borderColor: props.message ? colors.error : editable ? border.color : colors.disable,
    eye: isPassword && <Eye hidden={hidden} onPress={() => setHidden(!hidden)} />,
    canClear: editable && focused && !props.hiddenClear && value !== '',
  };
}

function Eye({ hidden, onPress }: { hidden: boolean; onPress: () => void }) {
  const { icons } = useAppTheme();
  return (
    <PictureButton
      label={hidden ? 'Hiện mật khẩu' : 'Ẩn mật khẩu'}
      icon={hidden ? icons.icEye : icons.icEyeInactive}
      iconStyle={shared.eye}
      hitSlop={8}
      style={shared.side}
      onPress={onPress}
    />
  );
}

/** What stands behind the text: the clear button, and an icon that may open the calendar. */
export function FieldEnd(props: CustomTextInputProps & More & { canClear: boolean }) {
  const { suffixIcon, onSuffixIconPress, suffixIconStyle, useCalendar = false } = props;
  const [calendar, setCalendar] = useState(false);
  return (
    <>
      <ClearButton
        shown={props.canClear}
        iconStyle={[shared.clear, suffixIconStyle]}
        onClear={props.onClear}
      />
      {suffixIcon ? (
        <TouchableOpacity
          accessibilityRole={onSuffixIconPress ? 'button' : undefined}
          accessibilityLabel={useCalendar ? 'Chọn ngày' : (props.title ?? props.accessibilityLabel)}
          disabled={typeof onSuffixIconPress !== 'function'}
          hitSlop={8}
          style={[shared.side, useCalendar && props.editable === false && shared.whole]}
          onPress={() => (useCalendar ? setCalendar(true) : onSuffixIconPress?.())}
        >
          <Image source={suffixIcon} resizeMode="contain" style={[shared.icon, suffixIconStyle]} />
        </TouchableOpacity>
      ) : null}
      {calendar && (
        <CalendarPickerModal
          isVisible
          onSelected={(date) => props.onSelectedDate?.(date)}
          onCloseModal={() => setCalendar(false)}
        />
      )}
    </>
  );
}

export function PrefixIcon({ prefixIcon, onPrefixIconPress }: CustomTextInputProps) {
  if (!prefixIcon) return null;
  return (
    <TouchableOpacity
      accessibilityRole={onPrefixIconPress ? 'button' : undefined}
      disabled={typeof onPrefixIconPress !== 'function'}
      style={shared.prefix}
      onPress={() => onPrefixIconPress?.()}
    >
      <Image source={prefixIcon} resizeMode="contain" style={shared.prefixIcon} />
    </TouchableOpacity>
  );
}

export function Label({ title, titleStyles, star, gap }: LabelProps) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const given = StyleSheet.flatten(titleStyles) ?? {};
  const style = Object.keys(given).length ? given : Styles.Text.titleInput(themeName);
  return (
    <Text style={[style, shared.label, { marginBottom: gap }]}>
      {title}
      {star && <Text style={{ color: colors.error }}> *</Text>}
    </Text>
  );
}

/** The label above, the message below. */
export function PlainLayout({ gap = 6, children, ...props }: CustomTextInputProps & PlainLayoutProps) {
  const { title, message, widthInput = '100%' } = props;
  return (
    <View style={[shared.column, { width: widthInput }]}>
      {title ? <Label title={title} titleStyles={props.titleStyles} star={props.require} gap={8} /> : null}
      {children}
      {message ? (
        <Spoken kind="error" style={[shared.message, { marginTop: gap }]}>
          {message}
        </Spoken>
      ) : null}
    </View>
  );
}

interface PlainLayoutProps {
  /** Between the field and its message. */
  gap?: number;
  children: ReactNode;
}

interface LabelProps {
  title?: string;
  titleStyles?: StyleProp<TextStyle>;
  star?: boolean;
  /** Below it. */
  gap: number;
}

/** Whether the scanner is open. It closes with the app, but not for the phone's own question about the camera. */
export function useScanner() {
  const [open, setOpen] = useState(false);
  const appState = useAppState();
  useEffect(() => {
    if (appState === 'inactive' && !permissions.isAsking()) setOpen(false);
  }, [appState]);
  return [open, setOpen] as const;
}

/** The action of a contact field's button. */
export const takeContact = ({ onActionDone, onErrorPhone }: CustomTextInputProps) =>
  void pickContact({
    onDone: (picked) => onActionDone?.(picked),
    onError: onErrorPhone,
  });

const shared = StyleSheet.create({
  column: { justifyContent: 'center' },
  message: { width: '100%', fontSize: FontSize.s_10, lineHeight: 14 },
  label: { lineHeight: 24 },
  lines: {
    lineHeight: 20,
    paddingVertical: 10,
    textAlignVertical: 'top',
    // Browsers let the field grow with its words by this alone; phones do it by themselves.
    ...({ fieldSizing: 'content' } as object),
  },
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 0,
    paddingLeft: 12,
    textAlignVertical: 'center',
    // Browsers draw their own ring around a style of "auto", however thin.
    ...noRing,
  },
  // A day that can't be typed: a tap anywhere on the field opens the calendar.
  whole: {
    position: 'absolute',
    inset: 0,
    width: 'auto',
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingRight: 12,
  },
  side: { width: 30, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  eye: { width: 24, height: 24 },
  // A cross as large as the letters.
  clear: { height: 20 },
  prefix: { width: 40, marginRight: -5, alignItems: 'center', justifyContent: 'center' },
  prefixIcon: { width: 22, height: 22 },
});
