import { ActivityIndicator, StyleSheet, View } from 'react-native';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import Spoken from '@/shared/components/text/Spoken';
import { useAppTheme } from '@/theme/useAppTheme';
import type { MessageSearch } from './useFoundMessages';

/** Messages are still being looked for, or nobody could be asked. */
export default function SearchNotice({ search: { state, again } }: { search: MessageSearch }) {
  const { colors } = useAppTheme();
  if (state === 'still') return null;
  if (state === 'asking')
    return <ActivityIndicator accessibilityLabel="Đang tìm tin nhắn" color={colors.primary} />;
  return (
    <View style={styles.failed}>
      <Spoken color="secondaryText" center>
        {'Chưa tìm được tin nhắn.\nBạn thử lại sau ít phút nhé.'}
      </Spoken>
      <DoveNegativeButton title="Thử lại" width={160} onPress={again} />
    </View>
  );
}

const styles = StyleSheet.create({
  failed: { alignItems: 'center', gap: 14, paddingVertical: 12 },
});
