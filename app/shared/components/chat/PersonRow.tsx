import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import DoveHighlightTouchable from '../buttons/DoveHighlightTouchable';
import AppText from '../text/AppText';
import Portrait from './Portrait';

interface Props {
  avatar?: string | number | null;
  /** Its first letter stands in for a picture; without it Pako does. */
  initialOf?: string;
  online?: boolean;
  title?: string;
  /** At the end of the title's line, such as a time. */
  beside?: ReactNode;
  /** Below the title. */
  children?: ReactNode;
  /** At the right end, and part of what a press on the row means. */
  end?: ReactNode;
  /** At the right end, with a press of its own. */
  action?: ReactNode;
  /** Waits for an answer: it lies on a plate. */
  lit?: boolean;
  /** Makes the row a tick box. */
  checked?: boolean;
  onPress?: () => void;
}

/** A row of people or conversations: who it is, and what there is to say of them. */
export default function PersonRow(props: Props) {
  const { lit = false, checked, onPress } = props;
  const { colors } = useAppTheme();
  return (
    <View style={[styles.row, lit && [plate(colors), styles.lit]]}>
      <DoveHighlightTouchable
        accessibilityRole={!onPress ? undefined : checked === undefined ? 'button' : 'checkbox'}
        aria-checked={checked}
        disabled={!onPress}
        style={[styles.touch, lit && styles.onPlate]}
        onPress={onPress}
      >
        <Portrait uri={props.avatar} name={props.initialOf} online={props.online} />
        <View style={styles.words}>
          <View style={styles.line}>
            <AppText kind="titleS14" numberOfLines={1} style={styles.title}>
              {props.title}
            </AppText>
            {props.beside}
          </View>
          {props.children}
        </View>
        {props.end}
      </DoveHighlightTouchable>
      {props.action}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  lit: { borderRadius: 16 },
  touch: {
    flex: 1,
    minWidth: 0,
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 8,
    paddingRight: 10,
    borderRadius: 16,
  },
  // The plate's rim takes its share of the height.
  onPlate: { minHeight: 57, paddingLeft: 6.5, paddingRight: 8.5, borderRadius: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 20 },
});
