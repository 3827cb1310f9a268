import { fireEvent, screen, waitFor } from '@testing-library/react';
import { CommunityApi } from '@/services/api/CommunityApi';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import CommunityLuckyCardScreen from './CommunityLuckyCardScreen';

const standin = withStandin();

it('turns a card anew after a lost reply, and says so when the server has counted it before', async () => {
  logIn(standin());
  const { data } = await CommunityApi.genQuiz(501);
  const quizId = String(data?.quizId);
  const props = { route: { params: { quizId } } } as Parameters<typeof CommunityLuckyCardScreen>[0];
  showScreen(() => <CommunityLuckyCardScreen {...props} />);
  standin().order('/quiz/lucky-card', { drop: true });
  fireEvent.click(await screen.findByLabelText('Lá bài 2'));
  fireEvent.click(screen.getByText('Lật bài ngay!'));
  standin().order('/quiz/lucky-card', { loseReply: true });
  await screen.findByLabelText('Quay lại');
  for (let n = 0; n < 2; n++) {
    fireEvent.click(await screen.findByText('Kiểm tra lại'));
    await waitFor(() => expect(screen.queryByText('Kiểm tra lại')).toBeNull());
  }
  await screen.findByText('Bạn đã lật bài của câu đố này rồi');
  expect(screen.queryByText(/^\d+ điểm$/)).toBeNull();
});
