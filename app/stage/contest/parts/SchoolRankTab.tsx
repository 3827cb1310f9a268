import type { CommunitySchool } from '@/store/community/records';
import { useSchoolRanking } from '@/screens/dove/community/parts/useRanking';
import Ranking from './Ranking';

interface Props {
  /** Leaves out where the user's own school stands. */
  hideMySchool?: boolean;
  /** Loads only while this is true, and anew each time it turns true. */
  isFocused?: boolean;
  /** Whether the list goes on when its end is reached. */
  scrollEnabled?: boolean;
}

export const readSchool = ({ name, point, image }: Partial<CommunitySchool>) => ({
  name,
  point,
  picture: image,
});

/** The schools by all their points. */
export default function SchoolRankTab({ hideMySchool, isFocused = false, scrollEnabled = true }: Props) {
  const { list, mine } = useSchoolRanking(isFocused, { limit: 10, most: 100 });
  return (
    <Ranking
      list={list}
      read={readSchool}
      of="school"
      own={!hideMySchool && mine ? { ...readSchool(mine), rank: mine.rank } : null}
      pages={scrollEnabled}
    />
  );
}
