import { isValidElement, useCallback, useEffect, useRef, useState, type ComponentType } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import TopLayer from '@/platform/topLayer';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { noRing } from '@/theme/noRing';
import { useThemeName } from '@/theme/useThemeName';
import { readableText } from '@/utils/readableText';
import DoveNegativeButton from '../buttons/DoveNegativeButton';
import DovePrimaryButton, { type DovePrimaryButtonProps } from '../buttons/DovePrimaryButton';
import AppText from '../text/AppText';
import CloseButton from './CloseButton';
import type { Overlay, OverlayRef } from './overlayRefs';
import type { ConfirmDialogParams, DialogOption } from './types';
import { useOverlay } from './useOverlay';

const CLEARS = ['scaleToast', 'alert', 'indicator'] as const;
const HANDLER_DELAY = 300;
const EDGE = 14;
const INSET = 16;
const ROOM = Const.room - 2 * EDGE;

const isDismissable = ({ dismissable }: ConfirmDialogParams) =>
  dismissable === undefined || dismissable === null ? true : Boolean(dismissable);

/** Texts may come from a server in any form. */
const readable = (params: ConfirmDialogParams): ConfirmDialogParams => ({
  ...params,
  title: readableText(params.title),
  message:
    typeof params.message === 'function' || isValidElement(params.message)
      ? params.message
      : readableText(params.message),
  options: params.options?.slice(0, 2).map((option) => ({ ...option, title: readableText(option.title) })),
});

function Message({ message, messageStyle }: ConfirmDialogParams) {
  if (typeof message === 'function') return message();
  if (typeof message !== 'string') return message ?? null;
  return message ? (
    <AppText center numberOfLines={7} style={[styles.message, messageStyle]}>
      {message}
    </AppText>
  ) : null;
}

export type DialogButton = ComponentType<
  Pick<
    DovePrimaryButtonProps,
    'title' | 'titleStyle' | 'width' | 'style' | 'onPress' | 'bgColor' | 'shadowColor'
  >
>;

interface Props {
  dialogRef: OverlayRef<ConfirmDialogParams>;
  /** The main button and the quiet one. */
  buttons?: readonly [DialogButton, DialogButton];
  /** Leaves out the picture under the message. */
  hideImage?: boolean;
}

const BUTTONS = [DovePrimaryButton, DoveNegativeButton] as const;

/** The one centred dialog of the app; the dialog functions open it through its reference. */
export default function DoveConfirmDialog({ dialogRef, buttons = BUTTONS, hideImage = false }: Props) {
  const [params, setParams] = useState<ConfirmDialogParams>({});
  const current = useRef(params);
  const themeName = useThemeName();
  const { top, bottom } = useSafeAreaInsets();
  const { visible, open, close, cardStyle } = useOverlay(dialogRef, 'confirmDialog', CLEARS, () =>
    params.onOpen?.(),
  );
  const [height, setHeight] = useState(0);
  const shown = useRef(visible);
  shown.current = visible;

  const dismissable = isDismissable(params);
  const dismiss = useCallback(() => {
    const { onDimiss } = current.current;
    if (isDismissable(current.current)) close(() => onDimiss?.());
  }, [close]);

  useEffect(() => {
    const operations: Overlay<ConfirmDialogParams> = {
      show(given) {
        if (!given) return false;
        const next = readable(given);
        current.current = next;
        setParams(next);
        if (!next.title && !next.message) return shown.current;
        open();
        return true;
      },
      hide: () => close(),
    };
    dialogRef.current = operations;
    return () => {
      if (dialogRef.current === operations) dialogRef.current = null;
    };
  }, [dialogRef, open, close]);

  /** An impatient second tap on an option must not reach what lies below the dialog. */
  const [isShielded, setShielded] = useState(false);
  useEffect(() => {
    if (!isShielded) return undefined;
    const timer = setTimeout(() => setShielded(false), HANDLER_DELAY);
    return () => clearTimeout(timer);
  }, [isShielded]);
  const press = ({ onPress }: DialogOption) => {
    if (onPress) setTimeout(onPress, HANDLER_DELAY);
    setShielded(true);
    close();
  };

  const shield = isShielded && <View style={styles.shield} />;
  const dialog = (
    <TopLayer aria-label={params.title} visible={visible} onBack={dismiss}>
      <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
        <Pressable accessible={false} style={styles.backdrop} onPress={dismiss} />
        {/* With a tall picture the dialog shrinks as a whole: its buttons stay on the screen. */}
        <View
          style={[styles.place, { transform: [{ scale: Math.min(1, ROOM / height) }] }]}
          onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
        >
          <Animated.View accessibilityViewIsModal style={[styles.card, cardStyle]}>
            {params.title ? (
              <Text
                accessibilityRole="header"
                style={[Styles.Text.titleS16(themeName), styles.title, params.titleStyle]}
              >
                {params.title}
              </Text>
            ) : null}
            <View style={styles.body}>
              <Message {...params} />
            </View>
            {params.image && !hideImage ? (
              <ErrorableImage source={params.image as never} width={100} />
            ) : null}
            <View style={[styles.tray, params.buttonTrayStyle]}>
              {params.options?.map((option, i) => {
                const Button = buttons[option.type === 'cancel' ? 1 : 0];
                return (
                  <Button
                    key={i}
                    title={option.title}
                    titleStyle={option.titleStyle}
                    width={Const.fullScreenWidth - 2 * (EDGE + INSET)}
                    style={[i > 0 && styles.nextButton, option.style]}
                    {...(option.color && { bgColor: option.color, shadowColor: option.color })}
                    onPress={() => press(option)}
                  />
                );
              })}
            </View>
            {dismissable && <CloseButton onPress={dismiss} />}
          </Animated.View>
        </View>
      </View>
    </TopLayer>
  );
  return (
    <>
      {shield}
      {dialog}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center' },
  backdrop: {
    position: 'absolute',
    inset: 0,
    backgroundColor: 'rgba(0,0,0,0.3)',
    cursor: 'auto' as 'pointer',
    ...noRing,
    // On a layer of its own. Else browsers lay it once more under the corners of a card that has shrunk.
    ...({ willChange: 'transform' } as object),
  },
  shield: { position: 'absolute', inset: 0 },
  place: { pointerEvents: 'box-none' },
  card: {
    marginHorizontal: EDGE,
    paddingVertical: 24,
    borderRadius: 12,
    alignItems: 'center',
    backgroundColor: Colors.white,
  },
  title: { color: Colors.black, lineHeight: 28, textAlign: 'center', marginHorizontal: 48 },
  body: { alignSelf: 'stretch', alignItems: 'center', marginTop: 16, marginHorizontal: INSET },
  message: { lineHeight: 20 },
  tray: { marginTop: 24, marginHorizontal: INSET, justifyContent: 'space-evenly' },
  nextButton: { marginTop: 10 },
});
