import { screen } from '@testing-library/react';
import type { ScreenProps } from '@/navigation/params';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import DoveAttendeeEventAttendeesScreen from './DoveAttendeeEventAttendeesScreen';

const standin = withStandin();

test('an event that nobody holds has no guests, and no busy sign once that is known', async () => {
  logIn(standin());
  const params = { clanEventId: 9999 };
  showScreen(() => (
    <DoveAttendeeEventAttendeesScreen
      {...({ route: { params } } as ScreenProps<'DoveAttendeeEventAttendeesScreen'>)}
    />
  ));
  await screen.findByText('cùng 0 người tham gia');
  expect(screen.queryByLabelText('Đang tải')).toBeNull();
});
