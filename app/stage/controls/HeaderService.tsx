/*
 * Shows a page title in the middle of a band, with the search and notification buttons at its
 * right end.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import HeaderBand from './HeaderBand';
import SearchAndNotificationButton from './SearchAndNotificationButton';

/** The header of the classic service pages. */
export default function HeaderService({ title }: { title?: string }) {
  const { headerTextColor: color } = useAppTheme().colors;
  const themeName = useThemeName();
  return (
    <HeaderBand>
      <View style={styles.row}>
        <Text accessibilityRole="header" style={[Styles.Text.titleS18(themeName), styles.title, { color }]}>
          {title}
        </Text>
        <SearchAndNotificationButton search notification />
      </View>
    </HeaderBand>
  );
}

/**
 * The title is taken out of the flow and stretched over the whole row, so it is centred on the row
 * and not on the space beside the buttons. It comes before them in the tree, which lets them lie
 * above it.
 */
const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  title: { position: 'absolute', left: 0, right: 0, textAlign: 'center' },
});
