import { useEffect, useState, type ReactElement } from 'react';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { isSuccess } from '@/services/http/isSuccess';
import { Toast } from '@/services/Toast';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import LoginFirst from '@/shared/components/lists/LoginFirst';
import { useLogged } from '@/store/account/selectors';

/** The page that follows has the same edges. */
export const awaited = { margin: 20 };

interface Wanted {
  isHere: boolean;
  load: () => Promise<ApiResponse>;
  /** Says that there is no such thing. */
  missing: string;
  /** Leads back instead of staying without it. */
  leaves?: boolean;
  /** Guests may see it, too. */
  open?: boolean;
}

/**
 * A link may name what isn't in the stored list yet: that is loaded first. Gives what stands in the place of the thing
 * meanwhile, or when there is none; null once it is here.
 */
export function useWanted({ isHere, load, missing, leaves, open }: Wanted): ReactElement | null {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const ask = useEffectEvent(async () => {
    setState('loading');
    // What a link names may be newer than the last replies.
    dropCachedReplies('');
    setState(isSuccess(await load()) ? 'loaded' : 'failed');
  });
  const logged = useLogged() || open;
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (!isHere && logged) void ask();
  }, [isHere, attempt, logged]);

  const later = useLaterMove();
  const isGone = leaves && !isHere && state === 'loaded';
  const leave = useEffectEvent(() =>
    later(() => {
      Toast.show(missing);
      NavigatorUtil.goBack();
    }),
  );
  useEffect(() => {
    if (isGone) leave();
  }, [isGone]);

  if (isHere) return null;
  if (!logged) return <LoginFirst />;
  if (state === 'loading') return <ListLoading style={awaited} />;
  if (state === 'failed')
    return (
      <LoadFailed
        message={'Chưa tải được thông tin này.\nBạn thử lại sau ít phút nhé.'}
        onAgain={() => setAttempt((last) => last + 1)}
      />
    );
  return <ListEmptyComponent message={missing} />;
}
