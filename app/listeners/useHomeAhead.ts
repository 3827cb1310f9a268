import { useEffect } from 'react';
import { bringPictures } from '@/platform/cachedImage';
import { bringFaces } from '@/platform/fonts';
import { getDefaultLottie } from '@/shared/components/mascot/getLottieJsonObject';
import { useHomeGallery } from '@/store/app/selectors';
import {
  useCompleteMissionBg,
  useImgCheckinMissionHomeBg,
  useImgDailyMissionBg,
  useImgJourneyMissionHomeBg,
  useJourneyMissionBannerBtn,
  useLevelUpBg,
  useScrollableBg,
} from '@/store/dove/season';
import { useDailyMissions } from '@/store/dove/selectors';
import { rememberSize } from '@/theme/ErrorableImage';
import { morePictures } from '@/theme/withPictures';

/** What the home shows travels while a newcomer still reads and types: then it comes whole, not piece by piece. */
export function useHomeAhead() {
  const gallery = useHomeGallery();
  const addresses = [
    useScrollableBg(),
    useImgJourneyMissionHomeBg(),
    useJourneyMissionBannerBtn(),
    useImgCheckinMissionHomeBg(),
    useImgDailyMissionBg(),
    ...(Array.isArray(gallery) ? gallery : []).map(({ image }) => image),
    ...useDailyMissions()
      .slice(0, 3)
      .map(({ thumbnail }) => thumbnail),
    // A reward opens of its own accord: its stars and button never stand on bare blue.
    useCompleteMissionBg(),
    useLevelUpBg(),
  ].filter(Boolean);
  const wanted = addresses.join('\n');

  useEffect(() => {
    if (wanted) {
      const pictures = wanted.split('\n').map((uri) => ({ uri }));
      bringPictures(pictures, rememberSize);
    }
  }, [wanted]);

  useEffect(() => {
    morePictures.load().then(
      ({ firstPictures }) => bringPictures(firstPictures),
      () => {},
    );
    bringFaces();
    void getDefaultLottie('DOVE_PAKO');
  }, []);
}
