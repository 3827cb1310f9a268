import { fireEvent } from '@testing-library/react';
import { logIn } from '../../../../../tests/logIn';
import { showScreen } from '../../../../../tests/showScreen';
import { withStandin } from '../../../../../tests/withStandin';
import DoveTopUpJourney1Screen from './DoveTopUpJourney1Screen';

const standin = withStandin();

it('tells what the mission costs, however somebody has typed it', async () => {
  logIn(standin());
  standin().world.doveConfig = { COIN_EXCHANGE_MISSION_TOP_UP_JOURNEY_1: ' 5.000 ' };
  const { findByRole, findByText } = showScreen(DoveTopUpJourney1Screen);
  fireEvent.click(await findByRole('button', { name: 'Tiếp tục' }));
  await findByText('Dùng 5.000');
});
