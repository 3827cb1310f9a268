import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import DoveHeader from './DoveHeader';

interface Props {
  headerText: string;
  /** As the page's own header has it. */
  titleStyle?: StyleProp<TextStyle>;
  /** Six digits: the dark that the page sinks into. */
  night?: `#${string}`;
}

/** Over a page whose own header has scrolled out of sight: the way back and the clock stay readable. */
export default function PinnedHeader({ headerText, titleStyle, night = '#2B1A86' }: Props) {
  return (
    <LinearGradient colors={[`${night}F5`, `${night}EB`, `${night}00`]} locations={FALL} style={styles.bar}>
      <DoveHeader headerText={headerText} titleStyle={titleStyle} backgroundColor="transparent" />
    </LinearGradient>
  );
}

const FALL = [0, 0.68, 1] as const;

const styles = StyleSheet.create({
  // What lies under its fading foot can still be touched.
  bar: { position: 'absolute', top: 0, left: 0, right: 0, paddingBottom: 24, pointerEvents: 'box-none' },
});
