import { CommunityApi } from '@/services/api/CommunityApi';
import { appBridge } from '@/services/appBridge';
import type { CommunityMission } from '@/store/community/records';
import { MiniAppActions } from '@/store/miniApps/MiniAppSlice';
import { store } from '@/store/store';
import * as moves from '../moves';
import '../NavigatorUtil';
import { CommunityMissionUtils } from './contestMissions';

const mission = { missionId: 90, missionOrder: 5, missionType: 'MISSION_INTERACT' } as CommunityMission;
const deepLink = 'velkor://?action=home';
const opened: unknown[] = [];
let begun: jest.SpyInstance;

beforeEach(() => {
  jest.restoreAllMocks();
  opened.length = 0;
  begun = jest.spyOn(CommunityApi, 'doMission').mockResolvedValue({} as never);
  jest.spyOn(CommunityApi, 'completeMission').mockImplementation((body) => {
    opened.push(body);
    return Promise.resolve({}) as never;
  });
  jest.spyOn(moves.untyped, 'navigate').mockImplementation((...route) => void opened.push(route.slice(0, 2)));
  jest.spyOn(appBridge.NavigatorUtil!, 'gotoDeepLink').mockImplementation((link) => void opened.push(link));
  store.dispatch(MiniAppActions.updateState({ miniApps: [{ appId: 7 }] }));
});

const gain = 'DoveGainActionSheet';
test.each([
  ['EXCHANGE_VOUCHER', { missionId: 5 }, [deepLink]],
  ['TOP_UP', { missionId: 90 }, [deepLink]],
  ['DRESS_UP', { missionId: 90 }, [['DoveClosetScreen', { mission }]]],
  ['MINIAPP', { missionId: 90, appId: '7' }, [['DoveDetailMiniAppScreen', { app: { appId: 7 } }]]],
  ['FLIP_CARD', { missionId: 90 }, [[gain, { type: 'LAT_BAI' }]]],
  ['CDDG_2024', undefined, [deepLink, { actionCode: 'CDDG_2024', missionId: 90 }]],
  ['constructor', undefined, []],
])('the mission %s leaves its pair and opens its feature', (action, pair, expected) => {
  const config = { MISSION_INTERACT: { 5: { action, deepLink, appId: '7' } } };
  store.dispatch({ type: 'slice/CommunitySlice/setPendingCompleteMission' });
  CommunityMissionUtils.openMission(mission, config);
  expect(store.getState().community.pendingCompleteMission).toEqual(pair && { actionCode: action, ...pair });
  expect(opened).toEqual(expected);
  expect(begun).toHaveBeenCalledWith({ missionOrder: 5 });
});

test('a mission without a configured place begins all the same', () => {
  for (const missionType of ['MISSION_MINIGAME', 'MISSION_INTERACT', 'MISSION_NEW']) {
    CommunityMissionUtils.openMission({ ...mission, missionType });
  }
  expect([opened, begun.mock.calls.length]).toEqual([[], 3]);
});
