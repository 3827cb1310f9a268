import { useEffect, useMemo, useState, type ComponentType } from 'react';
import { FlatList, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import type { Package } from '@/services/api/PackageApi';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import DoveGradientPackagePicker from '../cards/DoveGradientPackagePicker';
import DoveNewPackagePicker from '../cards/DoveNewPackagePicker';
import { getDoveGradientPickerHeight, getDoveNewPackagePickerHeight } from '../cards/packageHeights';
import type { PackagePickerProps } from '../cards/packagePickerProps';
import AppText from '../text/AppText';
import TabBar, { type TabBarProps, type TabLabel } from './TabBar';

type Id = string | number;

/** A kind of card, and the room that each takes. */
export interface CardLook {
  Card: ComponentType<PackagePickerProps>;
  heightOf: (offer: Package) => number;
}
const headed: CardLook = { Card: DoveNewPackagePicker, heightOf: getDoveNewPackagePickerHeight };
const gradient: CardLook = { Card: DoveGradientPackagePicker, heightOf: getDoveGradientPickerHeight };

export interface TabListProps extends Pick<PackagePickerProps, 'action' | 'actionText'> {
  /** One tab for each group that holds something. */
  packageLists?: Package[][];
  horizontal?: boolean;
  scrollEnabled?: boolean;
  /** Cards in the packages' own gradients, without a control. */
  useGradient?: boolean;
  /** Cards of the caller's own. */
  look?: CardLook;
  /** The first of them chooses the tab. */
  selectedIds?: Id[];
  /** Another one opens the first selected package's group again. */
  request?: unknown;
  /** Whether the chosen packages look chosen. */
  showSelected?: boolean;
  disabledActionIds?: Id[];
  onPress?: (offer: Package) => void;
  onActionPress?: (offer: Package) => void;
  /** Packages are paid for with a star: what else they give isn't told. */
  qozStarConfig?: unknown;
  style?: StyleProp<ViewStyle>;
  packageStyle?: StyleProp<ViewStyle>;
  packageListStyle?: StyleProp<ViewStyle>;
  /** Laid over the list's own settings of its tabs. */
  tabBarProps?: Omit<TabBarProps, 'tabViewProps'>;
  tabBarScrollEnabled?: boolean;
}

const GAP = 8;
/** Beside the tabs above a row of cards, which runs off the page. */
const SIDE = 20;
/** The least width of a tab: where the page is too narrow for all of them, the row scrolls. */
const TAB = 120;
/** Between its tabs, about: the last one in view is then cut within its words, and one sees that there are others. */
const WISH = { gap: 12 };
/** It begins so far above the title, and stands clear of the accents there. */
const BADGE = 15;
const BELOW = 50;
const BELOW_CARDS = 12;
const NONE: never[] = [];
const Gap = () => <View style={styles.gap} />;

const lookOf = ({ look, useGradient }: Pick<TabListProps, 'useGradient' | 'look'>) =>
  look ?? (useGradient ? gradient : headed);

/** The room that a group's cards need, known before they are drawn. */
export function heightOfPackages(
  group: Package[],
  { horizontal, ...props }: Pick<TabListProps, 'horizontal' | 'useGradient' | 'look'>,
) {
  const heights = group.map(lookOf(props).heightOf);
  if (horizontal) return Math.max(0, ...heights);
  return heights.reduce((sum, height) => sum + height, GAP * Math.max(0, heights.length - 1));
}

/** What a group gives on top, in few words. */
const badgeOf = (group: Package[]) =>
  String(group.find(({ promotionContent }) => promotionContent)?.promotionContent ?? '').replace('Tặng', '+');

/** Packages in groups: one tab for each, as high as its cards. */
export default function DoveTabListPackage(props: TabListProps) {
  const { packageLists = NONE, selectedIds, disabledActionIds, horizontal = false, tabBarProps } = props;
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const groups = useMemo(() => packageLists.filter((group) => group.length > 0), [packageLists]);
  const [labelHeight, setLabelHeight] = useState(0);

  const wanted = selectedIds?.[0];
  const place = groups.findIndex((group) => group.some(({ id }) => sameId(id, wanted)));
  const [index, setIndex] = useState(Math.max(0, place));
  const isFilled = groups.length > 0;
  useEffect(() => {
    if (place >= 0) setIndex(place);
    // Only another choice, or the first packages, move the user to another tab.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [wanted, isFilled, props.request]);
  const open = Math.min(index, Math.max(0, groups.length - 1));

  const label = ({ route, focused }: TabLabel) => {
    const badge = props.qozStarConfig ? undefined : badgeOf(groups[Number(route.key)] ?? NONE);
    return (
      <View
        onLayout={({ nativeEvent: { layout } }) =>
          setLabelHeight((known) => Math.max(known, layout.height || 0))
        }
      >
        {badge ? (
          <View style={styles.badge}>
            <AppText numberOfLines={1} center style={styles.badgeText}>
              {badge}
            </AppText>
          </View>
        ) : null}
        <AppText
          center
          style={[
            styles.label,
            tabBarProps?.tabLabelStyle,
            focused && { color: tabBarProps?.activeColor ?? colors.primary, ...face('semiBold') },
          ]}
        >
          {route.title}
        </AppText>
      </View>
    );
  };

  const room = Const.fullScreenWidth - (horizontal ? 2 * SIDE : 0);
  const { Card } = lookOf(props);
  const content = (group: Package[]) => (
    <FlatList
      data={group}
      keyExtractor={({ id }) => String(id)}
      horizontal={horizontal}
      scrollEnabled={props.scrollEnabled ?? false}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      ItemSeparatorComponent={Gap}
      contentContainerStyle={[styles.list, props.packageListStyle]}
      style={[styles.scene, horizontal && { height: heightOfPackages(group, props) + BELOW_CARDS }]}
      renderItem={({ item }) => (
        <Card
          package={item}
          action={props.action}
          actionText={props.actionText}
          actionDisabled={disabledActionIds?.includes(item.id) ?? false}
          selected={(props.showSelected ?? true) && (selectedIds?.includes(item.id) ?? false)}
          style={props.packageStyle}
          onPress={() => props.onPress?.(item)}
          onActionPress={() => props.onActionPress?.(item)}
        />
      )}
    />
  );

  const height = heightOfPackages(groups[open] ?? NONE, props) + labelHeight + bottom + BELOW;
  return (
    <TabBar
      routes={groups.map((group, i) => ({
        key: String(i),
        title: group[0].type_name ?? '',
        render: content(group),
      }))}
      initialIndex={open}
      onTabChange={setIndex}
      style={[{ height }, props.style]}
      hideTabs={groups.length < 2}
      tabBarScrollEnabled={props.tabBarScrollEnabled ?? true}
      tabBarProps={{
        style: horizontal && styles.inset,
        contentContainerStyle: groups.length * TAB > room && WISH,
      }}
      tabStyle={styles.tab}
      sceneContainerStyle={styles.scenes}
      customRenderLabel={label}
      {...tabBarProps}
    />
  );
}

const styles = StyleSheet.create({
  gap: { width: GAP, height: GAP },
  inset: { marginHorizontal: SIDE },
  // Above the title there is room for the badge, however many lines it takes.
  tab: {
    flexGrow: 1,
    width: TAB,
    justifyContent: 'flex-start',
    paddingHorizontal: 0,
    paddingTop: BADGE,
    paddingBottom: 7,
  },
  label: { fontWeight: '400' },
  badge: {
    position: 'absolute',
    top: -BADGE,
    right: -15,
    zIndex: 1,
    width: 55,
    height: 14,
    borderRadius: 7,
    paddingHorizontal: 4,
    backgroundColor: '#D0182B',
  },
  badgeText: { color: '#FFFFFF', fontSize: 10, lineHeight: 14 },
  scenes: { marginTop: 12, overflow: 'visible' },
  scene: { flexGrow: 0, overflow: 'visible' },
  list: { paddingBottom: BELOW_CARDS },
});
