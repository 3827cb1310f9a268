import { renderHook, waitFor } from '@testing-library/react';
import type { CommunityMission } from '@/store/community/records';
import { useMissionLevels } from './useMissionLevels';

test('a level opens while its map is in view', async () => {
  const startTime = new Date(Date.now() + 300).toISOString();
  const missions = [{ missionId: 1, level: 'LEVEL_3', startTime } as CommunityMission];
  const { result } = renderHook(() => useMissionLevels(missions));
  const isOpen = () => result.current.levels[0].isOpenedLevel;
  expect(isOpen()).toBe(false);
  await waitFor(() => expect(isOpen()).toBe(true));
});
