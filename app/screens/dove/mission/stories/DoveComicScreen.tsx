import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DovePager, { type PagerHandle } from '@/shared/components/lists/DovePager';
import { useDoveComics, useDoveJourneyComics, useDoveJourneyMission1Comics } from '@/store/dove/season';
import { CUT, cutAbove, SCALE } from '@/shared/components/mission/seasonPicture';
import ErrorableImage from '@/theme/ErrorableImage';
import CloseCircle from '../parts/CloseCircle';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;

const toTheMap = () => NavigatorUtil.openSeasonJourney(undefined, undefined, true);

/** A comic, page by page. It leads into the season's journey. */
export default function DoveComicScreen({ route }: ScreenProps<'DoveComicScreen'>) {
  const type = route.params?.type;
  const { top, bottom } = useSafeAreaInsets();
  const comics: Record<string, string[]> = {
    COMIC: useDoveComics(),
    JOURNEY: useDoveJourneyComics(),
    MISSION_1: useDoveJourneyMission1Comics(),
  };
  const pages = type && Object.hasOwn(comics, type) ? comics[type] : Object.values(comics).flat();
  const pager = useRef<PagerHandle>(null);
  const [page, setPage] = useState(0);
  const isLast = page === pages.length - 1;

  return (
    <DoveBackground backgroundImage={{ uri: '' }}>
      <DovePager
        pagerRef={pager}
        width={W}
        length={pages.length}
        onIndex={setPage}
        page={(index) => (
          <View style={styles.page}>
            <ErrorableImage
              source={{ uri: pages[index] }}
              width={W}
              height={H}
              resizeMode="cover"
              style={cutAbove(64 * SCALE)}
            />
            {CUT > 0 && <View style={[styles.edge, styles.upper]} />}
            {CUT > 0 && <View style={[styles.edge, styles.lower]} />}
          </View>
        )}
      />
      <CloseCircle
        style={{ top: top + 12 }}
        onPress={() => (type === 'JOURNEY' ? toTheMap() : NavigatorUtil.goBack())}
      />
      <View style={[styles.next, { bottom: Math.max(bottom, 16) + 12 }]}>
        <DovePrimaryButton
          title={isLast ? 'Khám phá' : 'Tiếp tục'}
          height={40}
          delta={3}
          onPress={() => (isLast ? toTheMap() : pager.current?.goTo(page + 1))}
        />
      </View>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  next: { position: 'absolute', right: 24, width: 108 },
  page: { width: W, height: H, overflow: 'hidden' },
  // Short phones cut the page's frame above and below: here it is closed again.
  edge: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 11 * SCALE,
    borderColor: '#2A1268',
    borderLeftWidth: 5 * SCALE,
    borderRightWidth: 5 * SCALE,
    backgroundColor: '#FFF6EB',
  },
  upper: { top: 0, borderTopWidth: 5 * SCALE },
  lower: { bottom: 0, borderBottomWidth: 5 * SCALE },
});
