import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { logInFirst, reopenPlace, watchPlace } from './afterLogin';
import { untyped } from './moves';
import { rootNavigation } from './rootNavigation';

let resetTo: jest.SpyInstance;
let move: () => void;
beforeEach(() => {
  resetTo = jest.spyOn(untyped, 'resetTo').mockImplementation(() => {});
  const routes = [{ key: 'a', name: 'DoveOrderResultScreen', params: { orderCode: 7 } }];
  jest.spyOn(rootNavigation, 'getRootState').mockReturnValue({ routes } as never);
  jest.spyOn(rootNavigation, 'addListener').mockImplementation((_, listener) => {
    move = listener as () => void;
    return () => {};
  });
  watchPlace();
});
afterEach(() => jest.restoreAllMocks());
const seen = (name: string) => {
  jest.spyOn(rootNavigation, 'getCurrentRoute').mockReturnValue({ key: 'b', name });
  move();
};

it('opens again what a guest had wanted to see, once', () => {
  logInFirst();
  seen('DovePhoneLoginScreen');
  expect([reopenPlace('1'), reopenPlace('1')]).toEqual([true, false]);
  expect(resetTo).toHaveBeenLastCalledWith('DoveOrderResultScreen', { orderCode: 7 }, undefined, [
    'DoveHomeNavigateScreen',
  ]);
});

it('forgets it when the guest turns away, and shows nobody what another user had open', () => {
  logInFirst();
  seen('DoveFAQ');
  expect(reopenPlace('1')).toBe(false);
  store.dispatch(AccountActions.enter({ userId: 1, apiSecret: 'a' }));
  store.dispatch(AccountActions.logout());
  logInFirst();
  expect(reopenPlace('2')).toBe(false);
});
