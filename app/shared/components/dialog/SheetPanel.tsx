import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import AppText from '../text/AppText';
import CloseButton from './CloseButton';

export interface SheetPanelProps {
  title: string;
  titleColor?: string;
  onClose: () => void;
  /** Makes it a dark sheet of these colours, from top to bottom. Its words are white. */
  night?: readonly [string, string];
  /** Of the content; the sheet itself grows with it. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What rises from the lower edge: a title, a cross and what is chosen there. `BottomSheet` moves it. */
export default function SheetPanel({ title, titleColor, onClose, night, style, children }: SheetPanelProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, { backgroundColor: night?.[1] ?? 'white' }]}>
      {night && <LinearGradient colors={night} style={StyleSheet.absoluteFill} />}
      <AppText
        accessibilityRole="header"
        kind="titleS18"
        color={night && '#FFFFFF'}
        style={[styles.title, night && styles.centred, titleColor ? { color: titleColor } : null]}
      >
        {title}
      </AppText>
      <View style={[styles.content, { paddingBottom: Math.max(bottom + 12, 20) }, style]}>{children}</View>
      <CloseButton color={night && '#FFFFFF'} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  title: { marginTop: 20, marginLeft: 20, marginRight: 64, lineHeight: 26 },
  centred: { marginLeft: 64, textAlign: 'center' },
  content: { flexShrink: 1, paddingTop: 12, paddingHorizontal: 20 },
});
