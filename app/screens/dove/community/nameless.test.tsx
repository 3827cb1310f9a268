import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import * as sure from '@/services/http/sendForSure';
import { Toast } from '@/services/Toast';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import type { CommunityMission } from '@/store/community/records';
import { store } from '@/store/store';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { until } from '../../../../tests/until';
import { withStandin } from '../../../../tests/withStandin';
import CommunityRegisterScreen from './CommunityRegisterScreen';
import MissionRow from './parts/MissionRow';

jest.mock('@/services/http/sendForSure', () => ({
  ...jest.requireActual<typeof sure>('@/services/http/sendForSure'),
  sendForSure: jest.fn(),
}));

const standin = withStandin();

test.each([
  ['Tìm bạn', '5. Tìm bạn, 50 điểm'],
  [undefined, '5, 50 điểm'],
  [null, '5, 50 điểm'],
])('a mission with the name %j is read out as %j', (name, words) => {
  const mission = { missionId: 1, missionOrder: 5, name } as CommunityMission;
  render(
    <Provider store={store}>
      <ThemeContextProvider>
        <MissionRow
          mission={mission}
          state={{ is: 'new', playable: true, isRepeat: false } as never}
          gradient={['#000000', '#111111']}
          ink="#000000"
          reward="50 điểm"
          onOpen={() => {}}
        />
      </ThemeContextProvider>
    </Provider>,
  );
  expect(screen.getByRole('button').getAttribute('aria-label')).toBe(words);
  cleanup();
});

test.each([
  ['THPT Chu Văn An', 'Bạn đã ghi danh cho THPT Chu Văn An từ trước rồi'],
  [null, 'Bạn đã ghi danh từ trước rồi'],
])('who joined the school %j earlier reads %j', async (name, words) => {
  logIn(standin());
  const told = jest.spyOn(Toast, 'show').mockImplementation(() => {});
  const answer = { data: { VELKOR_COMMUNITY_SCHOOL: { schoolId: 1, name } } };
  jest.mocked(sure.sendForSure).mockResolvedValue({ is: 'earlier', answer });
  showScreen(CommunityRegisterScreen);
  fireEvent.focus(await screen.findByPlaceholderText('Nhập tên trường'));
  fireEvent.click((await screen.findAllByText(/^(THPT|Đại học|Trường)/))[0]);
  fireEvent.click(screen.getByText('Đăng ký tham gia ngay'));
  await until(() => told.mock.calls.length);
  expect(told).toHaveBeenCalledWith(words);
  cleanup();
});
