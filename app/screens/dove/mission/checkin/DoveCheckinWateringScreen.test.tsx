import { fireEvent } from '@testing-library/react';
import { DoveApi } from '@/services/api/DoveApi';
import { watering } from '@/store/dove/DoveSlice';
import { store } from '@/store/store';
import { showScreen } from '../../../../../tests/showScreen';
import DoveCheckinWateringScreen from './DoveCheckinWateringScreen';

const reply = (type: string, rows: object[]) =>
  store.dispatch({
    type: `dove/${type}/fulfilled`,
    payload: { status: 0, data: { rows } },
    meta: { requestId: '', requestStatus: 'fulfilled' },
  });

test('three waterings that the server did not count can be handed in again the same day', async () => {
  const complete = jest.spyOn(DoveApi, 'completeMission').mockResolvedValue({ status: 0 } as never);
  const mission = { missionAction: 'CHECKIN_WATERING_JOURNEY', missionType: 'JOURNEY' };
  reply('thunkGetAllMission', [{ ...mission, missionId: 9, missionOrder: 1, status: 1 }]);
  reply('thunkGetUserMission', []);
  for (let i = 0; i < 3; i++) store.dispatch(watering());
  const { findByText } = showScreen(DoveCheckinWateringScreen);
  fireEvent.click(await findByText('Tưới nước'));
  fireEvent.click(await findByText('Tưới nước'));
  expect(complete.mock.calls).toMatchObject([[{ missionId: 9 }]]);
  expect(store.getState().dove.checkinWatering).toHaveLength(3);
});
