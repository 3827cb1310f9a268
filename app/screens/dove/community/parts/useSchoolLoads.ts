import { useCallback, useEffect, useMemo } from 'react';
import {
  thunkGetMySchoolNumMember,
  thunkGetRankSchool,
  thunkGetThisWeekRank,
  thunkMyCommunity,
} from '@/store/community/operations';
import { useMyCommunity } from '@/store/community/selectors';
import { askSteadily } from '@/store/known/askSteadily';
import { afterInteractions } from '@/utils/afterInteractions';
import type { weekOf } from './weeks';

/** What the school's page reads from the store, for one week. The result asks for all of it again. */
export function useSchoolLoads(week: ReturnType<typeof weekOf>) {
  const schoolId = useMyCommunity()?.VELKOR_COMMUNITY_SCHOOL?.schoolId;
  const loads = useMemo(
    () => [
      () => askSteadily(thunkGetThisWeekRank, week),
      () => askSteadily(thunkGetRankSchool),
      () => askSteadily(thunkMyCommunity),
    ],
    [week],
  );
  // Who comes by a link learns only here which school it is.
  const loadMembers = useCallback(
    () => schoolId !== undefined && askSteadily(thunkGetMySchoolNumMember, { schoolId }),
    [schoolId],
  );
  useEffect(() => {
    const task = afterInteractions(loadMembers);
    return () => task.cancel();
  }, [loadMembers]);
  useEffect(() => {
    const tasks = loads.map(afterInteractions);
    return () => tasks.forEach((task) => task.cancel());
  }, [loads]);
  return () => {
    loadMembers();
    loads.forEach((one) => one());
  };
}
