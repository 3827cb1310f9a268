import { Modal, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import RequestViewer from './RequestViewer';

/** The recorder's viewer over the whole screen. */
export default function DebugWindow({ onHide }: { onHide: () => void }) {
  return (
    <Modal
      visible
      transparent
      statusBarTranslucent
      animationType="none"
      presentationStyle="overFullScreen"
      onRequestClose={onHide}
    >
      <SafeAreaProvider>
        <SafeAreaView style={styles.ground}>
          <View style={styles.header}>
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel="Đóng"
              style={styles.side}
              onPress={onHide}
            >
              <Text style={styles.close}>✕</Text>
            </TouchableOpacity>
            <Text style={styles.title}>Debug API Logger</Text>
            <View style={styles.side} />
          </View>
          <RequestViewer />
        </SafeAreaView>
      </SafeAreaProvider>
    </Modal>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: '#14161F' },
  header: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    borderBottomWidth: 1,
    borderBottomColor: '#3A3F52',
  },
  side: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  close: { color: 'white', fontSize: 20, fontWeight: 'bold' },
  title: { color: 'white', fontSize: 18, fontWeight: 'bold' },
});
