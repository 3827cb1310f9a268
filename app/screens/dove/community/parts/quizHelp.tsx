import { Image, StyleSheet, View } from 'react-native';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import AppText from '@/shared/components/text/AppText';
import type { IconName } from '@/theme/AppTheme';
import type { ImageKey } from '@/theme/BaseImages';
import { useAppTheme } from '@/theme/useAppTheme';

type Line = readonly [picture: IconName | ImageKey, name: string, does: string, ground: string];

const HELPS: Line[] = [
  ['bts_2025_quiz_green_chair', 'Ghế nhựa xanh', 'Đổi ngẫu nhiên 1 câu hỏi khác', '#DDF7EC'],
  ['bts_2025_quiz_green_star', 'Ngôi sao hy vọng', 'x2 số điểm của câu hỏi', '#FFF0CC'],
  ['bts_2025_quiz_angle_pako', 'Thiên thần Pako', 'Loại trừ 50/50', '#FFE3F4'],
];

function Help({ lines }: { lines: readonly Line[] }) {
  const { icons, images } = useAppTheme();
  return (
    <View style={styles.rows}>
      {lines.map(([picture, name, does, backgroundColor]) => (
        <View key={name} style={[styles.row, { backgroundColor }]}>
          <Image
            source={icons[picture as IconName] ?? images[picture as ImageKey]}
            resizeMode="contain"
            style={styles.picture}
          />
          <View style={styles.words}>
            <AppText kind="titleS16">{name}</AppText>
            <AppText>{does}</AppText>
          </View>
        </View>
      ))}
    </View>
  );
}

/** What each of a quiz's three helps does. */
export const explainHelps = (lines: readonly Line[]) =>
  showDoveNotificationDialog({
    title: 'Thông tin trợ giúp',
    confirmText: 'Nắm được rùi!',
    message: <Help lines={lines} />,
  });

export const showContestHelp = () => explainHelps(HELPS);

const styles = StyleSheet.create({
  rows: { alignSelf: 'stretch', gap: 10, paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 12, borderRadius: 16 },
  picture: { width: 64, height: 64 },
  words: { flex: 1, gap: 4 },
});
