import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { withStandin } from '../../../tests/withStandin';
import { AccountActions } from '@/store/account/AccountSlice';
import { LoyaltyAction } from './LoyaltySlice';
import { store } from '../store';
import {
  thunkActivateTeleTran,
  thunkExchangeTeleVoucher,
  thunkGetMyTeleVouchers,
  thunkGetTeleVoucher,
} from './operations';

const standin = withStandin();
const loyalty = () => store.getState().loyalty;

const logIn = () => {
  const session = {
    userId: '100201',
    apiSecret: 'personal',
    refreshKey: 'renewal',
    expiresAt: Date.now() + 60_000,
  };
  standin().world.sessions = [session];
  store.dispatch(AccountActions.enter({ ...session, phone: [{ phone: '0912345678' }] }));
};

beforeEach(logIn);
afterEach(() => void store.dispatch(AccountActions.logout()));

it('brings the balance, the level and the stars with the profile', async () => {
  await store.dispatch(LoyaltyAction.loadProfile());
  expect(loyalty()).toMatchObject({
    myLoyalty: { point: 2450 },
    currentLevel: { levelId: 3, name: 'Qoz Kidz' },
  });
  expect(store.getState().qozStar).toMatchObject({ qozstar: { star: 12 }, expiringStars: 3 });
});

it('pages the catalogue: a later page is added, the first one starts anew', async () => {
  await store.dispatch(LoyaltyAction.loadVoucherCategory());
  expect(loyalty().voucherCategories![0]).toEqual({ title: 'Tất cả' });

  const page = (number: number) =>
    store.dispatch(LoyaltyAction.loadVoucherInCategory({ catId: null, page: number, limit: 8 }));
  const all = () => loyalty().voucherDicts.null;
  await page(0);
  await page(1);
  await page(1);
  expect(all()).toMatchObject({ page: 1, total: 12, loadingState: 'idle' });
  expect(all().gifts).toHaveLength(12);
  await page(0);
  expect(all()).toMatchObject({ page: 0, gifts: { length: 8 } });
});

it('exchanges a data voucher and activates it; the lists loaded afterwards know about it', async () => {
  await store.dispatch(LoyaltyAction.loadProfile());
  await store.dispatch(thunkGetTeleVoucher());
  await store.dispatch(thunkGetMyTeleVouchers());
  const held = loyalty().teleGifts!.length;

  await store.dispatch(thunkExchangeTeleVoucher(loyalty().teleVouchers![0]));
  expect(loyalty().myLoyalty?.point).toBe(2150);
  const bought = loyalty().teleGifts![held];
  await store.dispatch(thunkActivateTeleTran({ tranId: bought.teleVoucherTranId, phone: '0987654321' }));
  await store.dispatch(thunkGetMyTeleVouchers());
  expect(loyalty().teleGifts![held]).toMatchObject({ status: 'USED', targetPhone: '0987654321' });
});

it('marks a voucher as used for good', async () => {
  await store.dispatch(LoyaltyAction.loadMyGifts());
  const { transactionId } = loyalty().myGifts![0];
  await store.dispatch(LoyaltyAction.thunkUpdateUsageStatus({ transactionId, usageStatus: 1 }));
  await store.dispatch(LoyaltyAction.loadMyGifts());
  expect(loyalty().myGifts![0].usageStatus).toBe(1);
});

it('never shows one user what another had asked for', async () => {
  standin().order('/loyalty/profile', {
    delay: 50,
    body: { result: 'success', basicProfile: { loyalty: { point: 9 } } },
  });
  const asked = store.dispatch(LoyaltyAction.loadProfile());
  store.dispatch(AccountActions.logout());
  await asked;
  expect(loyalty().myLoyalty).toBeNull();
});

it('changes nothing when a request fails', async () => {
  await store.dispatch(LoyaltyAction.loadProfile());
  standin().order('/loyalty/profile', { status: 500 });
  await store.dispatch(LoyaltyAction.loadProfile());
  expect(loyalty().myLoyalty?.point).toBeGreaterThan(0);
});

it('never shows a list from before an action: a checked-in ticket stays open for the door', async () => {
  await store.dispatch(LoyaltyAction.loadMyGifts());
  const find = () =>
    loyalty().velkorTransactions?.find(({ transactionId }) => transactionId === ticket.transactionId);
  const [ticket] = loyalty().velkorTransactions!.filter(({ status }) => status === 0);
  const body = { result: 'success', transactions: [], velkorTransactions: [ticket] };
  dropCachedReplies('');
  standin().order('/myGifts', { body, delay: 300 });
  const late = store.dispatch(LoyaltyAction.loadMyGifts());
  await LoyaltyApi.checkinTicket(ticket.transactionId);
  await late;
  expect(find()?.status).toBe(1);
});
