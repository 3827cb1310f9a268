import { renderHook, waitFor } from '@testing-library/react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { CommunityApi } from '@/services/api/CommunityApi';
import { CommunityActions } from '@/store/community/CommunitySlice';
import { store } from '@/store/store';
import { useContestMission } from './useContestMission';

const navigate = jest.spyOn(NavigatorUtil, 'navigate').mockImplementation(() => {});
const complete = jest.spyOn(CommunityApi, 'completeMission').mockResolvedValue({ status: 0 } as never);
const call = { actionCode: 'VIDEO_CALL', missionId: 514 };
const food = { actionCode: 'DRESS_UP', missionId: 520 };

test.each([
  ['counts what was begun last, and the contest follows', [food, call], true, [1, 1]],
  ['leaves whoever is on another screen there', [call], false, [1, 0]],
  ['counts nothing that was begun before something else', [call, food], true, [0, 0]],
])('the end of a call %s', async (_, begun, isFocused, [completions, moves]) => {
  navigate.mockClear();
  complete.mockClear();
  for (const one of begun) store.dispatch(CommunityActions.setPendingCompleteMission(one));
  const leave: (() => void)[] = [];
  const addListener = (_event: string, listener: () => void) => (leave.push(listener), () => {});
  renderHook(() => useContestMission({ addListener, isFocused: () => isFocused } as never));
  // Twice, as when the call and its user both end it.
  for (const one of [...leave, ...leave]) one();
  await waitFor(() => expect(complete).toHaveBeenCalledTimes(completions));
  await new Promise((done) => setTimeout(done));
  expect([complete.mock.calls.length, navigate.mock.calls.length]).toEqual([completions, moves]);
});
