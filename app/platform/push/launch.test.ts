import { settings } from '@/constants/settings';

const { secure } = settings;
afterEach(() => void Object.assign(settings, { secure }));

test.each([
  [false, { deepLink: 'velkor://?action=home' }],
  [true, null],
])('an address plays a push for developers only (shipped: %s)', async (shipped, launch) => {
  history.replaceState(null, '', `/?push=${encodeURIComponent('{"deepLink":"velkor://?action=home"}')}`);
  Object.assign(settings, { secure: shipped });
  jest.resetModules();
  jest.doMock('@/constants/settings', () => ({ settings }));
  const { push } = await import('.');
  expect(await push.launchPayload()).toEqual(launch);
});
