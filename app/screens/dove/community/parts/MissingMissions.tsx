import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isSuccess } from '@/services/http/isSuccess';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import { thunkCommunityConfig, thunkGetMissions } from '@/store/community/operations';
import { useAppDispatch } from '@/store/hooks';

/**
 * Stands on a map without missions, and gets them: who comes by a link hasn't been to the contest's home, which loads
 * them otherwise.
 */
export default function MissingMissions() {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<'loading' | 'none' | 'failed'>('loading');
  const load = useCallback(async () => {
    setState('loading');
    // The settings first: they say where a mission leads.
    const config = await dispatch(thunkCommunityConfig()).unwrap();
    const isLoaded = isSuccess(config) && isSuccess(await dispatch(thunkGetMissions()).unwrap());
    setState(isLoaded ? 'none' : 'failed');
  }, [dispatch]);
  useEffect(() => void load(), [load]);

  return (
    <View style={styles.notice}>
      {state === 'loading' && (
        <ActivityIndicator accessibilityLabel="Đang tải" size="large" color="#FFFFFF" />
      )}
      {state === 'failed' && <NotLoaded open what="các nhiệm vụ" again={() => void load()} />}
    </View>
  );
}

const styles = StyleSheet.create({ notice: { padding: 20 } });
