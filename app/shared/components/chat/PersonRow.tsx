import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import DoveHighlightTouchable from '../buttons/DoveHighlightTouchable';
import AppText from '../text/AppText';
import Portrait from './Portrait';

interface Props {
  avatar?: string | number | null;
  /** Its first letter stands in for a picture; without it Pako does. */
  initialOf?: string;
  online?: boolean;
  /** Before the title, and quieter: what kind of a conversation it is. */
  kind?: string;
  title?: string;
  /** At the end of the title's line, such as a time. */
  beside?: ReactNode;
  /** Below the title. */
  children?: ReactNode;
  /** At the right end, and part of what a press on the row means. */
  end?: ReactNode;
  /** At the right end, with a press of its own. */
  action?: ReactNode;
  /** Waits for an answer: it lies on a light ground. */
  lit?: boolean;
  /** Makes the row a tick box. */
  checked?: boolean;
  onPress?: () => void;
}

const LIT = '#EEF6FF';
/** How far a row's ground reaches over its content, which keeps to the edges of what stands above it. */
export const ROW_BLEED = 8;

/** A row of people or conversations: who it is, and what there is to say of them. */
export default function PersonRow(props: Props) {
  const { lit = false, checked, onPress } = props;
  return (
    <View style={styles.row}>
      <DoveHighlightTouchable
        accessibilityRole={!onPress ? undefined : checked === undefined ? 'button' : 'checkbox'}
        aria-checked={checked}
        disabled={!onPress}
        normalColor={lit ? LIT : undefined}
        style={[styles.touch, !props.action && styles.alone]}
        onPress={onPress}
      >
        <Portrait uri={props.avatar} name={props.initialOf} online={props.online} />
        <View style={styles.words}>
          <View style={styles.line}>
            <AppText even kind="titleS14" numberOfLines={props.children ? 1 : 2} style={styles.title}>
              {props.kind && (
                <AppText kind="secondary18" style={styles.kind}>
                  {props.kind}
                  {!props.children && '\n'}
                </AppText>
              )}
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
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: -ROW_BLEED },
  touch: {
    flex: 1,
    minWidth: 0,
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: ROW_BLEED,
    borderRadius: 16,
  },
  alone: { marginRight: -ROW_BLEED },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 20 },
  kind: { lineHeight: 20 },
});
