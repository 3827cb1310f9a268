import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { store } from '../store';
import { thunkExchangeQozstar, thunkGetQozStarTransactions, thunkGetRewards } from './starOperations';

const standin = withStandin();

it('pays with stars, and the list asked for afterwards knows it', async () => {
  logIn(standin());
  const stars = () => store.getState().qozStar;
  await store.dispatch(loadProfile());
  await store.dispatch(thunkGetRewards());
  await store.dispatch(thunkGetQozStarTransactions({}));
  expect(stars()).toMatchObject({ rewards: { length: 2 }, qozstarTransactions: { length: 1 } });
  await store.dispatch(thunkExchangeQozstar({ package: 'VK60' }));
  expect(stars()).toMatchObject({ qozstar: { star: 2 }, qozstarTransactions: { length: 2 } });
  await store.dispatch(thunkExchangeQozstar({ package: 'VK60' }));
  await store.dispatch(thunkGetQozStarTransactions({}));
  expect(stars()).toMatchObject({ qozstar: { star: 2 }, qozstarTransactions: { length: 2 } });
});
