import { fireEvent, screen, waitFor } from '@testing-library/react';
import { CommunityApi } from '@/services/api/CommunityApi';
import { isBusy } from '@/utils/once';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import CommunityLuckyCardScreen from './CommunityLuckyCardScreen';

jest.mock('@/utils/sleep');

const standin = withStandin();

it('shows what a card has won also when its reply and all news of it were lost at first', async () => {
  logIn(standin());
  const { data } = await CommunityApi.genQuiz(501);
  const quizId = String(data?.quizId);
  const props = { route: { params: { quizId } } } as Parameters<typeof CommunityLuckyCardScreen>[0];
  const before = standin().requests.length;
  showScreen(() => <CommunityLuckyCardScreen {...props} />);
  const asked = () => standin().requests.slice(before);
  // The points are read before the card is turned; what is asked after that gets lost.
  standin().order('/quiz/lucky-card', {
    loseReply: true,
    onHit: () => standin().order('/member/info', { drop: true }, 50),
  });
  fireEvent.click(await screen.findByLabelText('Lá bài 2'));
  fireEvent.click(screen.getByText('Lật bài ngay!'));
  await screen.findByText('Kiểm tra lại');
  await waitFor(() => expect(isBusy(`lucky-card/${quizId}`)).toBe(false));
  standin().clearOrders();
  fireEvent.click(screen.getByText('Kiểm tra lại'));
  const won = [5, 10, 20][Number(quizId) % 3];
  await screen.findByText(`${won} điểm`);
  expect(asked().filter(({ path }) => path.endsWith('/lucky-card'))).toHaveLength(1);
});
