import { useEffect } from 'react';
import { useEnv } from '@/store/app/selectors';
import { useAppDispatch } from '@/store/hooks';
import { thunkGetMusicPlayList } from './MyMusicSlice';

/** Follows the environment and does nothing with it: the request recorder listens to shakes itself. */
export function ShakeListener() {
  useEnv();
  return null;
}

/** Would load the earlier player's music. Nothing mounts it. */
export function MyMusicListener() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void dispatch(thunkGetMusicPlayList());
  }, [dispatch]);
  return null;
}
