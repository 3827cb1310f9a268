import { StyleSheet, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { glass } from '@/theme/night';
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
  /** On the night words are white, and a pane keeps them from rays and planets. */
  onBlue?: boolean;
}

/** Why something isn't here, and the way on. */
export default function Notice({ message, act, onPress, onBlue }: Props) {
  const { colors } = useAppTheme();
  return (
    <View style={styles.place}>
      <View style={[styles.words, onBlue && [glass, styles.pane]]}>
        <ListEmptyComponent
          isSpoken
          message={message}
          style={styles.notice}
          bannerStyle={styles.banner}
          messageStyle={{ color: onBlue ? colors.labelColor : colors.secondaryText }}
        />
        <DoveNegativeButton title={act} width={160} style={styles.again} onPress={onPress} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: AIR },
  words: { alignItems: 'center' },
  pane: { padding: 16, backgroundColor: 'rgba(16,24,107,0.6)' },
  notice: { flexGrow: 0, height: 'auto' },
  banner: { width: PICTURE, height: PICTURE },
  again: { marginTop: 16, alignSelf: 'center' },
});
