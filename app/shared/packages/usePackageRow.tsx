import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Const } from '@/constants/Const';
import type { TabListProps } from '@/shared/components/lists/DoveTabListPackage';
import DoveBarIndicator from '@/shared/components/progress/DoveBarIndicator';
import { useConfig } from '@/store/app/selectors';
import { isJSONStringified } from '@/utils/isJSONStringified';

interface Given {
  /** Packages that a link has chosen; those of the configuration without them. The first opens its tab. */
  chosen?: (string | number)[];
  /** Of the bar under the open tab. */
  bar: readonly string[];
}

/** The main packages on the night: a row of cards that runs off the edge, under white tabs. */
export function usePackageRow({ chosen, bar }: Given): TabListProps {
  const { defaultSelectedPackageIds: configured } = useConfig() as { defaultSelectedPackageIds?: unknown };
  const selectedIds = useMemo(() => {
    if (chosen) return chosen;
    const ids: unknown = isJSONStringified(configured) ? JSON.parse(configured) : null;
    return Array.isArray(ids) ? (ids as (string | number)[]) : [];
  }, [chosen, configured]);
  return {
    selectedIds,
    request: chosen,
    showSelected: false,
    horizontal: true,
    scrollEnabled: true,
    packageListStyle: styles.cards,
    tabBarProps: {
      sceneSwipeEnabled: false,
      activeColor: '#FFFFFF',
      tabLabelStyle: styles.tabLabel,
      indicatorContainerStyle: styles.track,
      renderIndicator: (open) => (
        <DoveBarIndicator {...open} style={styles.indicator}>
          <LinearGradient
            colors={[bar[0], bar[1]]}
            start={Const.startGradient}
            end={Const.endGradient}
            style={styles.indicator}
          />
        </DoveBarIndicator>
      ),
    },
  };
}

const SIDE = 20;

const styles = StyleSheet.create({
  cards: { paddingHorizontal: SIDE },
  tabLabel: { color: '#DDE4FF' },
  track: { backgroundColor: '#FFFFFFA0', borderRadius: 12, overflow: 'hidden' },
  indicator: { height: 3, borderRadius: 12, overflow: 'hidden' },
});
