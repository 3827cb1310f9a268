import { appBridge } from '@/services/appBridge';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { confirmGift } from './confirmGift';

jest.mock('@/utils/sleep');

const standin = withStandin();
const SET = 47;

it('names the address that the server has, not the one typed after its reply was lost', async () => {
  appBridge.dialogs = { showDoveConfirmDialog: () => {} } as never;
  logIn(standin());
  const confirm = (street: string) =>
    confirmGift(SET, undefined, { customerAddress: street }, () => {}, [street]);
  const sent = () => standin().requests.filter(({ path }) => path.endsWith('/xac-minh-qua/confirm')).length;

  // Nothing arrived: what counts is the next try.
  standin().order('/xac-minh-qua/confirm', { drop: true });
  expect(await confirm('1 Lê Lợi')).toBeNull();

  standin().order('/xac-minh-qua/confirm', { loseReply: true });
  standin().order('/app-history/47', { drop: true }, 40);
  expect(await confirm('2 Lê Lợi')).toBeNull();
  standin().clearOrders();
  expect(await confirm('3 Lê Lợi')).toEqual({ earlier: ['2 Lê Lợi'] });
  expect(sent()).toBe(2);
});
