import { useEffect } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { screen } from '@/platform/screen';
import { Font } from '@/theme/Font';

const NIGHT = '#1B2A9E';

/** While a screen's code is on its way. */
export function ScreenLoading() {
  return (
    <View style={styles.page}>
      <ActivityIndicator color="#FFFFFF" accessibilityLabel="Đang tải" />
    </View>
  );
}

interface Notice {
  title: string;
  text: string;
  button: string;
  onPress?: () => void;
  onBack?: () => void;
}

/** A page with something to say instead of a screen. */
export function ScreenNotice({ title, text, button, onPress, onBack }: Notice) {
  return (
    <View style={styles.page}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
      {onPress && (
        <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
          <Text style={styles.label}>{button}</Text>
        </Pressable>
      )}
      {onBack && (
        <Pressable accessibilityRole="button" style={styles.back} onPress={onBack}>
          <Text style={styles.backLabel}>Quay lại</Text>
        </Pressable>
      )}
    </View>
  );
}

/** A screen whose code didn't arrive, or that broke while it drew. */
export function ScreenFailed({ onRetry, onBack }: { onRetry: () => void; onBack?: () => void }) {
  // It may be the first thing there is to see, and what else hides the start's picture may have broken with it.
  useEffect(() => screen.hideSplash(), []);
  return (
    <ScreenNotice
      title="Ôi, màn hình này chưa mở được"
      text="Bạn thử lại sau ít phút nhé."
      button="Thử lại"
      onPress={onRetry}
      onBack={onBack}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: NIGHT },
  title: { color: '#FFFFFF', fontSize: 18, fontFamily: Font.semiBold, textAlign: 'center' },
  text: { color: '#D6DDFF', fontSize: 14, fontFamily: Font.regular, textAlign: 'center', marginTop: 8 },
  button: {
    marginTop: 24,
    paddingHorizontal: 28,
    paddingVertical: 12,
    borderRadius: 44,
    backgroundColor: '#FFFFFF',
  },
  back: { marginTop: 12, paddingHorizontal: 28, paddingVertical: 12 },
  backLabel: { color: '#FFFFFF', fontSize: 16, fontFamily: Font.semiBold },
  label: { color: '#D6197F', fontSize: 16, fontFamily: Font.semiBold },
});
