import { useEffect } from 'react';
import { Const } from '@/constants/Const';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import ZuroVazModal from '@/shared/components/music/ZuroVazModal';
import { useAppDispatch } from '@/store/hooks';
import { NctActions } from '@/store/nct/NctSlice';

/** The music as a tab of its own, for a store's reviewers. */
export default function ZuroVazScreen() {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(NctActions.setDisplayState('modal')), [dispatch]);
  return (
    <DoveBackground>
      <ZuroVazModal inReview idleHeight={100} idleWidth={Const.fullWindowWidth} />
    </DoveBackground>
  );
}
