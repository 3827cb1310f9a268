import { useEffect, useState } from 'react';
import { useReturn } from '@/hooks/useReturn';
import { GiftBoxApi, type GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { keepAsking } from '@/services/http/untilAnswered';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoginFirst from '@/shared/components/lists/LoginFirst';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import { useLogged } from '@/store/account/selectors';
import { awaited } from './useWanted';

type Id = string | number;
type Found = GiftBoxTransaction | 'failed' | 'missing';

/**
 * A gift that the user has won, as it is now: it may have moved on while its winner proved who they are. `notice`
 * stands in its place until it has come, and says why it doesn't.
 */
export function useWonGift(id: Id | undefined) {
  const [found, setFound] = useState<Found>();
  const [attempt, setAttempt] = useState(0);
  const logged = useLogged();
  useEffect(() => {
    if (id === undefined || !logged) return undefined;
    // Until there is an answer: else who has just proved who they are is asked to do it again.
    return keepAsking(
      () => GiftBoxApi.getDetailHistory(id),
      ({ result, answered }) => {
        const isGift = typeof result === 'object' && result !== null;
        const none = answered === false ? 'failed' : 'missing';
        // What has been read before stays in view.
        setFound((last) => (isGift ? result : typeof last === 'object' ? last : none));
      },
    );
  }, [id, attempt, logged]);
  const again = () => {
    dropCachedReplies('');
    setAttempt((last) => last + 1);
  };
  useReturn(again);

  if (!logged) return { notice: <LoginFirst message="Bạn cần đăng nhập để xem món quà này." /> };
  if (typeof found === 'object') return { gift: found, notice: null };
  if (found === 'failed')
    return {
      notice: (
        <LoadFailed
          message={'Chưa tải được món quà này.\nBạn thử lại sau ít phút nhé.'}
          onAgain={() => {
            setFound(undefined);
            again();
          }}
        />
      ),
    };
  if (found === 'missing' || id === undefined)
    return { notice: <ListEmptyComponent message="Không tìm thấy món quà này" /> };
  return { notice: <ListLoading style={awaited} /> };
}
