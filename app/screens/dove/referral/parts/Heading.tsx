import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  title: string;
  /** Below another heading. */
  small?: boolean;
  /** Shows all that the part holds. */
  onAll?: () => void;
}

/** Heads a part of the referral home. */
export default function Heading({ title, small = false, onAll }: Props) {
  const { icons } = useAppTheme();
  return (
    <View style={[styles.line, small && styles.small]}>
      <AppText
        accessibilityRole="header"
        kind={small ? 'titleS14' : 'titleS16'}
        color="#FFFFFF"
        style={styles.title}
      >
        {title}
      </AppText>
      {onAll && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`Xem tất cả: ${title}`}
          hitSlop={12}
          style={styles.all}
          onPress={onAll}
        >
          <AppText color="#FFFFFF" style={small && styles.underlined}>
            Xem tất cả
          </AppText>
          {!small && <Image source={icons.icDoveRightArrow} style={styles.arrow} />}
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 24, marginBottom: 12 },
  small: { marginTop: 8 },
  title: { flex: 1 },
  all: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  underlined: { textDecorationLine: 'underline' },
  arrow: { width: 16, height: 16, resizeMode: 'contain', tintColor: '#FFFFFF' },
});
