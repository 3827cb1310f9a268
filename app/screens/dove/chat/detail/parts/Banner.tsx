import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';

/** What can be done about the conversation, above its messages. */
export default function Banner(props: {
  icon: number;
  title: string;
  disabled?: boolean;
  onPress: () => void;
}) {
  const { colors } = useAppTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={props.title}
      disabled={props.disabled}
      style={[styles.banner, { borderColor: colors.activeBtnBorder, ...hardEdge(colors.activeBtnBorder) }]}
      onPress={props.onPress}
    >
      <Image source={props.icon} style={[styles.icon, { tintColor: colors.primaryShadow }]} />
      <AppText kind="titleS16" style={{ color: colors.primaryShadow }}>
        {props.title}
      </AppText>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  banner: {
    height: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginHorizontal: 20,
    marginTop: 16,
    marginBottom: 6,
    borderRadius: 23,
    borderWidth: 1.5,
    backgroundColor: '#FFFFFF',
  },
  icon: { width: 22, height: 22 },
});
