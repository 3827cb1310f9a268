import { ActivityIndicator, StyleSheet, View } from 'react-native';
import NotLoaded from '@/shared/components/layout/NotLoaded';

interface Props {
  status: 'loading' | 'failed' | 'whole';
  again: () => void;
}

/** Stands where an event belongs that isn't known yet. */
export default function EventState({ status, again }: Props) {
  return (
    <View style={styles.place}>
      {status === 'failed' ? (
        <NotLoaded what="lịch hẹn" again={again} />
      ) : (
        <ActivityIndicator accessibilityLabel="Đang tải" color="#FFFFFF" size="large" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ place: { flexGrow: 1, justifyContent: 'center', minHeight: 240 } });
