import { useEffect, useRef, useState } from 'react';

/** Pull to refresh for pages that draw what the store holds: the ring ends after a while, whatever the loads do. */
export function useShortRefresh(load: () => void, duration = 1000) {
  const [refreshing, setRefreshing] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const onRefresh = () => {
    setRefreshing(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setRefreshing(false), duration);
    load();
  };
  return { refreshing, onRefresh };
}
