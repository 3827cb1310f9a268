import { useCallback, useRef, useState } from 'react';
import { useLaterMove } from '@/hooks/useLaterMove';
import { CommunityMissionUtils } from '@/navigation/links/contestMissions';
import { CommunityActions } from '@/store/community/CommunitySlice';
import type { CommunityMission } from '@/store/community/records';
import { useCommunityConfig, useMissionIntro, type CommunityMissionIntro } from '@/store/community/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { elapsed } from '@/utils/elapsed';
import IntroSheet from './IntroSheet';

const SHEET_GONE = 300;
/** A second tap on a mission that is opening. */
const AGAIN = 1000;

/**
 * Opens a mission, after its introduction where it has one. `holdBack` says whether something has to be done before, and
 * tells the user what.
 */
export function useMissionOpening(holdBack?: (mission: CommunityMission) => boolean) {
  const dispatch = useAppDispatch();
  const config = useCommunityConfig();
  const intros = useMissionIntro();
  const shown = useAppSelector(({ community }) => community.missionIntroShow);
  const later = useLaterMove();
  const [intro, setIntro] = useState<CommunityMissionIntro | null>(null);
  const pressed = useRef<[mission: CommunityMission, isRepeat: boolean]>(null);
  const openedAt = useRef(-Infinity);

  const open = () => {
    if (!pressed.current || elapsed() - openedAt.current < AGAIN) return;
    const [mission, isRepeat] = pressed.current;
    openedAt.current = elapsed();
    if (!holdBack?.(mission)) CommunityMissionUtils.openMission(mission, config, isRepeat);
  };
  const press = (mission: CommunityMission, isRepeat: boolean) => {
    pressed.current = [mission, isRepeat];
    const found = intros?.[mission.missionOrder];
    if (found && (found.repeat || !found.key || !shown[found.key])) setIntro(found);
    else open();
  };
  const latest = useRef(press);
  latest.current = press;

  return {
    close: useCallback(() => setIntro(null), []),
    // The same function for all rows, so that a pressed one draws no other again.
    press: useCallback((...mission: Parameters<typeof press>) => latest.current(...mission), []),
    sheet: (
      <IntroSheet
        intro={intro}
        onShow={() => intro?.key && dispatch(CommunityActions.setMissionIntroShow(intro.key))}
        onClose={() => setIntro(null)}
        onStart={() => {
          setIntro(null);
          later(open, SHEET_GONE);
        }}
      />
    ),
  };
}
