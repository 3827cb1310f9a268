import { StyleSheet, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { useAppTheme } from '@/theme/useAppTheme';
import DoveNegativeButton from '../buttons/DoveNegativeButton';
import ListEmptyComponent from './ListEmptyComponent';

/** On short phones the way on stays in sight. */
const [PICTURE, AIR] = IS_SHORT ? [104, 10] : [150, 24];

interface Props {
  message: string;
  /** What the button says. */
  act: string;
  onPress: () => void;
  /** On a blue ground words are white. */
  onBlue?: boolean;
}

/** Why something isn't here, and the way on. */
export default function Notice({ message, act, onPress, onBlue }: Props) {
  const { colors } = useAppTheme();
  return (
    <View style={styles.place}>
      <ListEmptyComponent
        message={message}
        style={styles.notice}
        bannerStyle={styles.banner}
        messageStyle={{ color: onBlue ? colors.labelColor : colors.secondaryText }}
      />
      <DoveNegativeButton title={act} width={160} style={styles.again} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: AIR },
  notice: { flexGrow: 0, height: 'auto' },
  banner: { width: PICTURE, height: PICTURE },
  again: { marginTop: 16, alignSelf: 'center' },
});
