import { StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';

/** The dark band at a card's top, with what the card is about. */
export default function CardBand({ title }: { title: string }) {
  return (
    <View style={styles.band}>
      <AppText accessibilityRole="header" kind="titleS14" color="#FFFFFF">
        {title}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: 'rgba(16,24,107,0.55)',
  },
});
