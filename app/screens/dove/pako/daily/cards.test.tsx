import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { CommunityApi } from '@/services/api/CommunityApi';
import { CommunityActions } from '@/store/community/CommunitySlice';
import { store } from '@/store/store';
import DoveZodiacHoroscropeDailyCardPicker from './DoveZodiacHoroscropeDailyCardPicker';

const area = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

test('a turned card counts once for the contest, and leaves the other missions begun', async () => {
  const complete = jest.spyOn(CommunityApi, 'completeMission').mockResolvedValue({ status: 0 } as never);
  const call = { actionCode: 'VIDEO_CALL', missionId: 514 };
  for (const mission of [call, { actionCode: 'FLIP_CARD', missionId: 516 }])
    store.dispatch(CommunityActions.setPendingCompleteMission(mission));
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={area}>
        <DoveZodiacHoroscropeDailyCardPicker />
      </SafeAreaProvider>
    </Provider>,
  );
  const [first, second] = screen.getAllByRole('button');
  await act(async () => [first, second].forEach((card) => void fireEvent.click(card)));
  expect(complete).toHaveBeenCalledTimes(1);
  expect(store.getState().community.begunMissions).toEqual([call]);
});
