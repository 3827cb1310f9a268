import { StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { Package } from '@/services/api/PackageApi';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { getBgrColor, getColorDivider, inkOf, packageFacts } from './packageFacts';

/** What a package holds, in shades of its own colour that deepen from row to row. */
export default function PackageFacts({ pack }: { pack: Package }) {
  const ink = inkOf(pack, useAppTheme().colors.primary);
  const facts = packageFacts(pack);
  return (
    <View>
      {facts.map(({ key, value, style, text, icons }, i) => {
        const foot = i === facts.length - 1 && styles.foot;
        return (
          <View key={i}>
            <View style={[styles.band, { backgroundColor: getBgrColor(ink, i) }, foot]} />
            <View style={[styles.row, { backgroundColor: getColorDivider(ink, 0) }, foot]}>
              <AppText color="secondaryText" style={styles.label}>
                {key}
              </AppText>
              <View style={[styles.rule, style !== 2 && { backgroundColor: getColorDivider(ink, i) }]} />
              {style === 2 ? (
                <View style={styles.icons}>
                  {icons?.map((uri, n) => (
                    <CachedImage key={n} source={{ uri }} contentFit="contain" style={styles.icon} />
                  ))}
                </View>
              ) : (
                <AppText kind={text === 'bold' ? 'title' : 'primaryH20'} style={styles.value}>
                  {value}
                </AppText>
              )}
            </View>
          </View>
        );
      })}
    </View>
  );
}

/** Holds their place until they are here. */
export function FactsAwaited({ listed }: { listed?: Package }) {
  const ink = inkOf(listed ?? {}, useAppTheme().colors.primary);
  return (
    <View accessibilityRole="progressbar" accessibilityLabel="Đang tải">
      {[0, 1, 2, 3].map((i) => (
        <View key={i}>
          <View style={[styles.band, { backgroundColor: getBgrColor(ink, i) }, i === 3 && styles.foot]} />
          <View style={[styles.row, { backgroundColor: getColorDivider(ink, 0) }, i === 3 && styles.foot]} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Full shades would leave the last rows too dark to read.
  band: { position: 'absolute', inset: 0, opacity: 0.35 },
  row: {
    minHeight: 69,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  foot: { borderBottomLeftRadius: 20, borderBottomRightRadius: 20 },
  label: { width: 90, lineHeight: 20 },
  rule: { width: 1, alignSelf: 'stretch' },
  value: { flex: 1 },
  icons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  icon: { width: 23, height: 23 },
});
