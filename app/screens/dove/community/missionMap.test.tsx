import { act, fireEvent, screen } from '@testing-library/react';
import { CommunityMissionUtils } from '@/navigation/links/contestMissions';
import { leaveWorks } from '@/services/whileBusy';
import { thunkGetMissions } from '@/store/community/operations';
import { store } from '@/store/store';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { until } from '../../../../tests/until';
import { withStandin } from '../../../../tests/withStandin';
import CommunityMyMissionScreen from './CommunityMyMissionScreen';

const standin = withStandin();

it('opens no mission for who has turned back while the map asked what is done', async () => {
  logIn(standin());
  const open = jest.spyOn(CommunityMissionUtils, 'openMission').mockImplementation(() => {});
  await store.dispatch(thunkGetMissions());
  const goOn = standin().hold(({ path }) => path.endsWith('/mission/user'));
  showScreen(CommunityMyMissionScreen);
  fireEvent.click(await screen.findByLabelText(/^18\. /));
  await until(() => standin().requests.some(({ path }) => path.endsWith('/mission/user')));
  act(leaveWorks);
  goOn();
  await until(() => store.getState().community.myMissions?.length);
  await act(async () => new Promise((done) => setTimeout(done, 50)));
  expect(open).not.toHaveBeenCalled();
});
