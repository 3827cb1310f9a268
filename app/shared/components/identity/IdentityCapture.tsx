import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Image, Modal, StyleSheet, TouchableOpacity, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { permissions } from '@/platform/permissions';
import StillCamera, { choosePicture, type StillCameraHandle } from '@/platform/stillCamera';
import { appBridge, type CaptureRun } from '@/services/appBridge';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import { serverNow } from '@/utils/serverTime';
import DoveNegativeButton from '../buttons/DoveNegativeButton';
import DovePrimaryButton from '../buttons/DovePrimaryButton';
import DoveHeader from '../layout/DoveHeader';
import AppText from '../text/AppText';

const CARD = {
  head: 'Chụp ảnh giấy tờ',
  question: 'Ảnh có rõ nét và đủ góc không?',
  facing: 'back',
  frame: 'card',
} as const;
const FACE = {
  head: 'Chụp ảnh chân dung',
  question: 'Ảnh có rõ mặt bạn không?',
  facing: 'front',
  frame: 'face',
} as const;
const STEPS = [
  { of: 'front', title: 'Ảnh mặt trước', hint: 'Đặt giấy tờ vừa khung, đủ bốn góc', ...CARD },
  { of: 'back', title: 'Ảnh mặt sau', hint: 'Lật giấy tờ lại, đặt vừa khung', ...CARD },
  { of: 'face', title: 'Ảnh chân dung', hint: 'Nhìn thẳng, bỏ kính và khẩu trang', ...FACE },
] as const;

const CORNERS = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;

const openScreens = () => appBridge.rootNavigation?.getRootState()?.routes.map(({ key }) => key) ?? [];
const watchScreens = (tell: () => void) => appBridge.rootNavigation?.addListener('state', tell) ?? (() => {});

/** Where the screen lies now that was on top when the component came. */
function usePlace(): 'top' | 'below' | 'gone' {
  const [mine] = useState(() => openScreens().at(-1));
  return useSyncExternalStore(watchScreens, () => {
    const keys = openScreens();
    return keys.at(-1) === mine ? 'top' : keys.some((key) => key === mine) ? 'below' : 'gone';
  });
}

/** The app's own way to the pictures of a card and its owner: one at a time, each looked at before it counts. */
export default function IdentityCapture({ cardType, tell, onClose }: CaptureRun & { onClose: () => void }) {
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const [taken, setTaken] = useState<string[]>([]);
  const [shown, setShown] = useState<string | null>(null);
  const [isReady, setReady] = useState<boolean>();
  const [light, setLight] = useState(false);
  const camera = useRef<StillCameraHandle>(null);

  // A call or a notice opens its screen below the camera: it makes way for them, and keeps its pictures.
  const place = usePlace();
  const isFree = place === 'top';
  useEffect(() => {
    if (place === 'gone') onClose();
  }, [place, onClose]);

  const step = taken.length;
  const { of, title, hint, head, question, facing, frame } = STEPS[step];
  const isFace = of === 'face';

  const back = () => {
    if (shown) setShown(null);
    else if (!step || isFace) onClose();
    else setTaken(taken.slice(0, -1));
  };
  const take = () => once('take picture', async () => setShown((await camera.current?.take()) ?? null));
  const choose = () => once('take picture', async () => setShown((await choosePicture?.(of)) ?? null));

  const accept = () => {
    if (!shown) return;
    const all = [...taken, shown];
    const [front, other] = all;
    const time = serverNow();
    if (isFace) {
      onClose();
      return tell('liveness_result', { livenessImg: shown, time });
    }
    const isPassport = cardType === 'PASSPORT';
    if (isPassport || of === 'back') {
      const backImg = isPassport ? undefined : other;
      tell('card_result', {
        cardType,
        frontImg: front,
        backImg,
        frontImgOrigin: front,
        backImgOrigin: backImg,
        time,
      });
    }
    setReady(undefined);
    setShown(null);
    setLight(false);
    setTaken(isPassport ? [front, front] : all);
  };

  return (
    <Modal
      animationType={isFree ? 'slide' : 'none'}
      statusBarTranslucent
      aria-label="Chụp ảnh giấy tờ"
      visible={isFree}
      onRequestClose={back}
    >
      <View style={[styles.screen, { backgroundColor: colors.tabIconActiveBg as string }]}>
        <DoveHeader
          headerText={head}
          backgroundColor="transparent"
          onBackPress={back}
          {...(isReady &&
            !isFace && {
              rightIcon: light ? icons.icFlashOn : icons.icFlashOff,
              rightLabel: light ? 'Tắt đèn' : 'Bật đèn',
              onPressRightIcon: () => setLight(!light),
            })}
        />
        <View style={styles.stage}>
          <View style={styles.words}>
            <AppText accessibilityRole="header" kind="titleS20" color="labelColor" center>
              {title}
            </AppText>
            <AppText color="labelColor" center style={styles.hint}>
              {shown ? question : hint}
            </AppText>
          </View>
          <View style={[styles.frame, styles[frame]]}>
            <View style={styles.window}>
              {shown ? (
                <Image
                  accessibilityLabel={`${title} vừa chụp`}
                  source={{ uri: shown }}
                  resizeMode="cover"
                  style={styles.picture}
                />
              ) : (
                <StillCamera
                  key={of}
                  ref={camera}
                  facing={facing}
                  light={light}
                  onReady={setReady}
                  refused={
                    <View style={styles.refused}>
                      <AppText color="labelColor" center>
                        {choosePicture
                          ? 'Máy này không có camera. Bạn chọn một ảnh có sẵn nhé.'
                          : 'Velkor cần camera để chụp. Bạn cho phép trong Cài đặt nhé.'}
                      </AppText>
                    </View>
                  }
                />
              )}
            </View>
            {CORNERS.map((corner) => (
              <View key={corner} style={[styles.corner, styles[corner]]} />
            ))}
          </View>
        </View>
        <View style={[styles.foot, { paddingBottom: Math.max(bottom + 8, 40) }]}>
          {shown ? (
            <>
              <DovePrimaryButton delta={4} title="Dùng ảnh này" onPress={accept} />
              <DoveNegativeButton delta={4} title="Chụp lại" onPress={() => setShown(null)} />
            </>
          ) : (
            <>
              {isReady && (
                <TouchableOpacity
                  accessibilityRole="button"
                  accessibilityLabel="Chụp"
                  style={styles.shutter}
                  onPress={() => void take()}
                >
                  <View style={[styles.knob, { backgroundColor: colors.primary }]} />
                </TouchableOpacity>
              )}
              {choosePicture && (
                <DoveNegativeButton delta={4} title="Chọn ảnh" width={200} onPress={() => void choose()} />
              )}
              {isReady === false && !choosePicture && (
                <DovePrimaryButton delta={4} title="Mở cài đặt" onPress={permissions.openSettings} />
              )}
            </>
          )}
        </View>
      </View>
    </Modal>
  );
}

const TEAL = '#40E0D0';
const ROUND = 18;
const styles = StyleSheet.create({
  screen: { flex: 1 },
  // What is photographed stands in the middle, what is pressed under the thumb.
  stage: { flex: 1, justifyContent: 'center' },
  words: { paddingHorizontal: 20, gap: 6 },
  hint: { fontSize: 15, lineHeight: 22 },
  frame: { alignSelf: 'center', marginTop: 32, maxWidth: 440 },
  card: { width: '90%', aspectRatio: 1.585 },
  // In a short window the button for a picture needs its room, too.
  face: { width: IS_SHORT && choosePicture ? '50%' : '66%', aspectRatio: 0.78 },
  window: { flex: 1, borderRadius: ROUND, overflow: 'hidden', backgroundColor: '#2B3350' },
  picture: { width: '100%', height: '100%' },
  refused: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  corner: { position: 'absolute', width: 36, height: 36, borderColor: TEAL, pointerEvents: 'none' },
  topLeft: { top: -5, left: -5, borderTopWidth: 5, borderLeftWidth: 5, borderTopLeftRadius: ROUND },
  topRight: { top: -5, right: -5, borderTopWidth: 5, borderRightWidth: 5, borderTopRightRadius: ROUND },
  bottomLeft: {
    bottom: -5,
    left: -5,
    borderBottomWidth: 5,
    borderLeftWidth: 5,
    borderBottomLeftRadius: ROUND,
  },
  bottomRight: {
    bottom: -5,
    right: -5,
    borderBottomWidth: 5,
    borderRightWidth: 5,
    borderBottomRightRadius: ROUND,
  },
  foot: { alignItems: 'center', gap: 16, paddingHorizontal: 20, paddingTop: 12 },
  shutter: {
    width: 84,
    height: 84,
    borderRadius: 42,
    borderWidth: 4,
    borderColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  knob: { width: 66, height: 66, borderRadius: 33 },
});
