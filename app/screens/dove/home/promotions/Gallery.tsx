import { memo, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useWhileInView } from '@/hooks/useWhileInView';
import DovePager, { type PagerHandle } from '@/shared/components/lists/DovePager';
import DoveRenderDelay from '@/shared/components/layout/DoveRenderDelay';
import { useHomeGallery, useInReview } from '@/store/app/selectors';
import ErrorableImage from '@/theme/ErrorableImage';
import type { HomeBanner } from '@/services/api/CommonApi';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { CARD, GAP, SIDE } from '../parts/layout';
import PageBar from '../parts/PageBar';

const STAY = 5000;
const SETTLE = 600;
/** Of the season's banners: the cards below stay where they are when those come. */
const RATIO = 2.734;
const { fullScreenWidth: W } = Const;

const open = ({ link }: HomeBanner) => {
  recordCTEvent('trangchu_banner', { link_banner: link });
  NavigatorUtil.gotoDeepLink(link);
};

/** The banners turn by themselves. After the last one comes the first again, from the same side. */
function Carousel({ banners, onIndex }: { banners: HomeBanner[]; onIndex: (index: number) => void }) {
  const pager = useRef<PagerHandle>(null);
  const page = useRef(0);
  const { length } = banners;
  const loops = length > 1;
  const still = useReducedMotion();

  useWhileInView(() => {
    if (!loops) return;
    let back: ReturnType<typeof setTimeout> | undefined;
    const timer = setInterval(() => {
      pager.current?.goTo(page.current + 1, !still);
      // The page behind the last one shows the first banner: from there the start looks the same.
      if (page.current + 1 >= length) back = setTimeout(() => pager.current?.goTo(0, false), SETTLE);
    }, STAY);
    return () => {
      clearInterval(timer);
      clearTimeout(back);
    };
  }, [loops, length, still]);

  return (
    <DovePager
      pagerRef={pager}
      width={W}
      length={length + Number(loops)}
      onIndex={(index) => {
        page.current = index;
        onIndex(index % length);
      }}
      page={(index) => {
        const banner = banners[index % length];
        return (
          <TouchableOpacity
            accessibilityRole="link"
            accessibilityLabel={`Ưu đãi ${(index % length) + 1} trên ${length}`}
            onPress={() => open(banner)}
          >
            <ErrorableImage source={{ uri: banner.image }} width={CARD} ratio={RATIO} style={styles.banner} />
          </TouchableOpacity>
        );
      }}
    />
  );
}

function Gallery() {
  const gallery = useHomeGallery();
  const banners = Array.isArray(gallery) ? gallery : [];
  const inReview = useInReview();
  const [index, setIndex] = useState(0);
  if (!banners.length) return null;
  return (
    <View style={styles.block}>
      {!inReview && <Carousel banners={banners} onIndex={setIndex} />}
      <DoveRenderDelay>
        <PageBar index={index} length={banners.length} duration={250} />
      </DoveRenderDelay>
    </View>
  );
}

export default memo(Gallery);

const styles = StyleSheet.create({
  block: { marginTop: GAP },
  banner: {
    marginHorizontal: SIDE,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: 'rgba(16,22,106,0.35)',
  },
});
