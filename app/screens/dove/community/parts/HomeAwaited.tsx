import DoveHeader from '@/shared/components/layout/DoveHeader';
import Awaited from '@/shared/components/layout/Awaited';
import type { Known } from '@/store/known/useKnown';
import ContestGround from './ContestGround';

/** The contest's entry, until it is known whether the user has a school. */
export default function HomeAwaited({ membership }: { membership: Known }) {
  return (
    <ContestGround>
      <DoveHeader headerText="" backgroundColor="transparent" />
      <Awaited waits={[membership]} what="cuộc thi của bạn" />
    </ContestGround>
  );
}
