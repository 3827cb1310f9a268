import { StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { Package } from '@/services/api/PackageApi';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { getBgrColor, getColorDivider, inkOf, packageFacts, type PackageFact } from './packageLines';

/** A long value takes more room: so much for each 19 letters. */
const stepsOf = ({ value = '' }: Partial<PackageFact> = {}) => Math.floor(value.length / 19) + 5;

/** A row in the `i`th shade; without a fact it only holds the place. */
function Row({ ink, i, isLast, fact }: { ink: string; i: number; isLast: boolean; fact?: PackageFact }) {
  const foot = isLast && styles.foot;
  const isPictures = fact?.style === 2;
  return (
    <View>
      <View style={[styles.band, { backgroundColor: getBgrColor(ink, i) }, foot]} />
      <View style={[styles.band, styles.top, { backgroundColor: getColorDivider(ink, 0) }, foot]} />
      <View style={[styles.row, { minHeight: Math.max(69, 14 * stepsOf(fact)) }]}>
        {fact && (
          <>
            <AppText kind="primaryS12" center style={styles.head}>
              {fact.key}
            </AppText>
            <View
              style={[
                styles.rule,
                !isPictures && { height: 10 * stepsOf(fact), backgroundColor: getColorDivider(ink, i) },
              ]}
            />
            {isPictures ? (
              <View style={styles.icons}>
                {fact.icons?.map((uri, n) => (
                  <CachedImage key={n} source={{ uri }} contentFit="contain" style={styles.icon} />
                ))}
              </View>
            ) : (
              <AppText kind={fact.text === 'bold' ? 'title' : 'primaryH20'} style={styles.value}>
                {fact.value}
              </AppText>
            )}
          </>
        )}
      </View>
    </View>
  );
}

/** What a package holds, in shades of its own colour that deepen from row to row. */
export default function PackageFacts({ pack }: { pack: Package }) {
  const ink = inkOf(pack, useAppTheme().colors.primary);
  const facts = packageFacts(pack);
  return (
    <View>
      {facts.map((fact, i) => (
        <Row key={i} ink={ink} i={i} isLast={i === facts.length - 1} fact={fact} />
      ))}
    </View>
  );
}

const AWAITED = [0, 1, 2, 3, 4, 5];

/** Holds their place until they are here, without words: the busy sign would lie on them. */
export function FactsAwaited({ listed }: { listed?: Package }) {
  const ink = inkOf(listed ?? {}, useAppTheme().colors.primary);
  return (
    <View accessibilityRole="progressbar" accessibilityLabel="Đang tải">
      {AWAITED.map((i) => (
        <Row key={i} ink={ink} i={i} isLast={i === AWAITED.length - 1} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Full shades would leave the last rows too dark to read. Both layers are equally weak: then the corners of a row
  // show just the shade of the one above, and it seems to lie on that.
  band: { position: 'absolute', inset: 0, opacity: 0.5 },
  top: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 10,
    paddingHorizontal: 14,
  },
  foot: { borderBottomLeftRadius: 20, borderBottomRightRadius: 20 },
  head: { width: 90 },
  rule: { width: 1 },
  value: { flex: 1 },
  icons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  icon: { width: 23, height: 23 },
});
