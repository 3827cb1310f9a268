import MaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';
import type { GradientTextProps } from './types';

type List<T> = readonly [T, T, ...T[]];

/** The letters are the mask of a gradient that an unseen copy of them stretches to their size. */
export default function GradientText({ text, colors, locations, start, end, style }: GradientTextProps) {
  return (
    <MaskedView maskElement={<Text style={[style, styles.mask]}>{text}</Text>}>
      <LinearGradient
        colors={colors as List<string>}
        locations={locations as List<number>}
        start={start}
        end={end}
      >
        <Text style={[style, styles.unseen]}>{text}</Text>
      </LinearGradient>
    </MaskedView>
  );
}

const styles = StyleSheet.create({ mask: { backgroundColor: 'transparent' }, unseen: { opacity: 0 } });
