import { useEffect, useState, type ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Const } from '@/constants/Const';
import CodeScanner from '@/platform/codeScanner';
import type { CodeScanResult } from '@/platform/codeScanner/types';
import { permissions } from '@/platform/permissions';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import SwipeModal from './SwipeModal';

export interface ScannerModalProps {
  isVisible?: boolean;
  /** Each read of the camera. The caller closes the sheet. */
  onSuccess?: (result: CodeScanResult) => void;
  onCloseModal?: () => void;
  /** 0 is none. */
  zoom?: number;
}

interface Props extends ScannerModalProps {
  /** The button under the camera, which leads to the phone's settings when the camera was refused. */
  button: (title: string, onPress: () => void) => ReactNode;
}

const WIDTH = Const.fullScreenWidth * 0.8;
const CAMERA = WIDTH - 40;
const CORNERS = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;

/** The scanner's sheet: a square of camera on a white card, and one button. */
export function ScannerCard({ isVisible = false, onSuccess, onCloseModal, zoom = 0, button }: Props) {
  const [refused, setRefused] = useState(false);
  const { icons, colors } = useAppTheme();
  const themeName = useThemeName();

  useEffect(() => {
    let current = true;
    void permissions.check('camera').then((state) => {
      if (current) setRefused(state !== 'granted' && state !== 'limited');
    });
    return () => {
      current = false;
    };
  }, [isVisible]);

  const close = () => onCloseModal?.();
  return (
    <SwipeModal
      visible={isVisible}
      label="Quét mã"
      handle="Đóng máy quét"
      style={styles.card}
      onSwipe={close}
    >
      <View style={[styles.camera, { backgroundColor: colors.doveSecondaryButtonBg }]}>
        {isVisible && (
          <CodeScanner
            zoom={zoom}
            onAnswer={(allowed) => setRefused(!allowed)}
            onRead={(result) => onSuccess?.(result)}
            refused={
              <View style={styles.refused}>
                <Image
                  source={icons.icCameraOff}
                  resizeMode="contain"
                  style={[styles.icon, { tintColor: colors.secondary1 }]}
                />
                <Text style={[Styles.Text.secondaryS14(themeName), styles.text]}>
                  Vui lòng cho phép Velkor truy cập Camera trong cài đặt
                </Text>
              </View>
            }
          />
        )}
        {!refused && CORNERS.map((corner) => <View key={corner} style={[styles.corner, styles[corner]]} />)}
      </View>
      {refused ? button('Mở cài đặt', permissions.openSettings) : button('Huỷ', close)}
    </SwipeModal>
  );
}

const INSET = CAMERA / 4;

const styles = StyleSheet.create({
  card: { width: WIDTH, height: WIDTH + 60, padding: 20 },
  camera: { width: CAMERA, height: CAMERA, borderRadius: 12, overflow: 'hidden' },
  refused: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    paddingBottom: 60,
  },
  icon: { width: 40, height: 40 },
  text: { textAlign: 'center', lineHeight: 20 },
  corner: {
    position: 'absolute',
    width: 32,
    height: 32,
    borderColor: '#47DCD1',
    pointerEvents: 'none',
  },
  topLeft: { top: INSET, left: INSET, borderTopWidth: 4, borderLeftWidth: 4, borderTopLeftRadius: 12 },
  topRight: { top: INSET, right: INSET, borderTopWidth: 4, borderRightWidth: 4, borderTopRightRadius: 12 },
  bottomLeft: {
    bottom: INSET,
    left: INSET,
    borderBottomWidth: 4,
    borderLeftWidth: 4,
    borderBottomLeftRadius: 12,
  },
  bottomRight: {
    bottom: INSET,
    right: INSET,
    borderBottomWidth: 4,
    borderRightWidth: 4,
    borderBottomRightRadius: 12,
  },
});
