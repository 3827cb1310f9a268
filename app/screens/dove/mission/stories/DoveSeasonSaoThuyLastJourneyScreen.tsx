import { useEffect, useState } from 'react';
import { useMissionStep } from '@/hooks/useMissionStep';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import MissionStep from '@/shared/components/mission/MissionStep';
import {
  useSeasonSaoThuyLastBg1,
  useSeasonSaoThuyLastBg2,
  useSeasonSaoThuyLastBg3,
} from '@/store/dove/season';
import TapOn from '../steps/TapOn';

const PAGE = 5000;
const LAST = 3;
const further = (page: number) => Math.min(LAST, page + 1);

/** The farewell of the ice season: its pages turn by themselves or at a touch, and its last one ends the journey. */
export default function DoveSeasonSaoThuyLastJourneyScreen() {
  const { complete } = useMissionStep('SEASON_SAO_THUY_LAST');
  const pictures = [useSeasonSaoThuyLastBg1(), useSeasonSaoThuyLastBg2(), useSeasonSaoThuyLastBg3()];
  const [page, setPage] = useState(1);
  const isLast = page === LAST;

  useEffect(() => {
    if (isLast) return undefined;
    const timer = setInterval(() => setPage(further), PAGE);
    return () => clearInterval(timer);
  }, [isLast]);

  return (
    <MissionStep
      picture={pictures[page - 1]}
      next={pictures[page]}
      orBanner
      act={
        isLast
          ? { title: 'Tạm biệt Thuỷ Vương', onPress: () => complete() || NavigatorUtil.goBack() }
          : undefined
      }
    >
      {!isLast && <TapOn label="Trang tiếp theo" onPress={() => setPage(further)} />}
    </MissionStep>
  );
}
