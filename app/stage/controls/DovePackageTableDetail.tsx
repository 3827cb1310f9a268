/*
 * Lays out the code, the data and any additional promotion entries of a package as two-column
 * rows. The position of a row picks its shades: the outer view takes the step before it, the rule
 * between the columns takes its own step, and the face lies on top in the lightest one. The
 * rounded upper corners of the face let the outer shade show through.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';

/** Tenths of full strength, from 10 % to 80 %, as the last two digits of a colour. */
const TENTHS = ['1A', '33', '4D', '66', '80', '99', 'B3', 'CC'];
/**
 * Six digits exactly, since two more are appended for the opacity; a short form such as #abc would
 * not give a valid colour.
 */
const HEX = /^#[\dA-F]{6}$/i;

/** The main facts of a package, in shades of its own colour that deepen from row to row. */
export default function DovePackageTableDetail({ packageDetail }: { packageDetail: PackageRecord }) {
  const { code, data, promotionAddtional, contentColor } = packageDetail;
  const themeName = useThemeName();
  const rows = [
    { key: 'Mã gói', value: code },
    { key: 'Dung lượng', value: data },
    ...(Array.isArray(promotionAddtional) ? promotionAddtional : []),
  ];
  // Empty entries are skipped when drawing but keep their index, so the rounded foot goes to the
  // last row that is really shown. With rows 0, 1, empty, 3, empty this gives 3.
  const last = rows.reduce<number>((found, row, i) => (row ? i : found), 0);
  // Step 0 turns #112233 into #1122331A. A step outside 0 to 7 gives undefined, which leaves the
  // first row, with step -1, without an outer shade.
  const tint = (step: number) =>
    contentColor && HEX.test(contentColor) && TENTHS[step] ? contentColor + TENTHS[step] : undefined;
  return (
    <View style={styles.table}>
      {rows.map((row, n) =>
        row ? (
          <View key={n} style={[{ backgroundColor: tint(n - 1) }, n === last && styles.foot]}>
            <View style={[styles.face, { backgroundColor: tint(0) }, n === last && styles.foot]}>
              <View style={styles.key}>
                <Text style={[Styles.Text.primary(themeName), styles.text]}>{row.key}</Text>
              </View>
              <View style={[styles.rule, { backgroundColor: tint(n) }]} />
              <View style={styles.value}>
                <Text style={[Styles.Text.title(themeName), styles.text]}>{row.value}</Text>
              </View>
            </View>
          </View>
        ) : null,
      )}
    </View>
  );
}

/**
 * The rule's negative margin of 9 cancels the padding of the face, so the line runs the full
 * height of the row.
 */
const styles = StyleSheet.create({
  table: { marginTop: 20 },
  face: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 9,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  foot: { borderBottomLeftRadius: 12, borderBottomRightRadius: 12 },
  key: { width: '45%', paddingHorizontal: 8 },
  value: { flex: 1, paddingHorizontal: 8 },
  text: { textAlign: 'center' },
  rule: { width: 1, alignSelf: 'stretch', marginVertical: -9 },
});
