import { StyleSheet, View } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';
import DoveNegativeButton from '../buttons/DoveNegativeButton';
import ListEmptyComponent from './ListEmptyComponent';

interface Props {
  /** What is missing, and what the user can do. */
  message: string;
  onAgain: () => void;
  /** What the button says. */
  act?: string;
  /** On a blue ground words are white. */
  onBlue?: boolean;
}

/** In the place of what couldn't be loaded. */
export default function LoadFailed({ message, onAgain, act = 'Thử lại', onBlue }: Props) {
  const { colors } = useAppTheme();
  return (
    <View style={styles.place}>
      <ListEmptyComponent
        message={message}
        style={styles.notice}
        bannerStyle={styles.banner}
        messageStyle={{ color: onBlue ? colors.labelColor : colors.secondaryText }}
      />
      <DoveNegativeButton title={act} width={160} style={styles.again} onPress={onAgain} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
  notice: { flexGrow: 0, height: 'auto' },
  banner: { width: 150, height: 150 },
  again: { marginTop: 16, alignSelf: 'center' },
});
