import { useEffect, useState } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { thunkCompleteMission } from '@/store/community/operations';
import { store } from '@/store/store';

const VIDEO_CALL = 'VIDEO_CALL';

/**
 * The contest's mission counts once the user has called for it, however the call went. The contest comes after this
 * screen, unless the user has turned to another one meanwhile.
 */
export function useContestMission(
  navigation: Pick<ScreenProps<'DialCallScreen'>['navigation'], 'addListener' | 'isFocused'>,
) {
  const [pending] = useState(() => store.getState().community.pendingCompleteMission);
  useEffect(() => {
    if (pending?.actionCode !== VIDEO_CALL) return undefined;
    const { userId } = store.getState().account.userInfo;
    let isDone = false;
    return navigation.addListener('beforeRemove', () => {
      if (isDone) return;
      isDone = true;
      const isInView = navigation.isFocused();
      setTimeout(() => {
        if (store.getState().account.userInfo.userId !== userId) return;
        void store.dispatch(thunkCompleteMission({ missionId: pending.missionId }));
        if (isInView) NavigatorUtil.navigate('CommunityMyMissionScreen');
      });
    });
  }, [navigation, pending]);
}
