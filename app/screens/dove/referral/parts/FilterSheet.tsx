import { useState } from 'react';
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import AppText from '@/shared/components/text/AppText';
import type { S2SReward } from '@/store/dove/socialRecords';
import { useAppTheme } from '@/theme/useAppTheme';
import type { TimeRange } from '../timeRanges';
import { SHEET } from './colors';

export interface Chosen {
  type?: S2SReward['type'];
  /** Place among the ranges. */
  range: number;
}

interface Props {
  visible: boolean;
  ranges: TimeRange[];
  chosen: Chosen;
  onChange: (chosen: Chosen) => void;
  onApply: () => void;
  onClose: () => void;
}

const TYPES: [type: S2SReward['type'], title: string][] = [
  ['DOWNLOAD', 'Tải App'],
  ['PACKAGE', 'Mua gói'],
  ['PTM', 'Mua SIM'],
];

/** Narrows the history. What is chosen here counts once it is applied. */
export default function FilterSheet({ visible, ranges, chosen, onChange, onApply, onClose }: Props) {
  const { colors, icons } = useAppTheme();
  const [listed, setListed] = useState(false);
  const { page, sign } = useGoesOn({}, { end: 0, onBlue: true });
  /** The list of times lies open only as long as nothing else is touched. */
  const unlist = (then: () => void) => () => {
    setListed(false);
    then();
  };
  const lit = [styles.lit, { borderColor: colors.primary }];
  const shade = (on: boolean) => (on ? '#FFFFFF' : QUIET);

  return (
    <BottomSheet visible={visible} title="Bộ lọc" night={SHEET} onClose={unlist(onClose)}>
      <ScrollView {...page} showsVerticalScrollIndicator={false}>
        <AppText kind="titleS14" color="#FFFFFF">
          Thưởng
        </AppText>
        <View style={styles.chips}>
          {TYPES.map(([type, title]) => {
            const on = chosen.type === type;
            return (
              <TouchableOpacity
                key={type}
                accessibilityRole="radio"
                aria-checked={on}
                style={[styles.chip, on && lit]}
                onPress={unlist(() => onChange({ ...chosen, type: on ? undefined : type }))}
              >
                <AppText kind={on ? 'titleS14' : 'primary'} color={shade(on)}>
                  {title}
                </AppText>
              </TouchableOpacity>
            );
          })}
        </View>
        <View style={styles.time}>
          <AppText kind="titleS14" color="#FFFFFF">
            Thời gian
          </AppText>
          <TouchableOpacity
            accessibilityRole="button"
            aria-expanded={listed}
            style={[styles.chip, styles.range, listed && lit]}
            onPress={() => setListed(!listed)}
          >
            <AppText kind={listed ? 'titleS14' : 'primary'} color={shade(listed)}>
              {ranges[chosen.range].title}
            </AppText>
            <Image
              source={icons.icDoveRightArrow}
              style={[styles.arrow, listed && styles.up, { tintColor: shade(listed) }]}
            />
          </TouchableOpacity>
        </View>
        {listed && (
          <View accessibilityRole="radiogroup" style={styles.list}>
            {ranges.map(({ title }, range) => (
              <TouchableOpacity
                key={title}
                accessibilityRole="radio"
                aria-checked={range === chosen.range}
                style={[styles.choice, range === chosen.range && styles.chosen]}
                onPress={unlist(() => onChange({ ...chosen, range }))}
              >
                <AppText color="#FFFFFF">{title}</AppText>
              </TouchableOpacity>
            ))}
          </View>
        )}
      </ScrollView>
      {sign}
      <DovePrimaryButton title="Áp dụng" delta={4} style={styles.apply} onPress={unlist(onApply)} />
    </BottomSheet>
  );
}

const QUIET = '#C6C0C4';

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 10 },
  chip: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 20,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(16,24,107,0.5)',
  },
  lit: { backgroundColor: '#7A2BA8' },
  time: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 24 },
  range: { minWidth: 186, justifyContent: 'space-between' },
  arrow: { width: 16, height: 16, resizeMode: 'contain', transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '270deg' }] },
  list: {
    alignSelf: 'flex-end',
    minWidth: 186,
    marginTop: 8,
    padding: 6,
    borderRadius: 16,
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.35)',
    backgroundColor: '#1A2078',
  },
  choice: { height: 40, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 11 },
  chosen: { backgroundColor: 'rgba(255,255,255,0.18)' },
  apply: { marginTop: 28 },
});
