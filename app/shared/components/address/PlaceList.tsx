import { useEffect, type ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useList } from '@/hooks/useList';
import { t } from '@/i18n/i18n';
import { useEffectEvent } from '@/platform/useEffectEvent';
import {
  loadPlaces,
  type AddressSelection,
  type PlaceItem,
  type PlaceLevel,
  type PlaceSource,
} from '@/services/places';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import TopFade, { useTopFade } from '../layout/TopFade';
import ServerList from '../lists/ServerList';
import AppText from '../text/AppText';
import { arrangePlaces, letterOf, shortName } from './arrangePlaces';

interface Props {
  source?: PlaceSource;
  level: PlaceLevel;
  selection: AddressSelection;
  query: string;
  onSelect: (place: PlaceItem) => void;
  /** The server has no places on this level. */
  onNone: () => void;
  /** Stays in view below them. */
  bar: ReactNode;
}

/** The places of one level by their letters. */
export default function PlaceList({ source, level, selection, query, onSelect, onNone, bar }: Props) {
  const fade = useTopFade();
  const { colors, icons } = useAppTheme();
  const { province, district, ward } = selection;
  const chosen = { TT: province, QH: district, PX: ward }[level];
  const above = { TT: null, QH: province?.id, PX: district?.id }[level];
  const list = useList<PlaceItem>(
    async () => {
      const rows = await loadPlaces(source, level, selection);
      return rows && { rows };
    },
    { question: [source, level, above] },
  );
  const isNone = list.status === 'all' && !list.rows.length;
  const tellNone = useEffectEvent(onNone);
  useEffect(() => {
    if (isNone) tellNone();
  }, [isNone]);

  return (
    <View style={styles.place}>
      <AppText accessibilityRole="header" kind="titleS16" style={styles.heading}>
        {t(level)}
      </AppText>
      <View style={styles.place}>
        <ServerList
          open
          whole
          bar={bar}
          onScroll={fade.list.onScroll}
          list={{ ...list, rows: arrangePlaces(list.rows, query) }}
          section={letterOf}
          heading={(letter) => (
            <AppText accessibilityRole="header" color="secondaryText" style={styles.letter}>
              {letter}
            </AppText>
          )}
          gap={0}
          rowHeight={44}
          empty={null}
          contentStyle={styles.list}
          row={(place) => {
            const isChosen = sameId(place.id, chosen?.id);
            return (
              <TouchableOpacity
                accessibilityRole="button"
                aria-current={isChosen}
                style={[
                  styles.row,
                  isChosen
                    ? {
                        ...CHOSEN,
                        borderColor: 'transparent',
                        backgroundColor: colors.cashPickerCheckedBg,
                      }
                    : { borderColor: colors.doveSecondaryButtonBg },
                ]}
                onPress={() => onSelect(place)}
              >
                <AppText style={[styles.name, isChosen && styles.chosen]}>{shortName(place.name)}</AppText>
                <Image source={icons.icArrowRight} style={[styles.arrow, { tintColor: colors.secondary1 }]} />
              </TouchableOpacity>
            );
          }}
        />
        <TopFade opacity={fade.opacity} />
      </View>
    </View>
  );
}

/** Its ground reaches over the lines on both sides, its name stays among the others. */
const CHOSEN = { marginHorizontal: -12, paddingHorizontal: 12, borderRadius: 12 };

const styles = StyleSheet.create({
  place: { flex: 1 },
  heading: { marginTop: 18, marginBottom: 8, marginHorizontal: 20 },
  list: { paddingTop: 0, paddingHorizontal: 20 },
  letter: { fontSize: 18, lineHeight: 24, marginTop: 16, marginBottom: 0, ...face('semiBold') },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, borderBottomWidth: 1.5 },
  arrow: { width: 18, height: 18 },
  name: { flex: 1, fontSize: 15, lineHeight: 28 },
  chosen: face('medium'),
});
