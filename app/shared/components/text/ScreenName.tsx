import { StyleSheet, Text } from 'react-native';
import { useRenamed } from './useSaid';

/** The heading of a screen whose name stands nowhere, or in a picture: who can't see it hears where they are. */
export default function ScreenName({ children }: { children: string }) {
  useRenamed(children);
  return (
    <Text accessibilityRole="header" style={styles.unseen}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', height: 1, overflow: 'hidden', color: 'transparent' },
});
