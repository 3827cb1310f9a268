import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';

/** What became of the newest question for a list, and how to ask again. */
export interface Loading {
  state: 'loading' | 'done' | 'failed';
  again: () => void;
}

/** Stands in for a list of which nothing is held yet: it is on its way, or didn't come. */
export default function FirstLoad({ loading: { state, again } }: { loading: Loading }) {
  if (state === 'loading') return <ListLoading people height={60} gap={8} rows={6} />;
  return <LoadFailed message={'Chưa tải được danh sách.\nBạn thử lại sau ít phút nhé.'} onAgain={again} />;
}
