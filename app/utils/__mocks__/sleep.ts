/** For tests that say `jest.mock('@/utils/sleep')`: a pause passes at once, and the clock with it. */
let skipped = 0;
const now = Date.now;
jest.spyOn(Date, 'now').mockImplementation(() => now() + skipped);

export const sleep = (ms: number) => {
  skipped += ms;
  return Promise.resolve();
};
