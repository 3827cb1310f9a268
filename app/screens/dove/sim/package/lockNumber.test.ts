import { store } from '@/store/store';
import { withStandin } from '../../../../../tests/withStandin';
import { lockNumber } from './lockNumber';
import { NOTHING, readNumber } from './numberOffer';

withStandin();
const msisdn = '0795120406';
const inCart = () => store.getState().subscriber.cart.map(({ sim }) => sim.msisdn);

it('puts no number into the cart of a buyer who has gone on to another while the shop answered', async () => {
  let isWanted = true;
  const wanted = () => (isWanted ? { sim: readNumber({ msisdn }), choice: NOTHING } : null);
  const answer = lockNumber(msisdn, wanted);
  isWanted = false;
  expect([await answer, inCart()]).toEqual([false, []]);

  isWanted = true;
  expect([await lockNumber(msisdn, wanted), inCart()]).toEqual([true, [msisdn]]);
});
