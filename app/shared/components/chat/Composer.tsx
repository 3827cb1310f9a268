import { useImperativeHandle, useMemo, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  ActivityIndicator,
  Image,
  PanResponder,
  StyleSheet,
  TextInput,
  TouchableOpacity,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { useReturn } from '@/hooks/useReturn';
import { t } from '@/i18n/i18n';
import { keyboard } from '@/platform/keyboard';
import { keepsFocus } from '@/shared/components/buttons/keepsFocus';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { Styles } from '@/theme/Styles';
import { hardEdge } from '@/theme/hardEdge';
import { noRing } from '@/theme/noRing';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { elapsed } from '@/utils/elapsed';

export interface ComposerRef {
  focus: () => void;
}

interface Props {
  text: string;
  onChangeText: (text: string) => void;
  onSend: () => void;
  placeholder?: string;
  /** Before the field; they give way while somebody writes. */
  tools?: ReactNode;
  /** At the end of the field. */
  end?: ReactNode;
  /** Above the field: chips, or the message that is answered. */
  above?: ReactNode;
  /** A tap on the handle opens the keyboard or closes it, as a drag does. */
  handleTaps?: boolean;
  /** Nothing can be sent now. */
  disabled?: boolean;
  ref?: Ref<ComposerRef>;
}

/** Long enough for a tap that takes the focus away on its way to the button. */
const JUST_NOW = 500;
const REFOCUS = 100;
/** A finger that moves less (points) has tapped. */
const TAP = 4;

/** The panel at the foot of a conversation, in which people write. */
export default function Composer(props: Props) {
  const {
    text,
    onChangeText,
    placeholder = t('Message'),
    tools,
    end,
    above,
    handleTaps = false,
    disabled = false,
    ref,
  } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const { bottom } = useSafeAreaInsets();
  const isTyping = useKeyboardHeight() > 0;
  const input = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  const leftAt = useRef(-Infinity);
  /** Only keys lead there. */
  const isAtButton = useRef(false);
  /** What the user did last, also when another screen has taken the focus since. */
  const writes = useRef(false);

  const focus = () => input.current?.focus();
  const blur = () => {
    writes.current = false;
    input.current?.blur();
    keyboard.dismiss();
  };
  useImperativeHandle(ref, () => ({ focus }));
  useReturn(() => {
    if (writes.current) setTimeout(focus, REFOCUS);
  });

  const wasFocused = useRef(false);
  const handle = useMemo(
    () =>
      PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        // In browsers the touch itself takes the focus away.
        onPanResponderGrant: () => {
          wasFocused.current = Boolean(input.current?.isFocused());
        },
        onPanResponderRelease: (_, { dy }) => {
          const isTap = Math.abs(dy) <= TAP;
          // In browsers the touch has taken the focus away by now: a tap that does nothing leaves it as it was.
          const opens = isTap ? wasFocused.current !== handleTaps : dy < 0;
          if (opens) focus();
          else if (!isTap || handleTaps) blur();
        },
      }),
    [handleTaps],
  );

  const send = () => {
    props.onSend();
    // Keys lead the focus to the button, and some browsers do it all the same: who writes wants to go on.
    if (isAtButton.current || elapsed() - leftAt.current < JUST_NOW) focus();
  };

  return (
    <View style={[styles.panel, { paddingBottom: 10 + (isTyping ? 0 : bottom) }]}>
      <View style={styles.grip} {...handle.panHandlers}>
        <View style={styles.handle} />
      </View>
      {above}
      <View style={styles.row}>
        {isFocused ? (
          <PictureButton
            label="Ẩn bàn phím"
            icon={icons.icArrowDown}
            iconStyle={styles.down}
            hitSlop={8}
            style={styles.button}
            onPress={blur}
          />
        ) : (
          tools
        )}
        <View
          style={[styles.field, isFocused && { borderColor: colors.primary, backgroundColor: '#FFFFFF' }]}
        >
          <TextInput
            ref={input}
            multiline
            accessibilityLabel={placeholder}
            placeholder={placeholder}
            placeholderTextColor={colors.secondaryText}
            cursorColor={colors.primary}
            value={text}
            style={[Styles.Text.primary(themeName), styles.input]}
            onChangeText={onChangeText}
            onFocus={() => {
              writes.current = true;
              setFocused(true);
            }}
            onBlur={() => {
              leftAt.current = elapsed();
              setFocused(false);
            }}
          />
          {end}
        </View>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('Send')}
          disabled={disabled}
          hitSlop={6}
          style={{ opacity: disabled ? 0.5 : 1 }}
          {...keepsFocus}
          onFocus={() => void (isAtButton.current = true)}
          onBlur={() => void (isAtButton.current = false)}
          onPress={send}
        >
          <View
            style={[styles.disc, { backgroundColor: colors.primary, ...hardEdge(colors.primaryShadow, 2) }]}
          >
            <Image source={icons.icDovePakoSend} style={styles.plane} />
          </View>
        </TouchableOpacity>
      </View>
    </View>
  );
}

interface ToolProps {
  icon: number;
  label: string;
  tint?: string;
  /** What it started is under way: a small ring turns in its place, and it takes no tap. */
  busy?: boolean;
  onPress: () => void;
}

/** A picture button of the composer. */
export function ComposerTool({ icon, label, tint, busy = false, onPress }: ToolProps) {
  const { colors } = useAppTheme();
  return (
    <View>
      <PictureButton
        label={label}
        icon={icon}
        iconStyle={[styles.tool, tint !== undefined && { tintColor: tint }, busy && styles.hidden]}
        aria-busy={busy}
        disabled={busy}
        hitSlop={6}
        style={styles.button}
        onPress={onPress}
      />
      {busy && <ActivityIndicator color={colors.primary} style={styles.ring} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    backgroundColor: '#FFFFFF',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    paddingHorizontal: 20,
    boxShadow: '0 -6px 18px rgba(20,24,126,0.12)',
  },
  // A finger finds it from a little above the panel on.
  grip: {
    alignSelf: 'center',
    width: 150,
    height: 25,
    marginTop: -11,
    alignItems: 'center',
    paddingTop: 16,
  },
  handle: { width: 40, height: 4, borderRadius: 2, backgroundColor: '#B7CDE6' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  button: { height: 40, alignItems: 'center', justifyContent: 'center' },
  tool: { width: 28, height: 28 },
  hidden: { opacity: 0 },
  ring: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  down: { width: 26, height: 26 },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderRadius: 20,
    borderWidth: 1.5,
    borderColor: '#CFE3F5',
    backgroundColor: '#EEF6FD',
    paddingLeft: 14,
    paddingRight: 8,
  },
  input: {
    flex: 1,
    minWidth: 0,
    maxHeight: 150,
    lineHeight: 20,
    paddingTop: 8,
    paddingBottom: 8,
    ...noRing,
    // Browsers let the field grow with its words by this alone; phones do it by themselves.
    ...({ fieldSizing: 'content' } as object),
  },
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  plane: { width: 20, height: 20 },
});
