import { Image, Modal, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { tileGap } from '@/shared/components/layout/rowGap';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

/** What each is called. */
const NAMES = {
  Oldschool: 'Cổ điển',
  Noel1: 'Giáng sinh 1',
  Noel2: 'Giáng sinh 2',
  Tet1: 'Tết 1',
  Tet2: 'Tết 2',
  Tet3: 'Tết 3',
  Valentine1: 'Valentine 1',
  Valentine2: 'Valentine 2',
  Valentine3: 'Valentine 3',
  Vietnam: 'Việt Nam',
  Nonla: 'Nón lá',
  Default: 'Mặc định',
};
export type LauncherIconName = keyof typeof NAMES;
export const LAUNCHER_ICONS = Object.keys(NAMES) as LauncherIconName[];

interface Props {
  current: string;
  onPick: (name: LauncherIconName) => void;
  onClose: () => void;
}

/** The pictures that the app may bear on the phone's home screen. It stays open, so that one can try them. */
export default function LauncherIconSheet({ current, onPick, onClose }: Props) {
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="slide"
      aria-label="Đổi icon ứng dụng"
      onRequestClose={onClose}
    >
      <TouchableOpacity activeOpacity={1} accessible={false} style={styles.backdrop} onPress={onClose}>
        <View accessibilityViewIsModal style={[styles.sheet, { paddingBottom: Math.max(bottom + 12, 20) }]}>
          <View style={styles.top}>
            <AppText accessibilityRole="header" kind="titleS18">
              Đổi icon ứng dụng
            </AppText>
            <PictureButton
              label="Đóng"
              icon={icons.icClose}
              iconStyle={styles.cross}
              resizeMode="contain"
              disc={32}
              hitSlop={8}
              style={{ backgroundColor: colors.doveSecondaryButtonBg }}
              onPress={onClose}
            />
          </View>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.icons}>
            {LAUNCHER_ICONS.map((name) => (
              <TouchableOpacity
                key={name}
                accessibilityRole="radio"
                accessibilityLabel={NAMES[name]}
                aria-checked={name === current}
                style={[styles.frame, { borderColor: name === current ? colors.primary : 'transparent' }]}
                onPress={() => onPick(name)}
              >
                <Image source={icons[`icDoveAppIcon_${name}`]} style={styles.icon} />
              </TouchableOpacity>
            ))}
          </ScrollView>
        </View>
      </TouchableOpacity>
    </Modal>
  );
}

/** An icon with the frame that the one in use has. */
const TILE = 64;
const EDGE = 16;
const GAP = tileGap(LAUNCHER_ICONS.length, TILE, 12, Const.fullScreenWidth - EDGE);

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.3)' },
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, paddingTop: 20, backgroundColor: 'white' },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 20 },
  cross: { width: 16, height: 16 },
  icons: { paddingHorizontal: EDGE, paddingVertical: 20, gap: GAP },
  frame: { padding: 2.5, borderWidth: 1.5, borderRadius: 18 },
  icon: { width: 56, height: 56, borderRadius: 14 },
});
