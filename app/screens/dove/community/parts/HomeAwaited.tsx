import DoveHeader from '@/shared/components/layout/DoveHeader';
import Awaited from '@/shared/components/layout/Awaited';
import type { Known } from '@/store/known/useKnown';
import { useAppTheme } from '@/theme/useAppTheme';
import ContestGround from './ContestGround';
import HomeGround from './HomeGround';

/** The contest's entry, until it is known whether the user has a school. */
export default function HomeAwaited({ membership }: { membership: Known }) {
  const { images } = useAppTheme();
  return (
    <ContestGround>
      {/* The mountain is there from the first moment, so that nothing but the climber arrives. */}
      <HomeGround otherwise={images.viz2025_home_bgr} />
      <DoveHeader headerText="" backgroundColor="transparent" />
      <Awaited waits={[membership]} what="cuộc thi của bạn" />
    </ContestGround>
  );
}
