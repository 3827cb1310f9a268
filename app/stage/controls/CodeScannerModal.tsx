import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { ScannerCard, type ScannerModalProps } from '@/shared/components/dialog/scannerCard';

/** The scanner of the classic presentation. */
export default function CodeScannerModal(props: ScannerModalProps) {
  return (
    <ScannerCard
      {...props}
      button={(title, onPress) => (
        <TouchableOpacity accessibilityRole="button" style={styles.button} onPress={onPress}>
          <Text style={[Styles.Text.titleS14(), styles.title]}>{title}</Text>
        </TouchableOpacity>
      )}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    height: 50,
    marginTop: 10,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.titleButton(),
  },
  title: { color: Colors.white },
});
