import { renderHook, waitFor } from '@testing-library/react';
import type { CommunityMission } from '@/store/community/records';
import { useMissionLevels } from './useMissionLevels';

test('a mission opens while its map is in view; its level keeps its veil until the missions come anew', async () => {
  const opens = Date.now() + 300;
  const missions = [
    { missionId: 1, level: 'LEVEL_3', startTime: new Date(opens).toISOString() } as CommunityMission,
  ];
  const { result, rerender } = renderHook((rows) => useMissionLevels(rows), { initialProps: missions });
  const isOpen = () => result.current.levels[0].isOpenedLevel;
  await waitFor(() => expect(result.current.now).toBeGreaterThan(opens));
  expect(isOpen()).toBe(false);
  rerender([...missions]);
  expect(isOpen()).toBe(true);
});
