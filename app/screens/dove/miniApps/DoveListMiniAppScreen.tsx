/*
 * Lists the partners' apps in sections by category, under tabs that mirror the scroll position.
 * Each section reports its height in the list to a shared map; a tab press scrolls to that place,
 * and scrolling looks up which category is near and selects it. The press itself never sets the
 * selection, it only moves the list. Apps used before stand in a tray on top, and both tray and
 * rows open an app through the same function.
 */
import { useMemo, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useMiniAppLaunch } from '@/navigation/links/useMiniAppLaunch';
import CachedImage from '@/platform/cachedImage';
import { coverIfSlow } from '@/services/coverMiniApp';
import DoveMiniappTray from '@/shared/components/items/DoveMiniappTray';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useSoftTop } from '@/shared/components/layout/useSoftTop';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import AppText from '@/shared/components/text/AppText';
import { getMiniApps } from '@/store/app/operations';
import { useListMiniAppBg } from '@/store/dove/season';
import { useAppDispatch } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { MiniAppActions, type MiniAppCategory, type MiniAppRecord } from '@/store/miniApps/MiniAppSlice';
import { useCategories, useMiniApps, useRecentSearch } from '@/store/miniApps/selectors';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { sameId } from '@/utils/sameId';
import AppRow from './parts/AppRow';
import CategoryTabs from './parts/CategoryTabs';

/** So near to the upper edge a category counts as the one that is read. */
const NEAR = 300;

/**
 * One constant array, so that the fallback for missing categories keeps its identity from render
 * to render.
 */
const NONE: never[] = [];

/** Every partner's app, by category. */
export default function DoveListMiniAppScreen() {
  const dispatch = useAppDispatch();
  const background = useListMiniAppBg();
  const { bottom } = useSafeAreaInsets();
  const catalogue = useKnown(getMiniApps);
  const apps = useMiniApps();
  const categories = useCategories() ?? NONE;
  const recentSearch = useRecentSearch();
  // The initial value is read on the first render only. If the categories arrive later this stays
  // undefined until the user scrolls, which is why the tabs get the first category as a fallback.
  const [selected, setSelected] = useState(categories[0]?.categoryId);
  const { opening, launch } = useMiniAppLaunch({ consent: 'ask', overHome: true });
  const list = useRef<ScrollView>(null);
  const edge = useSoftTop();
  // Each section's y within the scrolled content, by category id, written by onLayout. It is a ref
  // because measuring needn't render anything. A category not yet measured counts as 0, so its tab
  // scrolls to the top.
  const places = useRef(new Map<MiniAppCategory['categoryId'], number>());

  // As the list describes them now.
  const recent = useMemo(
    () => recentSearch.flatMap(({ appId }) => apps?.find((one) => sameId(one.appId, appId)) ?? []),
    [recentSearch, apps],
  );

  // A second press on the app that is already opening is dropped before anything is recorded.
  // Otherwise the app joins the recent ones before its launch, whatever comes of that launch.
  const open = (app: MiniAppRecord) => {
    if (sameId(app.appId, opening)) return;
    recordCTEvent('trangchu_velkor muon mau', { ung_dung: app.name });
    dispatch(MiniAppActions.updateRecentSearch(app));
    coverIfSlow(app.appId);
    void launch(app.appId);
  };

  const follow = (offset: number) => {
    // Of all sections within NEAR of the offset, the last one in order of id wins. With places
    // 400, 1000 and 1500 for ids 1, 2 and 3, an offset of 1200 is 800, 200 and 300 away, so id 3
    // is chosen. Ids that are no numbers give NaN, which || 0 turns into a tie, leaving them in
    // the order of the map.
    const near = [...places.current]
      .sort(([a], [b]) => Number(a) - Number(b) || 0)
      .findLast(([, place]) => Math.abs(place - offset) <= NEAR);
    // Deep inside a long section nothing may be near; the last selection then stands.
    if (near) setSelected(near[0]);
  };

  const content = () => {
    // A failure matters only while there is no list at all. Apps that are already known stay on
    // screen even if a later request fails.
    if (!apps && catalogue.failed)
      return <LoadFailed open onBlue message="Chưa tải được danh sách ứng dụng." onAgain={catalogue.again} />;
    if (!apps) return <ActivityIndicator size="large" color="#FFFFFF" style={styles.waiting} />;
    return (
      <>
        <CategoryTabs
          categories={categories}
          selected={selected ?? categories[0]?.categoryId}
          onPress={(i) =>
            list.current?.scrollTo({ y: places.current.get(categories[i].categoryId) ?? 0, animated: true })
          }
        />
        <ScrollView
          ref={list}
          showsVerticalScrollIndicator={false}
          {...edge}
          contentContainerStyle={[styles.list, { paddingBottom: bottom + 32 }]}
          onScroll={(event) => {
            // This handler comes after the spread of edge and replaces the onScroll in it, so it
            // has to call that one itself.
            edge.onScroll(event);
            follow(event.nativeEvent.contentOffset.y);
          }}
        >
          {recent.length > 0 && (
            <View>
              <AppText accessibilityRole="header" kind="titleS18" color="#FFFFFF" style={styles.title}>
                Đã dùng gần đây
              </AppText>
              <DoveMiniappTray miniapps={recent} busyId={opening} distance={28} onMiniappPress={open} />
            </View>
          )}
          {categories.map(({ categoryId, name, banner }) => (
            <View
              key={categoryId}
              style={styles.section}
              onLayout={({ nativeEvent: { layout } }) => {
                // In browsers a screen below another one has no size.
                if (layout.height) places.current.set(categoryId, layout.y);
              }}
            >
              <AppText accessibilityRole="header" kind="titleS18" color="#FFFFFF">
                {name}
              </AppText>
              <CachedImage source={banner} contentFit="cover" style={styles.banner} />
              {apps
                .filter((app) => sameId(app.categoryId, categoryId))
                .map((app) => (
                  <AppRow key={app.appId} app={app} busy={opening === app.appId} onOpen={open} />
                ))}
            </View>
          ))}
        </ScrollView>
      </>
    );
  };

  return (
    <DoveBackground backgroundImage={{ uri: background ?? '' }}>
      <DoveHeader headerText="Velkor muôn màu" backgroundColor="transparent" />
      {content()}
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1 },
  list: { gap: 32, paddingTop: 16 },
  title: { marginHorizontal: 20 },
  section: { gap: 18, paddingHorizontal: 20 },
  banner: { width: '100%', height: 150, borderRadius: 16 },
});
