import { StyleSheet, View } from 'react-native';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import ListLoading from '@/shared/components/lists/ListLoading';
import AppText from '@/shared/components/text/AppText';

/** What became of the newest question for a list, and how to ask again. */
export interface Loading {
  state: 'loading' | 'done' | 'failed';
  again: () => void;
}

/** Stands in for a list of which nothing is held yet: it is on its way, or didn't come. */
export default function FirstLoad({ loading: { state, again } }: { loading: Loading }) {
  if (state === 'loading') return <ListLoading height={60} gap={8} rows={6} />;
  return (
    <View style={styles.failed}>
      <AppText color="secondaryText" center>
        {'Chưa tải được danh sách.\nBạn thử lại sau ít phút nhé.'}
      </AppText>
      <DoveNegativeButton title="Thử lại" width={160} onPress={again} />
    </View>
  );
}

const styles = StyleSheet.create({
  failed: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingVertical: 24 },
});
