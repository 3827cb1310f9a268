import { useState } from 'react';
import { FlatList, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CustomTextInput from './controls/CustomTextInput';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useAppSelector } from '@/store/hooks';
import type { ApiLogEntry } from '@/store/logger/LoggerSlice';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { humanizeTime } from '@/utils/humanizeTime';
import { nonAccentVietnamese } from '@/utils/nonAccentVietnamese';

const folded = (text: string) => nonAccentVietnamese(text).toLowerCase();

function Row({ log: { id, time, method, url } }: { log: ApiLogEntry }) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      style={[styles.row, Styles.Layout.shadow, { backgroundColor: colors.background }]}
      onPress={() => NavigatorUtil.navigate('DoveLogDetailScreen', { id })}
    >
      <Text style={[Styles.Text.primaryS12(themeName), { color: colors.primary }]}>{humanizeTime(time)}</Text>
      <Text numberOfLines={10} style={Styles.Text.primary(themeName)}>{`${method} ${url}`}</Text>
    </TouchableOpacity>
  );
}

/** The calls of the development environment, the newest first. */
export default function DoveLogsScreen() {
  const logs = useAppSelector(({ logger }) => logger.logs);
  const [query, setQuery] = useState('');
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const shown = logs.filter(({ url }) => folded(url).includes(folded(query))).reverse();
  return (
    <DoveBackground>
      <DoveHeader headerText="Logs" backgroundColor="transparent" />
      <View style={[styles.panel, { backgroundColor: colors.background }]}>
        <CustomTextInput
          prefixIcon={icons.icSearch}
          placeholder={t('Search')}
          value={query}
          onChangeText={setQuery}
          onClear={() => setQuery('')}
        />
        <FlatList
          data={shown}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <Row log={item} />}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={styles.list}
          contentContainerStyle={[styles.rows, { paddingBottom: bottom + 12 }]}
        />
      </View>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  panel: {
    flex: 1,
    gap: 8,
    paddingTop: 20,
    paddingHorizontal: 20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  // The shadows of the rows need room at their sides.
  list: { flex: 1, marginHorizontal: -20 },
  rows: { gap: 8, paddingTop: 4, paddingHorizontal: 20 },
  row: { padding: 12, gap: 4, borderRadius: 12 },
});
