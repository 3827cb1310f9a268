import { ImageBackground, Modal, Pressable, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import PictureButton from '@/shared/components/buttons/PictureButton';
import AppText from '@/shared/components/text/AppText';
import WebPage from '@/shared/components/web/WebPage';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  visible: boolean;
  /** HTML, as the server wrote it. */
  rules?: string;
  onClose: () => void;
}

const pageOf = (rules: string) =>
  `<!doctype html><html lang="vi"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><link rel="stylesheet" media="print" onload="this.media='all'" href="https://fonts.googleapis.com/css2?family=Be+Vietnam+Pro:ital,wght@0,100;0,400;0,600;0,700;1,500&display=swap"><style>*{font-family:"Be Vietnam Pro",sans-serif;font-size:15px;line-height:1.45}body{margin:0;padding:16px 16px 60px;color:#262224}img{max-width:100%}</style></head><body>${rules}</body></html>`;

/** How the ranking works. */
export default function RulesSheet({ visible, rules = '', onClose }: Props) {
  const { colors, icons, images } = useAppTheme();
  return (
    <Modal transparent statusBarTranslucent animationType="slide" visible={visible} onRequestClose={onClose}>
      <View style={styles.screen}>
        <Pressable accessible={false} style={styles.backdrop} onPress={onClose} />
        <View style={[styles.card, { backgroundColor: colors.background }]}>
          <ImageBackground source={images.img_dove_rank_rule_bg} resizeMode="stretch" style={styles.head}>
            <AppText accessibilityRole="header" color="#FFFFFF" kind="titleS18">
              Thể lệ
            </AppText>
            <PictureButton
              label="Đóng thể lệ"
              icon={icons.icClose}
              iconStyle={styles.cross}
              hitSlop={10}
              style={styles.close}
              onPress={onClose}
            />
          </ImageBackground>
          <WebPage title="Thể lệ" source={{ html: pageOf(rules) }} style={styles.page} />
        </View>
      </View>
    </Modal>
  );
}

const WIDTH = Const.fullScreenWidth - 40;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: {
    position: 'absolute',
    inset: 0,
    backgroundColor: 'rgba(0,0,0,0.4)',
    cursor: 'auto' as 'pointer',
  },
  card: { width: WIDTH, borderRadius: 20, overflow: 'hidden' },
  head: { width: WIDTH, height: (WIDTH * 58) / 335, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 16 },
  cross: { width: 24, height: 24, tintColor: '#FFFFFF' },
  page: { width: WIDTH, height: Const.fullWindowHeight / 3 },
});
