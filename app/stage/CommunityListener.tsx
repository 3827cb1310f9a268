import { useEffect, useState } from 'react';
import { useAppState } from '@/hooks/useAppState';
import { RefreshMarks } from '@/listeners/refreshMarks';
import { useLogged } from '@/store/account/selectors';
import { useEnv } from '@/store/app/selectors';
import { thunkCommunityConfig, thunkMyCommunity } from '@/store/community/operations';
import { useAppDispatch } from '@/store/hooks';
import { afterInteractions } from '@/utils/afterInteractions';

const SETTLED = 5000;

/**
 * Would bring the contest up to date whenever the app comes to the front, at most every five minutes. No host renders
 * it: the contest's screens load what they show themselves.
 */
export default function CommunityListener() {
  const dispatch = useAppDispatch();
  const isActive = useAppState() === 'active';
  const logged = useLogged();
  const env = useEnv();
  const [marks] = useState(() => new RefreshMarks());
  useEffect(() => marks.clear(), [env, marks]);
  useEffect(() => {
    if (!isActive || !marks.isDue(logged)) return undefined;
    const settled = setTimeout(() => marks.set(logged), SETTLED);
    const load = afterInteractions(() => {
      if (logged) void dispatch(thunkMyCommunity());
      void dispatch(thunkCommunityConfig());
    });
    return () => {
      clearTimeout(settled);
      load.cancel();
    };
  }, [isActive, logged, env, marks, dispatch]);
  return null;
}
