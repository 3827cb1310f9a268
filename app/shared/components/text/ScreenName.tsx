import { StyleSheet, Text } from 'react-native';

/** The heading of a screen whose name stands nowhere, or in a picture: who can't see it hears where they are. */
export default function ScreenName({ children }: { children: string }) {
  return (
    <Text accessibilityRole="header" style={styles.unseen}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
