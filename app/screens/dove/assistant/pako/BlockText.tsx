import { memo, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import { useAppSelector } from '@/store/hooks';
import { mayTell, type Outgoing } from '@/store/pakoAI/talk';
import { useAppTheme } from '@/theme/useAppTheme';
import {
  isBlock,
  linesOf,
  parseBlock,
  piecesOf,
  type Grid,
  type PackageCell,
  type TableCell,
} from './embeddedBlocks';
import MarkdownText from './MarkdownText';

export type Send = (items: Outgoing[]) => void;

interface GridProps<Cell> {
  data: Grid<Cell>;
  onSend?: Send;
}

/** Buttons side by side. They rest while Pako answers; people take what they are told meanwhile. */
function Cells<Cell extends { customData?: string }>(
  props: GridProps<Cell> & {
    label: (cell: Cell) => string;
    look: (cell: Cell) => ViewStyle;
    draw: (cell: Cell) => ReactNode;
  },
) {
  const { data, onSend, label, look, draw } = props;
  const busy = useAppSelector(({ pakoAI }) => !mayTell(pakoAI));
  return (
    <View style={styles.grid}>
      {linesOf(data).map((line, r) => (
        <View key={r} style={styles.line}>
          {line.map(({ id, data: cell }, c) => (
            <TouchableOpacity
              key={`${id} ${c}`}
              accessibilityRole="button"
              accessibilityLabel={label(cell!)}
              disabled={busy || !cell!.customData?.trim()}
              style={[styles.cell, look(cell!), busy && styles.resting]}
              onPress={() => onSend?.([{ message: cell!.customData, messageType: 'text' }])}
            >
              {draw(cell!)}
            </TouchableOpacity>
          ))}
        </View>
      ))}
    </View>
  );
}

/** Round at two corners, standing on the brand's colour. */
const useTicket = (): ViewStyle => {
  const { colors } = useAppTheme();
  return {
    borderTopLeftRadius: 14,
    borderBottomRightRadius: 14,
    borderColor: colors.activeBtnBorder,
    borderBottomWidth: 3,
    borderBottomColor: colors.primary,
  };
};

export function TableComponent({ data, onSend }: GridProps<TableCell>) {
  const { colors } = useAppTheme();
  const ticket = useTicket();
  const plain: ViewStyle = { borderRadius: 12, borderColor: colors.activeBtnBorder };
  return (
    <Cells
      data={data}
      onSend={onSend}
      label={({ text }) => text ?? ''}
      look={({ icon }) => (icon ? plain : ticket)}
      draw={({ text, icon }) => (
        <View style={styles.label}>
          <CachedImage source={icon} style={styles.icon} />
          <AppText
            kind="titleS14"
            numberOfLines={2}
            adjustsFontSizeToFit
            center={!icon}
            style={styles.labelText}
          >
            {text}
          </AppText>
        </View>
      )}
    />
  );
}

export function PackageTableComponent({ data, onSend }: GridProps<PackageCell>) {
  const { colors } = useAppTheme();
  const ticket = useTicket();
  return (
    <Cells
      data={data}
      onSend={onSend}
      label={({ packageName, packageVolume, packageDuration }) =>
        [packageName, packageVolume, packageDuration].filter(Boolean).join(', ')
      }
      look={() => ticket}
      draw={({ packageName, packageVolume, packageDuration }) => (
        <>
          <AppText kind="titleS16" numberOfLines={1} style={{ color: colors.primary }}>
            {packageName}
          </AppText>
          <View style={styles.ends}>
            <AppText color="#000000">{packageVolume}</AppText>
            <AppText color="#000000">{packageDuration}</AppText>
          </View>
        </>
      )}
    />
  );
}

interface Props {
  content: string;
  color: string;
  onSend?: Send;
}

/** The words of an answer, with the grids of buttons that stand among them. */
export default memo(function BlockText({ content, color, onSend }: Props) {
  return piecesOf(content).map((piece, i) => {
    if (!isBlock(piece)) return piece.trim() ? <MarkdownText key={i} text={piece} color={color} /> : null;
    const block = parseBlock(piece);
    if (block?.type === 'table') return <TableComponent key={i} data={block.data} onSend={onSend} />;
    if (block?.type === 'packageTable')
      return <PackageTableComponent key={i} data={block.data} onSend={onSend} />;
    return null;
  });
});

const styles = StyleSheet.create({
  grid: { minWidth: 250, marginVertical: 4 },
  // What has no room beside the others stands below them.
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  cell: {
    flex: 1,
    minWidth: 120,
    minHeight: 48,
    margin: 4,
    paddingHorizontal: 10,
    paddingVertical: 6,
    justifyContent: 'center',
    borderWidth: 1,
    backgroundColor: '#FFFFFF',
  },
  resting: { opacity: 0.6 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  labelText: { flex: 1, lineHeight: 18 },
  icon: { width: 24, height: 24, borderRadius: 6 },
  ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 4 },
});
