import { Image, StyleSheet, View } from 'react-native';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

const HELP = [
  ['img_bts2024_blue_star', 'Ngôi sao xanh', 'Đổi ngẫu nhiên 1 câu hỏi khác'],
  ['img_bts2024_lucky_star', 'Ngôi sao hy vọng', 'x2 số điểm của câu hỏi'],
  ['img_bts2024_pako_star', 'Thiên thần Pako', 'Loại trừ 50/50'],
] as const;

function Help() {
  const { images } = useAppTheme();
  return (
    <View style={styles.rows}>
      {HELP.map(([picture, name, words]) => (
        <View key={name} style={styles.row}>
          <Image source={images[picture]} style={styles.picture} />
          <View style={styles.words}>
            <AppText kind="titleS14">{name}</AppText>
            <AppText>{words}</AppText>
          </View>
        </View>
      ))}
    </View>
  );
}

/** Tells what each of the three helps does. The clock runs on meanwhile. */
export const showQuizHelp = () =>
  showDoveNotificationDialog({
    title: 'Thông tin trợ giúp',
    confirmText: 'Nắm được rùi!',
    message: <Help />,
  });

const styles = StyleSheet.create({
  rows: { alignSelf: 'stretch', gap: 8, paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 64, height: 64, resizeMode: 'contain' },
  words: { flex: 1 },
});
