import { Image, StyleSheet, View } from 'react-native';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

const HELP = [
  ['bts_2025_quiz_green_chair', 'Ghế nhựa xanh', 'Đổi ngẫu nhiên 1 câu hỏi khác', '#DDF7EC'],
  ['bts_2025_quiz_green_star', 'Ngôi sao hy vọng', 'x2 số điểm của câu hỏi', '#FFF0CC'],
  ['bts_2025_quiz_angle_pako', 'Thiên thần Pako', 'Loại trừ 50/50', '#FFE3F4'],
] as const;

function Help() {
  const { icons } = useAppTheme();
  return (
    <View style={styles.rows}>
      {HELP.map(([picture, name, words, backgroundColor]) => (
        <View key={name} style={[styles.row, { backgroundColor }]}>
          <Image source={icons[picture]} resizeMode="contain" style={styles.picture} />
          <View style={styles.words}>
            <AppText kind="titleS16">{name}</AppText>
            <AppText>{words}</AppText>
          </View>
        </View>
      ))}
    </View>
  );
}

/** What each of the three helps does. */
export const showContestHelp = () =>
  showDoveNotificationDialog({
    title: 'Thông tin trợ giúp',
    confirmText: 'Nắm được rùi!',
    message: <Help />,
  });

const styles = StyleSheet.create({
  rows: { alignSelf: 'stretch', gap: 10, paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 12, borderRadius: 16 },
  picture: { width: 64, height: 64 },
  words: { flex: 1, gap: 4 },
});
