import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_SHORT } from '@/constants/Const';
import { useLaterMove } from '@/hooks/useLaterMove';
import { onBackKey } from '@/platform/backKey';
import CachedImage from '@/platform/cachedImage';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { appBridge } from '@/services/appBridge';
import { Toast } from '@/services/Toast';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import { SIGN_ROOM, useGoesOn } from '@/shared/components/layout/useGoesOn';
import AppText from '@/shared/components/text/AppText';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { buttonsOf, type NotificationButton } from './buttonsOf';
import { useSheetMotion } from './useSheetMotion';

/** Its library is heavy, and messages of the service need none. */
const HtmlText = lazyPart(() => import('@/shared/components/text/HtmlText'));

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const SIDE = 20;
/** Below the words, above the buttons. */
const END = 16;
/** So much of the sheet lies below the screen's edge: it shows no gap when it rises too far. */
const BELOW = 100;
/** What the list knows already is shown when the rest takes longer. */
const PATIENCE = 400;

interface Props {
  notification?: NotificationRecord;
  /** Nothing more will come. */
  isSettled: boolean;
  /** Height of the picture for each point of its width. */
  pictureRatio: number;
  /** The user follows its link. */
  onFollow?: (notification: NotificationRecord) => void;
}

/** One notification in a sheet over whatever was in view: the whole of its route. */
export default function NotificationSheet({ notification, isSettled, pictureRatio, onFollow }: Props) {
  const { colors, icons, images } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const picture = { width: W, height: W * pictureRatio };
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  const isReady = Boolean(notification && (notification.contentText || isSettled || isLate));
  const { close, dark, fall } = useSheetMotion(isReady && isFocused);
  // Covered while it closes, it goes as soon as it is in view again: unseen, it would take every tap.
  const later = useLaterMove();
  const goBack = () => later(() => navigation.goBack());
  const leave = () => close(goBack);

  // Nobody can say what it was: the sheet must not lie unseen over the screen below.
  const isMissing = isSettled && !notification;
  const giveUp = useEffectEvent(() => {
    Toast.show('Chưa mở được thông báo này. Bạn thử lại nhé!');
    close(goBack);
  });
  useEffect(() => {
    if (isMissing && isFocused) giveUp();
  }, [isMissing, isFocused]);

  const onBack = useEffectEvent(() => {
    if (!isFocused) return false;
    leave();
    return true;
  });
  useEffect(() => onBackKey(() => onBack()), []);

  const { title, body, content, contentText, imageLink, metadata } = notification ?? {};
  const buttons = buttonsOf(metadata);
  const press = ({ type, deepLink }: NotificationButton) => {
    if (type !== 'primary') return goBack();
    if (notification) onFollow?.(notification);
    close(() =>
      later(() => {
        navigation.goBack();
        appBridge.NavigatorUtil?.gotoDeepLink(deepLink);
      }),
    );
  };
  const safe = bottom + 12;
  const { page, sign } = useGoesOn({}, { end: END });

  return (
    <View style={styles.screen}>
      <Animated.View style={[styles.night, { opacity: dark }]} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Đóng thông báo"
        style={StyleSheet.absoluteFill}
        onPress={leave}
      />
      {/* Who comes by a push on a slow line would see nothing happen. */}
      {isLate && !isReady && !isMissing && (
        <View style={styles.waiting}>
          <ActivityIndicator size="large" color={colors.primary} accessibilityLabel="Đang tải" />
        </View>
      )}
      <Animated.View
        role="dialog"
        aria-label={title}
        style={[
          styles.sheet,
          {
            maxHeight: (H - top) * 0.9 + BELOW,
            backgroundColor: colors.background,
            transform: [{ translateY: fall }],
          },
        ]}
      >
        <ScrollView {...page} bounces={false} showsVerticalScrollIndicator={false} style={styles.scroll}>
          <CachedImage
            source={imageLink || images.imageBgrDetailNoti}
            placeholder={images.imageBgrDetailNoti}
            contentFit="cover"
            style={picture}
          />
          <AppText accessibilityRole="header" kind="titleS18" style={styles.title}>
            {title}
          </AppText>
          <View style={styles.text}>
            {!contentText && content ? (
              <HtmlText html={content} width={W - 2 * SIDE} writer="ours" />
            ) : (
              <AppText kind="title16Regular" style={styles.body}>
                {contentText || body}
              </AppText>
            )}
          </View>
          <View style={{ height: buttons.length ? END : safe }} />
        </ScrollView>
        {buttons.length > 0 && sign}
        {buttons.length > 0 && (
          <View style={[styles.buttons, { paddingBottom: safe }]}>
            {buttons.map((button, i) =>
              button.type === 'primary' ? (
                <DovePrimaryButton
                  key={i}
                  title={button.title}
                  height={45}
                  delta={4}
                  onPress={() => press(button)}
                />
              ) : (
                <DoveNegativeButton
                  key={i}
                  title={button.title}
                  height={45}
                  delta={4}
                  onPress={() => press(button)}
                />
              ),
            )}
          </View>
        )}
        <PictureButton
          label="Đóng"
          icon={icons.icClose}
          iconStyle={styles.cross}
          disc={32}
          hitSlop={10}
          style={styles.close}
          onPress={leave}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  night: { position: 'absolute', inset: 0, backgroundColor: '#000000' },
  waiting: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
  sheet: {
    minHeight: H / 3 + BELOW,
    marginBottom: -BELOW,
    paddingBottom: BELOW,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  title: { marginHorizontal: SIDE, marginTop: 20, lineHeight: 26 },
  text: { marginHorizontal: SIDE, marginTop: 20 },
  body: { lineHeight: 25 },
  // A long message goes on below it.
  buttons: {
    paddingHorizontal: SIDE,
    paddingTop: SIGN_ROOM,
    gap: IS_SHORT ? 12 : 24,
    boxShadow: '0 -8px 20px rgba(20,24,126,0.1)',
  },
  close: { position: 'absolute', top: 12, right: 12, backgroundColor: 'rgba(0,0,0,0.5)' },
  cross: { width: 20, height: 20, tintColor: '#FFFFFF' },
});
