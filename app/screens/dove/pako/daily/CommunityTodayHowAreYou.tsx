import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { whileBusy } from '@/services/whileBusy';
import { begunTask } from '@/store/community/begunTask';
import { thunkCompleteMission } from '@/store/community/operations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { buildEvent } from '@/utils/buildEvent';
import { once } from '@/utils/once';
import MoodRow from './MoodRow';

interface Props {
  showWeekStatuses?: boolean;
  style?: StyleProp<ViewStyle>;
}

const PAUSE = 250;

/** The same question for a mission of the contest. Without one the answer stays on the sheet. */
export default function CommunityTodayHowAreYou({ style }: Props) {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const pending = useAppSelector(({ community }) => begunTask(community, 'VELKOR_CHECKIN'));
  const [selected, setSelected] = useState<string | null>(null);

  const pick = async (mood: string) => {
    buildEvent('click_check_emotion');
    setSelected(mood);
    if (!pending) return;
    const { actionCode, missionId } = pending;
    await once('contest mood', () =>
      whileBusy(async () => {
        await dispatch(thunkCompleteMission({ actionCode, missionId }));
        later(() => NavigatorUtil.goBack(), PAUSE);
      }),
    );
  };
  return <MoodRow selected={selected} style={style} onPick={(mood) => void pick(mood)} />;
}
